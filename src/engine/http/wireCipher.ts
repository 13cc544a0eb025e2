import { cbc } from '@noble/ciphers/aes.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { fromByteArray, toByteArray } from 'base64-js';

/** The keys that every build shares with its app server, as texts. */
export type SharedKeys = { wrappingKey: string; signingKey: string; vector: string };

/** AES-128-CBC with PKCS#7 padding; the bare ciphertext in Base64. */
export function encryptText(text: string, key: string, vector: string): string {
  const cipher = cbc(utf8ToBytes(key), utf8ToBytes(vector));
  return fromByteArray(cipher.encrypt(utf8ToBytes(text)));
}

/** Undoes `encryptText`; throws when the result isn't text, as it happens under a wrong key. */
export function decryptText(cipherText: string, key: string, vector: string): string {
  const cipher = cbc(utf8ToBytes(key), utf8ToBytes(vector));
  const bytes = cipher.decrypt(toByteArray(cipherText));
  return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
}

export function bodyHash(text: string): string {
  return bytesToHex(sha256(utf8ToBytes(text)));
}

export function signHmac(key: string, message: string): string {
  return bytesToHex(hmac(sha256, utf8ToBytes(key), utf8ToBytes(message)));
}
