/*
 * Drives the pay screens from a code to the result against a fake server whose requests wait until
 * a test settles them. The usual path is openCode, which opens the stack with a code and taps
 * through to the payment, then an answer, a refusal or a lost connection, then a look at the route
 * in front or the text on the screen. The store and the login service are shared by the tests, so
 * beforeEach sets the usual values and some tests put back what they changed besides. Time moves
 * on through pass, which has to follow whatever needs a moment to appear.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import * as rsa from '@/engine/utilities/getRsaEncrypt';
import * as permission from '@/platform/cameraPermission';
import * as imagePicker from '@/platform/imagePicker';
import * as location from '@/platform/location';
import * as qrImage from '@/platform/qrImage';
import type { ServerCall } from '@/testing/FakeServer';
import { fakePhone } from '@/testing/fakePhone';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { goBack, press } from '@/testing/userActions';

/**
 * The function answer settles a request and resolves to the body that was sent with it, which is
 * how the tests below compare what left the phone.
 */
const { server, answer, refuse } = prepareScreenTests();

/**
 * A card that can pay: the tests below make it unusable by setting cardActivateFlag to 1 or
 * cardBlockFlag to 2, and take it out of the network with another cardScheme. Its balance of 5000
 * covers the amounts used here.
 */
const card = {
  customerCardInfoId: 7,
  cardNo: 'card-7',
  cardNoEncryptV2: 'v2-7',
  cardProductNo: 'S',
  cardProductName: 'Solvane Card',
  dispalyCardNo2: '**** 1848',
  cardScheme: 'C',
  currency: 'SGD',
  cardActivateFlag: 0,
  cardBlockFlag: 1,
  currencyBalanceView: 5000,
} as const;

beforeEach(() => {
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([card]));
  appStore.dispatch(globalSlice.actions.setHomeCurrency('SGD'));
  appStore.dispatch(globalSlice.actions.setPayPwd(true));
  appStore.dispatch(globalSlice.actions.setDoubts([]));
  appStore.dispatch(globalSlice.actions.setHasOpenBiometricPayTip(true));
  // Answers registered with when are given without the test settling the call. The card check
  // names card 7 alone, so a test that offers a second card registers a longer list of its own.
  server.when('/setting/pay/query', (call) => call.answer({ passwordFlag: true }));
  server.when('/qrc/card/check', (call) => call.answer({ cardList: [{ customerCardInfoId: 7 }] }));
  jest.spyOn(location, 'requestLocationPermission').mockResolvedValue(true);
  // The payment to the card network sends this position as "1.5/103", latitude first.
  jest.spyOn(location, 'readPosition').mockResolvedValue({ latitude: 1.5, longitude: 103 });
});

/** Opens a code with a fixed amount and confirms that. */
async function openCode(
  code: { payType: number; amount: number; personalPayType?: number; currency?: string },
  taps = 2,
) {
  // The values of the code are spread last, so a test can replace the currency. The amount is in
  // major units, as toQRData leaves it, and not in the cents of the server.
  const QRData = { accountName: 'Kopi', currency: 'SGD', fixedAmountFlag: 1, qrcodeCode: 'TEXT' };
  await openScreen('PayStack', { QRData: { ...QRData, txnId: 'T1', ...code } });
  // The first tap confirms the amount and opens the sheet with the accounts, the second pays from
  // there. With taps set to 1 a test stops at the sheet.
  for (let tap = 0; tap < taps; tap += 1) await tapTop('Pay');
}

/**
 * Grants the permission from the start, so that the buttons of the scanner can be reached without
 * a request for it.
 */
function allowCamera() {
  const granted = { granted: true, canAskAgain: false };
  jest.spyOn(permission, 'getCameraPermission').mockResolvedValue(granted);
}

/** The button that lies above the others of its name. */
async function tapTop(name: string) {
  // What is drawn later lies above, hence the last match. getAllByRole throws when nothing
  // matches, so the check below serves the type and hides no missing button.
  const [button] = screen.getAllByRole('button', { name }).slice(-1);
  if (button) fireEvent.press(button);
  await pass(500);
}

