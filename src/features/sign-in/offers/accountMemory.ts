import { type ComponentType, useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import type { CodeStep, PasswordValues } from '../api';

/** The values of a sign-in that succeeded. */
export type DebugAccount = PasswordValues & CodeStep;

/**
 * Keeps the accounts that have signed in, to fill them in again. The tools of the test builds bring
 * it; without them nobody's password is kept.
 */
export type AccountMemory = {
  rememberAccount: (account: DebugAccount) => void;
  DebugInfo: ComponentType<{ onChange: (account: DebugAccount) => void }>;
};

const memory = createObservable<AccountMemory | null>(null);

export const getAccountMemory = memory.get;
export const setAccountMemory = memory.set;

export function useAccountMemory(): AccountMemory | null {
  return useSyncExternalStore(memory.subscribe, memory.get);
}
