/*
 * Drives the instalment page through a fake server, from the first search to the result, and
 * checks both what is sent and where the customer ends up. The helpers build on each other:
 * openBill and openSingle bring the page to a loaded offer, and apply then goes on through the SMS
 * code to a submit call that still waits. Each test ends that call in its own way. The store is
 * shared between the tests, so the card and the doubts are set anew before each of them.
 */
import { act, screen } from '@testing-library/react-native';
import type { RootRoutes } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import type { ServerCall } from '@/testing/FakeServer';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { goBack, press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

const BILL_SEARCH = '/bill/installment/search';
const SINGLE_DETAIL = '/single/trialDetail';
const SINGLE_SUBMIT = '/single/submit';

const selectCard = (customerCardInfoId: number, cardNo: string) => {
  // The number is the field to watch: tests tell by it whether a request used the selected card or
  // the one in the route.
  const card = { customerCardInfoId, cardNo, currency: 'SGD', cardProductName: 'Card' } as const;
  const record = { ...card, cardProductNo: '', dispalyCardNo2: '' };
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(record));
};
// A doubt left over from an earlier test would send the next application to the records instead of
// asking for a code.
beforeEach(() => {
  selectCard(1, 'own-card');
  appStore.dispatch(globalSlice.actions.setDoubts([]));
});

/**
 * P6 is preselected and discounted, with an amount, an account and a date of its own; P3 has none
 * of these. Together they show which values come from the option and which from elsewhere.
 */
const terms = [
  { productCode: 'P3', term: 3, feeRate: 1.5, firstFee: 15 },
  {
    productCode: 'P6',
    term: 6,
    feeRate: 3,
    discountFeeRate: 2.5,
    feeFlag: 'F',
    defaultSelected: true,
    installAmount: 1290.8,
    accountManagementId: 'option-account',
    transDate: '2026-12-01',
  },
];
/**
 * Its account differs from the one in P6, so a body with 'option-account' proves that the option
 * was read.
 */
const billOffer = {
  installAmount: 1290.8,
  installCcy: 'SGD',
  accountManagementId: 'offer-account',
  mobile: '91234567',
  tradingList: terms,
};
const singleOffer = {
  installAmount: 99.95,
  accountManagementId: 'offer-account',
  tradingList: terms,
};

/**
 * Card, account and phone number differ from those of the selected card and of the offers, which
 * makes the source of each sent value visible.
 */
const transaction = {
  installType: 'AR',
  originTransactionId: 7,
  transactionDate: '2026-12-24 10:00:00',
  billingCurrencyCode: 'USD',
  installAmount: 99.95,
  cardNumber: 'route-card',
  accountManagementId: 'route-account',
  phoneNumber: '98765432',
} as const satisfies RootRoutes['PartivoPage'];

async function openBill() {
  // A billAmount alone doesn't make it a transaction: without an installType the page still asks
  // for the statement's offer.
  await openScreen('PartivoPage', { billAmount: 1500 });
  expect(await answer(BILL_SEARCH, billOffer)).toEqual({ cardNo: 'own-card' });
}

async function openSingle() {
  await openScreen('PartivoPage', transaction);
  // The detail has to be answered first, because the trial is asked for a term and the terms come
  // with the detail. The body of the detail request is returned for tests that check it.
  const asked = await answer(SINGLE_DETAIL, singleOffer);
  await answer('/termTrial', { disposableFee: 3, paymentDate: '2027-02-13' });
  return asked;
}

/** Goes as far as the code, and gives the call that waits for its answer. */
async function apply(path: string): Promise<ServerCall> {
  // Expects a loaded offer and no open doubt about it, otherwise no code would be requested. The
  // submit call is left unanswered, so that the test can accept, refuse or break it.
  await press('Confirm');
  await answer('/sendOtp', { otpChars: 'ABC', displayMobileNo: '65 ****4567' });
  await typeSmsCode('123456');
  return server.waitingCallTo(path);
}

