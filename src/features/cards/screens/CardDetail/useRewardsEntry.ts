import { useNavigation } from '@react-navigation/native';
import { isKestraProductCode } from '@/engine/configuration/productFlags';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useRequestToast, useSubmit } from '@/hooks';
import { fetchRewardStatistics } from '@/services/shared-data/fetchRewardStatistics';
import { storeRewards } from '@/services/shared-data/storeRewards';

/** Opens the rewards of a card, with the figures that their screens begin with. */
export function useRewardsEntry(card: CreditCardRecord) {
  const { post } = useRequestToast();
  const navigation = useNavigation();
  return useSubmit(async () => {
    const statistics = await fetchRewardStatistics(post, card);
    // The customer may have gone on, even to another card, whose rewards these aren't.
    if (!statistics.loyaltyProjectId || !navigation.isFocused()) return;
    storeRewards(card, statistics);
    routeNavigate(isKestraProductCode(card.cardProductNo) ? 'SpendRewards' : 'CardOverview');
  });
}
