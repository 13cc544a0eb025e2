import type { PackageChange } from './withChangedPackages';

const file =
  'expo-modules-core/android/src/main/java/expo/modules/adapters/react/permissions/PermissionsService.kt';
const fault = 'asks for no permission any more once its activity was made anew under a prompt';

/**
 * The answer to a permission prompt is lost when the activity is made anew under it, as for another font
 * size. The package would go on waiting for it, and ask for no other permission until the process ends.
 */
export const withoutStuckPermissions: PackageChange[] = [
  {
    file,
    from: 'override fun onHostDestroy() = Unit',
    to: 'override fun onHostDestroy() = synchronized(this) { mCurrentPermissionListener = null }',
    fault,
  },
  {
    file,
    from: 'requireNotNull(mCurrentPermissionListener)',
    to: 'mCurrentPermissionListener ?: return@PermissionListener true',
    fault,
  },
];
