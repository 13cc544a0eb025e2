/*
 * Runs the payment code screen against a fake server and a clock that the tests move on. Each test
 * opens the screen, answers the requests it sends and checks the next request body, the route in
 * front or the text shown. The same address serves two purposes: a body with just the payer asks
 * for a new code, and one that also has a txnId asks what became of that order. Most tests go
 * through showCode first and then tell, which depend on that order.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { Path } from 'react-native-svg';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { biometricStore } from '@/platform/biometricStore';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

// Stands in for the encryption with readable text, so a test can check which password and which
// key went into the request: "135790" with "key" gives "135790 under key".
jest.mock('@/engine/utilities/getRsaEncrypt', () => ({
  getRsaEncrypt: (text: string, key: string) => `${text} under ${key}`,
}));

const { server, answer, refuse } = prepareScreenTests();

const CODE = '/unionpay/create/qrcode';
const CONFIRM = '/unionpay/password/confirm';

/**
 * The body of a request for a new code. Questions about an existing order add its txnId to it.
 */
const payer = { payerAccountNo: 'one', customerCardInfoId: 1 };
/**
 * A card that can pay. The tests below change one field, such as cardBlockFlag to 2 or cardScheme
 * to "M", to get a card that can't. Its cardNo is what the requests send as payerAccountNo.
 */
const unionPayCard = {
  customerCardInfoId: 1,
  cardNo: 'one',
  cardProductNo: 'UNP001',
  cardProductName: 'Velk Everyday Card 123',
  dispalyCardNo2: '**** 7316',
  cardScheme: 'C',
  cardActivateFlag: 0,
  cardBlockFlag: 1,
} as CreditCardRecord;

const { setHasOpenBiometricPay, setHasOpenBiometricPayTip, setPayPwd } = globalSlice.actions;

// The store is shared by the tests and some of them change it, so each starts again with a
// password set, biometrics off, the offer not yet made and one usable card.
beforeEach(() => {
  appStore.dispatch(setPayPwd(true));
  appStore.dispatch(setHasOpenBiometricPay(false));
  appStore.dispatch(setHasOpenBiometricPayTip(false));
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([unionPayCard]));
});

/**
 * The spaces around the name are deliberate: the result page is expected to show it trimmed.
 */
const charged = { merchantName: ' Kopi Corner ', trxAmt: 12.5, trxCurrency: 'SGD' };

/** An order as each answer tells it. */
const order = (txnId: string, processState?: string) => ({
  txnId,
  emvCpqrcPayload: `emv ${txnId}`,
  barcodeCpqrcPayload: '6250940000007316',
  processState,
  ...(processState && charged),
});

/** Shows the code "A". */
async function showCode() {
  await openScreen('PaymentCode');
  expect(await answer(CODE, order('A'))).toEqual(payer);
}

/** The next question about an order, or the next code. */
const tell = async (txnId: string, processState?: string) => {
  // The next question may still be waiting for its turn. One second is enough for it to be sent;
  // if one is already open, the clock stays where it is. The returned body lets the caller check
  // whether it was a question or a request for a new code.
  if (!server.callsTo(CODE).some(({ isWaiting }) => isWaiting)) await pass(1000);
  return answer(CODE, order(txnId, processState));
};

/**
 * Needs the password sheet to be on its way, and gives it half a second to appear. The sixth digit
 * submits by itself, after which the public key is asked for. Its "k" and "key" come back in the
 * confirmation.
 */
async function enterPassword() {
  await pass(500);
  for (const name of '135790') fireEvent.press(screen.getByRole('button', { name }));
  await pass();
  await answer('/passwordPubkey', { keyId: 'k', pubKeyStr: 'key' });
}

/**
 * Counts open requests of both kinds, for a new code as well as about an order.
 */
const questionsWaiting = () => server.callsTo(CODE).filter(({ isWaiting }) => isWaiting).length;

