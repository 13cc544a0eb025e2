/*
 * Walks through the rewards screen of a passenger's card: cashback loads, benefits fail once and
 * load after a retry, and tab presses are then read back from the recorded analytics calls. What
 * `answer` and `refuse` resolve with is compared with the fields that each request should carry.
 */
import { screen } from '@testing-library/react-native';
import { reportedCalls } from '@/platform/analytics';
import { enterRewards, rewardedCard } from '@/testing/enterRewards';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { layOut, press } from '@/testing/userActions';

const { answer, refuse } = prepareScreenTests();

const segmentType = 'PASSENGER';

it('shows cashback and benefits of the segment, and tells of the visit once', async () => {
  enterRewards({ loyaltyProjectId: 'MORVEX_CASHBACK', preAmount: 50, segmentType });
  await openScreen('SpendRewards');
  await layOut();
  const spending = { categoryList: [{ trxCategoryName: 'Dining' }], cashBackTotalAmount: '50' };
  expect(await answer('/classify/search', spending)).toEqual({ ...rewardedCard, segmentType });
  screen.getByText('You have achieved the highest Rewards.');

  expect(await refuse('/benefits/content')).toEqual({ segmentType });
  await press('Retry');
  await answer('/benefits/content', [{ benefitCode: 'b', title: 'Fuel' }]);
  screen.getByText('Fuel');

  await press('Passenger Benefits');
  await press('Cashback');
  await press('Passenger Benefits');
  // Calls without a match become undefined and are filtered out. Both openings of the benefits tab
  // give a click, but only the first gives a view.
  const names = reportedCalls.map((call) => JSON.stringify(call).match(/entry_(click|view)/)?.[0]);
  expect(names.filter(Boolean)).toEqual(['entry_click', 'entry_view', 'entry_click']);
});
