/*
 * Drives the debug network setters and the restore step, then compares what they leave in the
 * shared `ENV` object, the HTTP client's defaults, the two in-memory overrides and the plain
 * store. All of that outlives a single test, so it is reset before each one. The setters return
 * before their write has ended, which is why stored choices are read through a helper that waits
 * first.
 */
import { ENV } from '@/engine/environment/env';
import { getEncipherOverride, setEncipherOverrideMem } from '@/engine/http/encipherOverride';
import { getGrayEnv, setGrayEnvMem } from '@/engine/http/grayEnv';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { buildSettings } from '@/platform/buildSettings';
import { plainStore } from '@/platform/plainStore';
import { applyPersistedNetPrefs } from './applyPersistedNetPrefs';
import { getBuiltinEnvKey, getEnvKey, subscribeEnvKey } from './environmentKey';
import {
  clearCustomBaseUrl,
  setCustomBaseUrl,
  setEncipherModeOverride,
  setEnvPreset,
  setGrayEnv,
} from './networkChoices';
import { connectTo, DEBUG_ENV_URLS } from './switchEnv';

const KEY = '@velk_debug_net_prefs';
const OTHER = 'https://other.example.com';

/**
 * The base URL is taken from both `ENV` and the client because `connectTo` writes them separately;
 * a change that reached only one of them would show up here.
 */
const inForce = () => ({
  baseUrl: ENV.baseUrl,
  clientBaseUrl: velkHttpClient.defaults.baseURL,
  appMode: ENV.appMode,
  grayEnv: getGrayEnv(),
  encipherMode: getEncipherOverride(),
});

/** Everything that was begun has reached the store. */
async function stored(): Promise<unknown> {
  // The setters don't hand out the promise of their write. `setImmediate` fires after the pending
  // promise callbacks have run, so a whole queue of reads and writes can finish first, provided
  // the store answers through promises alone.
  await new Promise(setImmediate);
  const text = await plainStore.getItem(KEY);
  // An absent key passes through as null instead of being parsed.
  return text && JSON.parse(text);
}

const store = (prefs: object) => plainStore.setItem(KEY, JSON.stringify(prefs));

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Stored choices count only if they carry the mode of the build, so that mode is pinned to the
  // 'dev' used in the records below.
  jest.replaceProperty(buildSettings, 'appMode', 'dev');
  // The mode is passed explicitly: left out, it would stay what the previous test made it, such as
  // 'prod'. `connectTo` itself has no production check, so it works even then.
  connectTo(buildSettings.baseUrl, 'dev');
  setGrayEnvMem('');
  setEncipherOverrideMem(undefined);
  await plainStore.removeItem(KEY);
});

afterEach(() => jest.restoreAllMocks());

it('refuses every change in production', async () => {
  ENV.appMode = 'prod';
  const before = inForce();
  // The record carries the build's mode and would be accepted if it were loaded. Only the check of
  // `ENV.appMode` keeps it from taking effect.
  await store({ appMode: 'dev', customBaseUrl: OTHER, grayEnv: 'blue', encipherMode: '-1' });
  const kept = await stored();

  await applyPersistedNetPrefs();
  setEnvPreset('uat');
  setCustomBaseUrl(OTHER);
  clearCustomBaseUrl();
  setGrayEnv('blue');
  setEncipherModeOverride('-1');
  expect(inForce()).toEqual(before);
  expect(await stored()).toEqual(kept);
});

it('leads to a preset, from there to a server of its own, and back to that of the build', async () => {
  const listener = jest.fn();
  const stop = subscribeEnvKey(listener);
  const place = () => [ENV.baseUrl, velkHttpClient.defaults.baseURL, ENV.appMode, getEnvKey()];

  setEnvPreset('sit');
  expect(place()).toEqual([DEBUG_ENV_URLS.sit, DEBUG_ENV_URLS.sit, 'sit', 'sit']);
  // The stored mode is that of the build, 'dev', although `ENV.appMode` is now 'sit'. The
  // `customBaseUrl: undefined` that goes with a preset vanishes in `JSON.stringify`.
  expect(await stored()).toEqual({ appMode: 'dev', env: 'sit' });

  // Trimmed, this address is empty, so the setter returns before anything is changed, stored or
  // announced.
  setCustomBaseUrl('  ');
  expect(place()).toEqual([DEBUG_ENV_URLS.sit, DEBUG_ENV_URLS.sit, 'sit', 'sit']);
  setCustomBaseUrl(` ${OTHER} `);
  expect(place()).toEqual([OTHER, OTHER, 'sit', 'other.example.com']);
  expect(await stored()).toEqual({ appMode: 'dev', customBaseUrl: OTHER });

  clearCustomBaseUrl();
  expect(place()).toEqual([buildSettings.baseUrl, buildSettings.baseUrl, 'dev', 'dev']);
  expect(await stored()).toEqual({ appMode: 'dev' });
  // One call each for the preset, the custom address and the way back; the blank address caused
  // none.
  expect(listener).toHaveBeenCalledTimes(3);
  stop();
});

