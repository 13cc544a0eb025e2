/*
 * Runs the whole repayment screen against a scripted server. A test fills the store, opens the
 * screen, then answers or refuses the queries for channels, account limits and card totals one at
 * a time, and checks the texts, the "Pay" button and the front route. When an answer comes is
 * often the point of the test, since it may arrive after the customer has typed or pressed "Pay".
 * Tests that need another starting point dispatch it before they open the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { TextInput, UIManager } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice, withBalanceView } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, goBack, press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

const FIELD = 'You can also enter other amount';
const CHANNELS = '/queryTradeChannel';
const LIMITS = '/accountLimitInfos';
const TOTALS = '/queryCustomerTotalInfo';

/**
 * `more` is spread last and so replaces any default, as `cardNo: ''` does below. The defaults hold
 * no amounts, so nothing is due on such a card until a test or the totals say so.
 */
const card = (id: number, more: object = {}): ServerCardRecord => ({
  customerCardInfoId: id,
  cardNo: `no-${id}`,
  cardProductNo: 'P',
  cardProductName: `Card ${id}`,
  dispalyCardNo2: `**** ${id}`,
  currency: 'SGD',
  activationCode: 'ACTIVE',
  cardBlockFlag: 1,
  ...more,
});

/**
 * Three different sums, so that a figure on the screen tells which one it is. The form starts with
 * 50, and 1200 is the debt that a payment from the account may not exceed.
 */
const dues = { totalDueAmount: 50, statementDueAmount: 300, outStandingAmt: 1200 };

type Surroundings = { balance?: number; channels?: object[]; card?: object };

/**
 * Leaves the queries of the screen open, for the test to answer or refuse. Only the detail of card
 * 1 gets the amounts; both cards in the list go without.
 */
async function openUnloaded(more: object = dues) {
  const { setCreditCardDetail, setCreditCardList } = creditCardSlice.actions;
  appStore.dispatch(setCreditCardList([card(1), card(2)].map(withBalanceView)));
  appStore.dispatch(setCreditCardDetail(card(1, more)));
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  await openScreen('Repayment');
}

/**
 * Leaving out `card` opens the screen with `dues`, because undefined brings in the default of
 * `openUnloaded`, while `card: {}` opens it with nothing known to be due. The totals are not
 * answered here, so each test decides whether and when they come.
 */
async function openRepayment({ balance, channels = [], card: more }: Surroundings = {}) {
  await openUnloaded(more);
  await answer(CHANNELS, channels);
  // Compared with undefined so that a balance of 0 would still be an opened account; without a
  // balance the server names no account at all.
  const sgd =
    balance === undefined ? undefined : { virtualAccount: '88', availableBalance: balance };
  await answer(LIMITS, { sgd });
}

// The usual start: a customer who comes from the card, looks at Singapore dollars and has no
// account in them.
beforeEach(() => {
  appStore.dispatch(repaymentSlice.actions.setRepaymentFrom('CardDetail'));
  appStore.dispatch(repaymentSlice.actions.setChannelList([]));
  appStore.dispatch(globalSlice.actions.setDefaultCurrency('SGD'));
  appStore.dispatch(userSlice.actions.setVirtualAccount({ SGD: undefined }));
  appStore.dispatch(userSlice.actions.setIsUserOpenVA({ SGD: false }));
});

/**
 * A button without any accessibility state counts as enabled, and a missing button makes
 * `getByRole` throw instead of passing for either.
 */
const isPayDisabled = () =>
  screen.getByRole('button', { name: 'Pay' }).props.accessibilityState?.disabled === true;

/**
 * A channel that can be used. With `maintenanceType: 0` the row is still listed but a press on it
 * leads nowhere.
 */
const payNow = { channelNo: 2, status: 1, maintenanceType: 1 };

async function openMethods() {
  await press('Pay');
  await pass(500);
}

