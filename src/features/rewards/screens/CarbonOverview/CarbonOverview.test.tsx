/*
 * Runs the carbon page against a server whose answers each test gives by hand, so the moments
 * between request and answer can be tried too. Every test first puts a card with credits in place
 * and then opens the screen. The cases follow an offset through success, refusal and a balance
 * that is not yet known again.
 */
import { screen } from '@testing-library/react-native';
import { enterRewards, rewardedCard } from '@/testing/enterRewards';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';

const { answer, refuse, server } = prepareScreenTests();

const statistics = { loyaltyProjectId: 'CARBON', currency: 'SGD' };

/**
 * The footprint is answered here, so a test starts with that load finished.
 */
async function open(balance: number) {
  enterRewards({ ...statistics, balance });
  await openScreen('CarbonOverview');
  expect(await answer('/footPrint', { footPrintCurrAmount: 31.5 })).toEqual(rewardedCard);
}

it('offsets all credits, and nothing more before the new balance is there', async () => {
  await open(1234.5);
  screen.getByText('31.5');
  await press('Make an Offset');
  screen.getByText('Confirm using S$1,234.50 carbon credits to perform carbon offset?');
  await press('Confirm');
  expect(await answer('/carbonDonate')).toEqual({ balance: 1234.5, loyaltyCustomerId: 'L7' });
  screen.getByText('Carbon offset successful');
  expect(frontRoute()?.name).toBe('EarningsHistory');

  await goBack();
  await pass(200);
  // The statistics are still unanswered, so the old 1234.5 may be used up. This press opens no
  // dialog.
  await press('Make an Offset');
  expect(screen.queryByText(/perform carbon offset/)).toBeNull();
  await answer('/statistics/search', { ...statistics, balance: 0 });
  // The answer of 0 has settled the balance, so the press now gets as far as the comparison with
  // the minimum of 2.
  await press('Make an Offset');
  screen.getByText('Minimum carbon credits of S$2 is required to perform an offset');
  expect(server.callsTo('/carbonDonate')).toHaveLength(1);
});

// Exactly 2 is enough. NaN counts as 0 and is therefore too little.
it.each([
  [2, true],
  [1.99, false],
  [Number.NaN, false],
])('with %d credits an offset is offered: %s', async (balance, isOffered) => {
  await open(balance);
  await press('Make an Offset');
  expect(Boolean(screen.queryByText(/perform carbon offset/))).toBe(isOffered);
});

it('leaves the notice of a refusal, which took the place of the loading one', async () => {
  await open(5);
  await press('Make an Offset');
  await press('Confirm');
  await refuse('/carbonDonate', { code: 7, msg: 'Credits have changed' });
  screen.getByText('Credits have changed');
  expect(frontRoute()?.name).toBe('CarbonOverview');
});

it('takes no credits for the miles of the card, whose redemption got no answer', async () => {
  enterRewards({ ...statistics, balance: 10 });
  await openScreen('RedemptionMiles');
  await answer('/activity/search', {
    activityList: [{ loyaltyProjectId: 'MILES', preAmount: 12000 }],
  });
  await press('5000');
  await press('Confirm');
  // Whether the miles were taken stays unknown, and the refusal below keeps it so. That doubt
  // belongs to the miles and must not hold back the credits.
  server.waitingCallTo('/miles/exchange').loseConnection();
  await pass();
  await refuse('/statistics/total/search');
  screen.unmount();

  await openScreen('CarbonOverview');
  await press('Make an Offset');
  screen.getByText(/perform carbon offset/);
});