it('pays once the cardholder has proven the payment, however long the network takes', async () => {
  await showCode();
  expect(await tell('A')).toEqual({ ...payer, txnId: 'A' });
  await tell('A', 'CD');
  await pass(5000);
  // After "CD" the screen waits for the cardholder and asks nothing, even when five seconds go by.
  expect(questionsWaiting()).toBe(0);

  await enterPassword();
  expect(await answer(CONFIRM, { transactionFlag: true })).toEqual({
    cvmResult: 'P',
    txnId: 'A',
    payPasswordV2: '135790 under key',
    keyId: 'k',
    authType: 'PASSWORD',
    ...payer,
  });
  // A second "CD" after the confirmation must not ask for the password again. The screen goes on
  // asking until "S" arrives.
  await tell('A', 'CD');
  await tell('A', 'S');
  // The card name has 22 characters and is cut to 21 with three dots, followed by the last digits
  // of the card number.
  expect(frontRoute()).toMatchObject({
    name: 'ResultPage',
    params: {
      price: 12.5,
      desc: [{ value: 'Kopi Corner' }, { value: 'Velk Everyday Card 12...(7316)' }, {}, {}, {}],
    },
  });
  await pass(500);
  expect(screen.getByText('Would you like to enable biometric payments?')).toBeTruthy();

  act(() => navigationRef.goBack());
  await pass();
  // Coming back from the result starts a new order, since the body has no txnId.
  expect(await answer(CODE, order('B'))).toEqual(payer);
});

it('offers biometrics after no payment on a phone that has none to use, and keeps the offer', async () => {
  jest.spyOn(biometricStore, 'isAvailable').mockResolvedValue(false);
  await showCode();
  await tell('A');
  await tell('A', 'S');
  await pass(500);
  expect(frontRoute()?.name).toBe('ResultPage');
  expect(screen.queryByText(/enable biometric payments/)).toBeNull();
  // The flag stays false, so the offer isn't used up on a phone that couldn't take it.
  expect(appStore.getState().global.hasOpenBiometricPayTip).toBe(false);
});

// The odd fields are spread after the order and override it, so even the txnId is null. The sheet
// must still open, with the number 77 as the merchant's name and a dash for the unreadable amount.
it('asks for the proof of a payment that is told oddly', async () => {
  await showCode();
  const odd = {
    txnId: null,
    processState: 'CD',
    merchantName: 77,
    trxAmt: 'n/a',
    trxCurrency: null,
  };
  await answer(CODE, { ...order('A'), ...odd, barcodeCpqrcPayload: 7 });
  await pass(500);
  screen.getByText('77');
  screen.getByText('-');
});

// The second value is the number of failure notices. "C" and "F" tell the cardholder, "QF" and "T"
// are replaced silently, and all four lead to a new code.
it.each([
  ['C', 1],
  ['F', 1],
  ['QF', 0],
  ['T', 0],
])('makes a new code when the last one ended as "%s"', async (state, notices) => {
  await showCode();
  await tell('A', state);
  expect(screen.queryAllByText('Payment Failed')).toHaveLength(notices);
  expect(await answer(CODE, order('B'))).toEqual(payer);
  expect(await tell('B')).toEqual({ ...payer, txnId: 'B' });
  await pass(1000);
  // One open question means that asking about the ended order A has stopped and does not run
  // beside that for B.
  expect(questionsWaiting()).toBe(1);
});

// The new code arrives at once, and the message must outlast it: it is still there after B was
// made, asked about and 300 ms have passed.
it('leaves time to read why the server refused a code that is replaced by itself', async () => {
  await showCode();
  await refuse(CODE, { code: 9, msg: 'Your limit is used up' });
  await answer(CODE, order('B'));
  await tell('B');
  await pass(300);
  screen.getByText('Your limit is used up');
});

it('tells the merchant when the cardholder calls the payment off', async () => {
  await showCode();
  await tell('A', 'CD');
  await pass(500);
  await press('Close');
  await press('Cancel');
  // Calling off is sent as a confirmation too, with "F" in place of "P" and with empty password
  // and key id. A new code follows.
  expect(await answer(CONFIRM, {})).toEqual({
    cvmResult: 'F',
    txnId: 'A',
    payPasswordV2: '',
    keyId: '',
    authType: 'BIOLOGY_ID',
    ...payer,
  });
  expect(await answer(CODE, order('B'))).toEqual(payer);
});

