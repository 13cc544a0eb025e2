/*
 * Plays a customer who buys in a shop, comes to this application and goes back, and checks which
 * payment the sheet shows. `payments` is the server's memory: `buy` writes when a payment runs
 * out, the answer to a confirmation writes how it ended, and the list and detail answers are
 * worked out from it at the moment of a call. A tap on a notification goes straight to the push
 * handler, either during a return of the phone or while the application is in front. Timers have
 * to run before the stack is read, which is what `settle` and `wait` are for.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { markBioEnrollPrompted } from '@/features/three-ds/credential/enrollRules';
import { handleThreeDSPush } from '@/features/three-ds/offers/challengePush';
import { getThreeDSController } from '@/features/three-ds/offers/getThreeDSController';
import { setPending3ds } from '@/features/three-ds/offers/parkedChallenge';
import { ThreeDSProvider } from '@/features/three-ds/offers/ThreeDSProvider';
import { threeDSRouteList } from '@/features/three-ds/routes';
import * as links from '@/platform/links';
import * as pushMessaging from '@/platform/pushMessaging';
import { Application } from '@/testing/Application';
import type { ServerCall } from '@/testing/FakeServer';
import { fakePhone } from '@/testing/fakePhone';
import { openRoutes } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { RootStack } from './RootStack';

const { server } = prepareScreenTests();
let phone: ReturnType<typeof fakePhone>;

const MINUTE = 60_000;
const LIST = '/challenge/list';
const DETAIL = '/challenge/detail';
const Other = () => null;

/** When each payment runs out, or how it has ended. */
let payments: Record<string, number | string>;

/**
 * A number is the time at which the payment runs out: `buy('first')` at time T stores T + 5 ×
 * 60,000, so it is PENDING up to T + 299,999 and EXPIRED from T + 300,000 on. A string is the
 * ending itself, and an id that was never bought counts as EXPIRED.
 */
const tellOf = (challengeId: string) => {
  const standing = payments[challengeId] ?? 'EXPIRED';
  const isOpen = typeof standing === 'number' && standing > Date.now();
  return {
    challengeId,
    merchantName: `Shop of the ${challengeId}`,
    redirectAppUrl: `shop://${challengeId}`,
    allowedVerifyTypes: ['OTP'],
    serverTime: Date.now(),
    ...(isOpen
      ? { status: 'PENDING', expiryTime: standing }
      : { status: typeof standing === 'number' ? 'EXPIRED' : standing, decision: 'APPROVE' }),
  };
};
const tellDetail = (call: ServerCall) => call.answer(tellOf(call.body.challengeId));
const buy = (challengeId: string, minutes = 5) => {
  payments[challengeId] = Date.now() + minutes * MINUTE;
};
/**
 * Gives back a function instead of tapping at once, so that the phone can run it in the middle of
 * a return. `void` makes that function return nothing, and `act` therefore takes it as
 * synchronous; callers settle afterwards.
 */
const tapNotification = (challengeId: string) => () =>
  void handleThreeDSPush({ type: '3ds', challengeId }, { entry: 'push' });
const tapInFront = async (challengeId: string) => {
  act(tapNotification(challengeId));
  await settle();
};
/** The phone comes back with a broken connection, on which it asks for the payment that was tapped. */
const comeBackOffline = async (challengeId: string) => {
  // Only the request for the tapped payment breaks; the details of others are still told. The
  // plain answer is put back at the end, so that a later Retry gets through.
  server.when(DETAIL, (call) =>
    call.body.challengeId === challengeId ? call.loseConnection() : tellDetail(call),
  );
  await phone.comeBack(MINUTE, tapNotification(challengeId));
  await settle();
  server.when(DETAIL, tellDetail);
};
/** Closes the sheet of a payment that waits. */
async function putOff(): Promise<void> {
  // Nothing is tapped here: the sheet opens because the return finds the payment in the list.
  // Closing it leaves the entry in `payments` as it was, so the server goes on calling it pending.
  await phone.comeBack(MINUTE);
  await settle();
  await press('Close');
  await settle();
  expect(stack()).toEqual(['TabBar']);
}
const stack = () => openRoutes().map(({ name }) => name);
/** By now sheets have opened and closed. */
const settle = () => pass(1000);
/** Longer than it takes until an approval leads back to its shop. */
async function wait(): Promise<void> {
  for (let second = 0; second < 4; second += 1) await pass(1000);
}

let openAddress: jest.SpyInstance;
let onForegroundMessage: jest.SpyInstance;
beforeEach(async () => {
  phone = fakePhone();
  payments = {};
  server.when(DETAIL, tellDetail);
  // Payments that have ended are left out, so an approved one can reach the application only
  // through its notification and the detail request.
  server.when(LIST, (call) => {
    const records = Object.keys(payments).map(tellOf);
    call.answer({ records: records.filter(({ status }) => status === 'PENDING') });
  });
  server.when('/otp/send', (call) => call.answer({ otpRef: 'ref', cooldownSec: 60 }));
  // The ending is kept, so that later list and detail answers agree with the approval. This is how
  // `first` becomes the older payment of the tests below.
  server.when('/challenge/confirm', (call) => {
    payments[call.body.challengeId] = 'APPROVED';
    call.answer();
  });
  // Spied on before the render, since the application hands over its handler while it mounts and
  // the test of the late push takes it from the recorded call. The real function still runs.
  onForegroundMessage = jest.spyOn(pushMessaging, 'onForegroundMessage');
  openAddress = jest.spyOn(links, 'openAddress').mockResolvedValue();
  markBioEnrollPrompted();
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  render(
    <Application>
      <NavigationContainer ref={navigationRef}>
        <RootStack
          routes={[{ routeName: 'TabBar', getComponent: () => Other }, ...threeDSRouteList]}
        />
      </NavigationContainer>
      <ThreeDSProvider />
    </Application>,
  );
  await settle();
});
afterEach(() => act(() => getThreeDSController().onLogout()));

