/*
 * Starts the whole application, signs in through the store and then tries to reach the developers'
 * screens by a capture request, by links and by pushes. The mocked platform modules keep the
 * listeners that the application adds, and `follow` and `tapPush` call them as the phone would.
 * The sign-in has to come before the tries, because it is what puts `TabBar` on the stack, and the
 * stack must still hold that route alone afterwards.
 */
import { act, render, screen } from '@testing-library/react-native';
import { requestOpenCapture } from '@/debug/overlay/trackHudStore';
import { getDebugPanelOpen } from '@/engine/inspector/debugPanelOpen';
import { routeGetState } from '@/engine/navigation/navigationRef';
import type { RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { getThreeDSMock } from '@/features/three-ds/offers/mockBackEnd';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { Core } from './Core';

/**
 * Jest lifts `jest.mock` above the other statements and lets its factory use outer variables only
 * if their names begin with `mock`, hence this name and that of the push listeners.
 */
const mockLinkListeners = new Set<(address: string) => void>();
jest.mock('@/platform/links', () => ({
  ...jest.requireActual('@/platform/links'),
  onAddress: (listener: (address: string) => void) => {
    mockLinkListeners.add(listener);
    return () => mockLinkListeners.delete(listener);
  },
}));
const mockPushListeners = new Set<(data: Record<string, string>) => void>();
jest.mock('@/platform/pushMessaging', () => ({
  ...jest.requireActual('@/platform/pushMessaging'),
  onOpenedMessage: (listener: (data: Record<string, string>) => void) => {
    mockPushListeners.add(listener);
    return () => mockPushListeners.delete(listener);
  },
}));
jest.mock('@/platform/deviceIdentity', () => ({
  getInstallationId: async () => 'installation-1',
  getAndroidId: async () => '',
}));

const { server } = prepareScreenTests();

const follow = (address: string) =>
  act(async () => {
    for (const hear of mockLinkListeners) hear(address);
  });
const tapPush = (data: Record<string, string>) =>
  act(async () => {
    for (const hear of mockPushListeners) hear(data);
  });

const openRoutes = () => routeGetState()?.routes.map(({ name }) => name);

it('opens no developers’ tool in production, by gesture, link or push', async () => {
  server.when('', (call) => call.answer([]));
  appStore.dispatch(globalSlice.actions.setIsFirstTimeOpenApp(false));
  render(<Core />);
  await screen.findByRole('button', { name: 'Login' });
  act(() => void appStore.dispatch(userSlice.actions.updateLoginStatus(true)));
  await pass(500);
  expect(openRoutes()).toEqual(['TabBar']);

  expect(screen.queryByLabelText('DEV')).toBeNull();
  act(() => requestOpenCapture('http'));
  await pass(500);
  expect([screen.queryByText('Capture'), getDebugPanelOpen()]).toEqual([null, false]);

  // `satisfies` ties the names to declared routes: a renamed screen is a type error here, where a
  // plain string would leave the loop trying a name that opens nothing anyway.
  const screens = [
    'DevDebug',
    'DevThreeDSVerification',
    'DesignSystemTokens',
  ] satisfies RouteName[];
  for (const name of screens) {
    await follow(`tamrix://${name}`);
    await tapPush({ screen: name });
  }
  await pass(500);
  expect(openRoutes()).toEqual(['TabBar']);

  await follow('tamrix://__3ds__?scenario=otpOnly&open=1');
  await pass(2000);
  // Null and an unchanged stack together mean that the link has neither set up a scenario nor
  // opened a sheet.
  expect([getThreeDSMock(), openRoutes()]).toEqual([null, ['TabBar']]);
  await tapPush({ type: '3ds', challengeId: 'mock-3ds-1', mockScenario: 'otpOnly' });
  await pass(500);
  expect(getThreeDSMock()).toBeNull();
});
