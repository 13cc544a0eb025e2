/*
 * Tests the ring through the paths it draws: how it is revealed, how it moves to new figures and
 * how long it waits for a linked account. A helper turns the animated path data back into angles,
 * and the tests let time pass in steps to read them midway.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Path } from 'react-native-svg';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { userSlice } from '@/engine/store/slices/userSlice';
import { Application } from '@/testing/Application';
import { bareCard } from '@/testing/card';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { CircularProgress } from './CircularProgress';

prepareScreenTests();

const card: CreditCardRecord = {
  ...bareCard,
  currency: 'SGD',
  creditLimit: 1000,
  currencyBalanceView: 250,
};

const ring = (cardInfo: CreditCardRecord) => <CircularProgress cardInfo={cardInfo} />;

/** Where the segments end at this moment, in degrees; nothing of those that aren't seen yet. */
const ends = () =>
  screen.UNSAFE_queryAllByType(Path).map(({ props }) => {
    // Takes the end point of an arc from the path data and measures its angle around the centre at
    // 142.5, 100. Adding 90 makes straight up 0 degrees: a point right above the centre gives -90
    // + 90 = 0.
    const [, x, y] = / 1 (\S+) (\S+) L/.exec(props.jestAnimatedProps.value.d) ?? [];
    if (x === undefined) return undefined;
    return Math.round((Math.atan2(Number(y) - 100, Number(x) - 142.5) * 180) / Math.PI + 90);
  });

it('is revealed within a second, and again only for another card', async () => {
  render(ring(card), { wrapper: Application });
  await pass();
  expect(ends()).toEqual([undefined, undefined]);
  await pass(300);
  // The limit of 1000 spreads over -100 to 100 degrees, so 250 ends at -50. After 300 ms the eased
  // reveal is at about 0.66 and its front near 31, past the credit but still within the rest.
  const [credit, front = 0] = ends();
  expect(credit).toBe(-50);
  expect(front).toBeGreaterThan(0);
  expect(front).toBeLessThan(50);
  await pass(750);
  expect(ends()).toEqual([-50, 100]);

  screen.rerender(ring({ ...card, currencyBalanceView: 500 }));
  await pass(200);
  const [moving = 0, rest] = ends();
  expect(moving).toBeGreaterThan(-50);
  expect(moving).toBeLessThan(0);
  expect(rest).toBe(100);
  await pass(300);
  expect(ends()).toEqual([0, 100]);

  screen.rerender(ring({ ...card, customerCardInfoId: 8 }));
  await pass(50);
  // At 50 ms the new reveal has come to about -71 degrees, short of -50, where the rest begins.
  expect(ends()[1]).toBeUndefined();
  await pass(1000);
  expect(ends()).toEqual([-50, 100]);
});

it("waits a moment for the figures of the card's account", async () => {
  const linkedCard = { ...card, vaBinding: 1 };
  render(ring(linkedCard), { wrapper: Application });
  await pass(590);
  // No paths at all, unlike the undefined ends above: the ring isn't rendered until the 600 ms are
  // over.
  expect(ends()).toEqual([]);
  await pass(10);
  // Neither what can be spent nor the whole is known.
  expect(screen.getAllByText('-')).toHaveLength(2);
  screen.unmount();

  render(ring(linkedCard), { wrapper: Application });
  const account = { balance: 500, availableBalance: 300 };
  act(() => void appStore.dispatch(userSlice.actions.setVirtualAccount({ SGD: account })));
  // The account's arrival ends the wait without any time passing. Its 300 adds a third segment,
  // and with 250 on credit makes 550.
  expect(ends()).toHaveLength(3);
  screen.getByText('550.00');
});