it('offers no bill that was paid meanwhile', async () => {
  await openRepayment();
  await answer(TOTALS, { ...dues, cycleDay: 5 });
  screen.getAllByText(/300\.00/);
  // Makes the screen ask for the totals a second time, and the next answer goes to that query. It
  // sets the bill of 300 to 0, so its figure has to disappear.
  act(markCardsChanged);
  await answer(TOTALS, { statementDueAmount: 0, outStandingAmt: 900, cycleDay: 5 });
  expect(screen.queryByText(/300\.00/)).toBeNull();
});

/**
 * Puts new amounts straight into the store, as if the totals had come, without a request. `void`
 * drops the dispatched action, since `act` expects its callback to return nothing or a promise.
 */
const learn = (more: object) =>
  act(() => void appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(card(1, more))));

it('keeps what the customer has typed or chosen when the totals come', async () => {
  await openRepayment({ channels: [payNow], card: {} });
  await fill(FIELD, '70');
  learn(dues);
  expect(screen.getByPlaceholderText(FIELD).props.value).toBe('70');

  // An offered amount is kept as a choice, not as a figure: when the debt falls from 1200 to 1100,
  // the same option stays chosen and 1100 is paid.
  await press('Outstanding Amount');
  learn({ ...dues, outStandingAmt: 1100 });
  await openMethods();
  await press(/Scan the QR code/);
  expect(frontRoute()).toMatchObject({ params: { amount: 1100 } });
});

it('chooses the amount anew when the card changes, and when the totals come', async () => {
  await openRepayment({ card: {} });
  await fill(FIELD, '70');
  await press('Card 1');
  await pass(500);
  await press('Card 2');
  // Nothing is known to be due on card 2 yet, so the form falls back to an empty field. Once the
  // totals bring 20 and 30, an offered amount takes its place and "Pay" becomes active.
  expect(screen.getByPlaceholderText(FIELD).props.value).toBe('');
  expect(isPayDisabled()).toBe(true);
  await answer(TOTALS, { statementDueAmount: 20, outStandingAmt: 30 });
  expect(screen.queryByPlaceholderText(FIELD)).toBeNull();
  expect(isPayDisabled()).toBe(false);
  expect(appStore.getState().creditCard.selCardDetail?.cardNo).toBe('no-2');
});

// The amounts are there on purpose: with `dues` present, only the empty card number can be what
// disables "Pay".
it('offers no repayment of a card that is still being made', async () => {
  await openRepayment({ card: { ...dues, cardNo: '' } });
  expect(isPayDisabled()).toBe(true);
});

it('judges typed amounts alone', async () => {
  await openRepayment({ card: { outStandingAmt: 250_000 }, channels: [payNow] });
  // The offered 250,000 is over the limit for PayNow, yet "Pay" stays enabled and answers with a
  // message. The typed 200001 below is marked as a fault at once and disables the button.
  await press('Pay');
  screen.getByText(/^The maximum amount of Paynow/);

  await press('Enter SGD amount');
  fireEvent(screen.getByPlaceholderText(FIELD), 'focus');
  await fill(FIELD, '200001');
  screen.getByText(/^The amount entered cannot be greater than S\$/);
  expect(isPayDisabled()).toBe(true);
  await fill(FIELD, '1234');
  // On a slow phone nothing is drawn between the last key and the end of typing.
  act(() => {
    // Both events share one `act`, so no render comes between them. The end of typing must read
    // 1234.5 and not the 1234 of the last render, which would give "1,234.00".
    fireEvent.changeText(screen.getByPlaceholderText(FIELD), '1234.5');
    fireEvent(screen.getByPlaceholderText(FIELD), 'blur');
  });
  expect(screen.getByPlaceholderText(FIELD).props.value).toBe('1,234.50');

  await openMethods();
  await press(/Scan the QR code/);
  expect(frontRoute()).toMatchObject({ name: 'RepaymentPaynowQR', params: { amount: 1234.5 } });
});

it('brings the keyboard back for an amount that is typed already', async () => {
  await openRepayment({ card: {} });
  const field = screen.UNSAFE_getByType(TextInput).instance;
  // The back button hides the keyboard and leaves the focus.
  Object.assign(field, { _nativeTag: 1, isFocused: () => true });
  // The native focus command has to go out, with the tag 1 set above, although the field claims to
  // have the focus already.
  await press('Edit');
  expect(UIManager.dispatchViewManagerCommand).toHaveBeenLastCalledWith(1, 'focus', []);
});

