/*
 * Runs the paying screens against a fake server and checks what they send, what they show and
 * which route is in front afterwards. A test opens a screen by its route name, presses what a
 * customer would, and answers, refuses or drops the calls that wait, moving the clock where a
 * screen needs time. The store is shared between the tests, so the setup before each puts back the
 * card, the login, the fee and the doubts.
 */
import { act, screen } from '@testing-library/react-native';
import { openNamedRoute } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { areFiguresOld, noteFiguresAsked } from '@/services/shared-data/cardFigures';
import type { ServerCall } from '@/testing/FakeServer';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

/**
 * The promise of answer resolves to the body that the app had sent, which is why its result is
 * compared in many tests.
 */
const { server, answer, refuse } = prepareScreenTests();

const REPAY = '/manualRepayment';
const LIMITS = '/accountLimitInfos';
const CARDS = '/collect/queryList/v5';

/**
 * Its number, "**** 4092", is what gateway orders are matched against, and its currency decides
 * which account and which conversions come into play.
 */
const card = {
  customerCardInfoId: 7,
  cardNo: 'seven',
  cardProductNo: 'P',
  cardProductName: 'Travel Card',
  dispalyCardNo2: '**** 4092',
  loyalNo: 'L7',
  currency: 'SGD' as const,
  paymentDueDate: '2027-01-20',
  totalDueAmount: '50.00',
  outStandingAmt: 1200,
};

// Emptying the doubts keeps an unclear repayment of one test from warning in the next. Noting the
// figures as asked for makes them fresh, so a later areFiguresOld that is true must come from the
// payment under test. User 9 is the one whose doubts are kept and whose id goes to the gateway.
beforeEach(() => {
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(card));
  appStore.dispatch(globalSlice.actions.setDefaultCurrency('SGD'));
  appStore.dispatch(globalSlice.actions.setDoubts([]));
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  appStore.dispatch(repaymentSlice.actions.setFomopayFee({ fee: 0, feeMinium: 0 }));
  jest.spyOn(UserInfoService.getInstance(), 'getUserInfo').mockReturnValue({ userId: 9 });
  noteFiguresAsked(card);
});

it.each([
  ['VAPay', { repaymentAmount: 80.5 }],
  ['RepaymentPaynowQR', { amount: 80.5 }],
] as const)('%s pays nothing to a card that is still being made', async (name, params) => {
  // An empty card number is how a card that is still being made looks.
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail({ ...card, cardNo: '' }));
  await openScreen(name, params as never);
  // Queries that begin with getBy throw when nothing matches, so a bare call like this one is a
  // check in itself.
  screen.getByRole('button', { name: 'My Credit Card' });
  expect(server.callsTo('/generateQR')).toEqual([]);
  expect(screen.queryByText('Pay')).toBeNull();
});

