/*
 * Runs the order list and the order details as whole screens against a fake server. Each request
 * waits until the test answers or refuses it, so the order of answers is part of what is tested.
 * What answer() returns is the body of the request, which the tests compare with what should have
 * been asked.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { pickDate } from '@/platform/datePicker';
import { isInDoubt, keepDoubt } from '@/services/requests/doubts';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';

// The picker is replaced, so that chooseDay decides which day comes back.
jest.mock('@/platform/datePicker', () => ({ pickDate: jest.fn() }));

const { server, answer, refuse } = prepareScreenTests();

const PAGE = '/pageQuery4app';
/**
 * Amounts are in thousandths: 100_000 is shown as 100.00.
 */
const page = (numbers: string[], pages = 1) => ({
  data: numbers.map((uniteOrderNo) => ({ uniteOrderNo, orderAmount: 100_000 })),
  pageInfo: { pages },
});

/**
 * A null day stands for a picker closed without a choice.
 */
async function chooseDay(chip: string | RegExp, day: Date | null) {
  jest.mocked(pickDate).mockResolvedValue(day);
  await press(chip);
}

/**
 * Scrolling is only simulated: the event is fired on the list, then pending work gets time to
 * finish.
 */
async function reachEnd() {
  fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
  await pass();
}

it('asks again for the page that failed, and for no more after the last', async () => {
  await openScreen('RemittoTransaction');
  expect(await answer(PAGE, page(['1'], 2))).toEqual({ pageNum: 1, pageSize: 10 });
  screen.getByText('100.00');
  await reachEnd();
  // Page 2 fails here. The next arrival at the end must ask for page 2 again and not go on to page
  // 3.
  await refuse(PAGE);
  await reachEnd();
  expect(await answer(PAGE, page(['2'], 2))).toEqual({ pageNum: 2, pageSize: 10 });
  screen.getByText('No more');
  await reachEnd();
  // Three calls: page 1, page 2 refused, page 2 answered. Reaching the end once more adds none.
  expect(server.callsTo(PAGE)).toHaveLength(3);

  await press('No. 2');
  expect(frontRoute()?.params).toEqual({ uniteOrderNo: '2', backRoute: 'RemittoTransaction' });
});

it('shows the orders of the days that were chosen last, whichever answer comes first', async () => {
  await openScreen('RemittoTransaction');
  // Held back on purpose, so that the request without days is answered after the one with a start
  // day.
  const early = server.waitingCallTo(PAGE);
  await chooseDay('Start Time', new Date(2026, 4, 2));
  expect(await answer(PAGE, page(['new']))).toMatchObject({ startTime: '2026-05-02' });
  early.answer(page(['old']));
  await pass();
  screen.getByText('No. new');
  expect(screen.queryByText('No. old')).toBeNull();

  // An end before the start is refused with a message, and a closed picker changes nothing, so the
  // count of calls stays at 2.
  await chooseDay('End Time', new Date(2026, 4, 1));
  screen.getByText('The end time must be longer than the start time');
  await chooseDay('End Time', null);
  expect(server.callsTo(PAGE)).toHaveLength(2);

  // The same day at both ends is a valid range.
  await chooseDay('End Time', new Date(2026, 4, 2));
  const range = { startTime: '2026-05-02', endTime: '2026-05-02' };
  expect(await answer(PAGE, { data: [] })).toMatchObject(range);
  screen.getByText('No records at the moment.');
});

const DETAIL = '/detail4App';
const arrived = { uniteOrderNo: 'R1', currentStatus: 'TS', mccCode: '0000', totalAmount: 103_000 };

it('knows that the customer has heard of a payment once its details are there', async () => {
  keepDoubt('transfer', 'R1');
  await openScreen('RemittoDetail', { uniteOrderNo: 'R1' });
  await refuse(DETAIL);
  await press('Retry');
  await goBack();
  // This answer comes after the customer has left the screen, so it must not clear the doubt. Only
  // details that arrive while the screen is open do.
  await answer(DETAIL, { uniteOrderNo: 'R1', paymentStatus: 'S' });
  expect(isInDoubt('transfer', 'R1')).toBe(true);
  screen.unmount();
  await openScreen('RemittoDetail', { uniteOrderNo: 'R1' });
  await answer(DETAIL, { uniteOrderNo: 'R1', paymentStatus: 'S' });
  expect(isInDoubt('transfer', 'R1')).toBe(false);
});

it('asks whether the money arrived until the customer has said so', async () => {
  await openScreen('RemittoDetail', { uniteOrderNo: 'R1' });
  await answer(DETAIL, arrived);
  screen.getByText('103.00');
  await press('Confirm Received');
  // After a refusal the button has to remain, or the second press would find nothing.
  await refuse('/payeeAccountVerify');
  await press('Confirm Received');
  expect(await answer('/payeeAccountVerify')).toEqual({ uniteOrderNo: 'R1' });
  // The details are asked for again after the confirmation, and a flag of 2 takes the button away.
  await answer(DETAIL, { ...arrived, verifyFlag: 2 });
  screen.getByText('Operate Successfully');
  expect(screen.queryByText('Confirm Received')).toBeNull();
  expect(server.callsTo('/myList')).toHaveLength(1);
});

// Remitto lies below, so the screens above it are closed. CashRecords isn't open, so only the
// details go.
it.each([
  { backRoute: 'Remitto', left: ['TabBar', 'Remitto'] },
  { backRoute: 'CashRecords', left: ['TabBar', 'Remitto', 'CashProgram'] },
] as const)('goes back to $backRoute if that was open', async ({ backRoute, left }) => {
  const below = [{ name: 'TabBar' }, { name: 'Remitto' }, { name: 'CashProgram' }] as const;
  await openScreen('RemittoDetail', { uniteOrderNo: 'R1', backRoute }, [...below]);
  await press('Back');
  expect(openRoutes().map(({ name }) => name)).toEqual(left);
});
