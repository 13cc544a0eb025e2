/*
 * Drives the whole sheet, from the opened challenge to the screen that follows it, against a fake
 * server and a clock that the tests move on with pass(). Each test loads a payment through the
 * controller, presses what a customer would press, and then reads the calls that reached the
 * server, the route stack or the store. The challenges table decides what the server says about a
 * payment, and a handler that does nothing leaves its call open until the test settles it. Much of
 * the file is about order: late answers, a second payment, or a sheet that is mounted again.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { colors } from '@/design/colors';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { Spinner } from '@/kit';
import { biometricProbe } from '@/platform/biometricProbe';
import { biometricStore } from '@/platform/biometricStore';
import type { ServerCall } from '@/testing/FakeServer';
import { fakePhone } from '@/testing/fakePhone';
import { openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { getThreeDSController } from '../../offers/getThreeDSController';
import { markThreeDSSheetReopen } from '../../offers/sheetState';

const { server } = prepareScreenTests();

const DETAIL = '/challenge/detail';
const CONFIRM = '/challenge/confirm';
const SEND = '/otp/send';

/** Seconds that each payment has left, or how it ended. */
let challenges: Record<string, number | string>;

beforeEach(() => {
  challenges = { first: 20, second: 15 };
  // The table is read when the call comes in, so a test can change a payment's fate midway and the
  // next call tells it. A number is the time left: 20 gives an expiryTime of 25000 against a
  // serverTime of 5000. A string is sent as the status, without any times.
  server.when(DETAIL, (call) => {
    const { challengeId } = call.body;
    const standing = challenges[challengeId];
    call.answer({
      challengeId,
      merchantName: `Shop of the ${challengeId}`,
      amount: '12.50',
      currency: 'SGD',
      phoneMask: '****4567',
      ...(typeof standing === 'number'
        ? { status: 'PENDING', serverTime: 5000, expiryTime: 5000 + standing * 1000 }
        : { status: standing }),
    });
  });
  server.when('/challenge/list', (call) => call.answer({ records: [] }));
  server.when(SEND, (call) => call.answer({ otpRef: 'ref', cooldownSec: 60 }));
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
});
afterEach(() => getThreeDSController().onLogout());

const held = () => appStore.getState().threeDS;
const stack = () => openRoutes().map(({ name }) => name);
/**
 * The bodies in the order of sending, so comparing the whole list also proves that nothing else
 * was confirmed.
 */
const confirmations = () => server.callsTo(CONFIRM).map(({ body }) => body);

async function open(challengeId = 'first') {
  // The promise is dropped on purpose: act() doesn't wait for the load, which a test may leave
  // without an answer.
  await act(async () => void getThreeDSController().openChallenge(challengeId, 'push'));
  await pass();
}
/** Long enough for a payment to be answered. */
const look = () => pass(1000);
/** The challenge is loaded and the sheet up. */
async function openSheet() {
  // The challenge comes before the screen, so the sheet finds a payment in the store when it
  // mounts.
  await open();
  await openScreen('ThreeDSSheet');
  await look();
}
async function typeCode(code: string) {
  for (const digit of code) {
    fireEvent.press(screen.getByRole('button', { name: digit }));
    // A moment after each key lets the layer take in one digit before the next is pressed.
    await pass(1);
  }
}
/** As another flow's navigation does, which would have hidden the sheet. */
async function stackAnew() {
  markThreeDSSheetReopen();
  // Routes without a key are given new ones, so the sheet is mounted afresh and loses its local
  // state, while the store and the controller keep theirs. The mark has to be set before, because
  // the old sheet goes during this reset.
  act(() => navigationRef.reset({ routes: [{ name: 'TabBar' }, { name: 'ThreeDSSheet' }] }));
  await look();
}
/**
 * React Native reports Android's back button by this event, so the handlers run as they would on a
 * phone.
 */
const pressBack = () => act(async () => DeviceEventEmitter.emit('hardwareBackPress'));

