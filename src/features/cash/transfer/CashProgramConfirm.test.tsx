/*
 * Follows a transfer from the confirm screen to its payment, above all where a payment gets no
 * answer and the customer must not pay twice. The usual path is card check, order, code and
 * payment; the look-up joins in when the outcome of an earlier payment is unclear. Such doubts are
 * kept in the store per customer, so many tests leave the screen with one, come back through
 * `begin` and see whether the old order is used again, asked about or given up. The helpers settle
 * the calls in the order in which the screen makes them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from 'react-native';
import { navigationRef, openNamedRoute } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { countCardChanges } from '@/services/shared-data/cardFigures';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { fill, press } from '@/testing/userActions';
import type { PricedTransfer } from './useTransferCheck';

const { server, answer, refuse } = prepareScreenTests();

const CARD_CHECK = '/getCardTokenCheck';
const CREATE = '/createOrder/v2';
const SEND = '/sendSms/v2';
const PAY = '/orderPayment/v2';
const LOOK_UP = '/detail4App';

/**
 * The payee receives 100.5 and the card is charged 103 with the fee. `openOrder` below states the
 * same 100.5 as 100_500, in thousandths.
 */
const transfer: PricedTransfer = {
  needCertification: false,
  currency: 'SGD',
  customerRemark: 'For May',
  transferPurpose: { key: 'Rent', value: 'Rent', desc_en: 'Rent', desc_zh: 'Rent' },
  feeAmount: 3,
  totalAmount: 103,
  receiveAmount: 100.5,
  payerCard: {
    customerCardInfoId: 7,
    cardNo: 'seven',
    cardName: 'Grace Tan',
    cardProductNo: 'MST001',
    cardProductName: 'Travel Card',
    dispalyCardNo2: '**** 4092',
    currencyBalanceView: 0,
  } as PricedTransfer['payerCard'],
  payee: { id: 1, accountName: 'Wei Ming Lim', bankCode: '9001', bankAccount: '0012345678' },
};

/** The order of this transfer, while nobody has charged it. */
const openOrder = {
  uniteOrderNo: 'R1',
  paymentStatus: 'I',
  orderAmount: 100_500,
  displayPayeeAccountName: 'Wei Ming Lim',
  displayPayeeAccountNo: '****5678',
};

/**
 * The screens underneath, so that tests can see where the customer lands after paying or going
 * back.
 */
const below = [{ name: 'Remitto' }, { name: 'CashProgram' }] as const;

/**
 * Presses the button with whatever the fields hold already, which is how a test repeats an attempt
 * with unchanged details.
 */
async function pay() {
  fireEvent.press(screen.getByRole('button', { name: 'Confirm Payment' }));
  await pass();
}

/**
 * Another `cvv` is enough to make the details differ from those of the last attempt.
 */
async function confirm(cvv = '123') {
  await fill('MM', '09');
  await fill('YY', '30');
  await fill('CVV', cvv);
  await pay();
}

/** Goes as far as the code. */
async function order(uniteOrderNo: string, cvv?: string) {
  // Each answer lets the screen make its next call, so these three can't change places. It ends
  // with the code sheet open and nothing paid.
  await confirm(cvv);
  const proof = await answer(CARD_CHECK);
  const made = await answer(CREATE, { uniteOrderNo });
  const sent = await answer(SEND, { displayCustomerMobileNo: '65****4567', otpPrefix: 'ABC' });
  return { proof, made, sent };
}

/**
 * `onRequestClose` is what React Native calls for Android's back button.
 */
async function closeCodeSheet() {
  act(() => screen.UNSAFE_getByType(Modal).props.onRequestClose());
  await pass();
}

/**
 * The customer is saved before the screen opens, since doubts belong to a customer. Called again
 * after an unmount it is a return to the screen, and `changed` makes it another transfer.
 */
async function begin(userId: number, changed: Partial<PricedTransfer> = {}) {
  UserInfoService.getInstance().saveUserInfo({ userId });
  await openScreen('CashProgramConfirm', { ...transfer, ...changed }, [...below]);
}

beforeEach(async () => {
  // The store outlives a test: a doubt left by the last one would begin the next with a look-up.
  appStore.dispatch(globalSlice.actions.setDoubts([]));
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(transfer.payerCard));
  await begin(7);
});