it('pays a merchant once, in cents, however often it is asked to', async () => {
  // Left behind by the account whose page was open before.
  appStore.dispatch(globalSlice.actions.setDefaultCurrency('USD'));
  // The two taps in here already ask for the confirmation; the one that follows is one too many
  // and must not lead to a second payment.
  await openCode({ payType: 1, amount: 19.99 });
  await tapTop('Pay');
  await press('Confirm');
  const body = await answer('/receipt/qrcode/pay', { transactionFlag: true });
  // The 19.99 of the code leaves as 1999. toEqual also fails on an extra field that has a value,
  // so this fixes the whole body.
  expect(body).toEqual({
    qrcodeCode: 'TEXT',
    amount: 1999,
    postscript: '',
    cardNoEncrypt: 'card-7',
    customerCardInfoId: 7,
  });
  expect(server.callsTo('/receipt/qrcode/pay')).toHaveLength(1);
  expect(frontRoute()?.name).toBe('ResultPage');
  // The home will tell what can still be spent.
  expect(server.lastCallTo('/queryCustomerTotalInfoList')?.body).toEqual({ currency: 'SGD' });
  await goBack();
  // The code must not come back to be paid again.
  expect(screen.queryByText('Kopi')).toBeNull();
});

// Neither ending says whether the money moved, so the screen may claim neither success nor
// failure. A refusal or a transactionFlag of false is a known end and is tested elsewhere.
it.each<[string, (call: ServerCall) => void]>([
  ['a lost connection', (call) => call.loseConnection()],
  ['an empty answer', (call) => call.answer(null)],
])('confirms a transfer by a code, and says that nobody knows its end after %s', async (_, end) => {
  server.when('/caculateFee', (call) => call.answer({ feeAmount: 1.5, totalAmount: 51.5 }));
  await openCode({ payType: 2, personalPayType: 1, amount: 50 });
  // The amount is 50 in cents, without the fee of 1.5 that the server computes for the card.
  expect(await answer('/send/otp', { mobile: '+65 ****4567' })).toEqual({
    qrcodeCode: 'TEXT',
    amount: 5000,
    cardNoEncrypt: 'card-7',
    customerCardInfoId: 7,
  });
  await pass(1000);
  await typeSmsCode('123456');
  end(server.waitingCallTo('/receipt/qrcode/pay'));
  await pass(500);
  screen.getByText(/couldn't confirm whether this payment went through/);
});

// The card in the store is in SGD and the code in USD, and null in both currencies leaves no
// account either, so nothing can pay.
it('says why nothing pays a person in dollars, or opens the account that could', async () => {
  const none = { SGD: null, USD: null };
  appStore.dispatch(userSlice.actions.setVirtualAccount(none));
  const code = { payType: 2, personalPayType: 1, amount: 50, currency: 'USD' };
  await openCode(code, 1);
  screen.getByText('None of your cards or accounts can be used for this payment.');
  screen.unmount();

  // The same code and the same accounts now lead to an offer: this flag is all that differs from
  // the first half.
  appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(1));
  await openCode(code, 1);
  await press('Enable');
  const params = { currency: 'USD', backType: 'back' };
  expect(frontRoute()).toMatchObject({ name: 'TessaryAgree', params });
  // Put back by hand, because beforeEach sets neither the flag nor the accounts.
  appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(0));
  appStore.dispatch(userSlice.actions.setVirtualAccount({ SGD: undefined, USD: undefined }));
});

it('lets the payer go on who waits no longer for a code', async () => {
  server.when('/caculateFee', (call) => call.answer({ feeAmount: 1.5, totalAmount: 51.5 }));
  await openCode({ payType: 2, personalPayType: 1, amount: 50 });
  // Kept unanswered while the payer closes the sheet and asks again, so that two requests are
  // under way at once and both belong to sheets that are gone.
  const late = server.waitingCallTo('/send/otp');
  await pass(5000);
  await tapTop('Close');
  await tapTop('Pay');
  expect(server.callsTo('/send/otp')).toHaveLength(2);
  await tapTop('Close');
  late.answer({ mobile: '+65 ****4567' });
  // The first request has been answered by now, so the one still waiting is the second. Its
  // failure must stay as silent as the late answer before it.
  server.waitingCallTo('/send/otp').timeOut();
  await pass(1000);
  expect(screen.queryByText(/4567/)).toBeNull();
  expect(screen.queryByText(/Failed/)).toBeNull();

  // A third request has to work normally after the two that were given up, up to the result.
  await tapTop('Pay');
  await answer('/send/otp', { mobile: '+65 ****4567' });
  await pass(1000);
  await typeSmsCode('123456');
  await answer('/receipt/qrcode/pay', { transactionFlag: true });
  expect(frontRoute()?.name).toBe('ResultPage');
});

