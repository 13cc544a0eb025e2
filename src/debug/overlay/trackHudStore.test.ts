/**
 * Checks how the overlay's settings are restored, changed and kept. Each test loads the store
 * afresh, as a new process would, together with the storage module that this very copy uses, and
 * decides what the storage returns. Settings are then read back through the public getters.
 */
type Store = typeof import('./trackHudStore') & typeof import('@/platform/plainStore');

const KEY = '@velk_debug_track_hud';

/** The settings as a new process finds them, with this text kept from the last one. */
function start(stored: string | null = null): Store {
  let store: Store | undefined;
  // The store restores once per loaded module, so without a registry of its own a second test
  // would find that already done.
  jest.isolateModules(() => {
    store = { ...require('./trackHudStore'), ...require('@/platform/plainStore') };
  });
  if (!store) throw new Error('The module was not loaded');
  jest.spyOn(store.plainStore, 'getItem').mockResolvedValue(stored);
  return store;
}

const settingsOf = (store: Store) => [
  store.getTrackHudVisible(),
  store.getTrackHudWidthMode(),
  store.getTrackHudAlphaIdx(),
  store.getTrackHudCollapsed(),
];

afterEach(() => jest.restoreAllMocks());

// Each field is judged by itself: in the first case `visible` is kept although the other three are
// invalid. Broken JSON and a stored null leave all defaults.
it.each([
  [
    '{"visible":true,"widthMode":"huge","alphaIdx":7,"collapsed":"yes"}',
    [true, 'default', 1, false],
  ],
  ['{"visible":false,"widthMode":"full","alphaIdx":0,"collapsed":true}', [false, 'full', 0, true]],
  ['{"alphaIdx":1.5}', [false, 'default', 1, false]],
  ['{"visible":', [false, 'default', 1, false]],
  ['null', [false, 'default', 1, false]],
])('restores what is valid of %s', async (stored, expected) => {
  const store = start(stored);
  await store.hydrateTrackHud();
  expect(settingsOf(store)).toEqual(expected);
});

it('switches nothing off that was switched on before the stored settings came', async () => {
  const store = start('{"visible":false,"collapsed":false}');
  const restored = store.hydrateTrackHud();
  // Runs while the stored text is still awaited. A stored false is never merged, so both switches
  // stay on.
  store.setTrackHudVisible(true);
  store.setTrackHudCollapsed(true);
  await restored;
  expect(settingsOf(store)).toEqual([true, 'default', 1, true]);
});

it('restores once, tells of it once and writes nothing back', async () => {
  const store = start('{"visible":true,"widthMode":"full"}');
  const write = jest.spyOn(store.plainStore, 'setItem');
  const listener = jest.fn();
  store.subscribeTrackHud(listener);
  await store.hydrateTrackHud();
  store.setTrackHudVisible(false);
  // The change just made has written and told the listener itself; clearing leaves only what the
  // second restore might do.
  write.mockClear();
  listener.mockClear();
  await store.hydrateTrackHud();
  expect(store.getTrackHudVisible()).toBe(false);
  expect(listener).not.toHaveBeenCalled();
  expect(write).not.toHaveBeenCalled();
});

it('keeps each changed setting, and no request to see the traffic', async () => {
  const store = start();
  // Every write fails here, and the changes must take effect all the same.
  const write = jest.spyOn(store.plainStore, 'setItem').mockRejectedValue(new Error('full'));
  const listener = jest.fn();
  const end = store.subscribeTrackHud(listener);
  // It is false already, so this neither writes nor tells the listener.
  store.setTrackHudVisible(false);
  // With four steps, 4 wraps to 0 and the -1 after it to 3.
  store.setTrackHudAlphaIdx(4);
  store.setTrackHudAlphaIdx(-1);
  store.requestOpenCapture('http');
  expect([store.getCaptureJumpToken(), store.getCaptureJumpKind()]).toEqual([1, 'http']);
  // Two changed steps and one request. The request is told to listeners but does not appear among
  // the writes.
  expect(listener).toHaveBeenCalledTimes(3);
  expect(write.mock.calls.map(([key, text]) => [key, JSON.parse(text).alphaIdx])).toEqual([
    [KEY, 0],
    [KEY, 3],
  ]);
  end();
  store.setTrackHudVisible(true);
  expect(listener).toHaveBeenCalledTimes(3);
});
