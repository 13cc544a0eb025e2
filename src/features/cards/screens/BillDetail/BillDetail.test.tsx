/*
 * Opens the `BillDetail` screen on a card and a line laid into the store beforehand, answers or
 * refuses its requests by hand, and checks what it shows or asks. The route takes no params, so a
 * case varies the screen through the changes that `selectLine` spreads over the two base records.
 * `answer` also gives back what was asked, which lets a case check the request. The cases cover
 * the offer of instalments, the order and sign of the amounts, and the repayment plan of a loan.
 */
import { act, screen } from '@testing-library/react-native';
import { routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type {
  ServerCardRecord,
  StatementTransactionRecord,
} from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { bareCard } from '@/testing/card';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

const CHECK = '/installment/single/checkAndList';
const PLAN = '/history/billChildList';
const APPLY = 'Apply for Partivo';

const card: ServerCardRecord = {
  ...bareCard,
  billInstallmentFlag: 1,
};
/**
 * The base is a posted, unbilled debit. Its two amounts, currencies and card numbers differ, so a
 * case can tell which of them the screen has picked.
 */
const line: StatementTransactionRecord = {
  postedTransactionId: 31,
  merchantName: 'Book Shop\\PORTLAND',
  transactionAmount: 18.5,
  transactionCurrencyCode: 'USD',
  postingAmount: 25,
  postingCurrencyCode: 'SGD',
  postIndicator: 1,
  debitCreditIndcator: 'D',
  displayCardNo: '**** 1111',
  displayCardNo2: '**** **** **** 2222',
};

function selectLine(changes: object, cardChanges: object) {
  const { setBillDetail, setCreditCardDetail } = creditCardSlice.actions;
  appStore.dispatch(setCreditCardDetail({ ...card, ...cardChanges }));
  appStore.dispatch(setBillDetail({ ...line, ...changes }));
}

/**
 * The store has to be filled before the screen opens, since it shows whatever is selected there.
 */
async function openLine(changes = {}, cardChanges = {}) {
  selectLine(changes, cardChanges);
  await openScreen('BillDetail');
}

/** The texts of the screen in their order. */
const textsOf = (pattern: RegExp) =>
  screen.getAllByText(pattern).map(({ props }) => String(props.children));

it('offers instalments for a posted payment that may have them', async () => {
  await openLine();
  const candidate = { originTransactionId: 31, installAmount: 25, cardNumber: 'x' };
  // The request names the card and the posted transaction; the candidate that comes back is handed
  // on whole to the next page.
  expect(await answer(CHECK, [candidate])).toEqual({ cardNo: 'seven', postedTransactionId: 31 });
  await press(APPLY);
  expect(frontRoute()).toMatchObject({
    name: 'PartivoPage',
    params: { installType: 'AR', ...candidate },
  });
});

it('offers none any more once the payment has been split', async () => {
  await openLine();
  await answer(CHECK, [{}]);
  screen.getByText(APPLY);
  act(() => routePush('PartivoPage'));
  await pass();
  // Marked while the other page is in front, so that going back makes the screen ask again. The
  // refusal of that second request is what removes the button.
  markCardsChanged();
  await goBack();
  await refuse(CHECK);
  expect(screen.queryByText(APPLY)).toBeNull();
});

it('still shows its own payment after a message has led to that of another card', async () => {
  await openLine();
  act(() => {
    // Another card and line are selected while the first screen is still mounted below. Going back
    // has to show the first payment and also select its card, number 7, in the store again.
    selectLine(
      { merchantName: 'Museum' },
      { customerCardInfoId: 8, cardProductName: 'Other Card' },
    );
    routePush('BillDetail');
  });
  await pass();
  screen.getByText('Museum');
  await goBack();
  screen.getByText('Book Shop');
  screen.getByText('Travel Card');
  expect(appStore.getState().creditCard.selCardDetail?.customerCardInfoId).toBe(7);
});

// Each row breaks one condition of the base line or card. The check is that no request goes out,
// which is stricter than a missing button.
it.each([
  ['a billed payment', { statementDate: '2026-04-15' }, {}],
  ['money that came back', { debitCreditIndcator: 'C' }, {}],
  ['a pending payment', { postIndicator: '0' }, {}],
  ['a part of a loan', { txnProductLine: 'FUNDRA', installmentOrderId: 'F1' }, {}],
  ['a card without instalments', {}, { billInstallmentFlag: 0 }],
])('asks for no instalments for %s', async (_, changes, cardChanges) => {
  await openLine(changes, cardChanges);
  expect(server.callsTo(CHECK)).toHaveLength(0);
});

it('offers none when the server refuses, nor for a frozen card', async () => {
  await openLine();
  await refuse(CHECK);
  expect(screen.queryByText(APPLY)).toBeNull();
  // Unmounted so that the second half looks at a fresh screen. There the server agrees, and the
  // card's block flag alone keeps the button away.
  screen.unmount();
  await openLine({}, { cardBlockFlag: '2' });
  await answer(CHECK, [{}]);
  expect(screen.queryByText(APPLY)).toBeNull();
});

it.each([
  ['what it came to first, once that is known', {}, ['Posted Amount', 'Transaction Amount']],
  [
    'what was asked for first, while it is pending',
    { postIndicator: 0 },
    ['Transaction Amount', 'Estimated Amount to be Posted'],
  ],
])('says %s', async (_, changes, labels) => {
  await openLine(changes);
  // The lookahead leaves out texts where "Amount" is followed by " used".
  expect(textsOf(/Amount(?! used)/)).toEqual(labels);
});

// A credit turns 18.5 into -18.50 and 25 into -25.00. With a statement date the number ending in
// 2222 is shown, not the one ending in 1111.
it('shows money that came back below zero, and the number of a billed card', async () => {
  await openLine({ debitCreditIndcator: 'C', statementDate: '2026-04-15' });
  screen.getByText('-18.50');
  screen.getByText('-25.00');
  screen.getByText('Card No.: **** **** **** 2222');
});

it('lists how a loan is repaid: the fee, then term after term', async () => {
  await openLine({ txnProductLine: 'FUNDRA', installmentOrderId: 'F1' });
  // The terms arrive as 3, 1, 2 so that the expected order proves the screen sorts them.
  const termPlans = [3, 1, 2].map((term) => ({ term, termAmount: 100, feeAmount: '2.5' }));
  const fee = { amount: 30, settled: 'true', paymentDate: '2026-05-01' };
  expect(await answer(PLAN, { fee, termPlans, totalTerm: 3 })).toEqual({ orderId: 'F1' });
  expect(textsOf(/^(One-time fee|Installment .*)$/)).toEqual([
    'One-time fee',
    'Installment 1/3',
    'Installment 2/3',
    'Installment 3/3',
  ]);
  // Each term adds its fee, given as text, to its amount: 100 + 2.5 is 102.50, three times over.
  // "Paid" stands once, for the fee, the only entry with `settled`.
  expect(screen.getAllByText('102.50')).toHaveLength(3);
  expect(screen.getAllByText('Paid')).toHaveLength(1);
  screen.getByText('Due 2026-05-01');
});
