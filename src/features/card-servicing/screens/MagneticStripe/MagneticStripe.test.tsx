/*
 * Tests the stripe's setting through its screen, then the rules for windows and wheels directly.
 * The server's clock stands at 14:37 in Singapore, so that the cut to whole hours shows in each
 * window that is sent. A change goes to UPDATE, and after its answer the screen asks QUERY again
 * for the setting.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { singaporeHour } from '@/engine/utilities/singaporeClock';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { setServerTime } from '@/testing/setServerTime';
import { press } from '@/testing/userActions';
import { columnsAt, settleOn } from './wheelColumns';
import { checkTime } from './windowRules';

const { server, answer } = prepareScreenTests();

const QUERY = '/queryCardAuthDetail';
const UPDATE = '/updateCardAuthorization';

async function openStripe(stripe: object) {
  // 14:37 on the fifth of March in Singapore.
  setServerTime('2027-03-05T06:37:00Z');
  const card = { customerCardInfoId: 7, cardNo: 'seven', cardProductNo: 'A' };
  const named = { cardProductName: 'Card', dispalyCardNo2: '**** 1' };
  act(() => {
    appStore.dispatch(creditCardSlice.actions.setCreditCardDetail({ ...card, ...named }));
  });
  await openScreen('MagneticStripe');
  await answer(QUERY, stripe);
}

async function toggle() {
  fireEvent.press(screen.getByRole('switch'));
  await pass();
}

/**
 * What switching on at 14:37 must send: the start falls back to 14:00, and the end is 14:00 a day
 * later.
 */
const active = {
  foreignPosMagstripe: 'A',
  foreignPosMagstripeStartDate: '2027-03-05 14:00:00',
  foreignPosMagstripeEndDate: '2027-03-06 14:00:00',
};

it('opens for a day by the time of Singapore', async () => {
  await openStripe({ foreignPosMagstripe: 'D' });
  // The picker is disabled while the stripe is off, so this press must open nothing.
  await press('End time');
  expect(screen.queryByText('Custom date')).toBeNull();
  await toggle();
  expect(await answer(UPDATE)).toEqual({ cardNumber: 'seven', ...active });
  await answer(QUERY, active);
  screen.getByText('Activated');
  screen.getByText('06 Mar 2027 14:00');
});

it('sends the window that the wheels show, once it is possible', async () => {
  await openStripe(active);
  await press('End time 06 Mar 2027 14:00');
  // Uses the wheel's accessibility action, which moves it by one row at once, without scrolling or
  // the wait for it to settle.
  const turn = (unit: string, by: 'increment' | 'decrement') => {
    const nativeEvent = { actionName: by };
    fireEvent(screen.getByLabelText(unit), 'accessibilityAction', { nativeEvent });
  };
  // A month back makes the end 6 February, before the start on 5 March, so the window is refused
  // and nothing is sent. The increment below restores 6 March.
  turn('Month', 'decrement');
  await press('Completed');
  screen.getByText('The end time cannot be earlier than the start time');
  await press('Confirm');
  turn('Month', 'increment');
  // On a slow phone nothing is drawn between the last turn and the button.
  act(() => {
    // Both happen in one act, with no render between them: the button must use the moment just
    // chosen, 15:00, and not the 14:00 last drawn.
    turn('Hour', 'increment');
    fireEvent.press(screen.getByText('Completed'));
  });
  const end = { foreignPosMagstripeEndDate: '2027-03-06 15:00:00' };
  expect(await answer(UPDATE)).toEqual({ cardNumber: 'seven', ...active, ...end });
});

it('closes only when asked twice, and leaves the window as it was', async () => {
  await openStripe(active);
  await toggle();
  // Switching off only opens the dialog; the request waits for its button.
  expect(server.lastCallTo(UPDATE)).toBeUndefined();
  await press('Deactivate');
  const closed = { cardNumber: 'seven', ...active, foreignPosMagstripe: 'D' };
  expect(await answer(UPDATE)).toEqual(closed);
});

const HOUR = 3_600_000;
/**
 * Months count from 0 here, so 2 is March.
 */
const now = singaporeHour(2027, 2, 5, 14) + 37 * 60_000;
const thisHour = singaporeHour(2027, 2, 5, 14);
const farthest = thisHour + 1100 * 24 * HOUR;

// The limits themselves are allowed: a start at 14:00 passes although it is 14:37, and so does an
// end exactly 1100 days after that hour. One hour beyond either limit is a fault.
it.each([
  [thisHour, farthest, []],
  [thisHour, farthest + HOUR, ['end time_tip_max1100']],
  [thisHour - HOUR, thisHour, ['start time_tip_min']],
  [thisHour + HOUR, thisHour, ['end time_limit']],
])('judges the window from %s to %s', (start, end, faults) => {
  const found = checkTime({ start, end }, now);
  expect(found.map(({ field, message }) => `${field} ${message}`)).toEqual(faults);
});

// Each case starts from 31 January and turns only the month. Value 1 is February, so the day drops
// to 28 in 2027 and to 29 in 2028, while July keeps 31.
it.each([
  ['month', 1, 2027, 28],
  ['month', 1, 2028, 29],
  ['month', 3, 2027, 30],
  ['month', 6, 2027, 31],
] as const)('ends a month with its last day: %s %s of %s', (unit, value, year, last) => {
  const settled = settleOn(singaporeHour(year, 0, 31, 9), unit, value);
  expect(settled).toBe(singaporeHour(year, value, last, 9));
  // Column 2 holds the days. Its rows count from 0, so the 28th is row 27.
  expect(columnsAt(settled, now, 'en')[2]).toMatchObject({ selected: last - 1 });
  expect(columnsAt(settled, now, 'en')[2]?.labels).toHaveLength(last);
});
