import { act, cleanup, type RenderResult, render } from '@testing-library/react-native/pure';
import { navigationRef, routeGetState } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { Application } from '@/testing/Application';
import { FakeServer } from '@/testing/FakeServer';
import { pass } from '@/testing/pass';
import { expectEverythingDrawn, quietConsole } from '@/testing/quietConsole';
import { CLOSED_SCREENS } from './intents/resolveIntent';
import { RootRouter } from './RootRouter';
import { generatorLinking } from './routes/generatorLinking';
import { protectedRoutes, sharedRoutes } from './routes/routeSets';

// The real one leaves for "Login" at once where the phone has no biometrics.
jest.mock('@/features/sign-in/screens/QuickLogin', () => ({ QuickLogin: () => null }));
const mockListeners = new Set<(address: string) => void>();
jest.mock('@/platform/links', () => ({
  ...jest.requireActual('@/platform/links'),
  onAddress: (listener: (address: string) => void) => {
    mockListeners.add(listener);
    return () => mockListeners.delete(listener);
  },
}));
// A scanner leaves for the home at once where there is no camera.
jest.mock('@/platform/cameraPermission', () => ({
  getCameraPermission: async () => ({ granted: true, canAskAgain: true }),
}));
jest.mock('@/platform/qrScanner', () => ({ QrScanner: () => null }));
jest.mock('@/platform/network', () => ({
  isConnected: async () => true,
  onReconnected: () => () => {},
}));

/** Names under which screens expect records, lists, functions and flags. A link only has texts. */
const wronglyTyped = [
  ...['state', 'screen', 'params', 'item', 'notify', 'options', 'extraObj', 'source', 'type'],
  ...['checkCredentials', 'channelApplyNo', 'tab', 'url', 'title', 'html', 'domtree', 'onBack'],
];
const hostileQuery = `?${wronglyTyped.map((name) => `${name}=x`).join('&')}`;

/** An empty screen, below those that the links open. */
const RESTING_SCREEN = 'OTPVerify';

const server = new FakeServer();
let application: RenderResult | undefined;

/** Lets everything happen that is due, and answers every request with an empty list. */
async function settle() {
  await pass();
  for (const call of server.calls.splice(0)) call.answer([]);
  await pass();
}

// One application serves all the links; only a screen that fails takes it down.
beforeEach(async () => {
  if (application?.toJSON()) return;
  application = render(<RootRouter />, { wrapper: Application });
  await settle();
  act(() => void appStore.dispatch(userSlice.actions.updateLoginStatus(true)));
  await settle();
});

beforeAll(() => {
  jest.useFakeTimers();
  quietConsole();
  server.start();
  appStore.dispatch(globalSlice.actions.setIsFirstTimeOpenApp(false));
});

afterAll(async () => {
  cleanup();
  await server.stop();
  jest.useRealTimers();
});

/** Without chosen cards there is nothing to fill in: the choice comes first. */
const placesOfForms: Record<string, string> = {
  ApplyCardECM: 'ApplyCard',
  ApplyCardJumio: 'ApplyCard',
  ApplyCardManual: 'ApplyCard',
  MyInfoForm: 'ApplyCard',
  callback: 'ApplyCard',
};

/** Links may not open these. */
const isClosed = (name: string) => CLOSED_SCREENS.includes(name);

const links = Object.entries(generatorLinking([...protectedRoutes, ...sharedRoutes]));

it.each(links)(
  'a link to %s ends on a screen that can be drawn, with whatever parameters',
  async (name, link) => {
    for (const query of ['', hostileQuery]) {
      act(() => navigationRef.reset({ index: 0, routes: [{ name: RESTING_SCREEN }] }));
      act(() => {
        for (const hear of mockListeners) hear(`tamrix://${link}${query}`);
      });
      await settle();
      const opened = isClosed(name) ? RESTING_SCREEN : (placesOfForms[name] ?? name);
      expect(routeGetState()?.routes.at(-1)?.name).toBe(opened);
      expectEverythingDrawn();
    }
  },
);
