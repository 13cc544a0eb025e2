import { Linking } from 'react-native';
import { buildSettings } from './buildSettings';
import { isSandboxBuild } from './sandboxBuild';

const browserSchemes = new Set(['http:', 'https:', 'mailto:', 'tel:', 'sms:']);

/** Pages open beside the application, so that it keeps its state. */
export async function openAddress(address: string): Promise<void> {
  const page = pageOf(address);
  if (!isForBrowsers(page)) throw new Error(`A browser can't open ${address}`);
  const isPlaceOfDemo = page !== address && window.parent !== window;
  // The page around the phone shows it beside the application.
  if (isPlaceOfDemo) window.parent.postMessage({ opened: page }, buildSettings.baseUrl);
  else window.open(page, '_blank', 'noopener');
}

function isForBrowsers(address: string): boolean {
  return URL.canParse(address) && browserSchemes.has(new URL(address).protocol);
}

/** The demo shop and the demo wallet have pages in place of applications of their own. */
function pageOf(address: string): string {
  if (!isSandboxBuild) return address;
  return address
    .replace(/^demoshop:\/\//, `${buildSettings.baseUrl}/shop/`)
    .replace(/^imtokenv2:\/\/(wc)?/, `${buildSettings.baseUrl}/site/wallet`);
}

export async function openApplicationSettings(): Promise<void> {
  throw new Error('A browser has no application settings');
}

export function getInitialAddress(): Promise<string | null> {
  return Linking.getInitialURL();
}

/** A page gets a new address only by loading anew, which `getInitialAddress` tells. */
export function onAddress(_listener: (address: string) => void): () => void {
  return () => {};
}

export async function startIntent(action: string): Promise<void> {
  throw new Error(`A browser can't start the Android activity ${action}`);
}
