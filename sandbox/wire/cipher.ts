/*
 * Holds the cryptography of the envelopes: AES-128 in CBC mode with base64 ciphertexts,
 * HMAC-SHA256 signatures and SHA-256 digests in hex. Keys and vectors for the cipher are used as
 * plain text and must be 16 bytes long, or Node throws.
 */
import {
  createCipheriv,
  createDecipheriv,
  createHash,
  createHmac,
  timingSafeEqual,
} from 'node:crypto';

export function encryptText(text: string, key: string, vector: string): string {
  const cipher = createCipheriv('aes-128-cbc', key, vector);
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64');
}

export function decryptText(text: string, key: string, vector: string): string {
  const decipher = createDecipheriv('aes-128-cbc', key, vector);
  return decipher.update(text, 'base64', 'utf8') + decipher.final('utf8');
}

export function isSignatureOf(signature: string, message: string, key: string): boolean {
  const expected = Buffer.from(createHmac('sha256', key).update(message).digest('hex'));
  const given = Buffer.from(signature);
  // `timingSafeEqual` throws on unequal lengths, so the lengths are compared first.
  return given.length === expected.length && timingSafeEqual(given, expected);
}

export function digest(text: string): string {
  return createHash('sha256').update(text).digest('hex');
}