describe('the server is told', () => {
  it('of a statement what the option says', async () => {
    await openBill();
    await press('Repayment Plan');
    // Amounts given as numbers are sent as texts in cents: 1290.8 becomes '129080'.
    const share = {
      productCode: 'P6',
      installAmount: '129080',
      accountManagementId: 'option-account',
      installCcy: 'SGD',
    };
    expect(await answer('/bill/installment/trial', [])).toEqual({
      ...share,
      installType: 'AS',
      transDate: '2026-12-01',
    });
    // The submit drops the type and date of the trial and adds the term, the typed code and the
    // card.
    const { body } = await apply('/bill/installment/submit');
    expect(body).toEqual({ ...share, term: 6, opt: '123456', cardNo: 'own-card' });
    expect(server.lastCallTo('/sendOtp')?.body).toEqual({ cardNo: 'own-card', mobile: '91234567' });
  });

  it('of a transaction what the offer and the transaction say', async () => {
    // Here the transaction names the card, so 'route-card' is expected although 'own-card' is
    // selected.
    const origin = { cardNumber: 'route-card', originTransactionId: 7 };
    expect(await openSingle()).toEqual({
      ...origin,
      installAmount: '9995',
      billingCurrencyCode: 'USD',
      accountManagementId: 'route-account',
    });
    // The first request still carried the account of the route. From the trial on, the one that
    // came with the offer takes its place.
    const share = {
      ...origin,
      productCode: 'P6',
      installAmount: '9995',
      accountManagementId: 'offer-account',
    };
    // openSingle has answered this call already, so it is looked up as the last one and not as a
    // waiting one.
    expect(server.lastCallTo('/termTrial')?.body).toEqual({
      ...share,
      billingCurrencyCode: 'USD',
      transactionDate: '2026-12-24 10:00:00',
    });
    await press('Repayment Plan');
    expect(await answer('/bill/installment/trial', [])).toEqual({
      ...share,
      installCcy: 'USD',
      installType: 'AR',
      transDate: '2026-12-24 10:00:00',
    });
    // The rate sent is the option's feeRate of 3, not its discounted 2.5.
    const { body } = await apply(SINGLE_SUBMIT);
    expect(body).toEqual({
      ...share,
      installCcy: 'USD',
      term: 6,
      opt: '123456',
      feeFlag: 'F',
      feeRate: 3,
      installFlag: 'AR',
    });
    // The code is requested for the selected card, though the application itself names the card of
    // the transaction; the phone number is the route's.
    expect(server.lastCallTo('/sendOtp')?.body).toEqual({ cardNo: 'own-card', mobile: '98765432' });
  });

  it('amounts that came as texts just as they came', async () => {
    // A text isn't converted to cents: '99.95' stays as it is, where the number 99.95 would be
    // sent as '9995'.
    await openScreen('PartivoPage', { ...transaction, installAmount: '99.95' });
    expect((await answer(SINGLE_DETAIL, singleOffer)).installAmount).toBe('99.95');
  });
});

