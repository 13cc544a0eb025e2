import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';

/** Whether some browser on the phone can show pages inside the application. */
export async function hasInAppBrowser(): Promise<boolean> {
  const { browserPackages } = await getCustomTabsSupportingBrowsersAsync();
  return browserPackages.length > 0;
}

/** Shows a page in the browser's own view, above the application; tells how that ended. */
export async function openInAppBrowser(address: string, toolbarColor: string): Promise<string> {
  const { preferredBrowserPackage, browserPackages } = await getCustomTabsSupportingBrowsersAsync();
  const { type } = await openBrowserAsync(address, {
    // Unless one is named, the system brings the issuer's web site back to this application.
    browserPackage: preferredBrowserPackage ?? browserPackages[0],
    showTitle: true,
    toolbarColor,
    secondaryToolbarColor: '#000000',
    enableBarCollapsing: true,
    enableDefaultShareMenuItem: true,
    createTask: false,
  });
  return type;
}
