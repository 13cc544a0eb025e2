/*
 * Checks what survives when a second tree of the application begins while the first still stands,
 * both in one process with the same navigation, session and store. The tests of `Core` sign in,
 * push a payment or leave a request open, then replace the tree through `startAnew` and look at
 * the route stack or the screen. The last test leaves `Core` out and logs the order in which
 * `useLatestStart` lets small stand-alone trees draw. The session and the store's flags outlive a
 * test, so they are reset before each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useLayoutEffect } from 'react';
import { routeGetState, routePush } from '@/engine/navigation/navigationRef';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { handleThreeDSPush } from '@/features/three-ds/offers/challengePush';
import { biometricStore } from '@/platform/biometricStore';
import { fakePhone } from '@/testing/fakePhone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill } from '@/testing/userActions';
import { Core } from './Core';
import { useLatestStart } from './useLatestStart';

jest.mock('@/platform/deviceIdentity', () => ({
  getInstallationId: async () => 'installation-1',
  getAndroidId: async () => '',
}));

const { server } = prepareScreenTests();
const stack = () => routeGetState()?.routes.map(({ name }) => name);
let phone: ReturnType<typeof fakePhone>;

beforeEach(async () => {
  phone = fakePhone();
  server.when('', (call) => call.answer([]));
  await TokenService.getInstance().removeToken();
  // While this flag is set, `useLoginSession` returns early at the end of a login and doesn't lead
  // back to a sign-in screen.
  appStore.dispatch(globalSlice.actions.setIsFirstTimeOpenApp(false));
  appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(false));
});

async function start() {
  const pages = render(<Core />);
  await pass(1000);
  return pages;
}

/**
 * As Android does it for another font size or language: the new activity's pages begin, and only then
 * do the old ones end.
 */
async function startAnew(old: ReturnType<typeof render>, overlap = 0) {
  // The new tree must be rendered before the old one is unmounted. The other way round the two
  // would never overlap, and `useLatestStart` would have nothing to hold back. `overlap` is how
  // long both stand side by side. The new tree is returned because the caller has to pass it in as
  // the old one next time.
  const next = render(<Core />);
  await pass(overlap);
  old.unmount();
  await phone.comeBack();
  await pass(1000);
  return next;
}

async function signIn(userId = 1) {
  UserInfoService.getInstance().saveUserInfo({ userId });
  await act(async () => TokenService.getInstance().setToken(`T-${userId}`));
  await pass(1000);
}

it('leads on from its pages, however often it was made anew', async () => {
  let pages = await start();
  // Alternates the overlap: `count % 2 && 1000` gives 0 for count 0, 1000 for count 1, 0 for count
  // 2. Of the sixteen restarts, eight use each.
  for (let count = 0; count < 16; count += 1) pages = await startAnew(pages, count % 2 && 1000);
  act(() => routePush('Guide'));
  expect(stack()).toEqual(['Login', 'Guide']);

  pages.unmount();
  await start();
  expect(stack()).toEqual(['Login']);
});

it.each([0, 1000])('keeps the login and the payment to approve on top: %d', async (overlap) => {
  const waiting = { challengeId: 'c1', status: 'PENDING', serverTime: 1000, expiryTime: 61_000 };
  server.when('/challenge/detail', (call) => call.answer(waiting));
  server.when('/challenge/list', (call) => call.answer({ records: [waiting] }));
  const pages = await start();
  await signIn();
  handleThreeDSPush({ type: '3ds', challengeId: 'c1' }, { entry: 'push' });
  await pass(4000);
  await startAnew(pages, overlap);
  expect(stack()).toEqual(['TabBar', 'ThreeDSSheet']);
  act(() => routePush('Notification'));
  await pass(1000);
  // The page pushed last still lands below the sheet, so the payment stays in front.
  expect(stack()).toEqual(['TabBar', 'Notification', 'ThreeDSSheet']);
});