describe('from the account', () => {
  // The Repayment route lies below the page, so that "Back" has somewhere to lead that the tests
  // can recognise.
  const openAccountPage = () =>
    openScreen('VAPay', { repaymentAmount: 80.5 }, [{ name: 'TabBar' }, { name: 'Repayment' }]);

  it('repays once, and tells of it', async () => {
    await openAccountPage();
    await press('Pay');
    // Pressed while the first call is still unanswered; the count below shows that this tap sent
    // nothing.
    await press('Pay');
    expect(server.callsTo(REPAY)).toHaveLength(1);
    const sent = await answer(REPAY, {
      processingState: 2,
      txnRefId: 'T1',
      repaymentDisplayCardNo: '**** 4092',
      createTime: '2027-01-05 09:04:07',
    });
    // The amount travels in hundredths and as text: 80.5 becomes "8050". The sums taken from the
    // card go out unchanged.
    expect(sent).toEqual({
      repaymentCardNo: 'seven',
      repaymentDisplayCardNo: '**** 4092',
      repaymentAmount: '8050',
      stmtDueDate: '2027-01-20',
      stmtMinAmtDue: '50.00',
      repaymentCardInfoId: 7,
      outStandingAmt: 1200,
      currency: 'SGD',
    });
    // A processingState of 2 ends in success. The result shows the amount as it was entered, 80.5,
    // and not the 8050 that was sent.
    expect(frontRoute()).toMatchObject({
      name: 'ResultPage',
      params: {
        status: 'success',
        price: 80.5,
        desc: [
          { label: 'Transaction ID', value: 'T1' },
          { label: 'Beneficiary Account', value: '**** 4092' },
          { label: 'Transaction time', value: '05 Jan 2027 09:04:07' },
        ],
      },
    });
    expect(areFiguresOld(card)).toBe(true);
  });

  it('says that nothing is paid only while nothing runs, and sends no other then', async () => {
    await openAccountPage();
    await press('Back');
    screen.getByText(/^The payment is not done yet/);
    await press('Stay');
    await pass(500);
    await press('Pay');
    // Now that a repayment runs, "Back" leaves at once instead of asking as it did above.
    await press('Back');
    expect(frontRoute()?.name).toBe('Repayment');

    // A new page for the same repayment is opened while the first call still waits. The count
    // stays at 1 after another "Pay", so what holds it back must outlive the page that started it.
    act(() => void openNamedRoute('VAPay', { repaymentAmount: 80.5 }));
    await pass();
    await press('Pay');
    expect(server.callsTo(REPAY)).toHaveLength(1);
    // The one answer belongs to the call of the page that was left, yet the success is told to the
    // customer on the new one.
    await answer(REPAY, { processingState: 2 });
    screen.getByText('Payment Successful');
  });

  it('has the pages that the customer went to meanwhile show what is left', async () => {
    await openAccountPage();
    await press('Pay');
    await press('Back');
    // Nothing is asked for on leaving; the cards are fetched once the repayment has been answered,
    // when the bill can have changed.
    expect(server.callsTo(CARDS)).toHaveLength(0);
    await answer(REPAY, { processingState: 2 });
    await answer(CARDS, { cardList: [{ ...card, statementDueAmount: 4.5 }] });
    expect(appStore.getState().creditCard.creditCardList).toMatchObject([
      { statementDueAmount: 4.5 },
    ]);
    // The account's limits are fetched as well, so the balance in the store is the one after the
    // repayment.
    await answer(LIMITS, { sgd: { virtualAccount: '88', availableBalance: 19.5 } });
    expect(appStore.getState().user.virtualAccountInfo.SGD?.availableBalance).toBe(19.5);
  });

  it('tells whoever has left that nobody knows whether it is paid', async () => {
    await openAccountPage();
    await press('Pay');
    await press('Back');
    // A processingState of 1 says neither success nor failure, so the customer is warned although
    // the page is gone.
    await answer(REPAY, { processingState: 1 });
    screen.getByText(/couldn't confirm whether your last repayment went through/);
    // The unclear end has also set off a request for the balance, which is refused here.
    await refuse(LIMITS);
  });

  it('leads back to the choice of a way to pay when it has failed', async () => {
    await openAccountPage();
    await press('Pay');
    // A processingState of 3 is a definite failure, unlike 1, and so leads to a result page with
    // an error.
    await answer(REPAY, { processingState: 3 });
    const { params } = frontRoute() as { params: { status: string; btnFun: () => void } };
    expect(params.status).toBe('error');
    // Calls the result page's own button handler, which has to find the way back to the Repayment
    // route.
    act(() => params.btnFun());
    expect(frontRoute()?.name).toBe('Repayment');
  });

  it('speaks of the earlier one without an answer, which may have repaid all there was', async () => {
    await openAccountPage();
    await press('Pay');
    // Losing the connection leaves the first repayment in doubt. The balance that follows makes
    // the doubt a checked one, and after a second the button takes a press as "Pay" again.
    server.waitingCallTo(REPAY).loseConnection();
    await answer(LIMITS, { sgd: { virtualAccount: '88', availableBalance: 19.5 } });
    await pass(1000);
    await press('Pay');
    await answer(REPAY, { processingState: 3 });
    // The second repayment has clearly failed, but the message must still bring up the first,
    // whose end is unknown.
    expect(frontRoute()?.params).toMatchObject({
      desc: expect.stringContaining('Your earlier repayment may have gone through'),
    });
  });

  // Each row holds a label, the way the repayment ends, and the way the request for the balance
  // then fails. Both rows must come to the same warning.
  it.each<[string, () => Promise<unknown>, (call: ServerCall) => void]>([
    ['an unclear state', () => answer(REPAY, { processingState: 1 }), (call) => call.refuse()],
    [
      'no answer',
      async () => {
        // Time passes first so that the call is waiting at the server, and again afterwards so
        // that the app can react to its loss.
        await pass();
        server.waitingCallTo(REPAY).loseConnection();
        await pass();
      },
      (call) => call.timeOut(),
    ],
  ])('sends nothing more after %s before the balance is known', async (_, end, failBalance) => {
    await openAccountPage();
    await press('Pay');
    await end();
    await pass();
    failBalance(server.waitingCallTo(LIMITS));
    await pass(500);
    // The warning is the one message wanted here; a general error beside it would suggest that the
    // repayment had simply failed.
    expect(screen.queryByText(/^(Network Error|Refused|Failed.*)$/)).toBeNull();
    screen.getByText(/couldn't confirm whether your last repayment went through/);
    await press('Back');
    expect(frontRoute()?.name).toBe('Repayment');
    screen.unmount();

    // The doubt outlives the page but belongs to one user: user 10 gets no "Refresh", and user 9
    // finds it again after coming back.
    const user = jest.mocked(UserInfoService.getInstance().getUserInfo);
    user.mockReturnValue({ userId: 10 });
    await openAccountPage();
    expect(screen.queryByText('Refresh')).toBeNull();
    screen.unmount();

    user.mockReturnValue({ userId: 9 });
    await openAccountPage();
    // The button takes no press until the page has been seen for a while, so the clock moves on
    // before "Refresh".
    await pass(1000);
    await press('Refresh');
    await answer(LIMITS, { sgd: { virtualAccount: '88', availableBalance: 19.5 } });
    screen.getByText('19.50');
    // The second of two taps on "Refresh".
    await press('Pay');
    // Still the one call from the beginning: neither "Refresh" nor the quick tap after it has sent
    // a repayment. After another second the same button pays.
    expect(server.callsTo(REPAY)).toHaveLength(1);
    await pass(1000);
    await press('Pay');
    await answer(REPAY, { processingState: 2 });
    expect(frontRoute()?.name).toBe('ResultPage');
  });

  it('warns for a day, whatever is refused meanwhile', async () => {
    await openAccountPage();
    await press('Pay');
    // An answer without a processingState counts as unclear too.
    await answer(REPAY, {});
    await answer(LIMITS, { sgd: { virtualAccount: '88', availableBalance: 19.5 } });
    await pass(1000);
    // One hour is 3,600,000 ms, so this is 20 hours on. The refusal that follows settles the new
    // attempt and not the old one, and the warning stays.
    jest.setSystemTime(Date.now() + 20 * 3_600_000);
    await press('Pay');
    await refuse(REPAY);
    screen.getByText(/couldn't confirm whether your last repayment went through/);
    screen.unmount();

    // Five more hours make 25 since the unclear repayment, which is past the day. "Pay" now works
    // straight after opening, with no balance asked for and no wait.
    jest.setSystemTime(Date.now() + 5 * 3_600_000);
    await openAccountPage();
    await press('Pay');
    await answer(REPAY, { processingState: 2 });
    expect(frontRoute()?.name).toBe('ResultPage');
  });

  it('may be tried again at once when the server has refused', async () => {
    await openAccountPage();
    await press('Pay');
    // A refusal is a clear answer that nothing was paid. It leaves no doubt behind, so the next
    // press needs neither a new balance nor a pause.
    await refuse(REPAY);
    await press('Pay');
    await answer(REPAY, { processingState: 2 });
    expect(frontRoute()?.name).toBe('ResultPage');
  });
});

describe('by PayNow', () => {
  const MAKE = '/paynowOrder/generateQR';
  const ASK = '/queryPayNowOrder';

  it.each([
    ['2', 'success'],
    ['0', 'error'],
  ])(
    'shows a code for the amount, and how its payment ended: %s',
    async (paymentStatus, status) => {
      await openScreen('RepaymentPaynowQR', { amount: 80.5 });
      expect(await answer(MAKE, { paynowQrId: 'A', imageUrl: 'https://a.example/a.png' })).toEqual({
        cardProductName: 'Travel Card',
        repaymentCardNo: 'seven',
        repaymentDisplayCardNo: '**** 4092',
        loyaltyNo: 'L7',
        repaymentAmount: '8050',
        stmtDueDate: '2027-01-20',
        stmtMinAmtDue: '50.00',
      });
      // The clock is moved on so that the page asks after its code, which it names by the
      // paynowQrId it was given.
      await pass(2000);
      expect(await answer(ASK, { paymentStatus })).toEqual({ paynowQrId: 'A' });
      expect(frontRoute()).toMatchObject({ name: 'ResultPage', params: { status } });
      // This holds for the failed payment as well, since the figures were marked when the code was
      // made.
      expect(areFiguresOld(card)).toBe(true);
    },
  );

  it('asks whoever leaves whether they have paid, and not any longer once that is known', async () => {
    await openScreen('RepaymentPaynowQR', { amount: 80.5 });
    await answer(MAKE, { paynowQrId: 'A', imageUrl: 'https://a.example/a.png' });
    await press('Back');
    screen.getByText('Exiting payment page?');
    // The payment becomes known while the question is still open. The result must take the page's
    // place and the question must vanish with it, or its answer would navigate away from the
    // result.
    await pass(2000);
    await answer(ASK, { paymentStatus: '2' });
    await pass(500);
    expect(frontRoute()?.name).toBe('ResultPage');
    expect(screen.queryByText('Exiting payment page?')).toBeNull();
  });

  it('offers to try again when there is no code', async () => {
    await openScreen('RepaymentPaynowQR', { amount: 80.5 });
    // A refusal while making the code is not retried by itself; the page waits for "Retry", which
    // asks for a new one.
    await refuse(MAKE);
    await press('Retry');
    await answer(MAKE, { paynowQrId: 'A', imageUrl: 'https://a.example/a.png' });
    screen.getByText('Download QR');
  });
});

describe('by the card gateway', () => {
  const QUERY = '/fomoPay/query';

  // The card number has no space here while the stored card has one, "**** 4092", and the two must
  // still be taken for the same card.
  const told = {
    orderNumber: 'G/1',
    amount: 100,
    cardNumber: '****4092',
    transactionDate: '2027-01-05 09:04:07',
  };

  it('hands the order to the page once its terms are accepted', async () => {
    await openScreen('FOMOPay', { orderNo: 'G/1' });
    expect(await answer(QUERY, told)).toEqual({ orderNo: 'G/1' });
    // The box is pressed three times in this test: agreed, withdrawn, agreed. This first time the
    // agreement is there but the USD amount is not, so the page stays.
    await press(/I have read and accept the/);
    await press('Proceed to Payment');
    expect(frontRoute()?.name).toBe('FOMOPay');
    expect(await answer('/fomoPay/convertCurrency', { exchangeAmount: 76.32 })).toEqual({
      exchangeAmount: '100',
    });
    screen.getByText(/USD: 76.32,/);
    // The second press takes the agreement back. The amount is known by now, so it is the missing
    // agreement that keeps the page in place.
    await press(/I have read and accept the/);
    await press('Proceed to Payment');
    expect(frontRoute()?.name).toBe('FOMOPay');

    await press(/I have read and accept the/);
    await press('Proceed to Payment');
    const { name, params } = frontRoute() as { name: string; params: { url: string } };
    expect(name).toBe('PaymentWebview');
    // Spreading the parameters compares their order as well as their values. The converted 76.32
    // goes out as money in USD, next to the original 100 as repaymentAmount.
    expect([...new URL(params.url).searchParams]).toEqual([
      ['money', '76.32'],
      ['language', 'en'],
      ['orderNo', 'G/1'],
      ['repaymentAmount', '100'],
      ['repaymentDisplayCardNo', '****4092'],
      ['transactionTime', '2027-01-05 09:04:07'],
      ['userId', '9'],
      ['pageType', 'P'],
      ['title', 'Pay Card Using FOMO Pay'],
      ['monetary', 'USD'],
    ]);
    expect(openRoutes()).toHaveLength(2);
  });

  it('opens no page without an amount', async () => {
    const CONVERT = '/fomoPay/convertCurrency';
    await openScreen('FOMOPay', { orderNo: 'G/1' });
    await answer(QUERY, told);
    // The estimate on opening fails, and so does the new conversion that the button asks for;
    // without a figure the web view must not open. The next press asks once more and goes through,
    // with the agreement still standing.
    await refuse(CONVERT);
    await press(/I have read and accept the/);
    await press('Proceed to Payment');
    await refuse(CONVERT);
    expect(frontRoute()?.name).toBe('FOMOPay');
    await press('Proceed to Payment');
    await answer(CONVERT, { exchangeAmount: 76.32 });
    expect(frontRoute()).toMatchObject({
      name: 'PaymentWebview',
      params: { url: expect.stringContaining('money=76.32&') },
    });
  });

  // The total is known only with the fee: 100 and a fee of 2 give 102.00, while a missing fee
  // leaves a dash for both total and fee.
  it.each([
    [2, ['102.00', '100.00', '2.00']],
    [undefined, ['-', '100.00', '-']],
  ])('shows a fee of %s, and nothing that is not known', async (feeAmount, shown) => {
    // These figures fill the explanatory text. The fee in the list is the server's: 1.5% of 100
    // would be 1.50, below the minimum of 2.
    appStore.dispatch(repaymentSlice.actions.setFomopayFee({ fee: 1.5, feeMinium: 2 }));
    await openScreen('FOMOPay', { orderNo: 'G/1' });
    await answer(QUERY, { ...told, feeAmount });
    screen.getByText('(1.5% of payment amount or SGD 2 (whichever is greater))');
    // Matches a lone dash or a number with two decimals, which picks out the three amounts in the
    // order they are drawn. Their children may be one string or several pieces, so these are
    // flattened and joined before comparing.
    const amounts = screen.getAllByText(/^(-|\d+\.\d\d)$/);
    expect(amounts.map(({ props }) => [props.children].flat().join(''))).toEqual(shown);
  });
});

describe('by an order that a link or a push names', () => {
  // Amounts put into the route that contradict the server. If a page believed them, "5.00" would
  // appear.
  const lies = { totalAmount: 5, repaymentAmount: 5, sourceAmount: 5 };

  // The two gateways name the same things differently, so each row gives the path and the field
  // names for order number, amount and card.
  it.each([
    ['FOMOPay', '/fomoPay/query', 'orderNumber', 'amount', 'cardNumber'],
    ['TrapleA', '/triplea/order/details', 'orderNo', 'repaymentAmount', 'repaymentDisplayCardNo'],
  ] as const)(
    '%s shows what the server tells of it',
    async (name, path, number, amount, cardNo) => {
      const open = async (order: object) => {
        await openScreen(name, { orderNo: 'A1', ...lies });
        await answer(path, order);
      };
      await open({ [number]: 'A1', [amount]: 80.5, [cardNo]: '****4092' });
      screen.getByText('80.50');
      expect(screen.queryByText('5.00')).toBeNull();
      screen.unmount();
      // An order without an amount is shown with a dash, and the amount from the route does not
      // fill the gap.
      await open({ [number]: 'A1' });
      screen.getByText('-');
      screen.unmount();

      // One order names another card, ending in 1111, and the other answer is empty. In both cases
      // there must be no terms to accept, and so nothing to confirm.
      for (const order of [{ [number]: 'A1', [amount]: 80.5, [cardNo]: '****1111' }, {}]) {
        await open(order);
        expect(screen.queryByText(/I have read and accept the/)).toBeNull();
        screen.unmount();
      }
    },
  );
});

describe('by the crypto gateway', () => {
  it('reminds the customer once, and opens the page of the order', async () => {
    await openScreen('TrapleA', { orderNo: 'A1' });
    await answer('/triplea/order/details', { orderNo: 'A1', repaymentAmount: 80.5 });
    expect(await answer('/triplea/order/convertCurrency', { exchangeAmount: 60 })).toEqual({
      exchangeAmount: '80.5',
    });
    await press(/I have read and accept the/);
    await press('Pay with Triple-A');
    // Gives the reminder time to open before something in it is pressed.
    await pass(500);
    await press("Don't show this reminder again");
    await press('Ok');
    // The submission fails after the reminder was switched off. That choice and the agreement both
    // last, so the next press submits directly.
    await refuse('/triplea/order/submit');
    expect(frontRoute()?.name).toBe('TrapleA');

    await press('Pay with Triple-A');
    expect(await answer('/triplea/order/submit', { hostedUrl: 'https://t.example/1' })).toEqual({
      orderNo: 'A1',
    });
    expect(frontRoute()).toMatchObject({
      name: 'PaymentWebview',
      params: { provider: 'triplea', url: 'https://t.example/1' },
    });
  });

  it('tells of the payment, and leaves out the form that made the order', async () => {
    // The order number contains an ampersand to show that it reaches the server whole.
    await openScreen('ResultPageTripleA', { orderNo: 'A&1' }, [
      { name: 'TabBar' },
      { name: 'TessaryDigitalAssets' as never },
    ]);
    // The form was opened below the result and is gone from the stack, while the TabBar route
    // beneath it remains.
    expect(openRoutes().map(({ name }) => name)).toEqual(['TabBar', 'ResultPageTripleA']);
    const details = {
      repaymentAmount: 80.5,
      currencyCode: 'SGD',
      createTime: '2024-03-05 09:04:07',
    };
    expect(await answer('/triplea/order/details', { orderNo: 'A&1', ...details })).toEqual({
      orderNo: 'A&1',
    });
    screen.getByText('5 Mar 2024 9:4:7');
  });
});
