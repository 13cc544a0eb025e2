/*
 * Drives the instalment screens as a customer would, with a server whose calls wait until the test
 * answers or refuses them. That makes the order of events part of each test: leaving, switching
 * tabs or returning can happen while a call is still open. The outcome is read from the texts on
 * the screen and from the front route.
 */
import { act, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press, pressQuickly } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

const card = { customerCardInfoId: 1, cardNo: 'own-card', cardProductNo: '' };
const selectedCard = { ...card, cardProductName: 'Card', dispalyCardNo2: '**** 1848' };
// Selects a card before each test; its `cardNo` is what the requests below are expected to carry.
beforeEach(() => {
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(selectedCard));
});

describe('the entry', () => {
  it('hands the offer for a statement on', async () => {
    await openScreen('Partivo');
    await press('Bill Instalment');
    // `answer` gives back the body of the request that it answers, so one step both checks the
    // question and supplies the reply.
    const asked = await answer('/installment/search', {
      installAmount: 900.5,
      installCcy: 'SGD',
      billAmount: '1000.00',
      paymentDate: '2027-01-13',
      mobile: '91234567',
      tradingList: [{ productCode: 'P3', accountManagementId: 'A1' }, { productCode: 'P6' }],
    });
    expect(asked).toEqual({ cardNo: 'own-card' });
    // The parameters mix both levels of the answer: the amounts come from the offer itself, 'A1'
    // from its first term.
    expect(frontRoute()).toMatchObject({
      name: 'PartivoPage',
      params: {
        installType: 'AS',
        installAmount: 900.5,
        billingCurrencyCode: 'SGD',
        accountManagementId: 'A1',
        cardNumber: 'own-card',
        billAmount: '1000.00',
        paymentDate: '2027-01-13',
        phoneNumber: '91234567',
      },
    });
  });

  it('tells why there is none, and stays', async () => {
    await openScreen('Partivo');
    await press('Single Transaction Instalment');
    await refuse('/single/search', { code: 3, msg: 'Nothing to split' });
    screen.getByText('Nothing to split');
    expect(frontRoute()?.name).toBe('Partivo');
  });

  // The call is still open when the customer goes back, and its late success must not push a
  // screen over the tabs.
  it('opens nothing once the customer has left', async () => {
    await openScreen('Partivo');
    await press('Single Transaction Instalment');
    await goBack();
    await answer('/single/search');
    expect(frontRoute()?.name).toBe('TabBar');
  });
});

describe('the list of transactions', () => {
  const candidates = [
    { originTransactionId: 7, transactionDate: '2026-12-24 20:00:00', merchantName: 'Café\\SG' },
    { originTransactionId: 8, transactionDate: '2026-12-24 10:00:00', merchantName: 'Cinema' },
  ];

  // Follows one choice, transaction 8, through a return to the list and a reload in which it comes
  // back only with the second page.
  it('starts over on every visit, and goes on only with what is still there', async () => {
    await openScreen('PartivoSingleBill');
    expect(await answer('/single/list', { records: candidates, pages: 1 })).toEqual({
      cardNo: 'own-card',
      current: 1,
      size: 10,
    });
    // Both transactions are of the same day, so they share a single date heading.
    expect(screen.getAllByText('December 24, 2026')).toHaveLength(1);
    // A function, because the button has to be looked up again after each step.
    const canGoOn = () =>
      !screen.getByRole('button', { name: 'Next' }).props.accessibilityState?.disabled;
    expect(canGoOn()).toBe(false);
    await press(/^Café/);
    // The two presses follow each other quickly; the route must still get 8, the latest choice,
    // and not 7.
    await pressQuickly('Cinema', 'Next');
    expect(frontRoute()).toMatchObject({
      name: 'PartivoPage',
      params: { installType: 'AR', originTransactionId: 8 },
    });

    await goBack();
    // Before the new answer arrives, the former choice still stands.
    expect(canGoOn()).toBe(true);
    // This time the first page holds transaction 7 alone and tells of a second page, so the chosen
    // 8 isn't among what is loaded.
    await answer('/single/list', { records: candidates.slice(0, 1), pages: 2 });
    expect(screen.queryByText('Cinema')).toBeNull();
    expect(canGoOn()).toBe(false);
    // Calls the list's handler directly, in place of scrolling to its end.
    act(() => screen.UNSAFE_getByType(FlatList).props.onEndReached());
    await answer('/single/list', { records: candidates.slice(1), pages: 2 });
    // With 8 loaded again the button works without another press: the choice was remembered, not
    // dropped.
    expect(canGoOn()).toBe(true);
  });
});

describe('the records', () => {
  const order = { orderId: 'O1', installType: 'AR', installTerm: 6, status: '2' };

  // Keeps the calls of two tabs open together and answers the older one last asked for by nobody:
  // its record must not appear under the new tab.
  it('never show those of another tab', async () => {
    await openScreen('PartivoRecordList');
    await pass();
    // Taken hold of before the tab changes, so that it can be answered afterwards.
    const ongoing = server.waitingCallTo('/recordDetail');
    await press('Fully Repaid');
    const repaid = server.waitingCallTo('/recordDetail');
    expect([ongoing.body.processStage, repaid.body.processStage]).toEqual([0, 1]);
    ongoing.answer({ records: [order], pages: 1 });
    await pass();
    expect(screen.queryByText('In progress')).toBeNull();
    // The term 12 differs from the 6 of the other record, which proves whose answer is drawn.
    repaid.answer({ records: [{ ...order, status: '3', installTerm: 12 }], pages: 1 });
    await pass();
    screen.getByText('Single Instalment, 12Months');
  });

  // Each row holds a status, the label of its time, and the explanation that a press brings up;
  // null means that the press opens the order instead.
  it.each([
    ['1', 'Instalment Period:', /within.*business days/],
    ['2', 'Application Time:', null],
    ['3', 'Instalment Period:', null],
    ['4', 'Application Time:', /has been declined/],
  ])('explain the status %s, or open the order', async (status, time, explanation) => {
    await openScreen('PartivoRecordList');
    const record = { ...order, status, applyDateTime: '2026-12-24 10:00:00' };
    await answer('/recordDetail', { records: [record], pages: 1 });
    screen.getByText(new RegExp(time));
    await press('Single Instalment, 6Months');
    if (explanation) screen.getByText(explanation);
    else expect(frontRoute()?.params).toEqual({ orderId: 'O1', installType: 'AR' });
  });
});