describe('a trial', () => {
  it('counts for its own term, however late it comes', async () => {
    await openScreen('PartivoPage', transaction);
    await answer(SINGLE_DETAIL, singleOffer);
    // Taken before the other term is pressed, as afterwards two calls to the same path are
    // waiting. The older one is then answered first, and its date in June must not appear under
    // the term of three months.
    const sixMonths = server.waitingCallTo('/termTrial');
    await press(/^3 Months/);
    const threeMonths = server.waitingCallTo('/termTrial');
    await act(async () => sixMonths.answer({ paymentDate: '2027-06-13' }));
    await pass();
    expect(screen.queryByText(/13 June/)).toBeNull();
    await act(async () => threeMonths.answer({ paymentDate: '2027-03-13' }));
    await pass();
    screen.getByText(/13 March/);
  });

  it('shows the fee before a discount only where there is one', async () => {
    // Both trials bring a disposableFee of 3. Its line shows for P6, which has a discountFeeRate,
    // and is gone for P3, which has none.
    await openSingle();
    screen.getByText(/Standard processing fee/);
    await press(/^3 Months/);
    await answer('/termTrial', { disposableFee: 3, paymentDate: '2027-02-13' });
    expect(screen.queryByText(/Standard processing fee/)).toBeNull();
  });

  it('of the plan follows a change of the term', async () => {
    await openBill();
    // The term changes while the plan for P6 is still on its way. That answer is discarded, and a
    // second request for P3 follows without another press on the plan.
    await press('Repayment Plan');
    await press(/^3 Months/);
    await answer('/bill/installment/trial', [{ term: 6, payableAmount: 1 }]);
    expect(screen.queryByText('Payment #6')).toBeNull();
    const asked = await answer('/bill/installment/trial', [{ term: 3, payableAmount: 1 }]);
    expect(asked.productCode).toBe('P3');
    screen.getByText('Payment #3');
  });

  it('opens no plan that the server has not sent', async () => {
    await openBill();
    await press('Repayment Plan');
    // A null answer leaves the sheet closed, unlike a list of rows, which would open it.
    await answer('/bill/installment/trial', null);
    expect(screen.queryByText(/^The following instalments/)).toBeNull();
  });
});

describe('without an offer', () => {
  it('goes back at once when there is nothing to choose', async () => {
    await openScreen('PartivoPage');
    // No time is passed here: an empty list leaves no message to read, so the page goes at once.
    await answer(BILL_SEARCH, { tradingList: [] });
    expect(frontRoute()?.name).toBe('TabBar');
  });

  it('goes back a moment after a failure', async () => {
    await openScreen('PartivoPage');
    await refuse(BILL_SEARCH);
    expect(screen.queryByText('Refused')).toBeNull();
    expect(frontRoute()?.name).toBe('PartivoPage');
    // As long as the page's FAILURE_MS. A longer delay there needs a longer one here.
    await pass(1200);
    expect(frontRoute()?.name).toBe('TabBar');
  });

  it('takes no other screen along when the customer has gone back already', async () => {
    // Partivo lies between the page and the TabBar on purpose. If the timer outlived the page, it
    // would take Partivo away as well, and the TabBar would be in front.
    await openScreen('PartivoPage', undefined, [{ name: 'TabBar' }, { name: 'Partivo' }]);
    await refuse(BILL_SEARCH);
    await goBack();
    await pass(1200);
    expect(frontRoute()?.name).toBe('Partivo');
  });
});

