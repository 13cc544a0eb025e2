/*
 * Mounts the real router against a fake server and a fake phone, then drives it by store actions,
 * taps and pushed routes. What came of it is read from the open routes, the posted paths, the
 * reported screen views and the text on screen. Time and answers move on only when a test asks for
 * it, mostly through `settle`, so a test can look at the state in between. The store outlives the
 * single test and is put back before each.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { navigationRef, routeGetState, routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { changeLang } from '@/engine/store/slices/localizationSlice';
import { threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { startLogin } from '@/features/sign-in/startLogin';
import { useDialog } from '@/kit';
import { reportedCalls } from '@/platform/analytics';
import { deleteCustomerFiles } from '@/platform/customerFiles';
import { Application } from '@/testing/Application';
import { fakePhone } from '@/testing/fakePhone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { RootRouter } from './RootRouter';

// The real one leaves for "Login" at once where the phone has no biometrics.
jest.mock('@/features/sign-in/screens/QuickLogin', () => ({ QuickLogin: () => null }));

// A mock that records its calls, so that the number of deletions can be counted.
jest.mock('@/platform/customerFiles', () => ({ deleteCustomerFiles: jest.fn(async () => {}) }));

const { updateLoginStatus, setHasOpenBiometricLogin, clearFun } = userSlice.actions;
const VERSION_CHECK = '/velk-service-user/settings/launch/v2';
const HEARTBEAT = '/velk-service-auth/userInfo/loginStatus';

const { server } = prepareScreenTests();

let phone: ReturnType<typeof fakePhone>;

beforeEach(() => {
  phone = fakePhone();
  // The store is one for the whole file: without these three steps a login, the language 'zh' of
  // the last test or an unfinished guide would reach the next test, whose button names are
  // English.
  appStore.dispatch(clearFun());
  appStore.dispatch(changeLang('en'));
  appStore.dispatch(globalSlice.actions.setIsFirstTimeOpenApp(false));
});

/** Lets everything happen that is due, and answers every request with an empty list. */
async function settle() {
  await pass();
  // Requests that are sent only in the second `pass`, as a result of these answers, are left for
  // the next `settle`.
  for (const call of server.calls) call.answer([]);
  await pass();
}

async function start() {
  render(<RootRouter />, { wrapper: Application });
  await settle();
}

/**
 * Sends its actions within one `act`, so that a setting and a login status given together are in
 * the store before the test looks at the screens again.
 */
async function dispatch(...actions: Parameters<typeof appStore.dispatch>[0][]) {
  act(() => {
    for (const action of actions) appStore.dispatch(action);
  });
  await settle();
}

const openRoutes = () => routeGetState()?.routes.map(({ name }) => name);
/**
 * Counts posts alone; requests by another method don't appear in the order or the totals checked
 * below.
 */
const paths = () =>
  server.calls.filter(({ request }) => request.method === 'post').map(({ path }) => path);
/**
 * `Object` turns a missing value into an empty object, so an event without parameters yields
 * undefined instead of throwing.
 */
const screenViews = () =>
  reportedCalls
    .filter(({ values }) => values[0] === 'screen_view')
    .map(({ values }) => Object(values[1]).screen_name);

// The first row has biometric login on as well and still expects the guide: the first launch goes
// before the choice of sign-in screen.
it.each([
  { isFirstTime: true, biometric: true, first: 'Guide' },
  { isFirstTime: false, biometric: true, first: 'QuickLogin' },
  { isFirstTime: false, biometric: false, first: 'Login' },
])('opens $first first', async ({ isFirstTime, biometric, first }) => {
  // Has to be in the store before `start`, because the router reads its first route once, when it
  // is mounted.
  appStore.dispatch(globalSlice.actions.setIsFirstTimeOpenApp(isFirstTime));
  appStore.dispatch(setHasOpenBiometricLogin(biometric));
  await start();
  expect(openRoutes()).toEqual([first]);
  // The first screen is noted through `onReady`, which reports no view; views are reported from
  // the first change of state on.
  expect(screenViews()).toEqual([]);
});

it('leaves the guide for good by a tap on its last page', async () => {
  appStore.dispatch(globalSlice.actions.setIsFirstTimeOpenApp(true));
  await start();
  // The last page is mounted along with the others, so its button can be pressed without scrolling
  // there.
  fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  await pass();
  expect(openRoutes()).toEqual(['Login']);
  expect(appStore.getState().global.isFirstTimeOpenApp).toBe(false);
});

