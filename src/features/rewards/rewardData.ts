import { appStore } from '@/engine/store/appStore';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import type { LoyaltyAccountRow, RewardChangeRules } from '@/engine/store/records/rewardRecords';
import { userSlice } from '@/engine/store/slices/userSlice';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post } from '@/services/requests/post';
import { fetchChangeRules, fetchRewardTotals } from './api';
import { fetchRewardStatistics } from './offers/fetchRewardStatistics';

const { dispatch, getState } = appStore;
const {
  setAccountInformationList,
  setAccountMILESInfo,
  setBenefitsChangeInformation,
  setEquityStatistics,
} = userSlice.actions;

/** The store holds the rewards of the selected card alone, and an answer may come after another one was opened. */
function isStillSelected({ customerCardInfoId }: ServerCardRecord): boolean {
  return getState().creditCard.selCardDetail?.customerCardInfoId === customerCardInfoId;
}

/** Brings what the card earns and what is left of it up to date. */
export async function refreshStatistics(post: Post, card: ServerCardRecord): Promise<void> {
  const statistics = await forSameCustomer(fetchRewardStatistics(post, card));
  // Without a programme, the screens that are open would have nothing to show.
  if (statistics.loyaltyProjectId && isStillSelected(card)) {
    dispatch(setEquityStatistics(statistics));
  }
}

export async function refreshChangeRules(post: Post, card: ServerCardRecord): Promise<void> {
  const rules = await forSameCustomer(fetchChangeRules(post, card));
  if (isStillSelected(card)) storeChangeRules(rules);
}

/** An answer without programmes says nothing. */
export function storeChangeRules(rules: RewardChangeRules): void {
  if (rules.activityList.length === 0) return;
  dispatch(setAccountInformationList(rules.activityList));
  dispatch(setBenefitsChangeInformation(rules));
}

/** For cards that earn something else now, but still have miles. */
export async function refreshMilesTotal(post: Post, card: ServerCardRecord): Promise<void> {
  const totals = await forSameCustomer(fetchRewardTotals(post, card));
  const miles = findMilesRow(totals);
  if (miles && isStillSelected(card)) dispatch(setAccountMILESInfo(miles));
}

export function findMilesRow(
  rows: readonly LoyaltyAccountRow[] | undefined,
): LoyaltyAccountRow | undefined {
  return rows?.find(({ loyaltyProjectId }) => loyaltyProjectId === 'MILES');
}
