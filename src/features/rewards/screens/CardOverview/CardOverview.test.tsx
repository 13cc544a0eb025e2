/*
 * Runs the card page against a server answered by hand, with the programme and balance of the card
 * set before each opening. The tests cover which requests the page makes and what it keeps in
 * appStore, how it shows figures it doesn't have, and how account details are amended. The last
 * one lays the page out in small windows to see that enough of it can be scrolled.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { appStore } from '@/engine/store/appStore';
import { enterRewards, rewardedCard } from '@/testing/enterRewards';
import { layOutAsPhone, setWindowSize } from '@/testing/layOutAsPhone';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';

const { answer, server } = prepareScreenTests();

const summary = {
  categoryList: [{ trxCategoryName: '', consumeAmount: 80, categoryValue: 10, totalValue: 10 }],
  consumeType: 'GENERAL',
};

// The strip needs more than 5000 miles; exactly 5000 isn't enough.
it.each([
  [5000, false],
  [5001, true],
])('with %d miles their strip shows: %s', async (balance, isShown) => {
  enterRewards({ balance });
  await openScreen('CardOverview');
  expect(Boolean(screen.queryByText('Redeem'))).toBe(isShown);
});

it('asks for the miles that a card still has while it earns something else', async () => {
  enterRewards({ loyaltyProjectId: 'CASHBACK' });
  await openScreen('CardOverview');
  expect(await answer('/classify/search', summary)).toEqual(rewardedCard);
  screen.getByText('缺少名称');
  screen.getByText(/earn up to 8% cash rebate/);
  await answer('/activity/search', { activityList: [{ loyaltyProjectId: 'CASHBACK' }] });
  // The programmes answered before contain no miles, so the page asks a second time, and this
  // answer ends up in accountMILESInfo.
  const activityList = [{ loyaltyProjectId: 'MILES', preAmount: 6000 }];
  expect(await answer('/total/search', { activityList })).toEqual(rewardedCard);
  expect(appStore.getState().user.accountMILESInfo?.preAmount).toBe(6000);
});

it.each(['CASHBACK', 'MILES'])('says of no figure of %s that it is 0', async (programme) => {
  enterRewards({ loyaltyProjectId: programme, preAmount: undefined });
  await openScreen('CardOverview');
  // consumeAmount is left out on purpose, as preAmount is above. Both have to appear as a dash,
  // since a 0 would claim a figure that nobody sent.
  const category = { trxCategoryName: 'Dining', categoryValue: 5 };
  await answer('/classify/search', { categoryList: [category] });
  // A string is matched against the whole text, so the dash in the line below doesn't count as a
  // second match here.
  expect(screen.getByText('-')).toBeTruthy();
  expect(screen.getByText('Amount Spent : -')).toBeTruthy();
});

it('keeps the programmes when an answer has none', async () => {
  enterRewards({ loyaltyProjectId: 'CASHBACK' });
  await openScreen('CardOverview');
  await answer('/activity/search', { activityList: [], projectModifiableFlag: true });
  // The empty list isn't stored, and without programmes there is no second request for the miles
  // either.
  expect(appStore.getState().user.accountInformationList).toBeUndefined();
  expect(server.callsTo('/total/search')).toHaveLength(0);
});

it('amends the account of the programme in effect', async () => {
  enterRewards({ loyaltyProjectId: 'INVESTMENT' });
  await openScreen('CardOverview');
  const row = { loyaltyProjectId: 'INVESTMENT', projectStatus: '1', family: 'tan' };
  await answer('/activity/search', { activityList: [row] });
  await press('Amend iFast Details');
  // The family name came as tan and stands in the form in capitals.
  expect(screen.getByDisplayValue('TAN')).toBeTruthy();
  await press('Confirm');
  // The given name and account number are still missing, so confirming sends nothing.
  expect(server.callsTo('/account/update')).toHaveLength(0);
  await fill(/given name/, 'Grace');
  await fill(/iFast account number/, 'a');
  // On a slow phone nothing is drawn between the last key and the button.
  act(() => {
    // Both events share one act, so the press comes before the new text has been rendered. A
    // handler that knew only the last rendered value would send a.
    fireEvent.changeText(screen.getByPlaceholderText(/iFast account number/), 'a1');
    fireEvent.press(screen.getByText('Confirm'));
  });
  await pass();
  // The account number has its last key and keeps its small letter, while both names go out in
  // capitals.
  expect(await answer('/account/update')).toEqual({
    family: 'TAN',
    given: 'GRACE',
    accountNumber: 'a1',
    loyaltyProjectId: 'INVESTMENT',
    loyaltyCustomerId: 'L7',
    accountManagementId: 'A7',
  });
  await pass(200);
  expect(screen.queryByDisplayValue('TAN')).toBeNull();
  // After the change the form is gone and the programmes are asked for again, so the page doesn't
  // go on with the old details.
  expect(server.waitingCallTo('/activity/search').body).toEqual(rewardedCard);
});

it.each([
  { programme: 'MILES', height: 500 },
  { programme: 'MORVEX_CASHBACK', height: 500 },
  { programme: 'MILES', height: 740 },
])('shows of $programme more than a slit in $height pixels', async ({ programme, height }) => {
  // The window and the safe area frame are set to the same size, so code that reads either one
  // finds the same small phone.
  const size = { width: 320, height };
  setWindowSize(size);
  jest.mocked(useSafeAreaFrame).mockReturnValue({ x: 0, y: 0, ...size });
  enterRewards({ loyaltyProjectId: programme });
  await openScreen('CardOverview');
  const [category] = summary.categoryList;
  // Four categories make the list long enough to compete for the height with what stands above it.
  const categoryList = [category, category, category, category];
  await answer('/classify/search', { categoryList, consumeType: 'UPGRADE' });

  // That of the page, or one in it.
  const scrollers = (await layOutAsPhone()).filter(({ type }) => type === 'RCTScrollView');
  // The smallest scroller decides, so a list squeezed to a slit fails the test even if the page
  // around it has plenty of height.
  expect(Math.min(...scrollers.map(({ layout }) => layout.height))).toBeGreaterThan(140);
});