it('tells what was charged in the currency of the card, and the amount in that of the code', async () => {
  const usdCard = { ...card, currency: 'USD' } as const;
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([usdCard]));
  // The fee and the total are in the currency of the card: 37.00 USD for the 50 SGD and 1.15 on
  // top make 38.15.
  server.when('/caculateFee', (call) => call.answer({ feeAmount: 1.15, totalAmount: 38.15 }));
  await openCode({ payType: 2, personalPayType: 1, amount: 50 });
  await answer('/send/otp', { mobile: '+65 ****4567' });
  await pass(1000);
  await typeSmsCode('123456');
  await answer('/receipt/qrcode/pay', { transactionFlag: true });
  // Each empty object matches any object, so only the second line of the description is checked,
  // though there must be exactly three.
  expect(frontRoute()?.params).toMatchObject({
    price: 50,
    currency: 'SGD',
    desc: [{}, { value: 38.15, currency: 'USD' }, {}],
  });
});

it('pays the card network in major units, with the position and without a password', async () => {
  // With the quota at 100, a payment of 19.99 goes out without asking for the password. The other
  // settings are copied, since the mock replaces the whole configuration.
  const config = { ...appConfigCache.get(), unionPayCVMQuota: 100 };
  jest.spyOn(appConfigCache, 'get').mockReturnValue(config);
  await openCode({ payType: 3, amount: 19.99 });
  const body = await answer('/unionpay/pay', { transactionFlag: false, transactionMsg: 'Closed' });
  // Unlike the merchant's endpoint, this one takes 19.99 as it is. Sending cents here would ask
  // for a hundred times the amount.
  expect(body).toEqual({
    amount: 19.99,
    postscript: '',
    txnId: 'T1',
    payerAccountNo: 'card-7',
    mpqrcPayload: 'TEXT',
    payPasswordV2: '',
    keyId: '',
    customerCardInfoId: 7,
    currency: 'SGD',
    cardProductNo: 'S',
    cardNoEncryptV2: 'v2-7',
    gps: '1.5/103',
  });
  await pass(500);
  // The server's own reason is shown. Once it is confirmed the code is gone too, so it can't be
  // sent again from this screen.
  screen.getByText('Closed');
  await press('Confirm');
  expect(screen.queryByText('Kopi')).toBeNull();
});

// The quota isn't raised here, so the password is asked for. Both refusals must leave the sheet
// open for another try instead of ending the payment.
it.each([
  ['the order', 16060260],
  ['the password', 16060410],
])('has the payer try again on the sheet when the card network refuses %s', async (_, code) => {
  // The encryption is replaced because 'key' is no real public key and would not encrypt anything.
  jest.spyOn(rsa, 'getRsaEncrypt').mockReturnValue('cipher');
  server.when('/passwordPubkey', (call) => call.answer({ keyId: 'k', pubKeyStr: 'key' }));
  const enterPassword = async () => {
    // There is no button to press after the digits: the sixth one sends the payment.
    for (const digit of '135790') fireEvent.press(screen.getByRole('button', { name: digit }));
    await pass();
  };
  await openCode({ payType: 3, amount: 19.99 });
  await enterPassword();
  await refuse('/unionpay/pay', { code, msg: 'Refused' });
  await enterPassword();
  await answer('/unionpay/pay', { transactionFlag: true });
  expect(frontRoute()?.name).toBe('ResultPage');
});

it('pays by no other card than the one that is shown as chosen', async () => {
  const config = { ...appConfigCache.get(), unionPayCVMQuota: 100 };
  jest.spyOn(appConfigCache, 'get').mockReturnValue(config);
  const other = { ...card, customerCardInfoId: 8, cardNo: 'card-8', cardProductName: 'Other Card' };
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([card, other]));
  const payable = { cardList: [{ customerCardInfoId: 7 }, { customerCardInfoId: 8 }] };
  server.when('/qrc/card/check', (call) => call.answer(payable));
  // One tap only, which stops at the sheet while a card can still be chosen.
  await openCode({ payType: 3, amount: 19.99 }, 1);
  const isChosen = (name: RegExp) =>
    screen.getByRole('radio', { name }).props.accessibilityState?.checked;
  // On a slow phone nothing is drawn between the card and the button.
  await act(async () => {
    fireEvent.press(screen.getByText(/^Other Card/));
    for (const button of screen.getAllByRole('button', { name: 'Pay' }).slice(-1)) {
      fireEvent.press(button);
    }
  });
  // The tap on the button came before the new choice was drawn, so it must not pay: the payer
  // would not have seen which card it takes.
  expect(server.callsTo('/unionpay/pay')).toHaveLength(0);
  expect(isChosen(/^Other Card/)).toBe(true);
  await act(async () => {
    for (const button of screen.getAllByRole('button', { name: 'Pay' }).slice(-1)) {
      fireEvent.press(button);
    }
    // The opposite order: the payment starts with card 8 on the screen, and a tap on another card
    // afterwards may change neither the mark nor the request.
    fireEvent.press(screen.getByText(/^Solvane Card/));
  });
  expect(isChosen(/^Other Card/)).toBe(true);
  expect(await answer('/unionpay/pay')).toMatchObject({ customerCardInfoId: 8 });
});

