/*
 * Runs each step that has a code sent, or takes another proof, against a fake server and holds all
 * the screens to the same few rules. A row of the table says how to reach the call, `send` opens
 * the screen and taps its way there, and the tests then answer the call, let it time out or leave.
 * They cover the long wait with its retry, a code typed while “Resend” is still unanswered, and
 * silence after leaving. The tests share one store, which is reset and given a new customer before
 * each of them. A separate test holds the table against `codeCalls`.
 */
import { screen } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { type CodeCall, codeCalls } from '@/engine/http/changes';
import { navigationRef } from '@/engine/navigation/navigationRef';
import type { RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { getThreeDSController } from '@/features/three-ds/offers/getThreeDSController';
import { Placeholder } from '@/kit/layout/Placeholder';
import { biometricProbe } from '@/platform/biometricProbe';
import { beginApplication } from '@/testing/beginApplication';
import { card } from '@/testing/card';
import type { ServerCall } from '@/testing/FakeServer';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import {
  challenge,
  confirmPayment,
  enterPrintedProof,
  offerOfInstalments,
  pricedTransfer,
} from '@/testing/readyToPay';
import { returnFromSignOn, signInByPassword } from '@/testing/signingIn';
import { typeCode } from '@/testing/typeSmsCode';
import { SETTLING_MS, type Tap, tap, tick, typeInto, type Visit, visit } from '@/testing/visit';
import { whatStands } from '@/testing/whatStands';

// The phone counts as connected throughout, and subscribing gives back an empty function to
// unsubscribe with. How a call ends is thus left to the fake server.
jest.mock('@/platform/network', () => ({
  isConnected: async () => true,
  onReconnected: () => () => {},
}));

// Text passes through unchanged, so digits that go this way can still be found in a request body
// by `callsWithCode`.
jest.mock('@/engine/utilities/getRsaEncrypt', () => ({ getRsaEncrypt: (text: string) => text }));

const { server } = prepareScreenTests();

/** A step that has a code sent, or takes another proof. */
type CodeStep = {
  /**
   * Mapping over the route names and then indexing by them gives a union with one member for each
   * route, so the `name` of a row settles which params it may carry.
   */
  [Name in RouteName]: Visit<Name> & {
    /** From the open screen to the call. The last one sends it. */
    taps: Tap[];
    /**
     * Written in full, because the test of the table compares it with the entries of `codeCalls`
     * by equality.
     */
    path: CodeCall;
    /** The screen's own text for when no answer comes. */
    told?: RegExp;
    /** From there to the next attempt; without it, the last tap. */
    again?: Tap[];
    /** What leads away; without it, going back. Null where nobody can leave before it has ended. */
    leave?: Tap[] | null;
    /** Where the code is typed, if it is, nobody can ask for another. */
    lacksResend?: true;
  };
}[RouteName];

const goBack = () => navigationRef.goBack();

const FAILED = /^Failed, please try again/;

/**
 * Kept apart from the phone number: after a failure, signing up and the forgotten password need a
 * new answer here, while the number still stands in its field.
 */
const answerCaptcha = typeInto('Please enter the answer', '12');
const enterPhone = [typeInto('Enter your mobile phone no.', '81234567'), answerCaptcha];

/**
 * Spreading a string gives one tap for each digit. For the payment password, '246801' twice makes
 * twelve taps, of which the twelfth sends the code; its `again` deletes one digit and types the
 * final 1 anew, which completes the entry a second time.
 */
const codeSteps: CodeStep[] = [
  {
    what: 'signing in',
    name: 'Login',
    // Undoes the signed-in status that `beforeEach` sets for the other rows.
    given: () => appStore.dispatch(userSlice.actions.updateLoginStatus(false)),
    taps: signInByPassword,
    path: '/velk-service-auth/login/password',
    lacksResend: true,
  },
  {
    what: 'signing up',
    name: 'SignUp',
    taps: [...enterPhone, tick, 'Next'],
    path: '/velk-service-auth/register/verificationCode/phone',
    again: [answerCaptcha, 'Next'],
    lacksResend: true,
  },
  {
    what: 'a forgotten login password',
    name: 'ForgotPassword',
    taps: [...enterPhone, 'Confirm'],
    path: '/velk-service-auth/password/verificationCode/phone',
    again: [answerCaptcha, 'Confirm'],
    lacksResend: true,
  },
  {
    what: 'changing the login password',
    name: 'LoginSetting',
    taps: [/password/i],
    path: '/velk-service-auth/password/verificationCode/phone/loggedInStatus',
  },
  {
    what: 'setting a payment password',
    name: 'PwdVerify',
    params: { type: 'set' },
    before: { '/passwordPubkey': { keyId: 'a', pubKeyStr: 'K' } },
    taps: [...'246801', ...'246801'],
    path: '/velk-service-transaction/publics/send/otp',
    again: ['Delete', '1'],
  },
  {
    what: 'linking a card',
    name: 'EnterCardInfo',
    taps: [typeInto('Credit card number', '5399810000001842'), tick, 'Confirm'],
    path: '/velk-service-user/customer/card/binding/sendCode',
  },
  {
    what: 'proving that a card is at hand',
    name: 'CardResetPin',
    taps: [enterPrintedProof, 'Confirm'],
    path: '/velk-service-user/customer/card/collect/getCardTokenCheck',
    lacksResend: true,
  },
  {
    what: 'activating a card',
    name: 'Credit',
    before: {
      '/queryList/v5': {
        cardList: [{ ...card, virtualActivateFlag: 2, physicalActivateFlag: 1 }],
      },
    },
    taps: ['Activate Physical Card', 'Activate'],
    path: '/velk-service-user/customer/sms/managerRovuvOtp',
    again: ['Activate Physical Card', 'Activate'],
  },
  {
    what: 'showing the number of a card',
    name: 'CardDetail',
    params: { customerCardInfoId: '7' },
    taps: ['**** 4092', 'Continue'],
    path: '/velk-service-user/customer/sms/sendOtp',
    again: ['**** 4092', 'Continue'],
    leave: ['Cancel'],
  },
  {
    what: 'paying a statement in instalments',
    name: 'PartivoPage',
    params: { billAmount: 1500 },
    before: { '/bill/installment/search': offerOfInstalments },
    taps: ['Confirm'],
    path: '/velk-service-user/bill/installment/sendOtp',
  },
  {
    what: 'paying a transfer',
    name: 'CashProgramConfirm',
    params: pricedTransfer,
    before: { '/getCardTokenCheck': {}, '/createOrder/v2': { uniteOrderNo: 'R1' } },
    taps: [enterPrintedProof, confirmPayment],
    path: '/velk-service-user/customer/remitto/payment/sendSms/v2',
  },
  {
    what: 'paying a merchant',
    name: 'PayStack',
    params: {
      QRData: {
        accountName: 'Kopi',
        currency: 'SGD',
        fixedAmountFlag: 1,
        qrcodeCode: 'TEXT',
        payType: 1,
        amount: 300,
      },
    },
    before: {
      '/setting/pay/query': { passwordFlag: true },
      '/qrc/card/check': { cardList: [{ customerCardInfoId: 7 }] },
      '/accountLimitInfos': {},
    },
    taps: ['Pay', 'Pay'],
    path: '/velk-service-user/receipt/qrcode/send/otp',
  },
  {
    what: 'approving a card payment',
    name: 'ThreeDSSheet',
    // The challenge is opened through its controller. `void` drops the result, so nothing here
    // waits for the sheet to be done.
    given: () => void getThreeDSController().openChallenge('C1', 'push'),
    before: { '/challenge/detail': challenge },
    taps: ['Confirm'],
    path: '/velk-transaction/transaction/3ds/challenge/otp/send',
    told: /^Couldn't send the OTP/,
    leave: null,
  },
  {
    what: 'the return from the national sign-on',
    name: 'MyInfoForm',
    // A getter, so `returnFromSignOn` runs when a visit reads the params, after `beforeEach`, and
    // not once while the table is built. The row has no taps because opening the screen sends the
    // call by itself, and so it must name its own `again`.
    get params() {
      return returnFromSignOn();
    },
    taps: [],
    path: '/velk-apply-online/myinfo/thirdParty/callback/v2',
    told: /Couldn't load/,
    again: ['Retry'],
    lacksResend: true,
  },
  {
    what: 'the number of a new applicant',
    name: 'ApplyCardJumio',
    // A new applicant isn't signed in yet, unlike the customer whom `beforeEach` prepares.
    given: () => appStore.dispatch(userSlice.actions.updateLoginStatus(false)),
    before: {
      '/queryLastestApplication': { channelApplyNo: 'A1' },
      '/queryApplicationbyStep/v4': { homeCountryIdNumber: 'E5', email: 'A@A.SG' },
    },
    taps: [typeInto(/Mobile Number/, '91234567'), 'Next'],
    path: '/velk-apply-online/card/apply/sendApplyOtp',
  },
  {
    what: 'another number of an existing cardholder',
    name: 'ApplyCardECM',
    before: { '/exists/queryCustomerInfo': { custName: 'TAN', email: 'A@A.SG' } },
    taps: ['Edit', typeInto(/Mobile Number/, '87654321'), 'Next'],
    path: '/velk-apply-online/card/apply/utils/sendOTP',
  },
  {
    what: 'setting up approval by biometrics',
    name: 'TabBar',
    params: { screen: 'Home' },
    // Both probes have to say yes before the screen opens, or the offer with its “Enable” button
    // would have no ground to appear.
    given: () => {
      jest.spyOn(biometricProbe, 'hasHardware').mockResolvedValue(true);
      jest.spyOn(biometricProbe, 'isEnrolled').mockResolvedValue(true);
    },
    before: { '/queryList/v5': { cardList: [card] } },
    taps: ['Enable'],
    path: '/velk-transaction/transaction/3ds/biometric/enroll/otp/send',
    told: /^Couldn't send the OTP/,
    leave: null,
  },
];

/** Those without a row, and why. */
const exceptions: Partial<Record<CodeCall, string>> = {
  '/velk-service-user/challenge/private/v1/sendOtp': 'is asked for by a web page, which waits',
};

it.each(codeCalls)('%s has either a row or a reason to have none', (call) => {
  // Exactly one of the two must hold. A call with neither a row nor an exception fails, and so
  // does an exception that stays behind after its call has been given a row.
  expect(codeSteps.some(({ path }) => path === call)).toBe(!(call in exceptions));
});

/**
 * Lives outside `beforeEach` so that it keeps counting: the first test gets user 1, the next user
 * 2, and no test meets the id of an earlier one.
 */
let customers = 0;

beforeEach(() => {
  // Has to come first, since the lines after it fill the same store with what the screens expect
  // to find.
  appStore.dispatch(forgetCustomer());
  beginApplication();
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(card));
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([card]));
  appStore.dispatch(globalSlice.actions.setPayPwd(true));
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  const phoneNumber = btoa('91234567');
  // The code of one who comes back still counts.
  customers += 1;
  UserInfoService.getInstance().saveUserInfo({ userId: customers, areaCode: '+65', phoneNumber });
});

