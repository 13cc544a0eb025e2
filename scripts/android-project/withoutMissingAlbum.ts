import type { PackageChange } from './withChangedPackages';

/**
 * The package reads codes in pictures only where there is a Play Store, which many phones sold in China
 * lack. But what reads them is part of the application.
 */
export const withoutMissingAlbum: PackageChange = {
  file: 'expo-camera/android/src/main/java/expo/modules/camera/utils/CameraUtils.kt',
  from: `  fun isMLKitAvailable(context: Context?): Boolean {
    if (!hasGooglePlayServices(context)) {
      return false
    }
`,
  to: '  fun isMLKitAvailable(context: Context?): Boolean {',
  fault: 'reads no codes from the album on phones without the Play Store',
};