/** The customer approves by a credential on this device, whose prompt the test answers. */
function holdCredential() {
  jest.spyOn(UserInfoService.getInstance(), 'getUserInfo').mockReturnValue({ userId: 'u1' });
  appStore.dispatch(globalSlice.actions.setThreeDSBioEnrolledFor('u1'));
  jest.spyOn(biometricProbe, 'hasHardware').mockResolvedValue(true);
  jest.spyOn(biometricProbe, 'isEnrolled').mockResolvedValue(true);
  jest.spyOn(biometricStore, 'clear').mockResolvedValue();
  // Holds the prompts that are still unanswered, not all that were ever shown: each decrypt adds
  // one and each answer takes the oldest away. A length of 1 after an answer therefore means a new
  // prompt.
  const prompts: { resolve: (token: string) => void; reject: (failure: object) => void }[] = [];
  jest
    .spyOn(biometricStore, 'decrypt')
    .mockImplementation(() => new Promise((resolve, reject) => prompts.push({ resolve, reject })));
  const answerPrompt = async (answer: 'touched' | 'USER_CANCELED' | 'KEY_INVALID') => {
    const prompt = prompts.shift();
    if (answer === 'touched') prompt?.resolve('token');
    else prompt?.reject({ code: answer });
    await pass();
  };
  return { prompts, answerPrompt };
}

test('a code by SMS approves the payment, once it is right', async () => {
  await openSheet();
  await press('Confirm');
  // A getBy query throws unless exactly one element matches, so a bare call like this one is a
  // check in itself.
  screen.getByText('****4567');
  server.when(CONFIRM, (call) => call.refuse({ code: 16060640, data: { remainingAttempts: 2 } }));
  await typeCode('111111');
  screen.getByText('Incorrect OTP. 2 attempts left');

  server.when(CONFIRM, (call) => call.answer());
  // The sixth digit sends the code without a button. Both codes carry the same otpRef, as a wrong
  // code doesn't cause another message to be sent.
  await typeCode('222222');
  expect(confirmations()).toEqual(
    ['111111', '222222'].map((otpCode) => ({
      challengeId: 'first',
      approved: true,
      verifyType: 'OTP',
      otpCode,
      otpRef: 'ref',
    })),
  );
  // The result takes the place of the sheet, so going back from it doesn't lead to a payment that
  // is already answered.
  expect(stack()).toEqual(['TabBar', 'ThreeDSResult']);
  expect(openRoutes().at(-1)?.params).toEqual({ kind: 'approved' });
});

test('a code is sent once, however often it is asked for', async () => {
  await openSheet();
  // The call stays open, so all three taps fall into the time before its answer.
  server.when(SEND, () => {});
  const button = screen.getByRole('button', { name: 'Confirm' });
  for (let tap = 0; tap < 3; tap += 1) fireEvent.press(button);
  await pass();
  expect(server.callsTo(SEND)).toHaveLength(1);
});

test.each([
  ['who has closed the sheet reads nothing', 'Close', 0],
  ['who waits reads that no code was sent', undefined, 1],
])('%s', async (_, leaving, notices) => {
  await openSheet();
  server.when(SEND, () => {});
  await press('Confirm');
  if (leaving) await press(leaving);
  await look();
  // The call fails only after look(), when a closed sheet has long slid out. The failure then has
  // nobody left to tell, whereas a customer who is still waiting must read it once.
  await act(async () => server.waitingCallTo(SEND).timeOut());
  await pass();
  expect(screen.queryAllByText(/failed|try again/i)).toHaveLength(notices);
});

test('whoever has typed the code sees that it is being checked', async () => {
  await openSheet();
  await press('Confirm');
  // Without an answer the check lasts, and the spinner can be caught.
  server.when(CONFIRM, () => {});
  await typeCode('111111');
  expect(confirmations()).toHaveLength(1);
  screen.UNSAFE_getByType(Spinner);
});

test('a code whose answer got lost goes out once, also for whoever wants another at once', async () => {
  // The usual 20 seconds would run out during the 60 that “Resend” has to wait, so this payment
  // gets 200.
  challenges.first = 200;
  await openSheet();
  await press('Confirm');
  await pass(60_000);
  server.when(CONFIRM, () => {});
  await typeCode('111111');
  // From here on the server doesn't say what became of the payment either, so it stays open
  // whether the lost code counted. Pressing “Resend” in this state must not send 111111 a second
  // time.
  server.when(DETAIL, () => {});
  await act(async () => server.waitingCallTo(CONFIRM).timeOut());
  await press('Resend');
  await pass(1);
  expect(confirmations()).toHaveLength(1);

  server.when(DETAIL, (call) => call.timeOut());
  await pass();
  await typeCode('222222');
  // An array in toMatchObject must also agree in length, so these are exactly two confirmations.
  expect(confirmations()).toMatchObject([{ otpCode: '111111' }, { otpCode: '222222' }]);
});