describe('the quick login', () => {
  const LOGIN = '/login/withoutSecret';

  // Runs after the outer `beforeEach`, which has just switched the biometric login off.
  beforeEach(async () => {
    // The promise is kept and awaited only after the touch, since storing the secret waits for
    // that touch. Awaited here, it would hold up the very step it needs.
    const storing = biometricStore.encrypt('LOGIN_SECRET_TOKEN', 'secret', {} as never);
    await pass();
    await phone.touch();
    await storing;
    appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(true));
    // A handler that does nothing leaves the request open, so that each test can answer or refuse
    // it at the moment it chooses.
    server.when(LOGIN, () => {});
  });

  // The restart happens while the prompt is open and untouched. One touch afterwards must lead to
  // exactly one request; two would mean that the old and the new pages both acted on it.
  it('takes over the prompt that is open', async () => {
    await startAnew(await start());
    expect(screen.queryByText(/failed/)).toBeNull();
    await phone.touch();
    await pass();
    expect(server.callsTo(LOGIN)).toHaveLength(1);
    await act(async () => server.waitingCallTo(LOGIN).answer({ userId: 1, token: 'T-1' }));
    await pass(1000);
    expect(stack()).toEqual(['TabBar']);
  });

  // Here the touch comes before the restart, so the request belongs to pages that are gone when
  // the refusal arrives. Its message must still appear in the new ones.
  it('shows what the old pages still say', async () => {
    const pages = await start();
    await phone.touch();
    await startAnew(pages);
    await act(async () => server.waitingCallTo(LOGIN).refuse({ code: 1, msg: 'Not today.' }));
    screen.getByText('Not today.');
  });
});

it('signs in who has entered a password before it was made anew', async () => {
  // Left open, so that the answer comes only after the tree that sent the password has been
  // replaced.
  server.when('/login/password', () => {});
  const pages = await start();
  await fill('Enter your mobile phone no.', '81234567');
  await fill('Please enter your password', 'Secret#2026');
  fireEvent.press(screen.getByRole('button', { name: 'Login' }));
  await pass();
  await startAnew(pages);
  expect(stack()).toEqual(['Login']);
  await act(async () => server.waitingCallTo('/login/password').answer({ userId: 1, token: 'T' }));
  await pass(1000);
  expect(stack()).toEqual(['TabBar']);
});

it('shows nobody a payment whose customer was signed out while there were no pages', async () => {
  const waiting = { challengeId: 'c1', status: 'PENDING', serverTime: 1000, expiryTime: 61_000 };
  server.when('/challenge/detail', (call) => call.answer(waiting));
  const pages = await start();
  await signIn();
  handleThreeDSPush({ type: '3ds', challengeId: 'c1' }, { entry: 'push' });
  await pass(1000);
  expect(stack()).toEqual(['TabBar', 'ThreeDSSheet']);
  // With no tree mounted, no effect of the pages can react when the token is removed below. The
  // next start has to cope with the payment left over from customer 1, and customer 2 must find
  // the tab bar alone.
  pages.unmount();
  await pass(100);
  await act(async () => TokenService.getInstance().removeToken());
  await start();
  await signIn(2);
  expect(stack()).toEqual(['TabBar']);
});

/**
 * Collects entries for the last test and is never emptied, so another test that used it would find
 * them too.
 */
const log: string[] = [];

function Pages({ name }: { name: string }) {
  // Coming is logged in a layout effect and going in the cleanup of a passive effect, which React
  // runs later. The log therefore compares the earliest sign of new pages with the last sign of
  // old ones.
  useLayoutEffect(() => {
    log.push(`${name} come`);
  }, [name]);
  useEffect(() => () => void log.push(`${name} gone`), [name]);
  return null;
}

function Start({ name }: { name: string }) {
  return useLatestStart() ? <Pages name={name} /> : null;
}

// The first pages go as soon as the second start registers as the latest, so `first.unmount()`
// finds none left to end. The third start does the same to the second.
test('the pages of a start come once those of the one before are gone', () => {
  const first = render(<Start name="first" />);
  const second = render(<Start name="second" />);
  first.unmount();
  render(<Start name="third" />);
  second.unmount();
  expect(log).toEqual(['first come', 'first gone', 'second come', 'second gone', 'third come']);
});