describe('an application', () => {
  // An answer with content like this leads to the ResultPage, whereas an empty one counts as
  // unconfirmed.
  const result = { installmentAmount: 99.95, applyDateTime: '2027-01-01 10:00:00' };

  it('is for the card of the offer, whichever a push has selected meanwhile', async () => {
    await openBill();
    // The selection changes after the offer has loaded but before the customer confirms, so a
    // submit that read the store again would send 'other-card'.
    act(() => selectCard(2, 'other-card'));
    const { body } = await apply('/bill/installment/submit');
    expect(body.cardNo).toBe('own-card');
  });

  it.each([
    ['the first card below', ['TabBar', 'CardDetail', 'Partivo', 'CardDetail'], 'CardDetail', 2],
    ['the first screen of all', ['TabBar', 'Partivo'], 'TabBar', 1],
  ] as const)('that is done leads back to %s', async (_, below, name, depth) => {
    // The first row has a CardDetail at the second and at the fourth place. The way back goes to
    // the lower one, leaving TabBar and CardDetail, hence a depth of 2. Without any CardDetail the
    // TabBar alone remains, a depth of 1.
    await openScreen(
      'PartivoPage',
      transaction,
      below.map((route) => ({ name: route })),
    );
    await answer(SINGLE_DETAIL, singleOffer);
    (await apply(SINGLE_SUBMIT)).answer(result);
    await pass();
    const { name: shown, params } = frontRoute() ?? {};
    expect(shown).toBe('ResultPage');
    expect(params).toMatchObject({ status: 'pending', price: 99.95, currency: 'SGD' });
    // Calls the function given to the result page directly, which spares the test from finding
    // that page's button.
    act(() => (params as NonNullable<RootRoutes['ResultPage']>).btnFun?.());
    await pass();
    expect(frontRoute()?.name).toBe(name);
    expect(openRoutes()).toHaveLength(depth);
  });

  // In none of these cases is it known whether the server has made the application. Code 10040110
  // belongs here although it is a refusal, while 10020320 further down keeps the customer on the
  // page to try again.
  it.each<[string, (call: ServerCall) => void]>([
    ['is accepted without a word', (call) => call.answer()],
    ['times out', (call) => call.timeOut()],
    ['times out behind the server', (call) => call.refuse({ code: 10040110, msg: 'Busy' })],
    ['loses its connection', (call) => call.loseConnection()],
  ])('that %s may have been made: its records tell', async (_, end) => {
    await openBill();
    end(await apply('/bill/installment/submit'));
    await pass();
    expect(frontRoute()?.name).toBe('PartivoRecordList');
    screen.getByText(/couldn't confirm whether your application has arrived/);
  });

  it('that may have been made is made again only once its records were shown', async () => {
    await openBill();
    (await apply('/bill/installment/submit')).loseConnection();
    await pass();
    await press('Confirm');
    screen.unmount();

    // The open doubt concerns the statement. A transaction isn't held up by it and gets as far as
    // requesting a code.
    await openSingle();
    await press('Confirm');
    await answer('/sendOtp', {});
    screen.unmount();

    // The first time the server may be at it still, and the records show nothing yet.
    for (const wait of [0, 90_000]) {
      // Both rounds end at the records instead of a code. Seeing them right away doesn't settle
      // the doubt; seeing them after another 90 seconds does, so the application after the loop
      // goes through.
      await pass(wait);
      await openBill();
      await press('Confirm');
      expect(frontRoute()?.name).toBe('PartivoRecordList');
      await press('Confirm');
      screen.unmount();
    }

    await openBill();
    (await apply('/bill/installment/submit')).answer(result);
    await pass();
    expect(frontRoute()?.name).toBe('ResultPage');
    expect(appStore.getState().global.doubts).toEqual([]);
  });

  it('keeps the customer until it is answered: a second one would be paid for as well', async () => {
    await openBill();
    const call = await apply('/bill/installment/submit');
    // 'ABC -' belongs to the code panel. It has to outlast a press on Close while the submit
    // waits, and closes normally once the refusal has arrived.
    await press('Close');
    screen.getByText('ABC -');
    call.refuse({ code: 10020320, msg: 'Incorrect OTP' });
    await pass();
    await press('Close');
    // Gives the panel time to disappear before the check.
    await pass(1000);
    expect(screen.queryByText('ABC -')).toBeNull();
  });

  it('that is answered after its screen has gone selects no card for whoever is here', async () => {
    await openBill();
    const call = await apply('/bill/installment/submit');
    // The order matters: the page is left and another card selected before the answer comes. An
    // empty answer would otherwise lead to the records, so both the route and the selection are
    // checked.
    await goBack();
    act(() => selectCard(2, 'other-card'));
    await act(async () => call.answer());
    await pass();
    expect(frontRoute()?.name).toBe('TabBar');
    expect(appStore.getState().creditCard.selCardDetail?.cardNo).toBe('other-card');
  });

  it('that is refused can be tried with another code', async () => {
    await openBill();
    (await apply('/bill/installment/submit')).refuse({ code: 10020320, msg: 'Incorrect OTP' });
    await pass();
    expect(frontRoute()?.name).toBe('PartivoPage');
    // The second code goes out without another press on Confirm, since the panel is still open
    // after the refusal.
    await typeSmsCode('654321');
    expect(server.waitingCallTo('/bill/installment/submit').body.opt).toBe('654321');
  });
});
