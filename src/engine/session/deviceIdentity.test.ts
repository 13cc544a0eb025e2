/*
 * Runs the choice of the device id on made-up phones. The resolved id and the pending promise live
 * in module variables, so every start loads a new copy of the module, with the platform, the app
 * store and the persistor replaced. The plain store is handed to that copy as it is, which lets a
 * test prepare the recorded choice and read it back afterwards.
 */
import { plainStore } from '@/platform/plainStore';

const KEY = 'velk.device.id.mechanism';

type Phone = {
  fid?: string;
  ssaid?: string;
  recorded?: string;
  known?: string;
  restored?: boolean;
};

/** The identity as a fresh process on the given phone finds it. */
async function start({
  fid = 'FID',
  ssaid = 'SSAID',
  recorded,
  known = '',
  restored = true,
}: Phone) {
  const getInstallationId = jest.fn(async () => fid);
  const phone = {
    getInstallationId,
    getAndroidId: async () => ssaid,
    deviceName: null,
    modelName: 'M',
  };
  const store = { getState: () => ({ global: { installationId: known } }) };
  // The subscription never calls back, so with `restored` false only the timeout can end the wait.
  const persistor = { getState: () => ({ bootstrapped: restored }), subscribe: () => () => {} };
  if (recorded) await plainStore.setItem(KEY, recorded);
  else await plainStore.removeItem(KEY);

  let identity: typeof import('./deviceIdentity') | undefined;
  jest.isolateModules(() => {
    jest.doMock('@/platform/plainStore', () => ({ plainStore }));
    jest.doMock('@/platform/deviceIdentity', () => phone);
    jest.doMock('@/engine/store/appStore', () => ({ appStore: store, persistor }));
    identity = require('./deviceIdentity');
  });
  if (!identity) throw new Error('The module was not loaded');
  return { ...identity, getInstallationId };
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

// Each row gives the phone, the id it must resolve to and the record left afterwards. For example,
// a known 'OLD' differs from the Android id 'SSAID', so 'OLD' stays and 'fid' is recorded.
it.each<[string, Phone, string, string | null]>([
  ['a fresh installation adopts the Android id', {}, 'SSAID', 'ssaid'],
  ['one that the server knows keeps its id', { known: 'OLD' }, 'OLD', 'fid'],
  ['also when the choice is recorded', { known: 'OLD', recorded: 'fid' }, 'OLD', 'fid'],
  ['one known by its Android id keeps that', { known: 'SSAID' }, 'SSAID', 'ssaid'],
  ['no Android id leaves the choice open', { ssaid: '' }, 'FID', null],
  ['the recorded installation id holds', { recorded: 'fid' }, 'FID', 'fid'],
  ['the recorded Android id holds', { recorded: 'ssaid', known: 'FID' }, 'SSAID', 'ssaid'],
  ['a missing Android id changes no record', { recorded: 'ssaid', ssaid: '' }, 'FID', 'ssaid'],
  ['and makes up no other', { recorded: 'ssaid', ssaid: '', known: 'SSAID' }, 'SSAID', 'ssaid'],
])('%s', async (_, phone, id, recorded) => {
  const identity = await start(phone);
  expect(await identity.initDeviceId()).toBe(id);
  expect(identity.getDeviceInfo()).toEqual({ id, platform: 'android', model: 'M' });
  expect(await plainStore.getItem(KEY)).toBe(recorded);
});

it('decides nothing while the saved state is not back', async () => {
  jest.useFakeTimers();
  const identity = await start({ restored: false });
  const resolution = identity.initDeviceId();
  // The wait for the saved state gives up after 5000 ms. The resolution then fails before either
  // identifier is asked for, and `initDeviceId` turns the failure into an empty id.
  await jest.advanceTimersByTimeAsync(5000);
  expect(await resolution).toBe('');
  expect(identity.getInstallationId).not.toHaveBeenCalled();
  expect(await plainStore.getItem(KEY)).toBeNull();
  jest.useRealTimers();
});

it('is resolved once for all callers, and again after a failure', async () => {
  const identity = await start({ ssaid: '' });
  identity.getInstallationId.mockRejectedValueOnce(new Error('no service'));
  expect(await identity.initDeviceId()).toBe('');
  expect(identity.getDeviceIdSync()).toBe('');

  const resolution = identity.initDeviceId();
  expect(identity.initDeviceId()).toBe(resolution);
  expect(await resolution).toBe('FID');
  // One call belongs to the failed attempt and one to the attempt that both later callers share.
  expect(identity.getInstallationId).toHaveBeenCalledTimes(2);
});