async function approve() {
  await settle();
  await press('Confirm');
  // No button follows: the sixth digit sends the code.
  for (const digit of '123456') await press(digit);
}

/** Buys something, approves it here and is back in the shop. */
async function approveOne() {
  buy('first');
  await phone.leave();
  await phone.comeBack(MINUTE);
  await approve();
  screen.getByText('Transaction Verified');
  await wait();
  expect(openAddress).toHaveBeenLastCalledWith('shop://first');
  // The visit to the first shop is forgotten, so that `expectSheetOf` can demand that no shop
  // opens from here on.
  openAddress.mockClear();
  await phone.leave();
}

/**
 * Looks twice, once when the sheet has settled and again four seconds later. An approval leads to
 * its shop only after a while, so a mistaken return to the older shop would not show at the first
 * look.
 */
async function expectSheetOf(challengeId: string) {
  await settle();
  screen.getByText(`Shop of the ${challengeId}`);
  expect(stack()).toEqual(['TabBar', 'ThreeDSSheet']);
  await wait();
  expect(openAddress).not.toHaveBeenCalled();
  expect(stack()).toEqual(['TabBar', 'ThreeDSSheet']);
}

describe('the notification of an older payment leads to the one that waits', () => {
  test.each<[string, () => Promise<void>]>([
    [
      'when it is what brings the customer back',
      () => phone.comeBack(MINUTE, tapNotification('first')),
    ],
    [
      'when the return is told first',
      async () => {
        // The list stays silent until the tap has been handled, so at that moment the return can't
        // have told of the second payment yet.
        server.when(LIST, () => {});
        await phone.comeBack(MINUTE);
        await tapInFront('first');
        server.when(LIST, (call) => call.answer({ records: [tellOf('second')] }));
      },
    ],
    [
      'when that is on the sheet already',
      async () => {
        // The return alone has opened the sheet of the second payment by now, and the tap on the
        // older notification must not replace it.
        await phone.comeBack(MINUTE);
        await settle();
        await tapInFront('first');
      },
    ],
    [
      'when that was closed before',
      async () => {
        // A tap brings back even a payment that was closed. A push that merely arrives does not,
        // as the test of the late push shows.
        await putOff();
        await tapInFront('first');
      },
    ],
    [
      'when it was set aside as the login ended',
      async () => {
        const setLogin = (isLogin: boolean) =>
          act(() => void appStore.dispatch(userSlice.actions.updateLoginStatus(isLogin)));
        // The older payment is set aside while nobody is signed in, and the return comes before
        // the login too. Signing in is the last step and has to end at the payment that waits.
        setLogin(false);
        setPending3ds('first', 'coldstart');
        await phone.comeBack(MINUTE);
        setLogin(true);
      },
    ],
    ['when the connection breaks first', () => comeBackOffline('first')],
    [
      'when the connection breaks first, and the older one was approved elsewhere',
      async () => {
        payments.other = 'APPROVED';
        // This payment was not approved in this application, so the broken request ends in a Retry
        // to press, which the case of `first` doesn't need. By then the detail request works again
        // and tells APPROVED.
        await comeBackOffline('other');
        await press('Retry');
      },
    ],
  ])('%s', async (_, arrive) => {
    // Each case starts from here: `first` is approved, `second` is pending for five minutes, and
    // the application is in the background.
    await approveOne();
    buy('second');
    await arrive();
    await expectSheetOf('second');
  });
});

test('the notification of an older payment only tells how that ended when nothing else waits', async () => {
  await approveOne();
  await phone.comeBack(MINUTE);
  await tapInFront('first');
  await wait();
  screen.getByText('Transaction Verified');
  // Telling how an old payment ended must not send the customer to its shop a second time.
  expect(openAddress).not.toHaveBeenCalled();
});

test('a push that comes late opens no payment that was closed', async () => {
  await approveOne();
  buy('second');
  await putOff();
  // The first argument of the latest registration is the application's own handler, called below
  // as if a message had come in.
  const [receive] = onForegroundMessage.mock.lastCall;
  await act(async () => receive({ type: '3ds', challengeId: 'first' }, true));
  await settle();
  screen.getByText('Transaction Verified');
  expect(screen.queryByText('Shop of the second')).toBeNull();
});

test('a payment is found although the connection broke while the application was away', async () => {
  buy('first');
  await phone.leave();
  server.when(LIST, (call) => call.loseConnection());
  await phone.comeBack(MINUTE);
  await pass(5000);
  expect(stack()).toEqual(['TabBar']);
  server.when(LIST, (call) => call.answer({ records: [tellOf('first')] }));
  // Nothing is tapped after the connection is back: the application asks for the list again by
  // itself.
  await pass(1000);
  await expectSheetOf('first');
});

test('a payment that was answered elsewhere meanwhile says so', async () => {
  buy('first');
  await tapInFront('first');
  await phone.leave();
  // Changed at the server only, without a confirmation from here, while the sheet was open as the
  // application left.
  payments.first = 'APPROVED';
  await phone.comeBack(MINUTE);
  await settle();
  screen.getByText('Transaction Verified');
});

test.each([
  ['the icon', undefined],
  ['its notification', tapNotification('first')],
])('a payment whose time ran out while the phone slept says so after %s', async (_, tap) => {
  buy('first');
  await tapInFront('first');
  await phone.leave();
  // The payment lasts five minutes and the phone sleeps for ten, so it has been over for five when
  // the phone wakes.
  await phone.wake(10 * MINUTE, tap);
  await settle();
  screen.getByText('Transaction Verification Timed Out');
});