/**
 * Each way holds the reason that is shown, the button below it and the screen that button opens.
 */
const applying = [/only available for UnionPay/, 'Apply Now', 'ApplyAllKidsRovuv'] as const;
const checking = [/None of your cards/, 'My Credit Card', 'Credit'] as const;
it.each([
  ['no card of the network', { cardScheme: 'M' }, applying],
  ['a frozen card', { cardBlockFlag: 2 }, checking],
  ['a card to activate', { cardActivateFlag: 1 }, checking],
])('leads whoever has %s from the payment code to what helps', async (_, change, way) => {
  const [reason, label, screenName] = way;
  allowCamera();
  // The identity is checked before the cards. Without this status the entry would lead to 'KYC'
  // and the cards would not be looked at.
  const user = { authorizedStatus: 1 };
  jest.spyOn(UserInfoService.getInstance(), 'getUserInfo').mockReturnValue(user);
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([{ ...card, ...change }]));
  await openScreen('PayStack');
  await press(/Payment Code/);
  screen.getByText(reason);
  await press(label);
  expect(frontRoute()?.name).toBe(screenName);
});

// A refusal means that the server looked at the text and rejected it. A lost connection says
// nothing about the code, so the message must not blame it.
it.each<[string, (call: ServerCall) => void, string | RegExp]>([
  ['refuses it', (call) => call.refuse({ code: 9 }), 'The QR code is not recognized'],
  ['can’t be reached', (call) => call.loseConnection(), /^An unexpected error/],
])('says what came of a scanned code when the server %s', async (_, settle, text) => {
  allowCamera();
  jest.spyOn(imagePicker, 'pickImage').mockResolvedValue({ uri: 'file:///code.png' } as never);
  // The picture yields 'TEXT', so the path goes past the album and the reader, and what is tested
  // is the server's answer alone.
  jest.spyOn(qrImage, 'readQrImage').mockResolvedValue('TEXT');
  await openScreen('PayStack');
  await press('Album');
  settle(server.waitingCallTo('/message/get'));
  await pass(500);
  expect(screen.getAllByText(text)).not.toHaveLength(0);
});

// A picture without a code resolves to null, while the other two cases reject. They take different
// paths in the scanner but have to end in the same text.
it.each([
  ['has no code', () => jest.spyOn(qrImage, 'readQrImage').mockResolvedValue(null)],
  ['can’t be read', () => jest.spyOn(qrImage, 'readQrImage').mockRejectedValue(new Error('EIO'))],
  [
    'can’t be opened',
    () => jest.spyOn(imagePicker, 'pickImage').mockRejectedValue(new Error('EIO')),
  ],
])('says no more than that it failed of a picture that %s', async (_, given) => {
  allowCamera();
  jest.spyOn(imagePicker, 'pickImage').mockResolvedValue({ uri: 'file:///code.png' } as never);
  // Runs after the default above, so that the last case can replace the picture with a failure.
  given();
  await openScreen('PayStack');
  await press('Album');
  await pass(500);
  screen.getByText('Failed');
});

// Without a transactionMsg there is no reason to show, so a general text has to stand in. The flag
// is false, so this end is known, unlike an empty answer.
it('says that nothing was paid when the server gives no reason for it', async () => {
  await openCode({ payType: 1, amount: 19.99 });
  await press('Confirm');
  await answer('/receipt/qrcode/pay', { transactionFlag: false });
  await pass(500);
  screen.getByText('Failed, please try again');
});

it.each<[string, (call: ServerCall) => void]>([
  ['refused', (call) => call.refuse()],
  ['empty', (call) => call.answer(null)],
])('takes no transfer for free whose fee is %s', async (_, end) => {
  server.when('/caculateFee', end);
  await openCode({ payType: 2, personalPayType: 1, amount: 50 });
  screen.getByText('Processing Fee');
  // Both places show a dash instead of a number. A 0 would promise that the transfer costs
  // nothing.
  expect(screen.getAllByText('-')).toHaveLength(2);
});

