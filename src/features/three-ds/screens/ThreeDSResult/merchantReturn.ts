import { openAddress } from '@/platform/links';
import { isOwnScheme } from '@/web/hostRules';

/** They show content, run code or reach other people, and none of them leads to a merchant. */
const BLOCKED_SCHEMES = [
  'http',
  'javascript',
  'file',
  'data',
  'blob',
  'about',
  'tel',
  'sms',
  'mailto',
  'content',
  'intent',
];

const HOST = /^\/\/[^/?#\s]/;

/**
 * Whether an address that came with a payment may be opened: a web page over a safe connection, or
 * the merchant's own application. An address that leads back here could make a screen do something.
 */
export function isSafeMerchantUrl(url: string | null | undefined): url is string {
  const [, scheme = '', rest = ''] = /^([a-z][a-z\d+.-]*):(.*)$/i.exec(url?.trim() ?? '') ?? [];
  const name = scheme.toLowerCase();
  if (!name || BLOCKED_SCHEMES.includes(name) || isOwnScheme(name)) return false;
  return name === 'https' ? HOST.test(rest) : rest.trim() !== '';
}

/** Resolves with whether the user is on the way back to the merchant. */
export async function openMerchantApp(url: string | null | undefined): Promise<boolean> {
  if (!isSafeMerchantUrl(url)) return false;
  try {
    await openAddress(url.trim());
    return true;
  } catch (failure) {
    console.warn('[3ds] open merchant app failed', failure);
    return false;
  }
}