describe('a code that is typed before the answer to “Resend”', () => {
  beforeEach(async () => {
    challenges.first = 200;
    await openSheet();
    await press('Confirm');
    await pass(60_000);
    server.when(SEND, () => {});
    await press('Resend');
    await press('Resend');
    // One call came from Confirm and one from the first “Resend”. The second press adds none while
    // the first is unanswered.
    expect(server.callsTo(SEND)).toHaveLength(2);
  });

  // The second column lists the otpRef of each confirmation that is expected, and an empty list
  // means that none may go out. A refusal leaves the last code valid, so what was typed is checked
  // against “ref”; after a timeout nothing is sent.
  test.each<[string, string[], string | RegExp, (call: ServerCall) => void]>([
    ['is checked as the new one', ['new'], '6 of 6', (call) => call.answer({ otpRef: 'new' })],
    [
      'is checked as the last one after a refusal',
      ['ref'],
      /^Too many/,
      (call) => call.refuse({ code: 16060642 }),
    ],
    ['is typed anew when none comes', [], /^Couldn't send/, (call) => call.timeOut()],
  ])('%s', async (_, references, told, settle) => {
    // Six digits wait here instead of going out, because it isn't settled yet which message they
    // belong to. Until then they can be corrected: 111111 less one digit, plus a 2, is 111112.
    await typeCode('111111');
    await press('Delete');
    await typeCode('2');
    settle(server.waitingCallTo(SEND));
    await pass();
    await pass(1);
    expect(confirmations()).toMatchObject(
      references.map((otpRef) => ({ otpCode: '111112', otpRef })),
    );
    screen.getByText(told);
  });

  test.each([
    ['closed and opened again', () => press('Close').then(() => press('Confirm'))],
    ['stacked anew', stackAnew],
  ])('waits also when the layer was %s', async (_, leave) => {
    await typeCode('111111');
    await leave();
    // Only these digits may be sent. Those typed before the layer was left are gone, but the wait
    // for the new reference goes on, so 222222 is held back until “new” arrives.
    await typeCode('222222');
    server.waitingCallTo(SEND).answer({ otpRef: 'new' });
    await pass();
    await pass(1);
    expect(confirmations()).toMatchObject([{ otpCode: '222222', otpRef: 'new' }]);
  });
});

test('a rejection asks first, and means the payment that it asked about', async () => {
  await openSheet();
  await press('Reject');
  screen.getByText('Reject this transaction?');
  await open('second');
  // The question goes away with the payment that it was about. If it stayed, a yes meant for the
  // first payment would reject the second.
  expect(screen.queryByText('Reject this transaction?')).toBeNull();

  await look();
  await press('Reject');
  await press('Cancel');
  await press('Reject');
  expect(confirmations()).toEqual([]);
  server.when(CONFIRM, (call) => call.answer());
  // This press answers the dialog. Up to here the sheet's own “Reject” has only opened the
  // question, and Cancel has closed it without a call.
  fireEvent.press(screen.getByRole('button', { name: 'Reject' }));
  await pass();
  expect(confirmations()).toEqual([{ challengeId: 'second', approved: false }]);
  expect(openRoutes().at(-1)?.params).toEqual({ kind: 'denied' });
});

test('a newer payment in the place of the first is answered only once it was there to be seen', async () => {
  const { prompts } = holdCredential();
  await openSheet();
  await open('second');
  screen.getByText('Shop of the second');
  // After 250 ms the second payment is on the screen but can't be answered yet, so a tap aimed at
  // the first one does nothing. The further second of look() is enough to make both buttons work.
  await pass(250);
  expect(screen.getByText('Reject')).toHaveStyle({ color: colors.text.disabled });
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  fireEvent.press(screen.getByText('Reject'));
  await pass();
  expect(prompts).toHaveLength(0);
  expect(screen.queryByText('Reject this transaction?')).toBeNull();

  await look();
  expect(screen.getByText('Reject')).toHaveStyle({ color: colors.text.link });
  await press('Confirm');
  expect(prompts).toHaveLength(1);
});

describe('the credential on this device', () => {
  test('approves the payment', async () => {
    const { answerPrompt } = holdCredential();
    await openSheet();
    await press('Confirm');
    screen.getByText('Verifying identity');
    server.when(CONFIRM, (call) => call.answer());
    await answerPrompt('touched');
    expect(confirmations()).toEqual([
      { challengeId: 'first', approved: true, verifyType: 'BIOMETRIC', token: 'token' },
    ]);
    expect(stack()).toEqual(['TabBar', 'ThreeDSResult']);
  });

  // A cancelled prompt says nothing about the credential, which is kept and offered again. An
  // invalid key can't be read any more, so the enrolment is given up.
  test.each([
    ['USER_CANCELED', true],
    ['KEY_INVALID', false],
  ] as const)('gives way to a code after %s; kept: %p', async (failure, isKept) => {
    const { prompts, answerPrompt } = holdCredential();
    await openSheet();
    await press('Confirm');
    await answerPrompt(failure);
    screen.getByText('Enter OTP');
    expect(appStore.getState().global.hasOpenThreeDSBio).toBe(isKept);

    await press('Close');
    await press('Confirm');
    expect(prompts).toHaveLength(isKept ? 1 : 0);
    // One message in both cases. After a cancel the second Confirm shows a prompt instead, and
    // after an invalid key it goes back to the code without sending another.
    expect(server.callsTo(SEND)).toHaveLength(1);
  });

  test.each(['touched', 'USER_CANCELED'] as const)(
    'does nothing for the next payment when the time of its own ran out (%s)',
    async (answer) => {
      const { prompts, answerPrompt } = holdCredential();
      await openSheet();
      await press('Confirm');
      // Zero seconds left, but still pending: the server hasn't ended the payment, only its time
      // is up. The sheet leaves the “bio” view although the phone's prompt is still open.
      challenges.first = 0;
      await pass(20_000);
      expect(held().view).toBe('confirm');

      await open('second');
      await look();
      await press('Confirm');
      // Still the prompt of the first payment, as the phone shows one at a time. Its answer must
      // neither approve the second payment nor, when cancelled, send a code for it.
      expect(prompts).toHaveLength(1);
      await answerPrompt(answer);
      expect(confirmations()).toEqual([]);
      expect(server.callsTo(SEND)).toEqual([]);
      // The second payment has a prompt of its own.
      expect(prompts).toHaveLength(1);
      await answerPrompt('touched');
      expect(confirmations()).toMatchObject([{ challengeId: 'second' }]);
    },
  );

  test.each(['busy', 'nothing enrolled'] as const)(
    'outlasts a sensor that is not ready: %s',
    async (standing) => {
      const phone = fakePhone();
      jest.spyOn(UserInfoService.getInstance(), 'getUserInfo').mockReturnValue({ userId: 'u1' });
      appStore.dispatch(globalSlice.actions.setThreeDSBioEnrolledFor('u1'));
      const texts = { title: '', subtitle: '', negativeButtonText: '' };
      // Not awaited, since the touch that lets it finish comes only below. It stores a real token
      // in the fake phone, where the other tests replace the reading itself.
      void biometricStore.encrypt('THREEDS_TOKEN', 'token', texts);
      await pass();
      await phone.touch();

      phone.sensors.strong = standing;
      phone.sensors.weak = standing;
      await openSheet();
      await press('Confirm');
      screen.getByText('Enter OTP');
      // A sensor that is busy or has nothing enrolled for the moment must not cost the customer
      // the credential, so it isn't signed off at the server.
      expect(server.callsTo('/biometric/unsign')).toEqual([]);

      // Only the strong sensor recovers. That is enough to read the stored token, and the next
      // Confirm uses it.
      phone.sensors.strong = 'ready';
      await press('Close');
      await press('Confirm');
      await phone.touch();
      await pass();
      expect(confirmations()).toMatchObject([{ verifyType: 'BIOMETRIC', token: 'token' }]);
    },
  );

  test('is never read over the question whether to reject', async () => {
    const { prompts } = holdCredential();
    await openSheet();
    fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
    // No time passes between the two presses, so “Reject” arrives while Confirm has only just
    // begun. The first press wins, and the dialog doesn't come up under the prompt.
    fireEvent.press(screen.getByText('Reject'));
    await pass();
    expect(prompts).toHaveLength(1);
    expect(screen.queryByText('Reject this transaction?')).toBeNull();
  });

  test('is asked for once when the sheet is stacked anew under the prompt', async () => {
    const { prompts, answerPrompt } = holdCredential();
    await openSheet();
    await press('Confirm');
    await stackAnew();
    expect(prompts).toHaveLength(1);
    await answerPrompt('touched');
    // readCredential gives a second reading for the same payment the promise of the first. One
    // touch therefore resolves it for the old sheet and the new one alike, yet only one
    // confirmation may follow.
    expect(confirmations()).toHaveLength(1);
  });
});

describe('once the time is up', () => {
  test('of a payment that was closed, the code for the next one can still be typed', async () => {
    const phone = fakePhone();
    await openSheet();
    await press('Close');
    await look();
    challenges.second = 200;
    await open('second');
    await look();
    await press('Confirm');
    // The code is in a text message.
    await phone.leave();
    // The 20 seconds of the first payment run out meanwhile. The second has 200, so its code layer
    // must still be there.
    await phone.comeBack(20_000);
    await look();
    screen.getByText('Enter OTP');
  });

  test('nothing can be entered, and the server is asked six times at most', async () => {
    await openSheet();
    await press('Confirm');
    const asked = server.callsTo(DETAIL).length;
    challenges.first = 0;
    await pass(20_000);
    expect(screen.queryByText('Enter OTP')).toBeNull();
    expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
    await pass(20_000);
    // One check when the time runs out and five more at intervals of 3 seconds, so the last comes
    // 15 seconds after the deadline. The second wait of 20 seconds shows that no seventh follows.
    expect(server.callsTo(DETAIL)).toHaveLength(asked + 6);
  });

  test('an answer that was on its way is waited for', async () => {
    await openSheet();
    await press('Confirm');
    await typeCode('123456');
    const asked = server.callsTo(DETAIL).length;
    challenges.first = 'EXPIRED';
    await pass(20_000);
    // While the confirmation is open its answer may still decide the payment, so the deadline
    // causes no question. Only when the connection is lost is the server asked, and it then tells
    // “EXPIRED”.
    expect(server.callsTo(DETAIL)).toHaveLength(asked);
    server.lastCallTo(CONFIRM)?.loseConnection();
    await pass();
    expect(openRoutes().at(-1)?.params).toEqual({ kind: 'timeout' });
  });
});

test('the phone’s back button closes what lies above the sheet, and never the sheet', async () => {
  await openSheet();
  await stackAnew();
  await press('Confirm');
  await pressBack();
  expect(screen.queryByText('Enter OTP')).toBeNull();
  await press('Reject');
  await pressBack();
  expect(screen.queryByText('Reject this transaction?')).toBeNull();
  await pressBack();
  // Longer than the sheet takes to slide out, so a sheet that had begun to close would be gone by
  // now.
  await pass(1000);
  expect(stack()).toEqual(['TabBar', 'ThreeDSSheet']);
});

test('a closed sheet slides out once and leaves its payment on the bubble', async () => {
  await openSheet();
  const closeIcon = screen.getByLabelText('Close');
  fireEvent.press(closeIcon);
  fireEvent.press(closeIcon);
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  // The sheet is still there after 200 ms and gone after 220, so the route is removed at the end
  // of the movement. Until then neither a second Close nor Confirm has any effect.
  await pass(200);
  expect(server.callsTo(SEND)).toEqual([]);
  expect(stack()).toEqual(['TabBar', 'ThreeDSSheet']);
  await pass(20);
  expect(stack()).toEqual(['TabBar']);
  expect(held().bannerChallengeId).toBe('first');
});

// A payment approved elsewhere needs no result screen here, so the sheet just goes and a toast
// says why. Where no toast is named, none is looked for.
test.each([
  ['APPROVED', 'TabBar', 'Handled on another device'],
  ['CANCELLED', 'ThreeDSResult', undefined],
])('a payment that has ended as %s leads to %s', async (standing, route, toast) => {
  challenges.first = standing;
  await openSheet();
  expect(stack().at(-1)).toBe(route);
  if (toast) screen.getByText(toast);
});

test('the end of an earlier payment doesn’t wait below that of the next', async () => {
  challenges = { first: 'CANCELLED', second: 'EXPIRED' };
  await openSheet();
  await open('second');
  await look();
  // A single result is left, that of the second payment. Two of them would make the customer close
  // one only to find an older one below.
  expect(stack()).toEqual(['TabBar', 'ThreeDSResult']);
  expect(openRoutes().at(-1)?.params).toEqual({ kind: 'timeout' });
});

test('what couldn’t be loaded can be asked for again', async () => {
  server.when(DETAIL, (call) => call.loseConnection());
  await openSheet();
  screen.getByText("Couldn't load the transaction details.");
  server.when(DETAIL, () => {});
  await press('Retry');
  // Without an answer the load can be seen under way. The error has to be cleared as well, since a
  // loading payment with an error counts as failed and would hide the spinner.
  expect(held()).toMatchObject({ status: 'loading', error: null });
});
