import { appStore } from '@/engine/store/appStore';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import type { ServerRewardStatistics } from '@/engine/store/records/rewardRecords';
import { userSlice } from '@/engine/store/slices/userSlice';
import { createObservable } from '@/engine/utilities/createObservable';

const { setAccountInformationList, setAccountMILESInfo, setEquityStatistics } = userSlice.actions;

/** The card whose rewards the store holds. After a start nobody knows, and they are loaded anew. */
export const rewardedCardId = createObservable<number | undefined>(undefined);

/** Puts the rewards of a card in the place of those of the card before. */
export function storeRewards(card: ServerCardRecord, statistics: ServerRewardStatistics): void {
  appStore.dispatch(setEquityStatistics(statistics));
  appStore.dispatch(setAccountInformationList(undefined));
  appStore.dispatch(setAccountMILESInfo(undefined));
  rewardedCardId.set(card.customerCardInfoId);
}