const paidOrder = { name: 'RemittoDetail', params: { uniteOrderNo: 'R1', backRoute: 'Remitto' } };

it('proves the card, makes the order and pays it; an answer without data is a success', async () => {
  const { proof, made, sent } = await order('R1');
  // The expiry goes out with the year first: 09 and 30 become 3009.
  expect(proof).toEqual({ customerCardInfoId: 7, expiryDate: '3009', cvv2: '123' });
  // The order is made for what the payee receives, 100.5, and not for the total of 103.
  expect(made).toEqual({
    payeeAccountNo: '0012345678',
    amount: 100.5,
    currency: 'SGD',
    certificationDocUrl: '',
    notes: '',
    customerRemark: 'For May',
    businessDesc: 'Rent',
  });
  expect(sent).toEqual({
    uniteOrderNo: 'R1',
    payerAccountNo: 'seven',
    payerAccountName: 'Grace Tan',
    customerCardInfoId: 7,
  });

  await typeSmsCode('111111');
  // A wrong code leaves the order as it is: the next code pays the same R1, with no look-up in
  // between.
  await refuse(PAY, { code: 10020320, msg: 'Incorrect OTP' });
  screen.getAllByText('Incorrect OTP');
  const cardChanges = countCardChanges();
  await typeSmsCode('222222');
  expect(await answer(PAY)).toEqual({
    uniteOrderNo: 'R1',
    cvv2: '123',
    cardValidDate: '3009',
    customerCardInfoId: 7,
    otp: '222222',
  });
  expect(server.callsTo(LOOK_UP)).toHaveLength(0);
  // One payment counts as one change of the cards' figures, and the refused attempt as none.
  expect(countCardChanges()).toBe(cardChanges + 1);
  // The confirm screen has given way to the details, so going back from there can't lead to paying
  // again.
  expect(openRoutes().map(({ name }) => name)).toEqual(['Remitto', 'CashProgram', 'RemittoDetail']);
  expect(frontRoute()).toMatchObject(paidOrder);
  await answer('/queryCustomerTotalInfo', { currencyBalance: '12.5' });
  expect(appStore.getState().creditCard.selCardDetail?.currencyBalanceView).toBe(12.5);
});

it('selects its card for nobody else who has signed in meanwhile', async () => {
  await order('R1');
  await typeSmsCode('222222');
  // The payment is still on its way when the customer leaves and signs out. Its late answer must
  // not put a card into the store that was just emptied.
  screen.unmount();
  appStore.dispatch(forgetCustomer());
  await answer(PAY);
  expect(appStore.getState().creditCard.selCardDetail).toBeUndefined();
});

it('remembers what is paid until its details are there, or the customer has read of it', async () => {
  await order('R1');
  await typeSmsCode('222222');
  await answer(PAY);
  screen.getByText('Successful Payment');
  screen.unmount();
  // The details of R1 never loaded, so the same transfer is looked up first and leads to R1
  // instead of a second payment.
  await begin(7);
  await confirm();
  await answer(LOOK_UP, { ...openOrder, paymentStatus: 'S' });
  screen.getByText(/^We did receive your last transfer/);
  expect(frontRoute()).toMatchObject(paidOrder);
  screen.unmount();
  await begin(7);
  await confirm();
  // This time the notice was shown, which settles the matter: the same transfer now starts as a
  // new one, with the card check.
  await answer(CARD_CHECK);
});

it('tells whoever has left that it is paid, and not again at the next transfer', async () => {
  await order('R1');
  await typeSmsCode('222222');
  // Leaves while the payment is still waiting for its answer.
  act(() => navigationRef.goBack());
  await answer(PAY);
  screen.getByText('Successful Payment');
  // The pages behind show what is left on the card.
  expect(server.callsTo('/collect/queryList/v5')).toHaveLength(1);
  screen.unmount();
  await begin(7);
  await confirm();
  await answer(CARD_CHECK);
  // The message shown after leaving has told of the payment, so there is nothing left to look up.
  expect(server.callsTo(LOOK_UP)).toHaveLength(0);
});

