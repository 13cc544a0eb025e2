/*
 * Plays both replacement screens against a fake server, from the choice of a reason to an order
 * whose answer may get lost. The helpers build on each other: open loads the page with its
 * addresses, order goes on until the order is sent, and orderWithoutAnswer cuts its connection and
 * leaves the page. Requests wait until a test answers or refuses them, so the steps must follow
 * the order in which the screens send them. The card and the doubts live in the app's store,
 * through which one visit to the page affects the next.
 */
import { act, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { fakePhone } from '@/testing/fakePhone';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { press, pressQuickly } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

const oldCard = {
  customerCardInfoId: 7,
  cardNo: 'seven',
  cardProductNo: 'P1',
  cardProductName: 'Travel Card',
  dispalyCardNo2: '**** 4092',
  currency: 'USD',
} as const;

// A doubt about this card left in the store would change what the order button does: it would ask
// for the list of cards before the confirmation.
beforeEach(() => {
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(oldCard));
  appStore.dispatch(globalSlice.actions.setDoubts([]));
});

// A refused fee doesn't stop the customer: the screen shows "--" and passes on 0.
test.each([
  [{ replacementFee: 20 }, 20],
  [undefined, 0],
])('goes on with a reason, and with the fee of %j', async (fee, reCardFee) => {
  await openScreen('CardMagneticReplacement');
  if (fee) expect(await answer('/replace/fee', fee)).toEqual({ cardNo: 'seven' });
  else await refuse('/replace/fee');
  screen.getByText(fee ? /\$ 20$/ : /--$/);
  await press('Next');
  // No reason is chosen yet, so the first press of Next must lead nowhere.
  expect(frontRoute()?.name).toBe('CardMagneticReplacement');
  await press('Lost/Stolen');
  // The params must hold 'D', chosen just before Next, and not the 'L' of the press before it.
  await pressQuickly('Damaged', 'Next');
  expect(frontRoute()).toMatchObject({
    name: 'CardReplacement',
    params: { cardReplayRes: 'D', reCardFee },
  });
});

/**
 * CardDetail is put below the page, so that a test can see what stays when the page is left. The
 * address starts with a space because writeAddress joins its parts with nothing between them:
 * 'Singapore' and ' 1 Road' give 'Singapore 1 Road'.
 */
const open = async (countryCodes: string[]) => {
  await openScreen('CardReplacement', { cardReplayRes: 'L', reCardFee: 20 }, [
    { name: 'CardDetail' },
  ]);
  const addressList = countryCodes.map((countryCode) => ({
    countryCode,
    city: 'Singapore',
    address: ' 1 Road',
  }));
  await answer('/replace/mailingAddress', { addressList, mobilePhone: '91234567' });
};

// Each row is wrapped once more, since test.each spreads a row over the arguments: the test gets
// ['MY', 'SG'] whole, then []. An address in Singapore that only comes second doesn't help.
test.each([[['MY', 'SG']], [[]]])('mails no card to %j', async (countryCodes) => {
  await open(countryCodes);
  await press('Card Replacement');
  expect(screen.queryByText(/You are requesting/)).toBeNull();
});

/**
 * Ends with '/replace/submit' still waiting, so that each test decides how the order turns out.
 */
const order = async () => {
  await open(['SG']);
  await press('Card Replacement');
  await press('Confirm');
  await answer('/managerRovuvOtp', { extendMap: { SESSION_ID: 'S' } });
  await pass(1000);
  await typeSmsCode('123456');
};

/**
 * The list of cards is asked for only after the connection is lost, hence the order of the steps.
 * The body is returned so that this end can be checked like an answer or a refusal.
 */
const loseAnswer = async (tellCards: () => Promise<unknown>) => {
  const call = server.waitingCallTo('/replace/submit');
  call.loseConnection();
  await pass();
  await tellCards();
  return call.body;
};

