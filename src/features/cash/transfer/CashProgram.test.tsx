/*
 * Drives the transfer form as a customer would: it fills fields, presses Next and compares what is
 * asked of the server, in which order, and which screen follows. Card and payee are put straight
 * into the store, as the form reads them from there. The helpers build on each other: fillForm
 * opens the form with openForm, selects the card and ticks both boxes with acknowledge. Most cases
 * then change one thing and look at how far the two calls, the check and then the fee, have got.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { payeeSlice } from '@/engine/store/slices/payeeSlice';
import * as focus from '@/platform/focusView';
import { bareCard } from '@/testing/card';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, goBack, press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

const CHECK = '/createOrderCheck';
const FEE = '/caculateFee/v2';
const card = {
  ...bareCard,
  currency: 'SGD',
} as const;
const payee = { id: 1, accountName: 'Priya', bankCode: '9001', bankAccount: '0012345678' };
const costs = { feeAmount: 3, totalAmount: 103, receiveAmount: 100 };

/**
 * Called without a card it clears the selection.
 */
const selectCard = (chosen?: typeof card) =>
  act(() => void appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(chosen)));

/**
 * Leaves the card as the only selection to make, since the payee is there before the form opens.
 */
async function openForm() {
  appStore.dispatch(payeeSlice.actions.setPayeeDetail({ ...payee, isVerify: 2 } as never));
  selectCard();
  await openScreen('CashProgram');
}

async function acknowledge() {
  await press(/equivalent to ATM cash withdrawal and is subject/);
  await press(/12-hours cooling off/);
}

/**
 * Meets everything that Next asks for: both consents, a card, a payee, a purpose and an amount
 * within S$30 to S$200,000. The comment stays empty, which is allowed.
 */
async function fillForm() {
  await openForm();
  selectCard(card);
  await acknowledge();
  await press('Transfer Purpose');
  await press('Rent');
  await fill('Transfer Amount', '100');
}

it('names one missing thing after another, and then asks the server', async () => {
  await openForm();
  const cardMissing = 'Please select a payment card';
  const focusView = jest.spyOn(focus, 'focusView');
  await press('Next');
  expect(screen.queryByText(cardMissing)).toBeNull();
  // Both boxes are missing and both take the focus in turn; the last call has to be for the upper
  // one.
  expect(focusView.mock.lastCall?.[0]).toBe(screen.getAllByRole('checkbox')[0]?.parent?.instance);

  await acknowledge();
  await press('Next');
  screen.getByText(cardMissing);

  selectCard(card);
  await fill('Comments (Optional)', 'one; two');
  await press('Next');
  // The semicolon is what the rule for comments refuses.
  screen.getByText(/^Comments Only allow alphanumeric/);

  // Spaces are trimmed to an empty comment, which passes, so the next gap to be named is the
  // purpose.
  await fill('Comments (Optional)', '  ');
  await press('Next');
  expect(screen.getAllByText('Please select')).toHaveLength(2);

  await press('Transfer Purpose');
  await press('Rent');
  expect(screen.queryByText('Please select')).toBeNull();
  await press('Next');
  // An empty amount counts as too low. The error carries the S$ that the placeholder leaves out.
  screen.getByText('S$30 to S$200,000');
  expect(server.callsTo(CHECK)).toHaveLength(0);

  await fill('Transfer Amount', '100');
  // On a slow phone nothing is drawn between the last keys and the button.
  act(() => {
    fireEvent.changeText(screen.getByLabelText('Comments (Optional)'), 'rent');
    // The third decimal is cut off and not rounded: 100.509 goes out as 100.50, where rounding
    // would make it 100.51.
    fireEvent.changeText(screen.getByLabelText('Transfer Amount'), '100.509');
    fireEvent.press(screen.getByText('Next'));
  });
  await pass();
  expect(await answer(CHECK)).toEqual({ amount: '100.50', cardProductNo: 'MST001' });
  expect(await answer(FEE, costs)).toEqual({
    payerAccountNo: 'seven',
    payeeAccountNo: '0012345678',
    amount: '100.50',
    currency: 'SGD',
    customerCardInfoId: 7,
    cardProductNo: 'MST001',
  });
  // The remark typed in the same batch as the press has arrived, so the submit worked with the
  // latest values and not with those last drawn.
  expect(frontRoute()).toMatchObject({
    name: 'CashProgramConfirm',
    params: { ...costs, needCertification: false, currency: 'SGD', customerRemark: 'rent' },
  });
});

