/*
 * Exercises the configuration cache, its refresh from the server and its React hook against the
 * device store. Each test begins with start, which clears the store, fills it with given texts and
 * loads the modules afresh, so that one test can play several launches in a row. From there values
 * enter by hydrate, update or refreshAppConfig, and the tests read them back from memory, from the
 * store or through a rendered hook. The store itself is shared by all launches, so whatever must
 * survive a launch has to be passed to the next start.
 */
import { act, renderHook } from '@testing-library/react-native';
import { buildSettings } from '@/platform/buildSettings';
import { plainStore } from '@/platform/plainStore';
import type { AppConfig } from './appConfig';

type Configuration = typeof import('./appConfigCache') &
  typeof import('./refreshAppConfig') &
  typeof import('./useAppConfig') & { initialAppConfig: AppConfig };

/** The configuration service as a start of the application finds it, over what the device holds. */
async function start(
  stored: Record<string, string> = {},
  settings: Partial<typeof buildSettings> = {},
): Promise<Configuration> {
  // The store outlives a start, so without this the texts of an earlier launch would leak into the
  // next one.
  for (const key of ['appConfig:v1', 'appConfig:builtIn', 'persist:root'])
    await plainStore.removeItem(key);
  for (const [key, text] of Object.entries(stored)) await plainStore.setItem(key, text);
  let configuration: Configuration | undefined;
  // A registry of its own gives each start new module state, such as the cached record and the
  // shared request. The requires must stay inside the callback to get it.
  jest.isolateModules(() => {
    // Hooks work only with the React instance that the renderer uses, so the isolated modules get
    // that one instead of a second copy. Unlike jest.mock, doMock is not hoisted, so its factories
    // may use local variables.
    jest.doMock('react', () => React);
    // Passing the same object lets a spy on plainStore see the calls of the isolated modules.
    jest.doMock('@/platform/plainStore', () => ({ plainStore }));
    jest.doMock('@/platform/buildSettings', () => ({
      buildSettings: { ...buildSettings, ...settings },
    }));
    configuration = {
      ...require('./appConfigCache'),
      ...require('./refreshAppConfig'),
      ...require('./useAppConfig'),
      ...require('./initialAppConfig'),
    };
  });
  if (!configuration) throw new Error('The modules did not load');
  return configuration;
}

/**
 * Declared below start, which is fine because start reads it only when a test runs, after the
 * whole module has been evaluated.
 */
const React = jest.requireActual('react');

async function storedConfig(): Promise<Record<string, unknown> | null> {
  return JSON.parse((await plainStore.getItem('appConfig:v1')) ?? 'null');
}

/**
 * The older format is encoded twice: the outer JSON holds globalPersisted as a text that is JSON
 * again.
 */
const persisted = (globalPersisted: object) => ({
  'persist:root': JSON.stringify({ globalPersisted: JSON.stringify(globalPersisted) }),
});

afterEach(() => jest.restoreAllMocks());

describe('restore', () => {
  // A key added to or removed from the built-in record has to change this number too.
  it('knows 67 keys', async () => {
    const { initialAppConfig } = await start();
    expect(Object.keys(initialAppConfig)).toHaveLength(67);
  });

  // The stored priceLimit has just velkpay, and the result must have no other limit: records are
  // replaced, not merged. A key unknown to the built-in record, fromServer, is kept.
  it('lays the stored keys over the built-in record, each whole', async () => {
    const priceLimit = { velkpay: { min: 1, max: 2 } };
    const { appConfigCache, initialAppConfig } = await start({
      'appConfig:v1': JSON.stringify({ priceLimit, fromServer: 1 }),
    });

    await appConfigCache.hydrate();

    expect(appConfigCache.get()).toEqual({ ...initialAppConfig, priceLimit, fromServer: 1 });
  });

  it('reads the device once, however often it is asked', async () => {
    const { appConfigCache } = await start({ 'appConfig:v1': '{"billPeriods":9}' });
    const getItem = jest.spyOn(plainStore, 'getItem');

    await Promise.all([appConfigCache.hydrate(), appConfigCache.hydrate()]);
    await appConfigCache.hydrate();

    // Two overlapping calls and a later one lead to a single read of each key.
    expect(getItem.mock.calls).toEqual([['appConfig:v1'], ['appConfig:builtIn']]);
  });

  // The last column is the text expected on the device afterwards: unusable content is left as it
  // was, not overwritten.
  it.each([
    ['nothing', {}, null],
    ['text that is no JSON', { 'appConfig:v1': '{' }, '{'],
    ['JSON that is no record', { 'appConfig:v1': '[1]' }, '[1]'],
  ])('keeps the built-in record over %s and tells its listeners once', async (_, stored, left) => {
    const { appConfigCache, initialAppConfig } = await start(stored);
    const listener = jest.fn();
    appConfigCache.subscribe(listener);

    await appConfigCache.hydrate();

    expect(appConfigCache.get()).toBe(initialAppConfig);
    expect(listener).toHaveBeenCalledTimes(1);
    expect(await plainStore.getItem('appConfig:v1')).toBe(left);
  });

  // isFirstTimeOpenApp is no configuration key and must not show up in the result. In the second
  // row nothing known is left, so openManualST stays at its built-in 0.
  it.each([
    [{ openManualST: 1, isFirstTimeOpenApp: false }, 1],
    [{ isFirstTimeOpenApp: false }, 0],
  ])('takes the known keys of an older build: %j', async (globalPersisted, openManualST) => {
    const { appConfigCache, initialAppConfig } = await start(persisted(globalPersisted));

    await appConfigCache.hydrate();

    expect(appConfigCache.get()).toEqual({ ...initialAppConfig, openManualST });
    expect(await storedConfig()).toMatchObject({ openManualST });
  });

  it('keeps what the server sends meanwhile on top, in memory and on the device', async () => {
    const { appConfigCache } = await start({
      'appConfig:v1': '{"billPeriods":9,"latestVersion":"V1"}',
    });

    // Deliberately not awaited, so that the update lands while the restore is under way. V2 must
    // then win over the stored V1, while billPeriods 9 still arrives from the device.
    const restored = appConfigCache.hydrate();
    appConfigCache.update({ latestVersion: 'V2' });
    expect(appConfigCache.get().latestVersion).toBe('V2');
    await restored;

    expect(appConfigCache.get()).toMatchObject({ billPeriods: 9, latestVersion: 'V2' });
    expect(await storedConfig()).toMatchObject({ billPeriods: 9, latestVersion: 'V2' });
  });
});

