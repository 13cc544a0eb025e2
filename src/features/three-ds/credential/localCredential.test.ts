/*
 * Drives the dropping of a credential and the check of the device through the app store, with the
 * biometric storage, the sensor and the server's answers mocked. Each test starts with customer 7
 * signed in and owning the credential, then changes the owner, the reason or the probe's result.
 * What is left is read back from the store and from the calls that reached the server.
 */
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { biometricProbe } from '@/platform/biometricProbe';
import { biometricStore } from '@/platform/biometricStore';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { setThreeDSMockBackEnd, type ThreeDSMockBackEnd } from '../offers/mockBackEnd';
import { getDeviceBioLocked } from './deviceBio';
import { clearOwnerlessLocalBio, invalidateLocalBio, syncDeviceBio } from './localCredential';

const { server } = prepareScreenTests();
const { setHasOpenThreeDSBio, setIsBiometricAvailable, setThreeDSBioEnrolledFor } =
  globalSlice.actions;

const present = () => {
  const { hasOpenThreeDSBio, isBiometricAvailable } = appStore.getState().global;
  return {
    holds: hasOpenThreeDSBio,
    available: isBiometricAvailable,
    unsigned: server.callsTo('/biometric/unsign').length,
  };
};

beforeEach(() => {
  // The id is a number here and '7' in the store: getCurrentUserId makes it a string, without
  // which the strict comparison of owners would fail.
  jest.spyOn(UserInfoService.getInstance(), 'getUserInfo').mockReturnValue({ userId: 7 });
  jest.spyOn(biometricStore, 'clear').mockResolvedValue();
  jest.spyOn(biometricProbe, 'hasHardware').mockResolvedValue(true);
  jest.spyOn(biometricProbe, 'isEnrolled').mockResolvedValue(true);
  server.when('/biometric/unsign', (call) => call.answer());
  appStore.dispatch(setIsBiometricAvailable(true));
  appStore.dispatch(setThreeDSBioEnrolledFor('7'));
});

describe('a credential that is of no use any more', () => {
  it.each([
    ['credential', '7', { holds: false, unsigned: 1 }],
    ['server', '7', { holds: false, unsigned: 0 }],
    ['credential', '8', { holds: false, unsigned: 0 }],
    ['server', '8', { holds: true, unsigned: 0 }],
    ['server', null, { holds: false, unsigned: 0 }],
  ] as const)('by the %s, held by customer %s', async (reason, owner, left) => {
    // A null owner stands for a device that holds nothing, not for a credential without an owner.
    appStore.dispatch(owner ? setThreeDSBioEnrolledFor(owner) : setHasOpenThreeDSBio(false));
    invalidateLocalBio(reason);
    // The invalidation returns without waiting for unsign, so pending work goes on before the
    // calls are counted.
    await pass();
    expect(present()).toMatchObject(left);
    const drops = owner !== null && !left.holds;
    expect(biometricStore.clear).toHaveBeenCalledTimes(drops ? 1 : 0);
  });

  it('stays while a mock plays the device', () => {
    const backEnd = { getMockDevice: () => ({ hasFingerprint: true }) };
    setThreeDSMockBackEnd(backEnd as unknown as ThreeDSMockBackEnd);
    invalidateLocalBio('credential');
    expect(present().holds).toBe(true);
    setThreeDSMockBackEnd(undefined);
  });

  it('goes when it belongs to nobody', () => {
    expect(clearOwnerlessLocalBio()).toBe(false);
    // These two dispatches leave the mark set and the owner null; otherwise customer 7 from the
    // set-up would count as the owner.
    appStore.dispatch(setHasOpenThreeDSBio(false));
    appStore.dispatch(setHasOpenThreeDSBio(true));
    expect(clearOwnerlessLocalBio()).toBe(true);
    expect(present().holds).toBe(false);
  });
});

describe('the state of the device', () => {
  const failWith = (code: string) => () => Promise.reject(Object.assign(new Error(), { code }));

  // The order of the rows matters: an unknown failure changes neither the availability nor the
  // lock, so the last row still finds the lock that the row before it has set.
  it.each([
    ['biometrics enrolled', async () => true, true, false],
    ['none enrolled', async () => false, false, false],
    ['a lock after failed attempts', failWith('lockout'), true, true],
    ['a failure', failWith('other'), true, true],
  ])('with %s', async (_name, isEnrolled, available, isLocked) => {
    jest.spyOn(biometricStore, 'probe').mockResolvedValue('intact');
    jest.mocked(biometricProbe.isEnrolled).mockImplementation(isEnrolled);
    expect(await syncDeviceBio()).toBe(false);
    expect(present()).toEqual({ holds: true, available, unsigned: 0 });
    expect(getDeviceBioLocked()).toBe(isLocked);
  });

  it('drops a credential that can no longer be read', async () => {
    jest.spyOn(biometricStore, 'probe').mockResolvedValue('broken');
    expect(await syncDeviceBio()).toBe(true);
    expect(present()).toMatchObject({ holds: false, available: true });
  });
});