it('stays with a payment that is on its way', async () => {
  // The server counts this card as payable, but it still has to be activated, which is what puts
  // 'To activate' on the sheet.
  const inactive = { ...card, customerCardInfoId: 8, cardNo: 'card-8', cardActivateFlag: 1 };
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([card, inactive]));
  const payable = { cardList: [{ customerCardInfoId: 7 }, { customerCardInfoId: 8 }] };
  server.when('/qrc/card/check', (call) => call.answer(payable));
  await openCode({ payType: 1, amount: 19.99 });
  await press('Confirm');
  // Both this and 'Close' would lead away from the sheet. While the payment is under way they must
  // do nothing, so that its end is seen.
  await press('To activate');
  await tapTop('Close');
  expect(screen.queryByText(/Do you wish to cancel/)).toBeNull();
  expect(frontRoute()?.name).toBe('PayStack');
  await answer('/receipt/qrcode/pay', { transactionFlag: true });
  expect(frontRoute()?.name).toBe('ResultPage');
});

// The payment is sent under the first login and answered under the second. Its result page would
// show one customer what another one paid.
it('shows the next customer no payment of the last one', async () => {
  const login = TokenService.getInstance();
  await act(() => login.setToken('first'));
  await openCode({ payType: 1, amount: 19.99 });
  await press('Confirm');
  screen.unmount();
  // The screens are gone before the login changes, so nothing drawn is left to drop the answer
  // when it comes.
  await login.removeToken();
  await login.setToken('second');
  await openScreen('Notification');
  await answer('/receipt/qrcode/pay', { transactionFlag: true });
  expect(frontRoute()?.name).toBe('Notification');
  await act(() => login.removeToken());
});

it('can be asked for anew when another dialog has taken the place of its confirmation', async () => {
  await openCode({ payType: 1, amount: 19.99 });
  await press('Cancel');
  // Two taps before either dialog is drawn.
  const taps = ['Pay', 'Close'].flatMap((name) =>
    screen.getAllByRole('button', { name }).slice(-1),
  );
  await act(() => taps.map((button) => fireEvent.press(button)));
  screen.getByText(/Do you wish to cancel/);
  await press('Payment');
  // The confirmation was replaced and not closed by the payer. If it still counted as open, this
  // tap would bring nothing.
  await tapTop('Pay');
  screen.getByText('You are paying Kopi');
});

it('pays with nothing but what was offered or chosen, whatever becomes known meanwhile', async () => {
  const other = { ...card, customerCardInfoId: 8, cardNo: 'card-8' };
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([card, other]));
  const payable = { cardList: [{ customerCardInfoId: 7 }, { customerCardInfoId: 8 }] };
  server.when('/qrc/card/check', (call) => call.answer(payable));
  await openScreen('PayStack', {
    QRData: { payType: 1, amount: 5, accountName: 'Kopi', currency: 'SGD', fixedAmountFlag: 1 },
  });
  await tapTop('Pay');
  // Puts the other card first and changes the balance of card 7, as a fresh list from the server
  // might do while the sheet is open.
  const know = (currencyBalanceView: number) => {
    const cards = [other, { ...card, currencyBalanceView }];
    act(() => void appStore.dispatch(creditCardSlice.actions.setCreditCardList(cards)));
  };
  know(1);
  await tapTop('Pay');
  // With a balance of 1 card 7 can't pay the 5. Card 8 could and now comes first, but nobody chose
  // it, so no confirmation may appear.
  expect(screen.queryByText('You are paying Kopi')).toBeNull();
  know(5000);
  await tapTop('Pay');
  await press('Confirm');
  // Card 7 is the one that was offered at the beginning, and it pays although the list now starts
  // with card 8.
  expect(await answer('/receipt/qrcode/pay')).toMatchObject({ customerCardInfoId: 7 });
});

it('lets an amount be confirmed again after the position was refused', async () => {
  // Refused just once. The next request falls back to the default of beforeEach, so the second
  // confirmation gets through.
  jest.mocked(location.requestLocationPermission).mockResolvedValueOnce(false);
  await openScreen('PayStack', {
    QRData: { payType: 3, amount: 0, accountName: 'Kopi', currency: 'SGD', fixedAmountFlag: 0 },
  });
  await press('5');
  await press('Confirm');
  // Both would be windows of their own, the keypad above.
  screen.getByText('Enable location permissions');
  expect(screen.queryByText('Security Keypad')).toBeNull();
  await press('Not set for now');
  screen.getByText('Failed, please try again');
  screen.getByText('Security Keypad');
  // The 5 wasn't typed again: the keypad has to come back with the amount it had.
  await press('Confirm');
  await pass(500);
  screen.getByRole('radio', { name: /^Solvane Card/ });
});