it.each(['I', 'P'])(
  'tells whoever has left that nobody knows whether it will be paid: %s',
  async (paymentStatus) => {
    await order('R1');
    await typeSmsCode('222222');
    act(() => navigationRef.goBack());
    server.waitingCallTo(PAY).loseConnection();
    await answer(LOOK_UP, { ...openOrder, paymentStatus });
    screen.getByText(/couldn't confirm whether this payment went through/);
    // The message doesn't settle anything here, so the doubt is kept for the next attempt.
    expect(appStore.getState().global.doubts).toHaveLength(1);
  },
);

it('goes back when it is opened without a transfer', async () => {
  const before = openRoutes();
  // The route opens, hence true, but finds no transfer in its params and goes back by itself.
  act(() => expect(openNamedRoute('CashProgramConfirm')).toBe(true));
  await pass();
  expect(openRoutes()).toEqual(before);
});

it('makes another order only from other details', async () => {
  await confirm();
  await answer(CARD_CHECK);
  await answer(CREATE, { uniteOrderNo: 'R1' });
  // The order exists although no code was sent. Pressing again with the same details therefore
  // goes straight to the code for R1, without another card check or order.
  await refuse(SEND);

  await pay();
  expect(await answer(SEND, {})).toMatchObject({ uniteOrderNo: 'R1' });
  expect(server.callsTo(CREATE)).toHaveLength(1);

  await closeCodeSheet();
  // Nobody has tried to pay R1, so with another CVV a new order can replace it without a question.
  expect((await order('R2', '124')).sent).toMatchObject({ uniteOrderNo: 'R2' });
});

it.each([
  { paymentStatus: 'S', isPaid: true },
  { paymentStatus: 'P', isPaid: true },
  { paymentStatus: 'I', isPaid: false },
  { paymentStatus: 'F', isPaid: false },
])(
  'looks an order up whose payment got no answer: $paymentStatus',
  async ({ paymentStatus, isPaid }) => {
    await order('R1');
    await typeSmsCode('111111');
    server.waitingCallTo(PAY).loseConnection();
    await answer(LOOK_UP, { uniteOrderNo: 'R1', paymentStatus });
    // One that is being paid may still fail.
    expect(screen.queryAllByText('Successful Payment')).toHaveLength(paymentStatus === 'S' ? 1 : 0);
    if (isPaid) {
      expect(frontRoute()).toMatchObject(paidOrder);
      return;
    }
    screen.getAllByText(/couldn't confirm whether this payment went through/);
    await typeSmsCode('111111');
    // The next code is held back until the order has been looked up once more, and then it pays
    // the same R1.
    await answer(LOOK_UP, { uniteOrderNo: 'R1', paymentStatus });
    await answer(PAY);
    expect(frontRoute()).toMatchObject(paidOrder);
  },
);

it('makes no other order while nobody can tell whether the last one was paid', async () => {
  await order('R1');
  await typeSmsCode('111111');
  server.waitingCallTo(PAY).loseConnection();
  await pass();
  server.waitingCallTo(LOOK_UP).loseConnection();
  await pass();

  await closeCodeSheet();
  // Other details would normally mean a new order. The look-up comes before the card check,
  // however, and while it fails nothing else is asked, so the count of checks stays at one.
  await confirm('124');
  server.waitingCallTo(LOOK_UP).loseConnection();
  await pass();
  expect(server.callsTo(CARD_CHECK)).toHaveLength(1);

  await pay();
  await answer(LOOK_UP, { uniteOrderNo: 'R1', paymentStatus: 'S' });
  expect(frontRoute()).toMatchObject(paidOrder);
  expect(server.callsTo(CREATE)).toHaveLength(1);
});

/** The server is slower than the application waits. */
async function payTooSlowly() {
  // Leaves R1 in doubt: the payment got no answer, and the look-up says only that it isn't charged
  // so far.
  await order('R1');
  await typeSmsCode('111111');
  server.waitingCallTo(PAY).loseConnection();
  await answer(LOOK_UP, openOrder);
  screen.getAllByText(/couldn't confirm whether this payment went through/);
}

it('pays the same order for the same transfer, also on a new screen', async () => {
  await payTooSlowly();
  screen.unmount();
  await begin(7);
  await confirm('124');
  await answer(LOOK_UP, openOrder);
  // The new CVV has to be proved, but the order remains R1, as the transfer itself is the same.
  await answer(CARD_CHECK);
  expect(await answer(SEND, {})).toMatchObject({ uniteOrderNo: 'R1' });
  expect(server.callsTo(CREATE)).toHaveLength(1);

  await typeSmsCode('222222');
  await answer(LOOK_UP, openOrder);
  // A refusal isn't taken at its word either: the look-up after it finds R1 paid and leads to its
  // details.
  await refuse(PAY, { code: 10021516, msg: 'This order has been paid.' });
  await answer(LOOK_UP, { ...openOrder, paymentStatus: 'S' });
  expect(frontRoute()).toMatchObject(paidOrder);
});

// Amount, remark and purpose each make it a different transfer, for which R1 can't be used.
it.each([
  { receiveAmount: 50 },
  { customerRemark: 'For June' },
  { transferPurpose: { ...transfer.transferPurpose, value: 'Gift' } },
])('says that the last transfer is still open before it makes one with %j', async (changed) => {
  await payTooSlowly();
  screen.unmount();
  await begin(7, changed);
  await confirm();
  await answer(LOOK_UP, openOrder);
  screen.getByText(/^Your transfer of S\$100.50 to Wei Ming Lim isn't settled yet/);
  await press('Cancel');
  // Cancel decides nothing for later, so the next press looks R1 up and asks again.
  await pay();
  await answer(LOOK_UP, openOrder);
  // The one check is from the first payment: nothing is begun before the customer has decided.
  expect(server.callsTo(CARD_CHECK)).toHaveLength(1);

  await press('Continue');
  await answer(CARD_CHECK);
  await answer(CREATE, { uniteOrderNo: 'R2' });
  expect(await answer(SEND, {})).toMatchObject({ uniteOrderNo: 'R2' });
  await typeSmsCode('222222');
  await answer(PAY);
  expect(frontRoute()).toMatchObject({ params: { uniteOrderNo: 'R2' } });

  // The first may still be charged.
  screen.unmount();
  await begin(7, changed);
  await confirm();
  // The body of the call is spread over `openOrder`, so the answer bears the number of whichever
  // order was asked about.
  server.when(LOOK_UP, (call) => call.answer({ ...openOrder, ...call.body, paymentStatus: 'S' }));
  await pass();
  screen.getByText(/^We did receive your last transfer/);
  expect(frontRoute()?.name).toBe('CashProgramConfirm');
});

it('asks before it makes another transfer while nobody can tell of the last one', async () => {
  await payTooSlowly();
  screen.unmount();
  await begin(7, { receiveAmount: 50 });
  // Cancel goes first, because the transfer goes ahead after Continue. The count at the top of
  // each round shows that neither the first payment nor a cancelled question has led to another
  // card check.
  for (const decision of ['Cancel', 'Continue']) {
    expect(server.callsTo(CARD_CHECK)).toHaveLength(1);
    await confirm();
    server.waitingCallTo(LOOK_UP).loseConnection();
    await pass();
    screen.getByText(/^We can't tell yet whether your last transfer was paid/);
    await press(decision);
  }
  await answer(CARD_CHECK);
  await answer(CREATE, { uniteOrderNo: 'R2' });
});

it.each([
  ['failed', () => answer(LOOK_UP, { ...openOrder, paymentStatus: 'F' })],
  [
    'was dropped',
    async () => {
      // A refused look-up alone doesn't prove that the order is gone; the list of orders has to
      // come without it as well.
      await refuse(LOOK_UP);
      await answer('/pageQuery4app', { data: [] });
    },
  ],
])('makes a new order on the same screen when the last one %s', async (_, settle) => {
  await payTooSlowly();
  await closeCodeSheet();
  await pay();
  // Either way R1 can't be charged any more, so R2 is made without asking the customer.
  await settle();
  await answer(CARD_CHECK);
  await answer(CREATE, { uniteOrderNo: 'R2' });
  expect(await answer(SEND, {})).toMatchObject({ uniteOrderNo: 'R2' });
});

it('makes a transfer anew when the server has dropped this one and another', async () => {
  // A second transfer is needed so that two orders, R1 and R2, are in doubt at the same time.
  const other = { receiveAmount: 50 };
  await payTooSlowly();
  screen.unmount();
  await begin(7, other);
  await confirm();
  await answer(LOOK_UP, openOrder);
  await press('Continue');
  await answer(CARD_CHECK);
  await answer(CREATE, { uniteOrderNo: 'R2' });
  await answer(SEND, {});
  await typeSmsCode('222222');
  server.waitingCallTo(PAY).loseConnection();
  await answer(LOOK_UP, { ...openOrder, uniteOrderNo: 'R2' });
  screen.unmount();

  // Standing answers, as there is more than one order to look up. Neither is found, so the
  // transfer goes ahead without a question.
  server.when(LOOK_UP, (call) => call.refuse());
  server.when('/pageQuery4app', (call) => call.answer({ data: [] }));
  await begin(7, other);
  await confirm();
  await answer(CARD_CHECK);
  await answer(CREATE, { uniteOrderNo: 'R3' });
});

it('makes a new order, once the customer agrees, where none is sent a code for the old', async () => {
  await payTooSlowly();
  screen.unmount();
  await begin(7);
  await confirm();
  await answer(LOOK_UP, openOrder);
  await answer(CARD_CHECK);
  await refuse(SEND);
  // So soon after the payment that says nothing.
  await pay();
  await answer(LOOK_UP, openOrder);
  // The refused code came right after the payment, so R1 isn't given up yet and no new order is
  // offered.
  expect(screen.queryByText('Continue')).toBeNull();
  await answer(CARD_CHECK);

  // The clock moves before the code is refused again. A refusal 90 seconds later does count, and
  // the next attempt offers to go on without R1.
  jest.setSystemTime(Date.now() + 90_000);
  await refuse(SEND);
  await pay();
  await answer(LOOK_UP, openOrder);
  await press('Continue');
  await answer(CARD_CHECK);
  await answer(CREATE, { uniteOrderNo: 'R2' });
});

it('makes a new order, once the customer agrees, where the server takes no payment for the old', async () => {
  await payTooSlowly();
  await typeSmsCode('222222');
  await answer(LOOK_UP, openOrder);
  // Unlike a wrong code, this refusal says that R1 can't be paid any more. The look-up still finds
  // it open, so a new order needs the customer's consent.
  await refuse(PAY, { code: 10021517, msg: 'This order has expired.' });
  await answer(LOOK_UP, openOrder);
  await closeCodeSheet();
  await pay();
  await answer(LOOK_UP, openOrder);
  await press('Continue');
  await answer(CARD_CHECK);
  await answer(CREATE, { uniteOrderNo: 'R2' });
  expect(await answer(SEND, {})).toMatchObject({ uniteOrderNo: 'R2' });
});

it.each([
  ['that nobody has charged', () => answer(LOOK_UP, openOrder)],
  ['of which nobody can tell', async () => server.waitingCallTo(LOOK_UP).loseConnection()],
])('asks no more after a day about an order %s', async (_, settle) => {
  await payTooSlowly();
  screen.unmount();
  // An hour more than a day. The order is still looked up once, but whether it is open or can't be
  // reached, the customer isn't asked and a new one is made.
  jest.setSystemTime(Date.now() + 25 * 3_600_000);
  await begin(7);
  await confirm();
  await settle();
  await pass();
  await answer(CARD_CHECK);
  await answer(CREATE, { uniteOrderNo: 'R2' });
});

it('tells a customer who comes back later of the payment in doubt, and nobody else', async () => {
  await order('R1');
  await typeSmsCode('111111');
  server.waitingCallTo(PAY).loseConnection();
  await pass();
  // With payment and look-up both lost, nothing at all is known of R1 when the customer signs out.
  server.waitingCallTo(LOOK_UP).loseConnection();
  await pass();

  act(() => void appStore.dispatch(forgetCustomer()));
  await begin(8);
  await confirm();
  await refuse(CARD_CHECK);
  // Customer 8 goes straight to the card check: the one look-up is that of customer 7.
  expect(server.callsTo(LOOK_UP)).toHaveLength(1);

  act(() => void appStore.dispatch(forgetCustomer()));
  await begin(7);
  await confirm();
  // Signing out has not removed the doubt of customer 7. The look-up is refused, but the list of
  // orders still has R1, and as paid, so it leads to the details and no second order is made.
  await refuse(LOOK_UP);
  await answer('/pageQuery4app', { data: [{ uniteOrderNo: 'R1', paymentStatus: 'S' }] });
  expect(frontRoute()).toMatchObject(paidOrder);
  expect(server.callsTo(CREATE)).toHaveLength(1);
});