// Each round types a whole new password, so the sheet has to survive the refusal before it. The
// refusal carries just a code and a message, while the text on the sheet must also count down from
// 2 to 1.
it('keeps the payment open for another password', async () => {
  await showCode();
  await tell('A', 'CD');
  for (const [msg, left] of [
    ['Wrong', 2],
    ['Locked until tomorrow', 1],
  ] as const) {
    await enterPassword();
    await refuse(CONFIRM, { code: 16060420, msg });
    // The toast would cover the way to a new password.
    const told = screen.getByText(new RegExp(msg));
    expect(told).toHaveTextContent(new RegExp(`^${msg}\\s+You have ${left} more attempts`));
  }
  // Wrong passwords don't set the questions going again; the payment still waits for the
  // cardholder.
  expect(questionsWaiting()).toBe(0);
});

it('hears of the payment of a code that was just replaced', async () => {
  await showCode();
  // Taken before the screen is left, so this question about A can still be answered after B has
  // been made.
  const lastQuestion = server.waitingCallTo(CODE);
  act(() => navigationRef.navigate('PaySetting'));
  await pass();
  act(() => navigationRef.goBack());
  await pass();
  await answer(CODE, order('B'));
  lastQuestion.answer(order('A', 'S'));
  await pass();
  expect(frontRoute()?.name).toBe('ResultPage');
});

describe('while another payment is approved', () => {
  /** The approval lies above the code until the test ends it. */
  const interrupt = async () => {
    // Three seconds is longer than the pause between two questions, so whatever the screen does
    // while covered has time to happen. The caller gets back a function that ends the approval.
    act(() => navigationRef.navigate('ThreeDSSheet'));
    await pass(3000);
    return async () => {
      act(() => navigationRef.goBack());
      await pass(1000);
    };
  };

  it('goes on with its code, and tells of the payment', async () => {
    await showCode();
    const end = await interrupt();
    await end();
    // The txnId shows that the screen went on with A and made no new order.
    expect(await tell('A', 'S')).toEqual({ ...payer, txnId: 'A' });
    expect(frontRoute()?.name).toBe('ResultPage');
  });

  it('keeps the sheet for the password that a till waits for', async () => {
    await showCode();
    await tell('A', 'CD');
    const end = await interrupt();
    await end();
    await enterPassword();
    expect(await answer(CONFIRM, { transactionFlag: true })).toMatchObject({ txnId: 'A' });
    await tell('A', 'S');
    expect(frontRoute()?.name).toBe('ResultPage');
  });

  it('makes the code anew that was still on its way', async () => {
    await openScreen('PaymentCode');
    const end = await interrupt();
    // The answer arrives while the approval covers the screen. Code A is not taken up, and a fresh
    // request goes out afterwards.
    await answer(CODE, order('A'));
    await end();
    expect(await answer(CODE, order('B'))).toEqual(payer);
    expect(await tell('B')).toEqual({ ...payer, txnId: 'B' });
  });
});