// No amount is chosen, so the 50 that is due gets paid, and the middle case pins the boundary: a
// balance equal to the amount is enough. PayNow is under maintenance here, so the press on its row
// must leave the route as it was.
it.each([
  ['covers it', 80, 'VAPay'],
  ['is just enough', 50, 'VAPay'],
  ['is too small', 20, 'Repayment'],
])('pays from an account whose balance %s', async (_, balance, route) => {
  await openRepayment({ balance, channels: [{ ...payNow, maintenanceType: 0 }] });
  await openMethods();
  await press(/Scan the QR code/);
  expect(frontRoute()?.name).toBe('Repayment');
  await press('Use your Velk Tessary to repay');
  expect(frontRoute()?.name).toBe(route);
});

// The first currency is the one the customer looks at, the second that of the card. PayNow is
// hidden if either is US dollars, though the server lists the channel, and the account offered is
// in the currency of the card.
it.each([
  ['to whoever looks at US dollars', 'USD', 'SGD'],
  ['for a card in US dollars', 'SGD', 'USD'],
] as const)('offers no PayNow %s, but the account that could pay', async (_, shown, currency) => {
  appStore.dispatch(globalSlice.actions.setDefaultCurrency(shown));
  await openRepayment({ channels: [payNow], card: { ...dues, currency } });
  await openMethods();
  expect(screen.queryByText(/Scan the QR code/)).toBeNull();
  await press('Enable');
  const params = { currency, backType: 'back' };
  expect(frontRoute()).toMatchObject({ name: 'TessaryAgree', params });

  // Coming back makes the screen load channels and limits again, and this time the account exists.
  // Its key in the answer is the currency in lower case, "usd" or "sgd".
  await goBack();
  await answer(CHANNELS, []);
  const account = { virtualAccount: '88', availableBalance: 400 };
  await answer(LIMITS, { [currency.toLowerCase()]: account });
  await openMethods();
  expect(screen.queryByText('Enable')).toBeNull();
  await press('Use your Velk Tessary to repay');
  expect(frontRoute()?.name).toBe('VAPay');
});

// The limits name no account in US dollars, so the offer to open one stands in the form itself,
// without a press on "Pay".
it('names no account that was never opened to whoever wants to pay from one', async () => {
  appStore.dispatch(repaymentSlice.actions.setRepaymentFrom('TessaryIndex'));
  await openRepayment({ card: { ...dues, currency: 'USD' } });
  expect(screen.queryByText(/Available Amount/)).toBeNull();
  await press('Enable');
  expect(frontRoute()).toMatchObject({ name: 'TessaryAgree', params: { currency: 'USD' } });
});

it('pays what stood there at "Pay", whatever turns out to be due', async () => {
  await openRepayment({ balance: 3000, channels: [payNow], card: {} });
  await fill(FIELD, '120');
  await openMethods();
  // The totals arrive while the ways to pay are open and make other amounts due, but the 120 fixed
  // at "Pay" is what goes to the next screen.
  await answer(TOTALS, { ...dues, cycleDay: 5 });
  await press(/Scan the QR code/);
  expect(frontRoute()).toMatchObject({ name: 'RepaymentPaynowQR', params: { amount: 120 } });
});

it.each(['CardDetail', 'TessaryIndex'] as const)(
  'never takes a failed load for nothing, opened from %s',
  async (opener) => {
    // From 'CardDetail' the retry button is in the sheet. From 'TessaryIndex' the sheet never
    // opens, and the button belongs to the account shown in the form.
    appStore.dispatch(repaymentSlice.actions.setRepaymentFrom(opener));
    await openUnloaded();
    await refuse(CHANNELS);
    await refuse(LIMITS);
    await openMethods();
    expect(screen.queryByText(/No items yet|Amount S\$ 0/)).toBeNull();
    await press('Retry');
    await answer(CHANNELS, []);
    await answer(LIMITS, { sgd: { virtualAccount: '88', availableBalance: 60 } });
    screen.getByText(/60/);
  },
);

