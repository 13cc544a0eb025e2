import { getRandomValues } from 'expo-crypto';

/** Packages that make keys look for the browser's source of random bytes, which the phone lacks. */
globalThis.crypto ??= { getRandomValues } as Crypto;
