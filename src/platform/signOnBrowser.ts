import { openAuthSessionAsync } from 'expo-web-browser';

/** How a sign-on ended. Only a successful one has the address that its last page led to. */
export type SignOnResult = { type: 'success'; url: string } | { type: string; url?: undefined };

/**
 * Opens the sign-on page of another service in the system's browser, whose address bar the user can
 * check, and resolves when the user is back. On a phone the service leads back by a link that opens the
 * application; this then tells only that the browser is gone.
 */
export async function openSignOnBrowser(address: string): Promise<SignOnResult> {
  // Listed among the recent applications, it is still there after a visit to the service's own.
  return openAuthSessionAsync(address, null, { showInRecents: true });
}