describe('a new release', () => {
  const bankInfo = { domestic: { payeeName: 'SENT', bankName: 'Sent' } };

  /** Starts it over what the last one has kept, which had another bank account built in. */
  async function startNext(sent: Partial<AppConfig>, keys: string[]) {
    // The other build settings stand for the previous release: its built-in bank account reads
    // OLD, which must not appear after the next start.
    const last = await start({}, { collectionPayeeName: 'OLD', collectionSwiftCode: 'OLD' });
    last.appConfigCache.update(sent);
    // The texts are collected before the next start clears the store. A key left out of the list
    // is one that the previous release did not keep.
    const texts = keys.map(async (key) => [key, await plainStore.getItem(key)]);
    const next = await start(Object.fromEntries(await Promise.all(texts)));
    await next.appConfigCache.hydrate();
    return next;
  }

  it.each([
    ['its own values', { billPeriods: 9 }],
    ['what the server has sent', { billPeriods: 9, bankInfo }],
  ])('shows %s', async (_, sent) => {
    const { appConfigCache, initialAppConfig } = await startNext(sent, [
      'appConfig:v1',
      'appConfig:builtIn',
    ]);
    expect(appConfigCache.get()).toEqual({ ...initialAppConfig, ...sent });
  });

  // Without appConfig:builtIn even the bank account that the server sent is given up, while
  // billPeriods 9 survives.
  it('shows no bank account of a release that kept no record of its own values', async () => {
    const sent = { billPeriods: 9, bankInfo };
    const { appConfigCache, initialAppConfig } = await startNext(sent, ['appConfig:v1']);
    expect(appConfigCache.get()).toEqual({ ...initialAppConfig, billPeriods: 9 });
  });
});

/**
 * Also the built-in velkpay limits, on which the last row below relies: min '30' becomes 30, and
 * max null falls back to 200000.
 */
const limits = { min: 30, max: 200000 };

// The last column names what differs from the built-in record; an empty one means that the
// built-in value stands. Plain switches end up as numbers, so false and an empty text give 0, but
// openKestraCard keeps '0' and false as sent because its readers tell them apart. Lists drop null
// and convert the rest: [null, 'A', 5] becomes ['A', '5'].
it.each([
  ['a list that is none', { multiCurrencyCode: null, nestclubProduct: 49, pirelCode: 'A' }, {}],
  ['a text that is none', { latestVersion: null, stavelAddress: {} }, {}],
  ['a record that is none', { priceLimit: [], newErrCode: 'none', indexBannerData: null }, {}],
  ['a number that is none', { billPeriods: 'many', imgWidthLimitAtUpload: null }, {}],
  ['a number as a text', { billPeriods: '4' }, { billPeriods: 4 }],
  ['a text as a number', { latestVersion: 3 }, { latestVersion: '3' }],
  ['a switch as a text', { openKestraCard: '0' }, { openKestraCard: '0' }],
  ['a gap in a list', { multiCurrencyCode: [null, 'A', 5] }, { multiCurrencyCode: ['A', '5'] }],
  ['a switch that is none', { openSwitchCurrency: null }, { openSwitchCurrency: 0 }],
  ['a switch as no', { openSwitchCurrency: false }, { openSwitchCurrency: 0 }],
  ['an empty switch', { openSwitchCurrency: '' }, { openSwitchCurrency: 0 }],
  ['a switch that only "0" turns off', { openKestraCard: false }, { openKestraCard: false }],
  ['phone numbers as numbers', { ormintOpenoff: [91234567] }, { ormintOpenoff: ['91234567'] }],
  [
    'banners, as they are',
    { indexBannerData: { open: false, en: [{ appPath: 'Home' }, null], zh: [] } },
    { indexBannerData: { open: 0, en: [{ appPath: 'Home' }], zh: [] } },
  ],
  [
    'a faulty member',
    { priceLimit: { velkpay: { min: '30', max: null }, paynow: limits } },
    { priceLimit: { velkpay: limits, paynow: limits } },
  ],
])('takes over no value of another kind: %s', async (_, sent, expected) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const received = await start();
  await received.refreshAppConfig(async () => sent);
  expect(received.appConfigCache.get()).toEqual({ ...received.initialAppConfig, ...expected });

  // The same values must give the same result when they come from the device, so reading the store
  // has to check them as well.
  const restored = await start({ 'appConfig:v1': JSON.stringify(sent) });
  await restored.appConfigCache.hydrate();
  expect(restored.appConfigCache.get()).toEqual({ ...restored.initialAppConfig, ...expected });
});