it('takes the amount that was confirmed last while the position is read', async () => {
  // The promise runs its function as soon as it is made, so the real resolver is in place before
  // the test calls it.
  let tellPosition = () => {};
  jest.mocked(location.readPosition).mockReturnValue(
    new Promise((resolve) => {
      tellPosition = () => resolve({ latitude: 1.5, longitude: 103 });
    }),
  );
  await openScreen('PayStack', {
    QRData: { payType: 3, amount: 0, accountName: 'Kopi', currency: 'SGD', fixedAmountFlag: 0 },
  });
  await pass(500);
  await press('5');
  await press('Confirm');
  await pass(500);
  // Opens the keypad again from the amount on the screen. The 0 typed next turns 5 into 50 while
  // the first confirmation still waits for the position.
  await press(/5/);
  await pass(500);
  await press('0');
  await press('Confirm');
  tellPosition();
  await pass(500);
  // One promise serves every reading, so both confirmations go on at the same moment, and the
  // earlier one must not put 5.00 back.
  screen.getByText('50.00');
});

it('keeps a payment while another one is approved, and forgets it for other screens', async () => {
  await openScreen('PayStack', {
    QRData: { payType: 1, amount: 5, accountName: 'Kopi', currency: 'SGD', fixedAmountFlag: 1 },
  });
  await tapTop('Pay');
  screen.getByText('Available Payment Accounts');
  // This sheet interrupts a payment and returns to it, so the accounts must still be there
  // afterwards. 'PaySetting' is a screen like others, and going there gives the payment up.
  act(() => navigationRef.navigate('ThreeDSSheet'));
  await pass(500);
  await goBack();
  screen.getByText('Available Payment Accounts');
  act(() => navigationRef.navigate('PaySetting'));
  await pass(500);
  await goBack();
  expect(screen.queryByText('Available Payment Accounts')).toBeNull();
});

it('forgets a code that was paid while another payment was approved', async () => {
  allowCamera();
  await openCode({ payType: 1, amount: 19.99 });
  await press('Confirm');
  act(() => navigationRef.navigate('ThreeDSSheet'));
  await answer('/receipt/qrcode/pay', { transactionFlag: true });
  expect(frontRoute()?.name).toBe('ResultPage');
  await goBack();
  await goBack();
  // The button of the scanner proves that the way back leads to scanning anew and not to the code
  // that was paid.
  screen.getByLabelText('Album');
});

it('pays a person from the account once its terms are accepted, without a card or its fee', async () => {
  const { actions } = userSlice;
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([]));
  appStore.dispatch(actions.updateLoginStatus(true));
  // The server names the account 'sgd' in lower case, while the store holds it under 'SGD'.
  const account = { sgd: { virtualAccount: 'V1', availableBalance: 80, currency: 'SGD' } };
  server.when('/queryList/v5', (call) => call.answer({ cardList: [] }));
  server.when('/accountLimitInfos', (call) => call.answer(account));
  server.when('/accountBasicInfos', (call) => call.answer(account));
  const QRData = { payType: 2, personalPayType: 1, amount: 5, accountName: 'Mei', currency: 'SGD' };
  await openScreen('PayStack', { QRData: { ...QRData, fixedAmountFlag: 1 } });
  // Terms that are still open put a checkbox on the screen; an empty list, as used further down,
  // means that nothing is left to accept.
  await answer('/queryUserAgreement', [{ agreementType: 1, expirationFlag: '2' }]);
  fireEvent.press(screen.getByRole('checkbox'));
  // The tick outlasts a look at the terms.
  act(() => navigationRef.navigate('PDFViewer', { url: '' }));
  await goBack();
  await press('Confirm');
  // Registered before the consent is saved, so that a query that follows the saving finds the
  // terms accepted.
  server.when('/queryUserAgreement', (call) => call.answer([]));
  await answer('/saveUserAgreement');
  await tapTop('Pay');
  await tapTop('Pay');
  screen.getByText('You are paying Mei');
  // The fee belongs to transfers by card, so paying from the account must not even ask for it.
  expect(server.callsTo('/caculateFee')).toEqual([]);
});

