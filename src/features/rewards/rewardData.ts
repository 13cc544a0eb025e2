import { appStore } from '@/engine/store/appStore';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import type { LoyaltyAccountRow, RewardChangeRules } from '@/engine/store/records/rewardRecords';
import { userSlice } from '@/engine/store/slices/userSlice';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post } from '@/services/requests/post';
import { fetchRewardStatistics } from '@/services/shared-data/fetchRewardStatistics';
import { rewardedCardId, storeRewards } from '@/services/shared-data/storeRewards';
import { fetchChangeRules, fetchRewardTotals } from './api';

const { dispatch } = appStore;
const {
  setAccountInformationList,
  setAccountMILESInfo,
  setBenefitsChangeInformation,
  setEquityStatistics,
} = userSlice.actions;

/** The store holds the rewards of one card alone, and an answer may come after those of another were opened. */
function areThere({ customerCardInfoId }: ServerCardRecord): boolean {
  return rewardedCardId.get() === customerCardInfoId;
}

/** For screens that open without the figures that a card's page begins with. */
export async function loadRewards(post: Post, card: ServerCardRecord): Promise<void> {
  const statistics = await forSameCustomer(fetchRewardStatistics(post, card));
  const { selCardDetail } = appStore.getState().creditCard;
  const isStillSelected = selCardDetail?.customerCardInfoId === card.customerCardInfoId;
  if (statistics.loyaltyProjectId && isStillSelected) storeRewards(card, statistics);
}

/** Brings what the card earns up to date, and gives what is left of it. */
export async function refreshStatistics(
  post: Post,
  card: ServerCardRecord,
): Promise<ServerAmount | undefined> {
  const statistics = await forSameCustomer(fetchRewardStatistics(post, card));
  // Without a programme, the screens that are open would have nothing to show.
  if (statistics.loyaltyProjectId && areThere(card)) {
    dispatch(setEquityStatistics(statistics));
  }
  return statistics.balance;
}

export async function refreshChangeRules(post: Post, card: ServerCardRecord): Promise<void> {
  storeChangeRules(await forSameCustomer(fetchChangeRules(post, card)), card);
}

/** An answer without programmes says nothing. */
export function storeChangeRules(rules: RewardChangeRules, card: ServerCardRecord): void {
  if (rules.activityList.length === 0 || !areThere(card)) return;
  dispatch(setAccountInformationList(rules.activityList));
  dispatch(setBenefitsChangeInformation(rules));
}

/** For cards that earn something else now, but still have miles: gives how many. */
export async function refreshMilesTotal(
  post: Post,
  card: ServerCardRecord,
): Promise<ServerAmount | undefined> {
  const totals = await forSameCustomer(fetchRewardTotals(post, card));
  const miles = findMilesRow(totals);
  if (miles && areThere(card)) dispatch(setAccountMILESInfo(miles));
  return miles?.preAmount;
}

export function findMilesRow(
  rows: readonly LoyaltyAccountRow[] | undefined,
): LoyaltyAccountRow | undefined {
  return rows?.find(({ loyaltyProjectId }) => loyaltyProjectId === 'MILES');
}
