import { isUnblocked } from '@/engine/configuration/cardBlockFlag';
import { type CreditCardRecord, isIssued } from '@/engine/store/records/cardRecords';

const UNION_PAY = 'C';
const ACTIVATED = 0;

type CardState = Pick<
  CreditCardRecord,
  'cardNo' | 'cardScheme' | 'cardActivateFlag' | 'cardBlockFlag'
>;

/** Nothing waits to be activated before the phone can pay with it. */
export const isReadyToPay = (card: CardState) =>
  isIssued(card) && card.cardActivateFlag === ACTIVATED;

export const isUnionPayCard = ({ cardScheme }: CardState) => cardScheme === UNION_PAY;

/** Whether merchants can scan a payment code of this card. */
export function hasPaymentCode(card: CardState): boolean {
  return isUnionPayCard(card) && isReadyToPay(card) && isUnblocked(card.cardBlockFlag);
}