it('asks no more for a consent that was given elsewhere meanwhile', async () => {
  const { actions } = userSlice;
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([]));
  appStore.dispatch(actions.updateLoginStatus(true));
  server.when('/queryList/v5', (call) => call.answer({ cardList: [] }));
  server.when('/accountLimitInfos', (call) => call.answer({ sgd: { virtualAccount: 'V1' } }));
  await openScreen('PayStack');
  await answer('/queryUserAgreement', [{ agreementType: 1, expirationFlag: '2' }]);
  screen.getByRole('checkbox');
  act(() => navigationRef.navigate('TessaryIndex'));
  // The store and the server both report no open terms from here on, so neither a stored list nor
  // a new query can bring the checkbox back.
  appStore.dispatch(actions.setuserAgreementList([]));
  server.when('/queryUserAgreement', (call) => call.answer([]));
  await goBack();
  expect(screen.queryByRole('checkbox')).toBeNull();
});

it('leads whoever pays in US dollars to open the account in US dollars', async () => {
  // The balance of 80 covers the 5, so the payer isn't held up by a lack of money but by the terms
  // that are still open.
  const USD = { virtualAccount: 'V2', availableBalance: 80, currency: 'USD' } as const;
  appStore.dispatch(userSlice.actions.setVirtualAccount({ USD }));
  const terms = [{ agreementType: 1, expirationFlag: '2' }];
  appStore.dispatch(userSlice.actions.setuserAgreementList(terms));
  const QRData = { payType: 2, amount: 5, accountName: 'Mei', currency: 'USD', fixedAmountFlag: 1 };
  await openScreen('PayStack', { QRData });
  await tapTop('Pay');
  await press('Enable');
  expect(frontRoute()).toMatchObject({ name: 'TessaryAgree', params: { currency: 'USD' } });
});

it('marks an account that is frozen, which cannot be chosen', async () => {
  const SGD = { virtualAccount: 'V1', availableBalance: 80, cardBlockFlag: 2 };
  appStore.dispatch(userSlice.actions.setVirtualAccount({ SGD: { ...SGD, currency: 'SGD' } }));
  // No terms are open, so the block is what disables the account and not a missing consent.
  appStore.dispatch(userSlice.actions.setuserAgreementList([]));
  await openCode({ payType: 2, personalPayType: 1, amount: 5 });
  const [frozen] = screen.getAllByRole('radio');
  if (!frozen) throw new Error('Nothing is offered.');
  expect(frozen).toBeDisabled();
  within(frozen).getByLabelText('Blocked');
});

it('can be left while a slow server looks for something to pay with', async () => {
  allowCamera();
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([]));
  await openScreen('PayStack');
  await press('Close');
  // The cards are still being looked for, and leaving must not wait for them. The answer that
  // comes afterwards may not bring the pay screen back.
  expect(frontRoute()?.name).toBe('TabBar');
  await answer('/queryList/v5', { cardList: [card] });
  expect(frontRoute()?.name).toBe('TabBar');
});

it('leads home whoever has nothing to pay with, once that is certain', async () => {
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([]));
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  await openScreen('PayStack');
  server.when('/accountLimitInfos', (call) => call.answer({}));
  server.when('/queryUserAgreement', (call) => call.answer([]));
  // A refused query doesn't show that there are no cards, so the screen offers another try. Only
  // the empty list that follows is certain enough to lead home.
  await refuse('/queryList/v5');
  await press('Retry');
  await answer('/queryList/v5', { cardList: [] });
  expect(frontRoute()?.name).toBe('TabBar');
});

