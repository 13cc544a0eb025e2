import { appStore } from '@/engine/store/appStore';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import type { ServerRewardStatistics } from '@/engine/store/records/rewardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { storeRewards } from '@/services/shared-data/storeRewards';

let cardId = 7;

/**
 * Leaves the store as a card's page does when it opens the card's rewards. It is another card each
 * time: what isn't known of a balance is remembered.
 */
export function enterRewards(statistics: ServerRewardStatistics = {}): void {
  storeRewards(selectAnotherCard(), {
    loyaltyProjectId: 'MILES',
    loyaltyCustomerId: 'L7',
    preAmount: 300,
    balance: 12000,
    currency: 'SGD',
    ...statistics,
  });
}

/** As a push does that is about another card. */
export function selectAnotherCard(): ServerCardRecord {
  cardId += 1;
  const card = {
    customerCardInfoId: cardId,
    cardNo: 'plain',
    cardNoEncryptV2: 'sealed',
    cardProductNo: 'P1',
    cardProductName: 'Kestra Card',
    dispalyCardNo2: '',
    accountManagementId: 'A7',
  };
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(card));
  return card;
}

/** How the calls about rewards name that card. */
export const rewardedCard = {
  cardNumber: 'sealed',
  cardProductNo: 'P1',
  accountManagementId: 'A7',
};
