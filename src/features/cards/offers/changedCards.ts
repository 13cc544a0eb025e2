import type { CreditCardRecord } from '@/engine/store/records/cardRecords';

type Card = Pick<CreditCardRecord, 'customerCardInfoId'>;

const changedCards = new Set<number>();

/** Says that what a card's page shows of its money is no longer true, as after an instalment order. */
export function markCardChanged({ customerCardInfoId }: Card): void {
  changedCards.add(customerCardInfoId);
}

/** Tells once whether a card was marked. */
export function takeCardChange({ customerCardInfoId }: Card): boolean {
  return changedCards.delete(customerCardInfoId);
}