describe('before the next payment', () => {
  // The two kinds go to different endpoints, and the shop's needs one more confirmation, so the
  // warning is tested across both.
  const shop = { payType: 1, amount: 19.99, path: '/receipt/qrcode/pay' };
  const network = { payType: 3, amount: 19.99, path: '/unionpay/pay' };
  const WARNING = /whether your last payment went through/;
  let phone: ReturnType<typeof fakePhone>;

  // Brings a payment as far as its request and hands that over unanswered, so that the test
  // decides when and how it ends.
  const send = async ({ path, ...code }: typeof shop) => {
    await openCode(code);
    if (code.payType === 1) await press('Confirm');
    return server.waitingCallTo(path);
  };

  beforeEach(() => {
    const config = { ...appConfigCache.get(), unionPayCVMQuota: 100 };
    jest.spyOn(appConfigCache, 'get').mockReturnValue(config);
    phone = fakePhone();
    server.when('/accountLimitInfos', (call) => call.answer({}));
    server.when('/queryList/v5', (call) => call.answer({ cardList: [card] }));
  });

  it.each([
    ['a shop', shop, network],
    ['the card network', network, shop],
  ])('tells once that nobody knows whether the last was made to %s', async (_, last, next) => {
    const call = await send(last);
    // The pages are gone before the connection is lost, so nobody has read on a screen that the
    // end is unknown.
    screen.unmount();
    call.loseConnection();
    await pass(500);

    await openCode({ payType: next.payType, amount: 5 }, 1);
    // The button is looked up once and pressed twice before anything is drawn. The second tap must
    // neither pay nor swallow the warning.
    const [button] = screen.getAllByRole('button', { name: 'Pay' }).slice(-1);
    act(() => {
      for (const tapped of [button, button]) if (tapped) fireEvent.press(tapped);
    });
    await pass(500);
    screen.getByText(WARNING);
    await press('Understood');
    expect(server.callsTo(next.path)).toHaveLength(0);
    // The warning is given once: after 'Understood' the same button goes on to the payment.
    await tapTop('Pay');
    if (next === shop) await press('Confirm');
    await answer(next.path, { transactionFlag: true });
    expect(frontRoute()?.name).toBe('ResultPage');
  });

  const paid = (call: ServerCall) => call.answer({ transactionFlag: true });
  /** The payer is in another application meanwhile. */
  const payBehind = async (call: ServerCall) => {
    // The order matters: the answer has to arrive while the application is in the background, so
    // that the result is known to the phone but not yet read.
    await phone.leave();
    paid(call);
    await pass(500);
    await phone.comeBack();
  };
  // The flag tells whether the warning is due. It is due when the end came without the payer being
  // able to read it, even if the payment went through.
  it.each<[string, boolean, (call: ServerCall) => unknown]>([
    ['has read that it was paid', false, paid],
    ['has read so elsewhere', false, (call) => goBack().then(() => paid(call))],
    ['has read that it was refused', false, (call) => call.refuse()],
    ['has read why not', false, (call) => call.answer({ transactionMsg: 'Closed' })],
    [
      'closed the application before it came back to the front',
      true,
      (call) => phone.leave().then(() => paid(call)),
    ],
    [
      'had no pages when it was paid, as they were made anew,',
      true,
      (call) => {
        // The answer finds no page to show it, which for the payer is the same as not knowing.
        screen.unmount();
        paid(call);
      },
    ],
    [
      'came back to pages that were made anew',
      true,
      (call) => payBehind(call).then(() => screen.unmount()),
    ],
    ['came back to the page that says so', false, (call) => payBehind(call).then(() => pass(1000))],
  ])('who %s hears of the last: %s', async (_, isTold, end) => {
    const call = await send(shop);
    // Some of these endings are promises and some are done at once; await takes both.
    await end(call);
    await pass(500);
    // A fresh set of pages, so that the warning can't come from what the earlier ones still held.
    screen.unmount();
    await openCode(shop);
    expect(screen.queryAllByText(WARNING).length > 0).toBe(isTold);
  });

  const login = TokenService.getInstance();
  // The user id is what ties a payment to a person here: signing in with the same id again stands
  // for the same customer coming back.
  const signIn = async (userId: number) => {
    await act(() => login.setToken(`token of ${userId}`));
    UserInfoService.getInstance().saveUserInfo({ userId });
  };

  it('tells who was away until their login had ended', async () => {
    await signIn(1);
    await payBehind(await send(shop));
    // The login ends right after the return, before the second that the case above grants for
    // reading the result, so the payment still counts as unread.
    await act(() => login.removeToken());
    await pass(1000);
    screen.unmount();
    await signIn(1);
    await openCode(shop);
    screen.getByText(WARNING);
    await act(() => login.removeToken());
  });

  it('tells whose payment it was, and nobody else', async () => {
    await signIn(1);
    const call = await send(shop);
    screen.unmount();
    await login.removeToken();
    await signIn(2);
    // The answer arrives while customer 2 is signed in, but it belongs to customer 1, who sent the
    // payment. The first must see no warning about it, and the other must still find it later.
    paid(call);
    await openCode(shop);
    expect(screen.queryByText(WARNING)).toBeNull();
    screen.unmount();
    await signIn(1);
    await openCode(shop);
    screen.getByText(WARNING);
    // The login service is a single instance shared with the other tests, so the test signs out at
    // its end.
    await act(() => login.removeToken());
  });
});
