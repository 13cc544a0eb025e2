import { act, cleanup, type RenderResult, render } from '@testing-library/react-native/pure';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { navigationRef, routeGetState } from '@/engine/navigation/navigationRef';
import type { RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { openAddress } from '@/platform/links';
import { Application } from '@/testing/Application';
import { FakeServer } from '@/testing/FakeServer';
import { pass } from '@/testing/pass';
import { expectEverythingDrawn, quietConsole } from '@/testing/quietConsole';
import { CLOSED_SCREENS, resolveIntent } from './intents/resolveIntent';
import { RootRouter } from './RootRouter';
import { generatorLinking } from './routes/generatorLinking';
import { protectedRoutes, sharedRoutes } from './routes/routeSets';

// The real one leaves for "Login" at once where the phone has no biometrics.
jest.mock('@/features/sign-in/screens/QuickLogin', () => ({ QuickLogin: () => null }));
const mockListeners = new Set<(address: string) => void>();
jest.mock('@/platform/links', () => ({
  ...jest.requireActual('@/platform/links'),
  openAddress: jest.fn(async () => {}),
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

/** All that links may bring, by route. Whatever else they name is dropped. */
const brought: Partial<Record<RouteName, readonly string[]>> = {
  // Pages and documents, which the guard of addresses looks at
  WebviewPage: ['url'],
  PDFViewer: ['url'],
  ApplyCardDetail: ['url'],
  ApplyCardEquity: ['url'],
  // What the server finds for this customer, or doesn't
  AgreementDetail: ['agreementId', 'scene'],
  ScanCodePage: ['scanUrl'],
  CardDetail: ['customerCardInfoId', 'billTab'],
  PayDetails: ['txnId'],
  RemittoDetail: ['uniteOrderNo'],
  CashRecordDetail: ['applyNo'],
  PartivoRecordDetail: ['orderId'],
  FOMOPay: ['orderNo'],
  TrapleA: ['orderNo'],
  UploadSupportingDocuments: ['channelApplyNo'],
  // Where a screen begins
  TabBar: ['screen'],
  Notification: ['tab'],
  CardManagement: ['isUnlockCard'],
  EnterCardInfo: ['from'],
  TessaryAgree: ['currency'],
  TessaryDigitalAssets: ['channelNo'],
};

/** Names under which screens expect records, lists, functions and flags. A link only has texts. */
const wronglyTyped = [
  ...['state', 'screen', 'params', 'item', 'notify', 'options', 'extraObj', 'source', 'type'],
  ...['checkCredentials', 'channelApplyNo', 'tab', 'url', 'title', 'html', 'domtree', 'onBack'],
];
const hostileNames = [...new Set([...wronglyTyped, 'message', ...Object.values(brought).flat()])];
const hostileQuery = `?${hostileNames.map((name) => `${name}=x`).join('&')}`;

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

/** Where a link ends for somebody who lacks what its screen begins with. */
const placesBefore: Record<string, string> = {
  // A card or an account to pay with
  Pay: 'TabBar',
  PayStack: 'TabBar',
  // Cards chosen to apply for
  ApplyCardECM: 'ApplyCard',
  ApplyCardJumio: 'ApplyCard',
  ApplyCardManual: 'ApplyCard',
  ApplyIDVerification: 'ApplyCard',
  MyInfoForm: 'ApplyCard',
  callback: 'ApplyCard',
};

/** They don't stay open for hostile values: there is no such card, and no document that can be trusted. */
const refusing: readonly string[] = ['CardDetail', 'PDFViewer'] satisfies RouteName[];

/** Links may not open these. */
const isClosed = (name: string) => CLOSED_SCREENS.includes(name);

const routes: readonly RouteEntry[] = [...protectedRoutes, ...sharedRoutes];
const linkMap = generatorLinking(routes);
const links = Object.entries(linkMap);

const follow = async (link: string) => {
  act(() => navigationRef.reset({ index: 0, routes: [{ name: RESTING_SCREEN }] }));
  act(() => {
    for (const hear of mockListeners) hear(link);
  });
  await settle();
};
const frontRoute = () => routeGetState()?.routes.at(-1);

it('lets links bring what the table names, and the return of the sign-on its whole query', () => {
  const open = routes.flatMap(({ routeName, linkParams }) =>
    linkParams ? [[routeName, linkParams]] : [],
  );
  expect(Object.fromEntries(open)).toEqual({ ...brought, callback: 'all' });
});

it.each(links)(
  'a link to %s ends on a screen that can be drawn, with whatever parameters',
  async (name, link) => {
    for (const query of ['', hostileQuery]) {
      const url = `tamrix://${link}${query}`;
      await follow(url);
      const leadsBack = isClosed(name) || (query !== '' && refusing.includes(name));
      const opened = leadsBack ? RESTING_SCREEN : (placesBefore[name] ?? name);
      expect(frontRoute()?.name).toBe(opened);
      expectEverythingDrawn();

      if (isClosed(name) || query === '') continue;
      const taken = Object.keys(resolveIntent({ kind: 'url', url }, linkMap)?.params ?? {});
      const admitted = name === 'callback' ? hostileNames : (brought[name as RouteName] ?? []);
      expect(taken.sort()).toEqual([...admitted].sort());
    }
  },
);

it.each([
  ['paydetails', 'txnId', 'T2027-1'],
  ['callback', 'error', 'server_error'],
  ['webviewpage', 'url', 'https://shop'],
])('a link to %s shows what it brings as %s, but nobody’s sentence', async (link, name, real) => {
  server.when('/unionpay/trans/details', (call) => call.refuse());
  const isShown = (text: string) =>
    application?.queryAllByText(text, { exact: false }).length === 1;
  await follow(`tamrix://${link}?${name}=${real}`);
  expect(isShown(real)).toBe(true);
  for (const sentence of ['Your card is blocked: call 61234567', '您的卡已冻结']) {
    await follow(`tamrix://${link}?${name}=${encodeURIComponent(sentence)}`);
    expect(isShown(sentence)).toBe(false);
    if (name === 'error') expect(isShown('Failed, please try again')).toBe(true);
  }
});

it.each(links.filter(([name]) => brought[name as RouteName]?.includes('url')))(
  'a link to %s shows no stranger’s page once strangers are kept out',
  async (name, link) => {
    appConfigCache.update({ enforceWebviewEntry: 1 });
    await follow(`tamrix://${link}?url=https://evil.example/a`);
    expect(frontRoute()?.name).toBe(RESTING_SCREEN);
    expect(openAddress).toHaveBeenLastCalledWith('https://evil.example/a');

    await follow(`tamrix://${link}?url=http://www.localhost:4100/site/terms`);
    expect(frontRoute()?.name).toBe(name);
    appConfigCache.update({ enforceWebviewEntry: 0 });
  },
);

it('a link to the web site opens its page, another one above it, and the same one once', async () => {
  await follow('https://www.localhost/faq');
  for (const page of ['faq', 'privacy-policy', 'privacy-policy']) {
    act(() => {
      for (const hear of mockListeners) hear(`https://www.localhost/${page}`);
    });
  }
  await settle();
  expect(routeGetState()?.routes.slice(1)).toMatchObject([
    { name: 'WebviewPage', params: { url: 'https://www.localhost/faq' } },
    { name: 'WebviewPage', params: { url: 'https://www.localhost/privacy-policy' } },
  ]);
});
