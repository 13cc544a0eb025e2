import type { CreditCardRecord } from '@/engine/store/records/cardRecords';

/** One that its holder uses, in Singapore dollars. */
export const card: CreditCardRecord = {
  customerCardInfoId: 7,
  cardNo: 'seven',
  cardNoEncryptV2: 'sealed',
  cardProductNo: 'MST001',
  cardProductName: 'Travel Card',
  dispalyCardNo2: '**** 4092',
  currency: 'SGD',
  currencyBalanceView: 500,
  cardScheme: 'C',
  cardActivateFlag: 0,
  cardBlockFlag: 1,
};
