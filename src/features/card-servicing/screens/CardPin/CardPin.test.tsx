/*
 * Walks through the steps of setting a card's PIN: the proof of holding card and phone, the first
 * entry, and the second entry that sends it. Each step is opened on its own, with routes beneath
 * it where a test checks what is left of the stack. The selected card is put into the store before
 * every test, as the screens take it from there.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { fill, press } from '@/testing/userActions';

// The mock joins text and key readably, so a test can see which PIN went out under which key:
// '135790' and 'K' give '135790 under K'.
jest.mock('@/engine/utilities/getRsaEncrypt', () => ({
  getRsaEncrypt: (text: string, key: string) => `${text} under ${key}`,
}));

const { server, answer, refuse } = prepareScreenTests();
const KEY = '/reset/passwordPubkey';

/**
 * Called without an argument it leaves pinLength undefined, the case in which the entry screen
 * uses its own default.
 */
const selectCard = (pinLength?: number) =>
  appStore.dispatch(
    creditCardSlice.actions.setCreditCardDetail({
      customerCardInfoId: 7,
      cardNo: 'seven',
      cardProductNo: 'P1',
      cardProductName: 'Travel Card',
      dispalyCardNo2: '**** 4092',
      pinLength,
    }),
  );
const routeNames = () => openRoutes().map(({ name }) => name);

/** The cells bear the same label as the field behind them. */
async function typePin(label: string, digits: string) {
  for (const field of screen.getAllByLabelText(label).slice(-1)) {
    fireEvent.changeText(field, digits);
  }
  await pass();
}

beforeEach(() => void selectCard());

test('another PIN takes what is printed on the card, and a code by text message', async () => {
  await openScreen('CardResetPin', undefined, [{ name: 'CardManagement' }]);
  await press('Confirm');
  // With the fields still empty the check of the entry fails on the device, so the press sends
  // nothing.
  expect(server.callsTo('/getCardTokenCheck')).toHaveLength(0);
  await fill('MM', '12');
  await fill('YY', '27');
  await fill('CVV', '123');
  await press('Confirm');
  // The year goes first: 12 as the month and 27 as the year become 2712.
  const proof = { customerCardInfoId: 7, expiryDate: '2712', cvv2: '123' };
  expect(await refuse('/getCardTokenCheck')).toEqual(proof);
  // A refused proof ends the run before any code by text message is asked for.
  expect(server.callsTo('/managerRovuvOtp')).toHaveLength(0);

  await press('Confirm');
  await answer('/getCardTokenCheck');
  expect(await answer('/managerRovuvOtp', { extendMap: { SESSION_ID: 'S' } })).toMatchObject({
    cardNo1: 'seven',
  });
  await pass(1000);
  await typeSmsCode('654321');
  await refuse('/managerRovuvVerfiyOtp');
  // A refused code leaves the customer on the same screen, where another can be typed without a
  // new proof.
  expect(routeNames()).toEqual(['CardManagement', 'CardResetPin']);
  await typeSmsCode('123456');
  expect(await answer('/managerRovuvVerfiyOtp')).toEqual({ otp: '123456', otpSessionId: 'S' });
  // The proof screen has been replaced, not covered, so the way back from the PIN entry leads past
  // it.
  expect(routeNames()).toEqual(['CardManagement', 'CardSetPinEntry']);
});

// Both 0 and undefined fall back to six digits, while 4 is kept.
test.each([
  [4, 4],
  [0, 6],
  [undefined, 6],
])('a card with a pinLength of %s has a PIN of %s digits', async (pinLength, length) => {
  selectCard(pinLength);
  await openScreen('CardSetPinEntry');
  const digits = '135790'.slice(0, length);
  // Dropping the first digit makes the entry one too short: '1357' becomes '357'.
  await typePin('New Card PIN', digits.slice(1));
  await press('Next');
  screen.getByText(`The length must be at least ${length}`);
  await typePin('New Card PIN', digits);
  await press('Next');
  expect(openRoutes().at(-1)).toMatchObject({
    name: 'CardSetPin',
    params: { newPin: digits, length },
  });
});

const below = [
  { name: 'CardDetail' },
  { name: 'CardManagement' },
  { name: 'CardSetPinEntry' },
] as const;
const openConfirmation = () =>
  openScreen('CardSetPin', { newPin: '135790', length: 6 }, [...below]);

test('the PIN leaves only under the key of the server, which is asked for until it comes', async () => {
  await openConfirmation();
  await refuse(KEY);
  await typePin('Confirm New Card PIN', '135790');
  await press('Confirm');
  await answer(KEY, { pubKeyStr: '' });
  // An answer that brings no key must not let the PIN out, so the press ends without a reset
  // request.
  expect(server.callsTo('/resetRovuv')).toHaveLength(0);
  await press('Confirm');
  await answer(KEY, { pubKeyStr: 'K' });
  const sent = { customerCardInfoId: 7, cardPin: '135790 under K' };
  expect(await refuse('/resetRovuv')).toEqual(sent);
  await press('Confirm');
  await answer('/resetRovuv');
  // The refused, the empty and the good answer make three requests. The press after the refused
  // reset uses the same key again and asks for no fourth.
  expect(server.callsTo(KEY)).toHaveLength(3);
  // The services, the first entry and the confirmation are gone, and the result stands in their
  // place directly above the card.
  expect(routeNames()).toEqual(['CardDetail', 'CardPinRelust']);
});

test('two PINs that differ are not sent, and the first can be entered anew', async () => {
  await openConfirmation();
  await answer(KEY, { pubKeyStr: 'K' });
  await typePin('Confirm New Card PIN', '135791');
  await press('Confirm');
  await press('back to previous step');
  // Going back from the dialog removes the confirmation alone and leaves the routes it was opened
  // on.
  expect(routeNames()).toEqual(below.map(({ name }) => name));
  expect(server.callsTo('/resetRovuv')).toHaveLength(0);
});
