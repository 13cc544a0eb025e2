import { isActivated, isWaiting } from '@/engine/configuration/cardActivation';
import { isUnblocked } from '@/engine/configuration/cardBlockFlag';
import { type CreditCardRecord, isIssued } from '@/engine/store/records/cardRecords';

/** Of the cards to activate, one of another type goes first. */
const LAST_TYPE = 3;

type GatedCard = Pick<
  CreditCardRecord,
  | 'cardNo'
  | 'activationCode'
  | 'cardBlockFlag'
  | 'virtualActivateFlag'
  | 'productType'
  | 'creditLimit'
>;

/** What a customer's cards mean for the cash services, which need one that can be used. */
export type GateVerdict<Card> =
  | { kind: 'passed' }
  /** None can be used before this one is activated. */
  | { kind: 'inactive'; card: Card }
  | { kind: 'unusable' }
  /** None at all, or only such as are still being applied for. */
  | { kind: 'noCards' };

const isNormal = (card: GatedCard) => isIssued(card) && isUnblocked(card.cardBlockFlag);

export function judgeCards<Card extends GatedCard>(cards: readonly Card[]): GateVerdict<Card> {
  const issued = cards.filter(({ activationCode }) => activationCode !== 'APPLYING');
  if (issued.length === 0) return { kind: 'noCards' };
  if (issued.some((card) => isActivated(card) && isNormal(card))) {
    return { kind: 'passed' };
  }
  const card = activationCandidate(issued);
  return card ? { kind: 'inactive', card } : { kind: 'unusable' };
}

function activationCandidate<Card extends GatedCard>(issued: readonly Card[]): Card | undefined {
  const isLast = ({ productType }: Card) => Number(productType === LAST_TYPE);
  const limit = ({ creditLimit = 0 }: Card) => Number(creditLimit);
  return issued
    .filter((card) => isWaiting(card, 'virtualActivateFlag') && isNormal(card))
    .sort((one, other) => isLast(one) - isLast(other) || limit(other) - limit(one))[0];
}
