import { isKestraProductCode } from '@/engine/configuration/productFlags';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { userSlice } from '@/engine/store/slices/userSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { fetchRewardStatistics } from '@/features/rewards/offers/fetchRewardStatistics';
import { useRequestToast, useSubmit } from '@/hooks';

const { setAccountInformationList, setAccountMILESInfo, setEquityStatistics } = userSlice.actions;

/** Opens the rewards of a card, with the figures that their screens begin with. */
export function useRewardsEntry(card: CreditCardRecord) {
  const { post } = useRequestToast();
  const dispatch = useAppDispatch();
  return useSubmit(async () => {
    const statistics = await fetchRewardStatistics(post, card);
    if (!statistics.loyaltyProjectId) return;
    dispatch(setEquityStatistics(statistics));
    dispatch(setAccountInformationList(undefined));
    dispatch(setAccountMILESInfo(undefined));
    routeNavigate(isKestraProductCode(card.cardProductNo) ? 'SpendRewards' : 'CardOverview');
  });
}