// Each row has the states told after the lost confirmation, the route in front at the end and the
// number of warnings. "S" leads to the result, "F" stays without a warning, and four times "CD"
// ends with the warning that the outcome is unknown.
it.each([
  [['CD', 'S'], 'ResultPage', 0],
  [['F'], 'PaymentCode', 0],
  [['CD', 'CD', 'CD', 'CD'], 'PaymentCode', 1],
])('asks what became of a proof without an answer: %j', async (states, route, warnings) => {
  await showCode();
  await tell('A', 'CD');
  await enterPassword();
  // The confirmation may have reached the server although its answer was lost, so neither success
  // nor failure can be assumed.
  server.waitingCallTo(CONFIRM).loseConnection();
  await pass();
  for (const state of states) {
    // Every question is about A. A new code made now would hide a payment that may have gone
    // through.
    expect(await tell('A', state)).toEqual({ ...payer, txnId: 'A' });
  }
  await pass(1000);
  expect(frontRoute()?.name).toBe(route);
  expect(screen.queryAllByText(/couldn't confirm whether this payment/)).toHaveLength(warnings);
});

it('tells whoever has left what became of a proof without an answer', async () => {
  await showCode();
  await tell('A', 'CD');
  await enterPassword();
  server.waitingCallTo(CONFIRM).loseConnection();
  await pass();
  // The questions must go on without the screen, or a payment that succeeded would never be
  // reported.
  act(() => navigationRef.goBack());
  await tell('A', 'CD');
  await tell('A', 'S');
  expect(frontRoute()?.name).toBe('ResultPage');
});

it('asks once what became of it, also when the screen is left and back meanwhile', async () => {
  await showCode();
  await tell('A', 'CD');
  await enterPassword();
  server.waitingCallTo(CONFIRM).loseConnection();
  await pass();
  act(() => navigationRef.navigate('PaySetting'));
  await pass();
  act(() => navigationRef.goBack());
  await pass(1000);
  // Returning finds the questions already running and must not start a second series. A new code
  // is made once A is known to have failed.
  expect(questionsWaiting()).toBe(1);
  expect(await tell('A', 'F')).toEqual({ ...payer, txnId: 'A' });
  expect(await answer(CODE, order('B'))).toEqual(payer);
});

it('replaces a code only when two answers about it were lost in a row', async () => {
  await showCode();
  const lose = async () => {
    server.waitingCallTo(CODE).loseConnection();
    await pass(1000);
  };
  await lose();
  // This answer breaks the row: the loss before it no longer counts, so it takes the two losses
  // below to replace the code.
  expect(await answer(CODE, order('A'))).toEqual({ ...payer, txnId: 'A' });
  await pass(1000);
  await lose();
  await lose();
  expect(await answer(CODE, order('B'))).toEqual(payer);

  // It may have been scanned meanwhile.
  const questions = server.callsTo(CODE).filter(({ isWaiting }) => isWaiting);
  // A is still asked about beside B. Its late success must open the result page with the amount of
  // A.
  expect(questions.map(({ body }) => Object(body).txnId)).toEqual(['B', 'A']);
  questions[1]?.answer(order('A', 'S'));
  await pass();
  expect(frontRoute()).toMatchObject({ name: 'ResultPage', params: { price: 12.5 } });
});

// Inverting turns white into black on the display, so the white stroke comes out dark there, as
// the black one does without inversion.
it.each([
  [false, 'black'],
  [true, 'white'],
])('draws what a terminal reads, with colours inverted (%s), in %s', async (isInverted, stroke) => {
  jest.spyOn(AccessibilityInfo, 'isInvertColorsEnabled').mockResolvedValue(isInverted);
  await showCode();
  const code = within(screen.getByTestId('qr-code'));
  expect(code.UNSAFE_getByType(Path).props.stroke).toBe(stroke);
});

// A refusal of the very first code closes the screen, unlike a refusal about a code already shown,
// which gets replaced.
it('leaves when no code can be made', async () => {
  await openScreen('PaymentCode');
  await refuse(CODE);
  expect(frontRoute()?.name).toBe('TabBar');
});

it('finds the cards that nobody has loaded yet, and leaves when it cannot', async () => {
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([]));
  await openScreen('PaymentCode');
  await answer('/queryList/v5', { cardList: [unionPayCard] });
  expect(await answer(CODE, order('A'))).toEqual(payer);

  // The list is emptied again and the screen unmounted, so the second opening has to load the
  // cards once more and meets the refusal.
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([]));
  screen.unmount();
  await openScreen('PaymentCode');
  await refuse('/queryList/v5');
  expect(frontRoute()?.name).toBe('TabBar');
});

// The first value just completes the test's title. Each change spoils one field of the usable
// card, and the reason must appear without any request for a code.
it.each([
  ['a frozen card', { cardBlockFlag: 2 }, /^None of your cards/],
  ['no card of the network', { cardScheme: 'M' }, /only available for UnionPay/],
])('says why there is no code for whoever comes by a push with %s', async (_, change, reason) => {
  const card = { ...unionPayCard, ...change };
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([card]));
  await openScreen('PaymentCode');
  screen.getByText(reason);
  expect(server.callsTo(CODE)).toHaveLength(0);
});

it('makes a code for another card', async () => {
  // Both cards end in 7316, so the name tells them apart in the list. The next request must carry
  // the account and the id of the second card.
  const other = { ...unionPayCard, customerCardInfoId: 2, cardNo: 'two', cardProductName: 'Two' };
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([unionPayCard, other]));
  await showCode();
  await press('Edit');
  await pass(500);
  await press('Two(7316)');
  expect(await answer(CODE, order('B'))).toEqual({ payerAccountNo: 'two', customerCardInfoId: 2 });
});
