import type { PackageChange } from './withChangedPackages';

/**
 * A page's field for a new photo would open nothing while the camera isn't allowed, and never again
 * afterwards. So it offers files there.
 */
export const withoutDeadPhotoFields: PackageChange = {
  file: 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebViewModuleImpl.java',
  from: 'if (isCaptureEnabled) {',
  to: 'if (isCaptureEnabled && photoIntent != null) {',
  fault: "lets web pages' fields for a photo go dead while the camera isn't allowed",
};
