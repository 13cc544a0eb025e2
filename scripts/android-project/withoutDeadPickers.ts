import type { PackageChange } from './withChangedPackages';

/**
 * What waits for a photo goes with the activity that opened the picker. If that is made anew meanwhile,
 * as for another font size, the photo reaches nobody, and the package counts the picker as open until the
 * process ends: "Album" opens nothing. So only the observers go, which would keep the old activity.
 */
export const withoutDeadPickers: PackageChange = {
  file: 'expo-modules-core/android/src/main/java/expo/modules/kotlin/activityresult/AppContextActivityResultRegistry.kt',
  from: `        Lifecycle.Event.ON_DESTROY -> {
          unregister(key)
        }`,
  to: `        Lifecycle.Event.ON_DESTROY -> {
          keyToLifecycleContainers.remove(key)?.clearObservers()
        }`,
  fault: 'opens no photos any more once its activity was made anew under the picker',
};