/**
 * Only the last tap, the one that sends, is given 2 instead of 1. In a row with a single tap that
 * is the first one as well, and with no taps the loop does nothing.
 */
async function send(row: CodeStep): Promise<void> {
  await visit(server, row);
  for (const [index, one] of row.taps.entries()) {
    await tap(one, index === row.taps.length - 1 ? 2 : 1);
  }
}

/**
 * No phone or card number typed in the rows contains these digits in this order, so a body that
 * holds them carries the typed code.
 */
const CODE = '918273';

/** On the phone's keyboard, or on the application's own where a card payment is approved. */
async function typeShownCode(): Promise<void> {
  if (screen.queryByText('Enter OTP')) for (const digit of CODE) await tap(digit);
  else await tap(() => typeCode(CODE), 2);
}

/** A code is known by one of these, or by none. */
const sentWith = (reference: string) => ({
  otpPrefix: reference,
  sessionId: reference,
  areaCode: '+65',
  phoneNumber: '91234567',
  otpRef: reference,
  extendMap: { SESSION_ID: reference },
});

/**
 * `JSON.stringify` gives undefined for a call without a body; the empty string stands in for it,
 * so that `includes` has a string to search.
 */
const callsWithCode = () =>
  server.calls.map(({ body }) => JSON.stringify(body) ?? '').filter((sent) => sent.includes(CODE));