it('says below the ways that it knows that others could not be loaded', async () => {
  await openUnloaded();
  await refuse(CHANNELS);
  await answer(LIMITS, { sgd: { virtualAccount: '88', availableBalance: 60 } });
  await openMethods();
  screen.getByText('Use your Velk Tessary to repay');
  // A retry loads both again, so the limits need a second answer although their first one came
  // through.
  await press('Retry');
  await answer(CHANNELS, [payNow]);
  await answer(LIMITS, { sgd: { virtualAccount: '88', availableBalance: 60 } });
  screen.getByText(/Scan the QR code/);
  expect(screen.queryByText('Retry')).toBeNull();
});

// A refused load leaves the debt unknown, which must bring a retry button and not the claim that
// 70 is too much. Once 1200 is known, the account can pay.
it('says of no debt that nobody knows that it is too small, and asks for it again', async () => {
  await openRepayment({ balance: 3000, card: {} });
  await fill(FIELD, '70');
  await openMethods();
  await refuse(TOTALS);
  expect(screen.queryByText(/cannot be greater than the total outstanding/)).toBeNull();
  await press('Retry');
  await answer(TOTALS, { cycleDay: 5, ...dues });
  expect(screen.queryByText('Retry')).toBeNull();
  await press(/Use your Velk Tessary/);
  expect(frontRoute()?.name).toBe('VAPay');
});

// Here the totals did come, and a null in them means a debt of 0. So 70 is more than is owed, and
// there is nothing to retry.
it('takes a debt that the totals leave out for none', async () => {
  await openRepayment({ balance: 3000, card: {} });
  await fill(FIELD, '70');
  await openMethods();
  await answer(TOTALS, { cycleDay: 5, outStandingAmt: null });
  screen.getByText(/cannot be greater than the total outstanding/);
  expect(screen.queryByText('Retry')).toBeNull();
});

it('pays from the account alone for whoever comes from there', async () => {
  appStore.dispatch(repaymentSlice.actions.setRepaymentFrom('TessaryIndex'));
  await openRepayment({ balance: 3000 });
  screen.getByText('(Available Amount S$ 3000)');
  await press('Enter SGD amount');
  // The balance of 3000 would cover it; what forbids it is the debt of 1200, exceeded by one cent.
  // Exactly 1200 is allowed and goes straight to the payment without the sheet.
  await fill(FIELD, '1200.01');
  expect(isPayDisabled()).toBe(true);
  await fill(FIELD, '1200');
  await press('Pay');
  expect(frontRoute()).toMatchObject({ name: 'VAPay', params: { repaymentAmount: 1200 } });
  expect(server.callsTo(LIMITS)).toHaveLength(1);
});

it('goes on with the amount that was typed last, drawn or not', async () => {
  appStore.dispatch(repaymentSlice.actions.setRepaymentFrom('TessaryIndex'));
  await openRepayment({ balance: 500 });
  await press('Enter SGD amount');
  await fill(FIELD, '12');
  // Types and presses within one `act`, so the press meets the button as it was drawn for the text
  // before. The handler itself has to judge the new text.
  const typeAndPay = (text: string) => {
    act(() => {
      fireEvent.changeText(screen.getByPlaceholderText(FIELD), text);
      fireEvent.press(screen.getByRole('button', { name: 'Pay' }));
    });
    return pass();
  };
  // 1200 is more than the balance of 500, so the press must do nothing although the button was
  // drawn enabled for 12.
  await typeAndPay('1200');
  expect(frontRoute()?.name).toBe('Repayment');
  // Going back to 12 enables the button again; a press on a disabled one would not reach the
  // handler, and the second half would prove nothing.
  await fill(FIELD, '12');
  await typeAndPay('120');
  expect(frontRoute()).toMatchObject({ name: 'VAPay', params: { repaymentAmount: 120 } });
});
