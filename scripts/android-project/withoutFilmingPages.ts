import type { PackageChange } from './withChangedPackages';

/**
 * Once the application may use the camera, the web view's package lets every page film, and the frames
 * that such a page allows. No page of ours does. The package has no setting for it, so its method gets
 * a name by which nobody calls it, and the system refuses by itself.
 */
export const withoutFilmingPages: PackageChange = {
  file: 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java',
  from: `    @Override
    public void onPermissionRequest(`,
  to: '    public void grantToAnyPage(',
  fault: 'lets web pages film',
};
