/*
 * Runs the account list against the secure store while changing `ENV` in place, which is how a
 * test moves to another server or build mode. Each test must therefore put `ENV` back and delete
 * the stored item.
 */
import { ENV } from '@/engine/environment/env';
import { secureStore } from '@/platform/secureStore';
import {
  addDebugAccount,
  loadDebugAccounts,
  rememberAccount,
  removeDebugAccount,
} from './debugAccounts';

const account = (phoneNumber: string, areaCode = '65') => ({
  areaCode,
  phoneNumber,
  password: 'Sandbox#2026',
});
const { baseUrl, appMode } = ENV;

afterEach(async () => {
  Object.assign(ENV, { baseUrl, appMode });
  await secureStore.deleteItem('debugData');
});

// The number alone decides what a duplicate is: the second add differs only in its area code, 86
// instead of 65, and is dropped. Removing index 0 at the other server leaves the first server's
// list untouched.
it('keeps each phone number once for each server environment', async () => {
  await addDebugAccount(account('81234567'));
  await addDebugAccount(account('81234567', '86'));
  ENV.baseUrl = 'https://other.example.com:8443/path?x=1';
  expect(await loadDebugAccounts()).toEqual([]);
  await addDebugAccount(account('87654321'));
  expect(await removeDebugAccount(0)).toEqual([]);
  ENV.baseUrl = baseUrl;
  expect(await loadDebugAccounts()).toEqual([account('81234567')]);
});

// The bare array is first read with another server in force, yet must be filed under the built-in
// one.
it('takes over the list of an older build', async () => {
  await secureStore.setItem('debugData', JSON.stringify([account('81234567')]));
  ENV.baseUrl = 'https://other.example.com';
  expect(await loadDebugAccounts()).toEqual([]);
  ENV.baseUrl = baseUrl;
  expect(await loadDebugAccounts()).toEqual([account('81234567')]);
});

/** As long as the store takes to keep an account. */
const stored = () => new Promise((resolve) => setTimeout(resolve));

it('keeps no account in production, as a test build does', async () => {
  ENV.appMode = 'prod';
  rememberAccount(account('81234567'));
  await stored();
  expect(await loadDebugAccounts()).toEqual([]);
  ENV.appMode = 'uat';
  rememberAccount(account('81234567'));
  await stored();
  expect(await loadDebugAccounts()).toEqual([account('81234567')]);
});
