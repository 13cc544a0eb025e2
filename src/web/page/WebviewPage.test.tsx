import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigationRef, routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { reportedCalls } from '@/platform/analytics';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { resolveBackAction } from './headerActions';
import { isPageAddress } from './isPageAddress';

prepareScreenTests();

/** A link can carry anything. */
const open = (params: unknown, below?: Parameters<typeof openScreen<'WebviewPage'>>[2]) =>
  openScreen('WebviewPage', params as never, below);

const page = () => screen.UNSAFE_queryByType('WebView' as never);
const moveTo = (url: string, title: string) =>
  act(async () =>
    fireEvent(page() as never, 'navigationStateChange', { url, title, canGoBack: false }),
  );
const headerTitle = () => navigationRef.getCurrentOptions();

test.each([
  ['https://www.velk-card.example:8443/a?b=//c#d', true],
  ['http://Shop.Example?x', true],
  ['HTTPS://shop.example', false],
  ['https://shop', false],
  ['https://10.0.0.1', false],
  ['https://user@shop.example', false],
  ['https://shop.example\\@evil.example', false],
  ['https://t.example', false],
  ['https://my_shop.example', false],
  ['https://my--shop.example', false],
  ['https://-shop.example', false],
  ['https://shop.example/a\nb', false],
  ['https://shop.example\n', false],
  ['javascript:alert(1)//https://shop.example', false],
  [`https://${'ab-'.repeat(20_000)}`, false],
])('%.60s may be opened: %s', (address, isOpened) => {
  expect(isPageAddress(address)).toBe(isOpened);
});

test.each([
  [true, true, true, 'webview'],
  [false, true, false, 'goBack'],
  [false, false, true, 'home'],
  [false, false, false, 'login'],
])('history %s, screen below %s, signed in %s: back is "%s"', (history, below, login, action) => {
  const surroundings = { webviewCanGoBack: history, canGoBack: below, isLoggedIn: login };
  expect(resolveBackAction(surroundings)).toBe(action);
});

it.each([undefined, {}, { url: 5 }, { url: 'https://shop', html: 'true', domtree: '<b>' }])(
  'opened with %j, says so and loads nothing',
  async (params) => {
    await open(params);
    expect(screen.getByText(/^url exception:/)).toBeTruthy();
    expect(page()).toBeNull();
  },
);

it('carries the title of the page, unless it was given one', async () => {
  await open({ url: 'https://shop.example' });
  await moveTo('https://shop.example', 'Shop');
  expect(headerTitle()).toMatchObject({ headerTitle: 'Shop' });
  screen.unmount();
  await open({ url: 'https://shop.example', title: 'Help' });
  await moveTo('https://shop.example', 'Shop');
  expect(headerTitle()).toMatchObject({ headerTitle: 'Help' });
});

it('reports what leads out of the web', async () => {
  await open({ url: 'https://shop.example' });
  for (const url of ['about:blank', 'HTTPS://a.example', 'Tel:123', '5:a']) {
    await act(async () => page()?.props.onShouldStartLoadWithRequest({ url }));
  }
  expect(reportedCalls.map(({ values }) => values)).toEqual([
    ['webview_scheme_untrusted', { scheme: 'tel' }],
    ['webview_scheme_untrusted', { scheme: 'invalid' }],
  ]);
});

it('leads back from a failed sign-on', async () => {
  await open({ url: 'https://shop.example' });
  await moveTo('https://shop.example/SSOLogin', 'Welcome');
  expect(screen.queryByText('Loading failed, please try again.')).toBeNull();
  await moveTo('https://shop.example/SSOLogin', '');
  expect(screen.getByText('Loading failed, please try again.')).toBeTruthy();
  await act(async () =>
    fireEvent.press(screen.getAllByRole('button', { name: 'Back' }).at(-1) as never),
  );
  expect(frontRoute()?.name).toBe('TabBar');
});

it.each([
  [true, 'TabBar'],
  [false, 'Login'],
])('without a screen below and signed in %s, closes to "%s"', async (isLogin, route) => {
  appStore.dispatch(userSlice.actions.updateLoginStatus(isLogin));
  await open({ url: 'https://shop.example' }, []);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Close' })));
  expect(frontRoute()?.name).toBe(route);
});

it.each([
  ['below another screen', () => routePush('ApplicationStatus'), 1],
  ['twice', () => {}, 2],
])('a page that closes itself %s takes no other screen with it', async (_how, meanwhile, times) => {
  await open({ url: 'http://www.localhost' }, [{ name: 'TabBar' }, { name: 'Notification' }]);
  const data = '{"type":"closeWebview","payload":{"requestId":"a"}}';
  const { onMessage } = Object(page()).props;
  await act(async () => meanwhile());
  const others = openRoutes().filter(({ name }) => name !== 'WebviewPage');
  await act(async () => {
    for (let time = 0; time < times; time++) {
      onMessage({ nativeEvent: { data, url: 'http://www.localhost' } });
    }
  });
  expect(openRoutes().map(({ key }) => key)).toEqual(others.map(({ key }) => key));
});
