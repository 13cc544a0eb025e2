import { utf8ToBytes } from '@noble/hashes/utils.js';
import forge from 'node-forge/lib/forge';
import { buildSettings } from '@/platform/buildSettings';
import { randomBytes } from '@/platform/random';
// One part of the library: the whole would load three times as much at every start.
import 'node-forge/lib/rsa';

const { asn1, pki, util } = forge;

const SMALLEST_PADDING = 11;

/**
 * Encrypts a short secret under an RSA public key (the Base64 text of its SubjectPublicKeyInfo) with
 * PKCS#1 v1.5 padding, in Base64. Throws when the key can't be read.
 */
export function getRsaEncrypt(text: string, key?: string | null): string {
  const publicKey = readPublicKey(key ?? buildSettings.payPasswordPublicKey);
  const blockLength = Math.ceil(publicKey.n.bitLength() / 8);
  const bytes = utf8ToBytes(text);
  const partLength = blockLength - SMALLEST_PADDING;

  let cipherText = '';
  let start = 0;
  do {
    const block = pad(bytes.subarray(start, start + partLength), blockLength);
    cipherText += publicKey.encrypt(util.binary.raw.encode(block), 'RAW');
    start += partLength;
  } while (start < bytes.length);
  return util.encode64(cipherText);
}

function readPublicKey(key: string) {
  const base64 = key.replace(/-----[^-]+-----/g, '');
  return pki.publicKeyFromAsn1(asn1.fromDer(util.decode64(base64)));
}

/**
 * The padding is what keeps a password of six digits from being guessed out of its ciphertext. It is
 * made here from the system's random source, since the library has none of its own on a phone.
 */
function pad(part: Uint8Array, blockLength: number): Uint8Array {
  const block = new Uint8Array(blockLength);
  const padding = randomNonZeroBytes(blockLength - part.length - 3);
  block.set([0, 2]);
  block.set(padding, 2);
  block.set(part, blockLength - part.length);
  return block;
}

function randomNonZeroBytes(count: number): Uint8Array {
  const bytes = randomBytes(count);
  for (let zero = bytes.indexOf(0); zero >= 0; zero = bytes.indexOf(0)) {
    bytes.set(randomBytes(1), zero);
  }
  return bytes;
}