it('asks nothing before the first picture, and for the version before everything else', async () => {
  // Rendered without `start`, whose `settle` would already let the requests go out.
  render(<RootRouter />, { wrapper: Application });
  await act(() => Promise.resolve());
  screen.getByRole('button', { name: 'Login' });
  await expect(server.call(0)).rejects.toThrow("wasn't sent");
  await settle();
  expect(paths()[0]).toBe(VERSION_CHECK);
  // The total of posts in a signed-out start; a request added to or taken from the start changes
  // it.
  expect(paths()).toHaveLength(6);
});

// Four requests lose their connection at the start. At the home the notice is answered and the
// banks are refused, so after another visit the banks have been asked for three times, the notice
// only twice.
it('asks at the home for what a start without a connection has missed, until it is there', async () => {
  const banks = '/customer/bankInfo/queryList';
  const notice = '/queryAppNoticeConfig';
  const missed = [banks, notice, '/area/codes/get', '/queryContactInfo'];
  for (const path of missed) server.when(path, (call) => call.loseConnection());
  render(<RootRouter />, { wrapper: Application });
  await settle();
  for (const path of missed) server.when(path, (call) => call.answer([]));
  server.when(notice, (call) => call.answer({ isVaild: '1', noticeTitle: 'Closed on Sunday' }));
  server.when(banks, (call) => call.refuse());
  expect(screen.queryByText('Closed on Sunday')).toBeNull();

  await dispatch(updateLoginStatus(true));
  screen.getByText('Closed on Sunday');
  // A refusal of this request in the background must not show up as a message.
  expect(screen.queryByText('Refused')).toBeNull();
  // Leaving the home and coming back gives it its next occasion to ask for what is still missing.
  act(() => routePush('Language'));
  await settle();
  act(() => navigationRef.goBack());
  await settle();
  expect(server.callsTo(banks)).toHaveLength(3);
  expect(server.callsTo(notice)).toHaveLength(2);
});

it.each(['a screen', 'a payment that waits for approval'])(
  'lets nobody reach %s once an update is required',
  async (open) => {
    // The check made here gets the empty list from `settle`, so no update is required yet and the
    // screens can open.
    await start();
    if (open !== 'a screen') {
      appStore.dispatch(threeDSSlice.actions.start('c1'));
      act(() => routePush('ThreeDSSheet'));
      await pass(1000);
    }
    const update = { update: true, force: true, updateContent: 'Required', appUrl: '' };
    server.when(VERSION_CHECK, (call) => call.answer(update));
    // Coming back to the application asks for the version again, and this time the handler above
    // demands the update.
    await phone.comeBack();
    await settle();
    screen.getByRole('button', { name: 'Update' });
    // Buttons under the hidden router aren't found by role, which leaves the one of the update
    // alert.
    expect(screen.getAllByRole('button')).toHaveLength(1);
  },
);

/**
 * Filled when `Asking` is drawn; it hands the dialog opener, which only a component can get, out
 * to the test.
 */
let ask: () => void;
function Asking() {
  const { showDialog } = useDialog();
  ask = () => showDialog({ content: 'Enable notifications?' });
  return null;
}

it('lets nothing that was under way come up over a required update', async () => {
  render(
    <>
      <RootRouter />
      <Asking />
    </>,
    { wrapper: Application },
  );
  const update = { update: true, force: true, updateContent: 'Required', appUrl: '' };
  // Early enough after the render, as the version is asked for only once the first picture stands.
  server.when(VERSION_CHECK, (call) => call.answer(update));
  await settle();
  act(ask);
  await pass(1000);
  screen.getByText('Required');
  expect(screen.queryByText('Enable notifications?')).toBeNull();
});

