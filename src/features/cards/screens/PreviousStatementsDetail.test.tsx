/*
 * Runs the statement list and the detail screen against a fake server, from opening a screen to
 * the route that is in front afterwards. The periods go in as route parameters, as the app itself
 * passes them, while the lines and the file's address are answers to requests. The tests need a
 * card in the store, which is put there before each of them.
 */
import { screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { bareCard } from '@/testing/card';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

const { answer, server } = prepareScreenTests();

const BILLED = '/bill/queryDetailListByPager';
/**
 * Newest first, with ids falling from 70. There are four, one more than the three that the first
 * test expects to see.
 */
const periods = ['2026-04-15', '2026-03-15', '2026-02-15', '2026-01-15'].map(
  (statementDate, index) => ({
    customerCreditCardBillInfoId: 70 - index,
    statementId: `S${index}`,
    statementDate,
    currency: 'SGD' as const,
    paymentAmount: 100 + index,
  }),
);
const [period = {}] = periods;

// Both screens read the selected card from the store, and its product number is part of the
// download request checked below.
beforeEach(() => {
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(bareCard));
});

it('lists as many statements as the configuration says, and opens one', async () => {
  await openScreen('PreviousStatements', { bill24PeriodList: periods });
  // Every row has one such mark, so their number is the number of rows. January is the fourth
  // period and falls off the end.
  expect(screen.getAllByText('Billed')).toHaveLength(3);
  expect(screen.queryByText('Jan.')).toBeNull();
  await press('Mar.');
  expect(frontRoute()).toMatchObject({
    name: 'PreviousStatementsDetail',
    params: { bill24Period: periods[1] },
  });
});

it('lists nothing that a link made up', async () => {
  await openScreen('PreviousStatements', { bill24PeriodList: 'abc' as never });
  screen.getByText('No records at the moment.');
});

it('gives a statement as a file once it has lines', async () => {
  await openScreen('PreviousStatementsDetail', { bill24Period: period });
  // The button appears together with the first lines, so it has to be missing before the answer.
  expect(screen.queryByLabelText('Bill Download')).toBeNull();
  const line = {
    merchantName: 'Refund Shop',
    postIndicator: 1,
    postingAmount: 20,
    postingCurrencyCode: 'SGD',
    debitCreditIndcator: 'C',
  };
  // A single page in all, which is why the list ends with "No more" straight away.
  expect(await answer(BILLED, { data: [line], pageInfo: { pages: 1 } })).toEqual({
    customerCreditCardBillInfoId: 70,
    pageNum: 1,
    pageSize: 10,
  });
  // An indicator other than "D" makes the line a credit, written here with a minus.
  screen.getByText('-20.00');
  screen.getByText('No more');

  await press('Bill Download');
  // An empty address leads nowhere: the screen stays, and the button can be pressed again.
  await answer('/download/bill', '');
  expect(frontRoute()?.name).toBe('PreviousStatementsDetail');
  await press('Bill Download');
  expect(await answer('/download/bill', 'https://a.example/s.pdf')).toEqual({
    customerCreditCardBillInfoId: 70,
    statementId: 'S0',
    cardProductNo: 'MST001',
  });
  expect(frontRoute()).toMatchObject({
    name: 'PDFViewer',
    params: { url: 'https://a.example/s.pdf' },
  });
  // Neither the renders nor the two downloads may load the lines anew.
  expect(server.callsTo(BILLED)).toHaveLength(1);
});
