import { type CreditCardRecord, isIssued } from '../store/records/cardRecords';

/**
 * What a card's `virtualActivateFlag` says of the card on the phone, and its `physicalActivateFlag` of
 * the one to hold.
 */
export const ACTIVATE_FLAG = { WAITING: 1, ACTIVE: 2, NOT_ISSUED: 3 } as const;

/** The card can be used, as far as its activation goes. Some cards need none. */
export const isActivated = ({ activationCode }: Pick<CreditCardRecord, 'activationCode'>) =>
  activationCode === 'ACTIVE' || activationCode === 'NO_CARD_ACTIVE';

/** The first speaks of the card as a whole, and has the same number for one that waits. */
type ActivateFlag = 'cardActivateFlag' | 'virtualActivateFlag' | 'physicalActivateFlag';

/** Whether the customer can activate a card now, which takes its number. */
export const isWaiting = (
  card: Pick<CreditCardRecord, 'cardNo' | ActivateFlag>,
  flag: ActivateFlag,
): boolean => isIssued(card) && card[flag] === ACTIVATE_FLAG.WAITING;
