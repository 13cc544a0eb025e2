import { createHash } from 'node:crypto';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { keccak_256 } from '@noble/hashes/sha3.js';

/** An account of a wallet: its holder proves to hold it by signing with its key. */
export type WalletAccount = { name: string; address: string; key: Uint8Array };

/** Made from its name, so that it is the same one at every start. */
export function createWalletAccount(name: string): WalletAccount {
  const key = createHash('sha256').update(`demo wallet ${name}`).digest();
  return { name, key, address: addressOf(secp256k1.getPublicKey(key, false)) };
}

/** Signs a text, given in bytes, in the form in which wallets sign for people. */
export function signText({ key }: WalletAccount, text: Uint8Array): string {
  const options = { prehash: false, format: 'recovered' } as const;
  const [recovery = 0, ...numbers] = secp256k1.sign(digestOf(text), key, options);
  return `0x${Buffer.from([...numbers, recovery + 27]).toString('hex')}`;
}

/** The account that has signed this text; none if the signature is no signature. */
export function signerOf(text: string, signature: string): string | undefined {
  const bytes = Buffer.from(signature.replace(/^0x/, ''), 'hex');
  const recovery = (bytes[64] ?? 0) - 27;
  if (bytes.length !== 65 || recovery < 0 || recovery > 3) return undefined;
  try {
    const digest = digestOf(Buffer.from(text));
    const signed = Uint8Array.from([recovery, ...bytes.subarray(0, 64)]);
    const publicKey = secp256k1.recoverPublicKey(signed, digest, { prehash: false });
    return addressOf(secp256k1.Point.fromBytes(publicKey).toBytes(false));
  } catch {
    return undefined;
  }
}

function digestOf(text: Uint8Array): Uint8Array {
  const prefix = Buffer.from(`\x19Ethereum Signed Message:\n${text.length}`);
  return keccak_256(Buffer.concat([prefix, text]));
}

/** The address of a public key, its letters' case telling whether it was copied right. */
function addressOf(publicKey: Uint8Array): string {
  const digits = hex(keccak_256(publicKey.subarray(1))).slice(-40);
  const check = hex(keccak_256(Buffer.from(digits)));
  const letters = [...digits].map((digit, place) =>
    Number.parseInt(check[place] ?? '0', 16) >= 8 ? digit.toUpperCase() : digit,
  );
  return `0x${letters.join('')}`;
}

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');