// None of these calls is awaited. Each one reads, merges and writes in its own turn; if they
// overlapped, all would read the same empty record and the last write would erase the others.
it('keeps all of the changes made at the same instant', async () => {
  setEnvPreset('uat');
  setGrayEnv('b');
  setGrayEnv('blue');
  setEncipherModeOverride('-1');
  expect(await stored()).toEqual({
    appMode: 'dev',
    env: 'uat',
    grayEnv: 'blue',
    encipherMode: '-1',
  });
});

it('goes on keeping changes after one that could not be written', async () => {
  // Only the first write fails. The gray tag is therefore missing from the store but still in
  // force in memory, and the second choice is written because a failed turn doesn't block the
  // queue.
  jest.spyOn(plainStore, 'setItem').mockRejectedValueOnce(new Error('full'));
  setGrayEnv('blue');
  setEncipherModeOverride('21');
  expect(await stored()).toEqual({ appMode: 'dev', encipherMode: '21' });
  expect(getGrayEnv()).toBe('blue');
  expect(console.warn).toHaveBeenCalledWith(
    '[DebugCenter] persist netPrefs failed',
    new Error('full'),
  );
});

describe('the next start', () => {
  const builtIn = {
    baseUrl: buildSettings.baseUrl,
    clientBaseUrl: buildSettings.baseUrl,
    appMode: 'dev',
    grayEnv: '',
    encipherMode: undefined,
  };

  // Each row names the stored choices and only those values that should then differ from the
  // built-in ones. In the last row 'toString' exists on every plain object but is not an own key
  // of the presets, and '7' is neither '21' nor '-1', so nothing changes.
  it.each([
    ['a server of its own', { customBaseUrl: OTHER }, { baseUrl: OTHER, clientBaseUrl: OTHER }],
    [
      'a preset and all the rest',
      { env: 'uat', grayEnv: 'blue', encipherMode: '-1' },
      {
        baseUrl: DEBUG_ENV_URLS.uat,
        clientBaseUrl: DEBUG_ENV_URLS.uat,
        appMode: 'uat',
        grayEnv: 'blue',
        encipherMode: '-1',
      },
    ],
    ['nothing that it does not know', { env: 'toString', encipherMode: '7', grayEnv: '' }, {}],
  ])('puts back %s', async (_, prefs, expected) => {
    await store({ appMode: 'dev', ...prefs });
    await applyPersistedNetPrefs();
    expect(inForce()).toEqual({ ...builtIn, ...expected });
  });

  it('forgets what a build of another mode has kept', async () => {
    // The build is 'dev', so a record marked 'sit' is deleted instead of applied.
    await store({ appMode: 'sit', customBaseUrl: OTHER, grayEnv: 'blue' });
    await applyPersistedNetPrefs();
    expect(inForce()).toEqual(builtIn);
    expect(await stored()).toBeNull();
  });

  // The first text is cut off and fails in `JSON.parse`; the other two are valid JSON but hold no
  // record of choices. Both ways end in the same warning.
  it.each(['{"appMode":"dev"', 'null', '[]'])(
    'leaves %s alone, until the next change',
    async (text) => {
      await plainStore.setItem(KEY, text);
      await applyPersistedNetPrefs();
      expect(inForce()).toEqual(builtIn);
      expect(console.warn).toHaveBeenCalledWith(
        '[DebugCenter] load netPrefs failed',
        expect.any(Error),
      );
      // Loading throws before it could delete anything, so the text survives until a setter
      // replaces it.
      expect(await plainStore.getItem(KEY)).toBe(text);

      setGrayEnv('blue');
      expect(await stored()).toEqual({ appMode: 'dev', grayEnv: 'blue' });
    },
  );
});

// An address that is neither a preset nor the build's own is named by what stands between the
// scheme and the first '/', '?' or '#', port included. If nothing is left, the name is 'custom'.
it.each([
  ['https://a.example.com:8443/path?x=1#y', 'a.example.com:8443'],
  ['http://a.example.com#y', 'a.example.com'],
  ['https://', 'custom'],
  ['HTTPS://a.example.com', 'HTTPS:'],
  [DEBUG_ENV_URLS.uat, 'uat'],
])('%s is the environment "%s"', (address, key) => {
  setCustomBaseUrl(address);
  expect(getEnvKey()).toBe(key);
  // The built-in key is worked out from the build settings alone, so switching servers doesn't
  // move it.
  expect(getBuiltinEnvKey()).toBe('dev');
});
