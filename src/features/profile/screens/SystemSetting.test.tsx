/*
 * Checks that the settings screen reads the notification permission afresh when the customer comes
 * back from the phone's own settings.
 */
import { act, screen } from '@testing-library/react-native';
import { routePush } from '@/engine/navigation/navigationRef';
import * as push from '@/platform/pushMessaging';
import { fakePhone } from '@/testing/fakePhone';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack } from '@/testing/userActions';

// The notification permission is what changes here, so the camera's answer is held at denied and
// cannot bring up 'Allow access' itself.
jest.mock('@/platform/cameraPermission', () => ({
  getCameraPermission: async () => ({ granted: false, canAskAgain: true }),
}));

const { server, answer } = prepareScreenTests();

it.each([
  ['', false],
  [', also from a screen above it', true],
])('shows what was allowed in the phone’s settings meanwhile%s', async (_, isCovered) => {
  const phone = fakePhone();
  const permission = jest.spyOn(push, 'getPushPermission');
  permission.mockResolvedValue({ granted: false, status: 'denied', canAskAgain: false });
  jest.spyOn(push, 'getDeviceToken').mockResolvedValue('token');
  await openScreen('SystemSetting');
  await answer('/getSettings', { thresholdAmount: 100, availableThresholds: [] });
  expect(screen.queryByText('Allow access')).toBeNull();

  if (isCovered) act(() => routePush('Language'));
  await phone.leave();
  // The permission changes between leaving and coming back, so an answer remembered from the
  // opening would fail the test.
  permission.mockResolvedValue({ granted: true, status: 'granted', canAskAgain: true });
  await phone.comeBack();
  await pass();
  if (isCovered) await goBack();
  screen.getByText('Allow access');
  // With another screen on top, the return uploads no token, yet the new permission must still
  // show after going back.
  expect(server.callsTo('/register/token')).toHaveLength(isCovered ? 0 : 1);
});
