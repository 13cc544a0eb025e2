import type { CreditCardRecord } from '../store/records/cardRecords';

const ACCOUNT_CARD = 4;

/** Spends from the Tessary account, which has to be topped up before the card is of use. */
export const isAccountCard = ({ productType }: Pick<CreditCardRecord, 'productType'>) =>
  productType === ACCOUNT_CARD;