it('keeps its payer and payee while a push opens another card', async () => {
  // Lets another screen on top of the form replace the card and drop the payee, and then returns.
  const visitAnother = async () => {
    act(() => routePush('CardDetail'));
    await pass();
    selectCard({ ...card, customerCardInfoId: 8 as never, cardNo: 'eight' as never });
    act(() => void appStore.dispatch(payeeSlice.actions.setPayeeDetail(undefined)));
    await goBack();
  };
  await openForm();
  await visitAnother();
  // Where no card was chosen before, the one that the other screen selected must not be taken
  // over.
  screen.getByText('Choose a credit card');
  screen.unmount();

  await fillForm();
  await visitAnother();
  await press('Next');
  await answer(CHECK);
  expect(await answer(FEE, costs)).toMatchObject({
    payerAccountNo: 'seven',
    payeeAccountNo: '0012345678',
  });
});

it('takes a card that is still being made for none', async () => {
  await fillForm();
  // Such a card is selected but has no number yet to pay from.
  selectCard({ ...card, cardNo: '' as never });
  await press('Next');
  screen.getByText('Please select a payment card');
  expect(server.callsTo(CHECK)).toHaveLength(0);
});

it('goes on to a transfer that needs a document only if the customer wants to', async () => {
  await fillForm();
  // This refusal is turned into a question with Cancel and Continue, whereas the code in the next
  // test only shows its message.
  const needed = { code: 10021500, msg: 'A document is needed' };
  await press('Next');
  await refuse(CHECK, needed);
  await press('Cancel');
  expect(server.callsTo(FEE)).toHaveLength(0);

  await press('Next');
  await refuse(CHECK, needed);
  await press('Continue');
  // The costs are those of the card and payee that they were asked for.
  selectCard({ ...card, customerCardInfoId: 8 as never });
  await answer(FEE, costs);
  // The fee came in after card 8 was selected, yet the params still hold the card that was priced.
  expect(frontRoute()?.params).toMatchObject({ needCertification: true, payerCard: card, payee });
});

it('tells of any other refusal, and stays after a lost connection', async () => {
  await fillForm();
  await press('Next');
  await refuse(CHECK, { code: 10021501, msg: 'Too much' });
  screen.getByText('Too much');
  expect(screen.queryByText('Continue')).toBeNull();
  await press('Confirm');

  await press('Next');
  // Without an answer nobody knows whether the transfer is allowed, so no fee may be asked for.
  server.waitingCallTo(CHECK).loseConnection();
  await pass();
  expect(server.callsTo(FEE)).toHaveLength(0);
  expect(frontRoute()?.name).toBe('CashProgram');
});

const usable = { ...card, cardActivateFlag: 0, showCardFlag: 1, cardBlockFlag: 1 };
/**
 * Registered as a standing answer, because a test may load the cards on more than one screen.
 */
const offer = (...cards: object[]) =>
  server.when('/queryList/v5', (call) => call.answer({ cardList: cards }));

// Frozen is a `cardBlockFlag` of 2, to be activated a `cardActivateFlag` of 1. One usable card is
// enough to keep the notice away.
it.each<[string, boolean, object[]]>([
  ['a frozen card', true, [{ ...usable, cardBlockFlag: 2 }]],
  ['a card to activate', true, [{ ...usable, cardActivateFlag: 1 }]],
  ['another card beside a frozen one', false, [{ ...usable, cardBlockFlag: 2 }, usable]],
])('tells whoever has %s that no card can pay: %p', async (_, isTold, cards) => {
  // Counts the notices rather than looking for one, so that a doubled notice fails too.
  const notices = () => screen.queryAllByText(/^None of your cards/).length;
  offer(...cards);
  await openForm();
  await press('Choose a credit card');
  expect(notices()).toBe(isTold ? 1 : 0);
  screen.unmount();

  await openScreen('Remitto');
  expect(notices()).toBe(isTold ? 1 : 0);
});

it('begins no transfer with a card that was only looked at and can’t pay', async () => {
  const frozen = { ...usable, cardBlockFlag: 2 };
  offer(frozen);
  server.when('/payeeAccountInfo/myList', (call) =>
    call.answer({ records: [{ ...payee, isVerify: 2 }] }),
  );
  await openScreen('Remitto');
  await press('My Credit Card');
  expect(frontRoute()?.name).toBe('Credit');
  // Does what looking at a card does: it leaves it selected in the store, where the form would
  // find it as the payer.
  selectCard(frozen);
  await goBack();
  await press('Priya');
  expect(frontRoute()?.name).toBe('CashProgram');
  expect(appStore.getState().creditCard.selCardDetail).toBeUndefined();
});

it('finds a card among many of one name by its number', async () => {
  // Twenty cards that differ only in id and number, from 1800 to 1819, so a search by name
  // couldn't tell them apart.
  const cards = Array.from({ length: 20 }, (_, index) => ({
    ...usable,
    customerCardInfoId: index + 1,
    dispalyCardNo2: `**** ${1800 + index}`,
  }));
  appStore.dispatch(creditCardSlice.actions.setCreditCardList(cards));
  await openForm();
  await press('Choose a credit card');
  await fill('Card name or number', '1806');
  screen.getByText('**** 1806');
  expect(screen.queryByText('**** 1808')).toBeNull();
});
