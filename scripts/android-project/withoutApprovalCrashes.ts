import type { PackageChange } from './withChangedPackages';

/**
 * An approval lies on the page that pays, which shows through. When that page makes way for another one
 * beneath it, the navigator's package adds both to the window, and Android ends an application that adds
 * what is there already. So the approval is taken out in the same step, which draws nothing anew.
 */
export const withoutApprovalCrashes: PackageChange = {
  file: 'react-native-screens/android/src/main/java/com/swmansion/rnscreens/ScreenStack.kt',
  from: `                    .forEach { wrapper ->
                        // TODO: It should be enough`,
  to: `                    .forEach { wrapper ->
                        if (wrapper.fragment.isAdded) transaction.remove(wrapper.fragment)
                        // TODO: It should be enough`,
  fault: 'crashes when the page beneath an approval makes way for another one',
};
