import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { fromByteArray } from 'base64-js';
import { buildSettings } from '@/platform/buildSettings';

const PUBLIC_CONTENT = '/velk-public';

/**
 * The address under which the image service gives an image fitted to a width. It answers signed
 * addresses alone, so a build without the signing key shows the image as it is.
 */
export function imageCroppingEncryption(address: string, { width = 300 } = {}): string {
  const key = buildSettings.imageSigningKey;
  if (!key || !address || address.includes('/thumbor')) return address;

  const path = `fit-in/${width}x0/${address}`;
  const signature = fromByteArray(hmac(sha1, utf8ToBytes(key), utf8ToBytes(path)))
    .replaceAll('+', '-')
    .replaceAll('/', '_');
  const [base] = address.split(PUBLIC_CONTENT, 1);
  return `${base}/thumbor/${signature}/${path}`;
}
