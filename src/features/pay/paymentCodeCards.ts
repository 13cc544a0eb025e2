import { isUnblocked } from '@/engine/configuration/cardBlockFlag';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';

const UNION_PAY = 'C';
const ACTIVATED = 0;

type CardState = Pick<CreditCardRecord, 'cardScheme' | 'cardActivateFlag' | 'cardBlockFlag'>;

export const isActivated = ({ cardActivateFlag }: CardState) => cardActivateFlag === ACTIVATED;

export const isUnionPayCard = ({ cardScheme }: CardState) => cardScheme === UNION_PAY;

/** Whether merchants can scan a payment code of this card. */
export function hasPaymentCode(card: CardState): boolean {
  return isUnionPayCard(card) && isActivated(card) && isUnblocked(card.cardBlockFlag);
}
