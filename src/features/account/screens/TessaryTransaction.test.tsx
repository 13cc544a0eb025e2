/*
 * Checks the list of movements through its requests: paging to the end, filters, periods and
 * answers that come too late. The clock is fixed before each test, since the dates sent for a
 * period are counted from today.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { SectionList } from 'react-native';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

const { server, answer } = prepareScreenTests();

const TRANSACTIONS = '/virtualAccount/transactions';

/** Top-ups by PayNow with these amounts, each a day before the last. */
const page = (...amounts: number[]) => ({
  data: amounts.map((amount) => ({
    orderNumber: `T${amount}`,
    transactionChannel: '2',
    orderState: '2',
    amount,
    transactionDate: '2026-03-05 10:00:00',
  })),
});

const scrollToEnd = async () => {
  fireEvent(screen.UNSAFE_getByType(SectionList), 'endReached');
  await pass();
};

// Months count from 0, so this is 31 May 2026. Three months earlier would be 31 February, which
// the period test expects as the 28th.
beforeEach(() => jest.setSystemTime(new Date(2026, 4, 31)));

it('loads page by page to the end', async () => {
  await openScreen('TessaryTransaction');
  // Ten rows fill a page of size 10, so more may follow; the two rows answered next are fewer and
  // end the list.
  const full = page(1, 2, 3, 4, 5, 6, 7, 8, 9, 10);
  expect(await answer(TRANSACTIONS, full)).toMatchObject({ pageNum: 1, pageSize: 10, queries: [] });
  await scrollToEnd();
  expect(await answer(TRANSACTIONS, page(10, 11))).toMatchObject({ pageNum: 2 });
  screen.getByText('All Available Transactions Loaded');
  screen.getByText('Mar 2026');
  // The end is known, so scrolling on must not send a third request.
  await scrollToEnd();
  expect(server.callsTo(TRANSACTIONS)).toHaveLength(2);
});

it('follows a period that was chosen while another list was on its way', async () => {
  await openScreen('TessaryTransaction');
  // Keeps hold of the first request, to answer it after the list has been replaced.
  const late = server.waitingCallTo(TRANSACTIONS);
  await press('Token');
  // A filter pressed during loading is ignored, so there is still one request.
  expect(server.callsTo(TRANSACTIONS)).toHaveLength(1);

  await press('Period');
  await pass(500);
  await press('Last 3 months');
  const period = { startTime: '2026-02-28', endTime: '2026-05-31' };
  expect(await answer(TRANSACTIONS, page(7))).toMatchObject(period);
  await act(async () => late.answer(page(8)));
  expect(screen.queryByText('+8.00')).toBeNull();
  screen.getByText('+7.00');

  await press('Pending');
  expect(await answer(TRANSACTIONS, page())).toMatchObject({ queries: ['PENDING'], ...period });
  // A second press on the active filter takes it off, and the query is empty again.
  await press('Pending');
  expect(await answer(TRANSACTIONS, page(7))).toMatchObject({ queries: [] });
});
