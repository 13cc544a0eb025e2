/*
 * Checks how the device token is fetched, silently or after the user accepts an invitation, and
 * when the home invitation returns. The push module is a mock that grants everything unless a test
 * says otherwise, while the answers and the mark of a shown prompt go through the secure store.
 * The order of prompt, settings page and return to the application decides the outcome.
 */
import { ENV } from '@/engine/environment/env';
import { VELKSecureStore } from '@/engine/session/VELKSecureStore';
import * as links from '@/platform/links';
import * as push from '@/platform/pushMessaging';
import { fakePhone } from '@/testing/fakePhone';
import {
  isHomeShowInNewVersion,
  NotificationKeys,
  registerForPushNotificationsAsync,
  requestPushNotificationPermission,
} from './pushRegistration';

// With __esModule the test and the code under test share this very object, so a property replaced
// here is seen there.
jest.mock('@/platform/pushMessaging', () => ({
  __esModule: true,
  hasRuntimePushPermission: true,
  isPhysicalDevice: true,
  getPushPermission: jest.fn(),
  requestPushPermission: jest.fn(),
  getDeviceToken: jest.fn(),
}));

const { permissionKey, versionKey } = NotificationKeys.HOME;
const TOKEN = 'x'.repeat(152);
const granted = { granted: true, status: 'granted', canAskAgain: true };
const refused = { granted: false, status: 'denied', canAskAgain: true };
const refusedForGood = { granted: false, status: 'denied', canAskAgain: false };

let info: jest.SpyInstance;
let openSettings: jest.SpyInstance;

beforeEach(async () => {
  info = jest.spyOn(console, 'info').mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // By default the settings page fails to open, which ends a request with undefined instead of a
  // token.
  openSettings = jest.spyOn(links, 'openApplicationSettings').mockRejectedValue(new Error());
  jest.mocked(push.getPushPermission).mockResolvedValue(granted);
  jest.mocked(push.requestPushPermission).mockResolvedValue(granted);
  jest.mocked(push.getDeviceToken).mockResolvedValue(TOKEN);
  // The mark of a shown prompt would otherwise send the next test's request straight to the
  // settings page.
  await VELKSecureStore.deleteItem(permissionKey);
});

afterEach(() => jest.restoreAllMocks());

describe('the silent registration', () => {
  it('gives the token and logs no more than its beginning', async () => {
    expect(await registerForPushNotificationsAsync()).toBe(TOKEN);
    expect(info).toHaveBeenCalledWith('[push] fcm_ready', { len: 152, prefix: 'xxxxxxxxxx' });
    // The prefix has ten characters, so eleven in a row would mean that more of the token was
    // logged.
    expect(JSON.stringify(info.mock.calls)).not.toContain('x'.repeat(11));
    expect(push.requestPushPermission).not.toHaveBeenCalled();
  });

  it('rejects without permission, and gives nothing when the service fails', async () => {
    jest.mocked(push.getPushPermission).mockResolvedValueOnce(refused);
    await expect(registerForPushNotificationsAsync()).rejects.toThrow('推送权限未开启');
    const status = { authStatus: 'denied', enabled: false };
    expect(info).toHaveBeenCalledWith('[push] permission_status', status);
    // A question that fails is no refusal: it is logged and gives undefined, where a refusal
    // rejects.
    jest.mocked(push.getPushPermission).mockRejectedValueOnce(new Error('no service'));
    expect(await registerForPushNotificationsAsync()).toBeUndefined();
    jest.mocked(push.getDeviceToken).mockRejectedValueOnce(new Error('no network'));
    expect(await registerForPushNotificationsAsync()).toBeUndefined();
  });
});

describe('the invitation that the user accepts', () => {
  it('shows the system’s prompt once, then the settings page', async () => {
    expect(await requestPushNotificationPermission()).toBe(TOKEN);
    expect(openSettings).not.toHaveBeenCalled();
    // The first request left its mark, so this one goes to the settings page although
    // notifications are allowed. The page fails to open, and no token is fetched.
    expect(await requestPushNotificationPermission()).toBeUndefined();
    expect(openSettings).toHaveBeenCalledTimes(1);
    expect(push.requestPushPermission).toHaveBeenCalledTimes(1);
  });

  it('opens the settings page when the system no longer asks, and looks again afterwards', async () => {
    const phone = fakePhone();
    openSettings.mockResolvedValue(undefined);
    // The prompt that comes first makes its own leaving and coming back.
    jest.mocked(push.requestPushPermission).mockImplementation(async () => {
      await phone.leave();
      return refusedForGood;
    });
    const token = requestPushNotificationPermission();
    // Lets the pending promise steps run, so that the request gets as far as it can while the
    // phone is away.
    await new Promise(setImmediate);
    expect(openSettings).not.toHaveBeenCalled();
    // Still refused on the return from the prompt: reading the permission then would reject. The
    // token can only come from the look after the settings page.
    jest.mocked(push.getPushPermission).mockResolvedValue(refused);
    await phone.comeBack();
    await new Promise(setImmediate);
    await phone.leave();
    jest.mocked(push.getPushPermission).mockResolvedValue(granted);
    await phone.comeBack();
    expect(await token).toBe(TOKEN);
    expect(openSettings).toHaveBeenCalledTimes(1);
    expect(await VELKSecureStore.getItem(permissionKey)).toBe('true');
  });

  it('leaves the prompt unused where there is none and notifications are off', async () => {
    jest.replaceProperty(push, 'hasRuntimePushPermission', false);
    jest.mocked(push.getPushPermission).mockResolvedValue(refused);
    expect(await requestPushNotificationPermission()).toBeUndefined();
    expect(openSettings).toHaveBeenCalledTimes(1);
    // The request turned to the settings page before setting the mark, so the prompt still counts
    // as unused.
    expect(await VELKSecureStore.getItem(permissionKey)).toBeNull();
  });
});

// Only major and minor are compared: 3.0.0 and 3.0.4 are both 3.0, so the invitation stays away. A
// lower version differs as much as a higher one, and without a stored answer it is shown.
it.each([
  ['2.9.0', '3.0.0', true],
  ['3.0.0', '3.0.4', false],
  ['3.1.0', '3.0.0', true],
  [undefined, '3.0.0', true],
])('answered in %s, shown again in %s: %s', async (answered, version, isShown) => {
  jest.replaceProperty(ENV, 'version', version);
  // The answer stored for the row before would otherwise still be there for the one that has none.
  await VELKSecureStore.deleteItem(versionKey);
  if (answered) await VELKSecureStore.setItem(versionKey, answered);
  expect(await isHomeShowInNewVersion()).toBe(isShown);
});