describe('a sign-in', () => {
  it('leads from a sign-in screen to the tabs, and the heartbeat follows a minute later', async () => {
    await start();
    await dispatch(updateLoginStatus(true));
    expect(openRoutes()).toEqual(['TabBar']);
    expect(screenViews().at(-1)).toBe('Home');

    await dispatch(setHasOpenBiometricLogin(true));
    // 59 seconds bring none, the sixtieth brings the first.
    await pass(59_000);
    expect(paths()).not.toContain(HEARTBEAT);
    await pass(1000);
    expect(paths().filter((path) => path === HEARTBEAT)).toHaveLength(1);

    await dispatch(updateLoginStatus(false));
    // Two more minutes signed out leave the count at one, so the timer has to end with the login.
    await pass(120_000);
    expect(paths().filter((path) => path === HEARTBEAT)).toHaveLength(1);
  });

  // The guide is among the routes of both states and survives the sign-in. Its last tap resets the
  // stack, so that `Login` is gone from below it too.
  it('on another screen leaves that screen on top, whose way on leads to the tabs alone', async () => {
    await start();
    act(() => routePush('Guide'));
    await dispatch(updateLoginStatus(true));
    expect(openRoutes()).toEqual(['Login', 'Guide']);
    fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
    await settle();
    expect(openRoutes()).toEqual(['TabBar']);
  });
});

it('leaves nothing open of the customer above whose screens another signs in', async () => {
  await start();
  await dispatch(updateLoginStatus(true));
  act(() => routePush('Login'));
  // Not awaited, so that `settle` can run while the login is under way.
  void startLogin('password', { userId: 2, token: 'a' });
  await settle();
  // The tabs are gone before the new login counts as signed in.
  expect(openRoutes()).toEqual(['Login']);
  await dispatch(updateLoginStatus(true));
  expect(openRoutes()).toEqual(['TabBar']);
});

it('leaves no files of a customer to the next, be it after a login or after a killed process', async () => {
  // Earlier tests have called the mock too. From zero, the start deletes once, the login adds
  // nothing, and the sign-out makes it two.
  jest.mocked(deleteCustomerFiles).mockClear();
  await start();
  expect(deleteCustomerFiles).toHaveBeenCalledTimes(1);
  await dispatch(updateLoginStatus(true));
  expect(deleteCustomerFiles).toHaveBeenCalledTimes(1);
  await dispatch(updateLoginStatus(false));
  expect(deleteCustomerFiles).toHaveBeenCalledTimes(2);
});

describe('a login that the server ends', () => {
  it('takes the open dialog along', async () => {
    await start();
    await dispatch(updateLoginStatus(true));
    fireEvent.press(screen.getByRole('tab', { name: 'Profile' }));
    await settle();
    fireEvent.press(screen.getByRole('button', { name: 'Log out' }));
    await settle();
    screen.getByText('Are you sure to sign out?');
    // Ends the login through the store, with the question still unanswered.
    await dispatch(updateLoginStatus(false));
    await pass(1000);
    expect(screen.queryByText('Are you sure to sign out?')).toBeNull();
  });

  // From the tabs the biometric setting makes no difference; from a shared screen, as the next
  // table shows, it decides between the two sign-in screens.
  it.each([true, false])(
    'brings up "Login" from the tabs, biometric login %s',
    async (biometric) => {
      await start();
      await dispatch(setHasOpenBiometricLogin(biometric), updateLoginStatus(true));
      await dispatch(updateLoginStatus(false));
      expect(openRoutes()).toEqual(['Login']);
    },
  );

  it.each([
    [true, 'QuickLogin'],
    [false, 'Login'],
  ])('replaces a shared screen, biometric login %s, by "%s"', async (biometric, signIn) => {
    await start();
    await dispatch(setHasOpenBiometricLogin(biometric), updateLoginStatus(true));
    act(() => routePush('Guide'));
    await dispatch(updateLoginStatus(false));
    expect(openRoutes()).toEqual([signIn]);
  });
});

it('goes on signed in, from the home tab, in another language', async () => {
  await start();
  await dispatch(updateLoginStatus(true));
  act(() => routePush('Language'));
  await dispatch(changeLang('zh'));
  expect(openRoutes()).toEqual(['TabBar']);
  expect(screen.getByRole('tab', { name: '首页', selected: true })).toBeTruthy();
  // One check for each time the router was mounted: at the start and again after the change of
  // language.
  expect(paths().filter((path) => path === VERSION_CHECK)).toHaveLength(2);

  await pass(60_000);
  // A timer left over from the router before the change would make this two.
  expect(paths().filter((path) => path === HEARTBEAT)).toHaveLength(1);
});