/**
 * Screens show a wait in different ways, and any one of the three will do.
 */
const isWaitShown = () =>
  [ActivityIndicator, Placeholder].some((type) => screen.UNSAFE_queryAllByType(type).length > 0) ||
  screen.queryAllByText('Loading...').length > 0;

// The body runs once for each row while the tests are being collected, so the conditions on `row`
// further down decide which tests exist, not what happens inside them.
describe.each(codeSteps.map((row) => [row.what, row] as const))('%s', (_what, row) => {
  it('waits for the code as long as for a change, and can be tried again', async () => {
    await send(row);
    const call = server.waitingCallTo(row.path);
    expect(server.callsTo(row.path)).toHaveLength(1);
    // In milliseconds, so one minute. The 20 seconds that pass next lie well within it, and a
    // screen that gave up earlier would no longer show its wait.
    expect(call.request.timeout).toBe(60_000);
    await pass(20_000);
    expect(isWaitShown()).toBe(true);
    call.timeOut();
    await pass();
    await pass(SETTLING_MS);
    screen.getByText(row.told ?? FAILED);
    // Signing up answers the captcha again and taps “Next”; linking a card has no `again`, so its
    // last tap, “Confirm”, is repeated alone.
    for (const one of row.again ?? row.taps.slice(-1)) await tap(one);
    // The first attempt and the retry, and no call that was sent unasked.
    expect(server.callsTo(row.path)).toHaveLength(2);
  });

  if (!row.lacksResend) {
    // The middle value is the number of calls that may carry the code in the end: one when the new
    // code comes, none when “Resend” times out.
    it.each<[string, number, (call: ServerCall) => void]>([
      ['as the new one', 1, (call) => call.answer(sentWith('NEW'))],
      ['not at all when none comes', 0, (call) => call.timeOut()],
    ])('checks a code typed before the answer to “Resend” %s', async (_how, checks, settle) => {
      await send(row);
      server.waitingCallTo(row.path).answer(sentWith('OLD'));
      // “Resend” has to be there for the next tap, so a little over a minute goes by first.
      await pass(61_000);
      await tap('Resend');
      await typeShownCode();
      // The code is complete but must be held back, because it isn't known yet which reference it
      // belongs to.
      expect(callsWithCode()).toHaveLength(0);
      expect(isWaitShown()).toBe(true);

      // The first call was answered with OLD above, so the one still waiting is that of “Resend”.
      settle(server.waitingCallTo(row.path));
      await pass();
      await pass(SETTLING_MS);
      expect(callsWithCode()).toHaveLength(checks);
      // Sending the typed code with the earlier reference would check it against the wrong
      // message. Where no call was made, the joined text is empty and the count above has decided.
      expect(callsWithCode().join()).not.toContain('OLD');
    });
  }

  // Only null ends the block here. A row that doesn't mention `leave` has undefined, gets the
  // tests below and leaves by `goBack`.
  if (row.leave === null) return;
  // The calls are looked up inside functions, since none exists yet while the tests are being
  // collected.
  it.each([
    ['an answer', () => server.waitingCallTo(row.path).answer(sentWith('OLD'))],
    ['a time-out', () => server.waitingCallTo(row.path).timeOut()],
  ])('has who has left read nothing of %s', async (_end, settle) => {
    await send(row);
    for (const one of row.leave ?? [goBack]) await tap(one);
    // Taken after leaving and before the call ends, so that a difference can only come from the
    // late answer or time-out.
    const before = whatStands();
    settle();
    await pass(SETTLING_MS);
    expect(whatStands()).toEqual(before);
  });
});
