import { VELKSecureStore } from './VELKSecureStore';

/**
 * Where earlier versions kept the login token. It is read and deleted but never written: a token
 * lives in memory only, and a new process starts signed out.
 */
const TOKEN_KEY = 'velk-token';

export function getToken(): Promise<string | null> {
  return VELKSecureStore.getItem(TOKEN_KEY);
}

export function deleteToken(): Promise<void> {
  return VELKSecureStore.deleteItem(TOKEN_KEY);
}