it('goes back to the built-in value where one is withdrawn, and keeps what came as another kind', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const { refreshAppConfig, appConfigCache } = await start();
  const sent = { stavelAddress: '0x12', billPeriods: 9, unionPayCVMQuota: 100, openKestraCard: 0 };
  const names = Object.keys(sent);
  // Gives each of the four names the same value, to send one kind of reply for a text, a number,
  // an optional number and a switch at once.
  const everywhere = (value: unknown) => Object.fromEntries(names.map((name) => [name, value]));

  await refreshAppConfig(async () => sent);
  // An empty record fits none of the four, so the values sent before stay. Null, sent next, is
  // different: it withdraws them.
  await refreshAppConfig(async () => everywhere({}));
  expect(appConfigCache.get()).toMatchObject(sent);

  await refreshAppConfig(async () => everywhere(null));
  const builtIn = { stavelAddress: '', billPeriods: 3, openKestraCard: 1 };
  expect(appConfigCache.get()).toMatchObject({ ...builtIn, unionPayCVMQuota: undefined });
});

// The reminder may come as a record or as JSON text; text that cannot be parsed gives an empty
// record.
it.each([
  ['{"contentEN":"Limit"}', { contentEN: 'Limit' }],
  ['no JSON', {}],
  [{ contentEN: 'Limit' }, { contentEN: 'Limit' }],
])('reads the limit reminder %j', async (vaLimitExceededReminder, expected) => {
  const { refreshAppConfig, appConfigCache } = await start();

  await refreshAppConfig(async () => ({ vaLimitExceededReminder }));

  expect(appConfigCache.get().vaLimitExceededReminder).toEqual(expected);
});

describe('refreshAppConfig', () => {
  it('shares one request among callers at the same time', async () => {
    const { refreshAppConfig, appConfigCache } = await start();
    const reply = { billPeriods: 5, newKey: 1 };
    const post = jest.fn().mockResolvedValue(reply);

    const results = await Promise.all([refreshAppConfig(post), refreshAppConfig(post)]);

    expect(results).toEqual([reply, reply]);
    expect(post.mock.calls).toEqual([['/velk-service-user/settings/queryAppFrontSetting']]);
    expect(appConfigCache.get()).toMatchObject(reply);
    expect(await storedConfig()).toMatchObject(reply);

    // Sharing ends once the request has settled, so a later call posts again.
    await refreshAppConfig(post);
    expect(post).toHaveBeenCalledTimes(2);
  });

  it.each([null, undefined, '', {}])('changes nothing on the reply %j', async (reply) => {
    const { refreshAppConfig, appConfigCache } = await start();
    const before = appConfigCache.get();

    // The falsy replies come back as null, but {} is truthy and is returned as it is.
    expect(await refreshAppConfig(async () => reply)).toEqual(reply || null);
    // Compares identity: an empty reply must not even replace the record by an equal copy.
    expect(appConfigCache.get()).toBe(before);
  });

  // The failure resolves to null instead of rejecting, and the failed request must not be handed
  // to the next caller.
  it('gives null after a failure and asks again the next time', async () => {
    const { refreshAppConfig } = await start();

    expect(await refreshAppConfig(() => Promise.reject(new Error('offline')))).toBeNull();
    expect(await refreshAppConfig(async () => ({ billPeriods: 5 }))).toEqual({ billPeriods: 5 });
  });
});

it('draws a reader again only when what it reads has changed', async () => {
  const { appConfigCache, useAppConfig } = await start();
  // The mock counts renders: a change to latestVersion leaves the count at 1, since the selector
  // reads billPeriods alone.
  const draw = jest.fn(() => useAppConfig((config) => config.billPeriods));
  const { result } = renderHook(draw);

  act(() => appConfigCache.update({ latestVersion: 'V9' }));
  expect(draw).toHaveBeenCalledTimes(1);

  act(() => appConfigCache.update({ billPeriods: 6 }));
  expect(result.current).toBe(6);
});
