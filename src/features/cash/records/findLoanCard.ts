import type { CreditCardRecord } from '@/engine/store/records/cardRecords';

type NumberedCard = Pick<CreditCardRecord, 'dispalyCardNo2'>;

/** Finds the card of a loan, whose number may be masked in another way than the customer's cards. */
export function findLoanCard<Card extends NumberedCard>(
  cards: readonly Card[],
  cardNo = '',
): Card | undefined {
  const number = cardNo.trim();
  if (!number) return undefined;
  const lastFour = number.slice(-4);
  return (
    cards.find(({ dispalyCardNo2 }) => dispalyCardNo2.trim() === number) ??
    cards.find(({ dispalyCardNo2 }) => dispalyCardNo2.trim().slice(-4) === lastFour)
  );
}
