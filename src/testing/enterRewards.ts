import { appStore } from '@/engine/store/appStore';
import type { ServerRewardStatistics } from '@/engine/store/records/rewardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { userSlice } from '@/engine/store/slices/userSlice';

let cardId = 7;

/**
 * Leaves the store as a card's page does when it opens the card's rewards. It is another card each
 * time: what isn't known of a balance is remembered.
 */
export function enterRewards(statistics: ServerRewardStatistics = {}): void {
  const { dispatch } = appStore;
  cardId += 1;
  dispatch(
    creditCardSlice.actions.setCreditCardDetail({
      customerCardInfoId: cardId,
      cardNo: 'plain',
      cardNoEncryptV2: 'sealed',
      cardProductNo: 'P1',
      cardProductName: 'Kestra Card',
      dispalyCardNo2: '',
      accountManagementId: 'A7',
    }),
  );
  dispatch(
    userSlice.actions.setEquityStatistics({
      loyaltyProjectId: 'MILES',
      loyaltyCustomerId: 'L7',
      preAmount: 300,
      balance: 12000,
      currency: 'SGD',
      ...statistics,
    }),
  );
  dispatch(userSlice.actions.setAccountInformationList(undefined));
  dispatch(userSlice.actions.setAccountMILESInfo(undefined));
}

/** How the calls about rewards name that card. */
export const rewardedCard = {
  cardNumber: 'sealed',
  cardProductNo: 'P1',
  accountManagementId: 'A7',
};
