import type { PackageChange } from './withChangedPackages';

/**
 * The web view waits a quarter of a second for the word whether it may follow a link, and then follows
 * it. One to a banking application would replace the payment's page by an error, for the web view can't
 * open it. The application opens it all the same, once it gets to it.
 */
export const withoutReplacedPages: PackageChange = {
  file: 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebViewClient.java',
  from: `defaulting to allow loading.");
                            RNCWebViewModuleImpl.shouldOverrideUrlLoadingLock.removeLock(lockIdentifier);
                            return false;`,
  to: `defaulting to allow loading.");
                            RNCWebViewModuleImpl.shouldOverrideUrlLoadingLock.removeLock(lockIdentifier);
                            return !android.webkit.URLUtil.isNetworkUrl(url);`,
  fault: "can replace a payment's page by an error when it leads to a banking application",
};
