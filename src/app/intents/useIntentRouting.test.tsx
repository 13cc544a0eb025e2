/*
 * Drives useIntentRouting through a small real navigator and the real store, with the platform's
 * links and push messages mocked. Tests start the router, hand it intents through the listeners
 * that it registered, switch the login status and then read the names on the root stack. An intent
 * that arrives while signed out is held until the sign-in; one that arrives later is followed at
 * once. The store, the profile and the mark of the launch link outlive a test, so they have to be
 * put back.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ENV } from '@/engine/environment/env';
import { navigationRef, routeGetState } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { useIsLoggedIn } from '@/engine/user/useIsLoggedIn';
import { getThreeDSController } from '@/features/three-ds/offers/getThreeDSController';
import { takePending3ds } from '@/features/three-ds/offers/parkedChallenge';
import { reportedCalls } from '@/platform/analytics';
import { getInitialAddress, onAddress } from '@/platform/links';
import { onOpenedMessage, type PushData, takeLaunchMessage } from '@/platform/pushMessaging';
import { quietConsole } from '@/testing/quietConsole';
import { expectLaunchUrl, useIntentRouting } from './useIntentRouting';

// The application counts as active throughout, and no change of that is ever reported.
jest.mock('@/platform/applicationState', () => ({
  getApplicationState: () => 'active',
  onApplicationState: () => () => {},
}));
// By default no link started the application. The subscriptions return a function because the hook
// calls it when it unmounts.
jest.mock('@/platform/links', () => ({
  getInitialAddress: jest.fn(async () => null),
  onAddress: jest.fn(() => () => {}),
}));
jest.mock('@/platform/pushMessaging', () => ({
  takeLaunchMessage: jest.fn(() => null),
  onOpenedMessage: jest.fn(() => () => {}),
}));

const Stack = createNativeStackNavigator();
const nothing = () => null;
const shared = ['PDFViewer', 'AgreementDetail'];

function Root() {
  // The tabs exist only while somebody is signed in, so the set of routes and the link map change
  // together with the login status.
  const names = useIsLoggedIn() ? ['TabBar', 'Login', ...shared] : ['Login', ...shared];
  useIntentRouting(Object.fromEntries(names.map((name) => [name, name.toLowerCase()])));
  return (
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        {names.map((name) => (
          <Stack.Screen key={name} name={name} component={nothing} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

const start = async () => {
  render(<Root />, { wrapper: ({ children }) => <Provider store={appStore}>{children}</Provider> });
  // Lets the promise of the launch address settle, so that its link has been handled before a test
  // goes on.
  await act(async () => {});
};
const setLogin = (isLogin: boolean) =>
  act(async () => {
    appStore.dispatch(userSlice.actions.updateLoginStatus(isLogin));
  });
const tap = (data: PushData) =>
  act(async () => jest.mocked(onOpenedMessage).mock.lastCall?.[0](data));
const follow = (link: string) => act(async () => jest.mocked(onAddress).mock.lastCall?.[0](link));
const stack = () => routeGetState()?.routes.map(({ name }) => name);

beforeEach(() => {
  quietConsole();
  reportedCalls.length = 0;
  // Without this, only the first router of the whole run would read the launch address.
  expectLaunchUrl();
  appStore.dispatch(userSlice.actions.updateLoginStatus(false));
});

afterEach(() => jest.restoreAllMocks());

it('opens the latest intent after the sign-in', async () => {
  await start();
  await tap({ screen: 'PDFViewer' });
  // The second intent replaces the first, and "signed" is not admitted, so only agreementId
  // arrives at the screen.
  await follow('tamrix://AgreementDetail?agreementId=7&signed=true');
  expect(stack()).toEqual(['Login']);
  await setLogin(true);
  expect(stack()).toEqual(['TabBar', 'AgreementDetail']);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ agreementId: '7' });

  await setLogin(false);
  // Signing out removes the tabs, but AgreementDetail belongs to both sets of routes and would
  // stay open. The reset puts the customer back at Login, so that the second sign-in starts there
  // and shows that the intent has been used up.
  await act(async () => navigationRef.reset({ index: 0, routes: [{ name: 'Login' }] }));
  await setLogin(true);
  expect(stack()).toEqual(['TabBar']);
});

it.each([
  ['the customer whom the phone knew', 1, ['TabBar', 'PDFViewer']],
  ['nobody else', 2, ['TabBar']],
])('shows what a push has brought to %s', async (_, userId, opened) => {
  const profile = UserInfoService.getInstance();
  // User 1 is on record when the push is tapped. Signing in as user 2 then opens the tabs without
  // it.
  profile.saveUserInfo({ userId: 1 });
  await start();
  await tap({ screen: 'PDFViewer' });
  profile.saveUserInfo({ userId });
  await setLogin(true);
  // The profile is a shared instance, so it is cleared before the expectation, which may throw.
  profile.clearUserInfo();
  expect(stack()).toEqual(opened);
});

it('holds the link that started the application', async () => {
  // A foreign scheme doesn't keep the screen from opening; it is only reported.
  jest.mocked(getInitialAddress).mockResolvedValueOnce('other://a/PDFViewer');
  await start();
  await setLogin(true);
  expect(stack()).toEqual(['TabBar', 'PDFViewer']);
  expect(reportedCalls).toContainEqual(
    expect.objectContaining({ values: ['ul_scheme_untrusted', { scheme: 'other' }] }),
  );
});

it('follows the link that started the application anew while somebody is signed in', async () => {
  // With the login status already true at the first render, the hook sees no sign-in and replays
  // nothing: the link itself must open the screen above the tabs.
  await setLogin(true);
  jest.mocked(getInitialAddress).mockResolvedValueOnce('tamrix://PDFViewer');
  await start();
  expect(stack()).toEqual(['TabBar', 'PDFViewer']);
});

it('obeys the link that started the application once, however often the router starts', async () => {
  // The address is named at every start, as the system does, so the second round can only end on
  // the tabs alone if the router doesn't read it again.
  jest.mocked(getInitialAddress).mockResolvedValue('tamrix://PDFViewer');
  for (const opened of [['TabBar', 'PDFViewer'], ['TabBar']]) {
    await setLogin(false);
    await start();
    await setLogin(true);
    expect(stack()).toEqual(opened);
    screen.unmount();
  }
  // The lasting answer is taken back, or later tests would start with this link.
  jest.mocked(getInitialAddress).mockResolvedValue(null);
});

it('opens the tabs alone when nothing answers to the name', async () => {
  await start();
  await tap({ screen: 'nowhere' });
  await setLogin(true);
  expect(stack()).toEqual(['TabBar']);
  // The log still tells that a push was waiting, although it led to no target.
  expect(console.info).toHaveBeenCalledWith('[route] login_reset', {
    intent: 'push',
    target: null,
  });
});

it('drops the intent when the sign-in happens elsewhere', async () => {
  await start();
  await follow('tamrix://PDFViewer');
  // The customer has moved on from Login by themselves, so the sign-in must leave that stack as it
  // is.
  await act(async () => navigationRef.navigate('AgreementDetail'));
  await setLogin(true);
  expect(stack()).toEqual(['Login', 'AgreementDetail']);
});

// Of the first four links only the first opens something: the second repeats it, the third names
// the same screen without parameters, and the fourth names none. Number 8 differs from 7 and adds
// a screen. The push for 8 adds another although 8 is already open, which makes four with the
// tabs. The other two pushes add nothing, since a push's screen is matched as a whole name, query
// included, and the last has none.
it('opens a push again on top of itself, a link only if it names something else', async () => {
  await start();
  await setLogin(true);
  await follow('tamrix://AgreementDetail?agreementId=7');
  await follow('tamrix://AgreementDetail?agreementId=7');
  await follow('tamrix://AgreementDetail');
  await follow('tamrix://nowhere');
  expect(stack()).toEqual(['TabBar', 'AgreementDetail']);
  await follow('tamrix://AgreementDetail?agreementId=8');
  expect(stack()).toEqual(['TabBar', 'AgreementDetail', 'AgreementDetail']);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ agreementId: '8' });

  await tap({ screen: 'agreementdetail', params: '{"agreementId":"8"}' });
  await tap({ screen: 'agreementdetail?agreementId=9' });
  await tap({ params: '{}' });
  expect(stack()).toHaveLength(4);
});

it('leaves the approval of a payment to those who show it, and holds nothing for it', async () => {
  jest.mocked(takeLaunchMessage).mockReturnValueOnce({ type: '3ds', challengeId: ' 9 ' });
  await start();
  // A launch message waits for the configuration before it is handled, so it takes another turn to
  // arrive.
  await act(async () => {});
  expect(takePending3ds()).toEqual({ challengeId: '9', entry: 'push' });
  await setLogin(true);
  expect(stack()).toEqual(['TabBar']);

  const openChallenge = jest.spyOn(getThreeDSController(), 'openChallenge');
  openChallenge.mockResolvedValue('opened');
  // The message names a screen too, but its type decides: the challenge goes to the controller and
  // PDFViewer stays closed.
  await tap({ type: '3ds', challengeId: '10', screen: 'PDFViewer' });
  expect(openChallenge).toHaveBeenCalledWith('10', 'push', { isTapped: true });
  expect(stack()).toEqual(['TabBar']);
});

it('leaves the links of the test tools alone', async () => {
  const { appMode } = ENV;
  ENV.appMode = 'sit';
  // The path ends in a screen that exists, so it would open if the router didn't pass such links
  // over, both at the start and later.
  jest.mocked(getInitialAddress).mockResolvedValueOnce('tamrix://__3ds__/PDFViewer');
  await start();
  await follow('tamrix://__3ds__/PDFViewer');
  await setLogin(true);
  ENV.appMode = appMode;
  expect(stack()).toEqual(['TabBar']);
});
