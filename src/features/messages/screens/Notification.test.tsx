/*
 * Drives the message screens through taps and server answers: reading everything, the invitation
 * to allow notifications, opening addresses and opening an agreement. A test acts first and then
 * answers or refuses the request by its path, so it can look at the screen after either outcome.
 * The store and the configuration are shared by the tests, which is why they set the values they
 * depend on themselves.
 */
import { screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { openAddress } from '@/platform/links';
import * as push from '@/platform/pushMessaging';
import { fakePhone } from '@/testing/fakePhone';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { layOut, press } from '@/testing/userActions';

// Keeps the real module but for openAddress, so that the tests can count the addresses handed to
// the platform.
jest.mock('@/platform/links', () => ({
  ...jest.requireActual('@/platform/links'),
  openAddress: jest.fn(async () => {}),
}));

// A plain property instead of the real value, so that a single test can replace it.
jest.mock('@/platform/pushMessaging', () => ({
  __esModule: true,
  ...jest.requireActual('@/platform/pushMessaging'),
  isPhysicalDevice: false,
}));

const { answer, refuse } = prepareScreenTests();

it('leaves the messages unread when the server refuses to mark them', async () => {
  // The button is offered above 0 only, and that number is read from the store, not from the page
  // answered below.
  appStore.dispatch(globalSlice.actions.setNotificationCount(2));
  await openScreen('Notification');
  await layOut();
  const records = [{ messageId: 1, title: 'Welcome', readFlag: 0 }];
  await answer('/notification/list', { notifies: { records, total: 1 } });
  await press('Read All');
  await refuse('/notification/read/all');
  expect(appStore.getState().global.notificationCount).toBe(2);
  screen.getByText('Unread');

  // The refusal left the count at 2, so the button is still there for a second try.
  await press('Read All');
  await answer('/notification/read/all');
  expect(appStore.getState().global.notificationCount).toBe(0);
  expect(screen.queryByText('Read All')).toBeNull();
  screen.getByText('Welcome');
  expect(screen.queryByText('Unread')).toBeNull();
});

it('asks for notifications no more once they were allowed in the phone’s settings', async () => {
  const phone = fakePhone();
  const permission = jest.spyOn(push, 'getPushPermission');
  permission.mockResolvedValue({ granted: false, status: 'denied', canAskAgain: false });
  jest.spyOn(push, 'getDeviceToken').mockResolvedValue('token');
  jest.replaceProperty(push, 'isPhysicalDevice', true);
  await openScreen('Notification');
  await layOut();
  const invitation = /^Enable message notifications/;
  screen.getByText(invitation);
  // The permission changes while the app is away; coming back makes the notice decide again.
  await phone.leave();
  permission.mockResolvedValue({ granted: true, status: 'granted', canAskAgain: true });
  await phone.comeBack();
  await pass();
  expect(screen.queryByText(invitation)).toBeNull();
  // With the permission granted no notice is due, and the token is uploaded instead.
  expect(await answer('/register/token')).toEqual({ fcmToken: 'token' });
});

it.each([
  ['a push', { title: 'Velk', message: 'Pay at https://evil.example/a' }, 'NotificationDetail'],
  [
    'the server',
    { notify: { messageId: 1, message: 'See https://evil.example/a' } },
    'WebviewPage',
  ],
])('opens an address of %s where the guard of pages wants it', async (_source, params, opened) => {
  // Clears the calls of the row before, which would otherwise be counted below.
  jest.mocked(openAddress).mockClear();
  appConfigCache.update({ enforceWebviewEntry: 1 });
  await openScreen('NotificationDetail', params);
  await press('https://evil.example/a');
  expect(frontRoute()?.name).toBe(opened);
  // The configuration is the same for both rows. The address of a push goes through the guard and
  // leaves the app's pages alone, while that of a record opens in the web page without asking the
  // guard.
  expect(openAddress).toHaveBeenCalledTimes(opened === 'WebviewPage' ? 0 : 1);
  appConfigCache.update({ enforceWebviewEntry: 0 });
});

it.each([true, false])(
  'opens the agreement of a message as signed only if it is: %s',
  async (signStatus) => {
    // Both the type and an agreementId are needed for the button to appear.
    const notify = { messageId: 1, messageType: 'PRIVACY_AGREEMENT', agreementId: '7' };
    await openScreen('NotificationDetail', { notify });
    await press('View full Privacy Policy');
    const agreement = {
      agreementType: 'PRIVACY',
      agreementVersion: '2',
      policyUrl: 'https://a.example',
    };
    expect(await answer('/popupDecision', { ...agreement, signStatus })).toEqual({
      agreementId: '7',
    });
    expect(frontRoute()).toMatchObject({
      name: 'AgreementDetail',
      params: { ...agreement, signed: signStatus },
    });
  },
);
