import type { SignOnCallback } from './signOnCallback';

/**
 * The callbacks that have been exchanged since the application was started. The server takes each only
 * once, but the same one may arrive by several ways: from the browser, as a link to a running
 * application, and as the link that started it, which stays known for as long as it runs.
 */
const exchanged = new Set<string>();

/** The ways differ in how they say that there is no value. */
const nameOf = ({ code, state, skey }: SignOnCallback) =>
  JSON.stringify([code, state, skey].map((value) => value || ''));

/** For the form, before it exchanges a callback: false for one that has been. */
export function claimCallback(callback: SignOnCallback): boolean {
  if (isExchanged(callback)) return false;
  exchanged.add(nameOf(callback));
  return true;
}

export const isExchanged = (callback: SignOnCallback) => exchanged.has(nameOf(callback));
