import type { PackageChange } from './withChangedPackages';

const UPDATES = 'expo-updates/android/src/main/java/expo/modules/updates';
const fault = 'leaves an empty window where React Native has ended';

/**
 * An exception that nobody caught ends React Native, and has to end the process too: whoever comes back
 * would find an empty window, for good. But the package of the updates keeps it to itself, unless it
 * comes within ten seconds of the first page and the build takes updates. Then the package looks for a
 * better one first, and ends the process by itself. Expo 59 doesn't need this.
 */
export const withoutEmptyWindows: PackageChange[] = [
  {
    file: `${UPDATES}/DisabledUpdatesController.kt`,
    from: 'onReactInstanceException(exception: java.lang.Exception) {}',
    to: 'onReactInstanceException(exception: java.lang.Exception) { throw exception }',
    fault,
  },
  {
    file: `${UPDATES}/errorrecovery/ErrorRecovery.kt`,
    from: `    if (shouldHandleReactInstanceException) {
      handleException(exception)
    }`,
    to: `    if (!shouldHandleReactInstanceException) throw exception
    handleException(exception)`,
    fault,
  },
];