// The last value counts the messages about an unclear outcome. A refusal is a clear one, so it
// gives 0; a list that fails or lacks the card proves nothing, so it gives 1.
test.each<[end: string, settle: () => Promise<unknown>, told: number]>([
  ['an order', () => answer('/replace/submit'), 0],
  ['a refusal', () => refuse('/replace/submit'), 0],
  ['no answer', () => loseAnswer(() => refuse('/queryList/v5')), 1],
  [
    'no answer and a list without the card',
    () => loseAnswer(() => answer('/queryList/v5', { cardList: [] })),
    1,
  ],
])('leaves for the list of cards after %s', async (_, settle, told) => {
  await order();
  screen.getByText('Singapore 1 Road');
  // Behind the sheet another card could be ordered meanwhile.
  await press('Close');
  await pass(500);
  screen.getByLabelText('Close');
  expect(frontRoute()?.name).toBe('CardReplacement');
  expect(await settle()).toEqual({
    cardNo: 'seven',
    reasonCode: 'L',
    otp: '123456',
    otpSessionId: 'S',
    currency: 'USD',
  });
  // Credit takes the place of the page, whatever the outcome, and CardDetail stays below it.
  expect(openRoutes().map(({ name }) => name)).toEqual(['CardDetail', 'Credit']);
  expect(screen.queryAllByText(/couldn't confirm whether/)).toHaveLength(told);

  // The page of the card lies below.
  const renewed = { ...oldCard, cardNo: 'eight', dispalyCardNo2: '**** 5813' };
  // The refresh on leaving finds the card by its customerCardInfoId, 7, which stays the same while
  // the card number goes from 'seven' to 'eight'.
  await answer('/queryList/v5', { cardList: [renewed] });
  expect(appStore.getState().creditCard.selCardDetail).toMatchObject(renewed);
});

/**
 * Two lists are refused: replace asks for the first to learn what became of the order, and leaving
 * the page asks for the second. The doubt therefore stays in the store after the page is gone.
 */
const orderWithoutAnswer = async () => {
  await order();
  server.lastCallTo('/replace/submit')?.loseConnection();
  await pass();
  for (const _ of ['of the order', 'of the list']) await refuse('/queryList/v5');
  screen.unmount();
};

// The first press learns nothing, as the list is refused, and no dialog opens. The second finds
// '**** 5813' where the doubt holds '**** 4092', so the order counts as done. The doubt ends only
// once the phone is back in use and the message could be read. A single request for a code shows
// that no second order was begun.
it('replaces no card again whose new number tells that the order without an answer arrived', async () => {
  await orderWithoutAnswer();
  await open(['SG']);
  await press('Card Replacement');
  await refuse('/queryList/v5');
  screen.getByText(/couldn't confirm whether your new card was ordered/);
  await press('Card Replacement');
  const cardList = [{ ...oldCard, dispalyCardNo2: '**** 5813' }];
  const phone = fakePhone();
  await phone.leave();
  await answer('/queryList/v5', { cardList });
  expect(appStore.getState().global.doubts).toHaveLength(1);
  await phone.comeBack();
  await pass(1000);
  expect(appStore.getState().global.doubts).toHaveLength(0);
  screen.getByText(/^Your earlier attempt went through/);
  expect(frontRoute()?.name).toBe('Credit');
  expect(server.callsTo('/managerRovuvOtp')).toHaveLength(1);

  // Another card may be opened before the list has come once more.
  const other = { ...oldCard, customerCardInfoId: 8 };
  act(() => void appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(other)));
  await answer('/queryList/v5', { cardList });
  expect(appStore.getState().creditCard.selCardDetail?.customerCardInfoId).toBe(8);
});

// The answer arrives, but nobody is there to read the message. The doubt stays, so that the next
// visit can tell of it.
it('remembers an order whose page was left before the answer', async () => {
  await order();
  const submission = server.waitingCallTo('/replace/submit');
  screen.unmount();
  submission.answer();
  await pass();
  expect(appStore.getState().global.doubts).toHaveLength(1);
});

// After 30 days the doubt no longer counts. If it did, the number that differs from '**** 4092'
// would pass for a fresh success and keep the customer from replacing 'eight'.
it('replaces a card that is lost long after an order without an answer has arrived', async () => {
  await orderWithoutAnswer();
  jest.setSystemTime(Date.now() + 30 * 24 * 3_600_000);
  const renewed = { ...oldCard, cardNo: 'eight', dispalyCardNo2: '**** 5813' };
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(renewed));
  server.when('/queryList/v5', (call) => call.answer({ cardList: [renewed] }));
  await order();
  expect(await answer('/replace/submit')).toMatchObject({ cardNo: 'eight' });
});
