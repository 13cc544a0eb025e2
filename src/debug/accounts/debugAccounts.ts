import { ENV } from '@/engine/environment/env';
import type { DebugAccount } from '@/features/sign-in/offers/accountMemory';
import { secureStore } from '@/platform/secureStore';
import { getBuiltinEnvKey, getEnvKey } from '../environment/environmentKey';

type AccountsByEnvironment = Record<string, DebugAccount[]>;

/** Holds passwords, so it has no other place than the secure store, however long it grows. */
const ITEM = 'debugData';

async function readAccounts(): Promise<AccountsByEnvironment> {
  const text = await secureStore.getItem(ITEM);
  const stored: unknown = text ? JSON.parse(text) : {};
  if (Array.isArray(stored)) {
    // Older builds knew one environment only.
    const accounts = { [getBuiltinEnvKey()]: stored };
    await secureStore.setItem(ITEM, JSON.stringify(accounts));
    return accounts;
  }
  return Object(stored);
}

async function writeAccounts(all: AccountsByEnvironment, accounts: DebugAccount[]): Promise<void> {
  await secureStore.setItem(ITEM, JSON.stringify({ ...all, [getEnvKey()]: accounts }));
}

/** The accounts that signed in at the server environment in force. */
export async function loadDebugAccounts(): Promise<DebugAccount[]> {
  return (await readAccounts())[getEnvKey()] ?? [];
}

export async function addDebugAccount(account: DebugAccount): Promise<void> {
  const all = await readAccounts();
  const accounts = all[getEnvKey()] ?? [];
  if (accounts.some(({ phoneNumber }) => phoneNumber === account.phoneNumber)) return;
  await writeAccounts(all, [...accounts, account]);
}

export async function removeDebugAccount(index: number): Promise<DebugAccount[]> {
  const all = await readAccounts();
  const accounts = (all[getEnvKey()] ?? []).filter((_, position) => position !== index);
  await writeAccounts(all, accounts);
  return accounts;
}

/** Test builds offer the account again at the next sign-in; production never keeps it. */
export function rememberAccount(account: DebugAccount): void {
  if (ENV.appMode === 'prod') return;
  addDebugAccount(account).catch((failure) => console.info('[login] account not kept', failure));
}
