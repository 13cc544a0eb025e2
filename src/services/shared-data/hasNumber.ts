import type { CreditCardRecord } from '@/engine/store/records/cardRecords';

const SHOWN_DIGITS = 4;

/** Whether a card of the list may be the one with this number, of which the list shows the end. */
export const hasNumber =
  (cardNo: string) =>
  ({ dispalyCardNo2 }: Pick<CreditCardRecord, 'dispalyCardNo2'>): boolean =>
    dispalyCardNo2.endsWith(cardNo.slice(-SHOWN_DIGITS));
