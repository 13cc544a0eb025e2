import type { CreditCardRecord } from '@/engine/store/records/cardRecords';

/** No more than every card has. */
export const bareCard = {
  customerCardInfoId: 7,
  cardNo: 'seven',
  cardProductNo: 'MST001',
  cardProductName: 'Travel Card',
  dispalyCardNo2: '**** 4092',
};

/** One that its holder uses, in Singapore dollars. */
export const card: CreditCardRecord = {
  ...bareCard,
  cardNoEncryptV2: 'sealed',
  currency: 'SGD',
  currencyBalanceView: 500,
  cardScheme: 'C',
  cardActivateFlag: 0,
  cardBlockFlag: 1,
};
