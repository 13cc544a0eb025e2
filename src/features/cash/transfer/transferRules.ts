import { isUnblocked } from '@/engine/configuration/cardBlockFlag';
import { amount } from '@/engine/http/wireAmounts';
import { type CreditCardRecord, isIssued } from '@/engine/store/records/cardRecords';
import { ungrouped } from '@/engine/utilities/amounts';

export type TransferLimits = { min: number; singleMax: number };

/** Takes no more decimals than there are cents. */
export function limitDecimals(text: string): string {
  const [whole, decimals = ''] = text.split('.');
  return decimals.length > 2 ? `${whole}.${decimals.slice(0, 2)}` : text;
}

export const isAmount = (text: string) => amount(text) !== undefined;

/** A text that is no amount is none that could be sent. */
export function isTooLow(text: string, { min }: TransferLimits): boolean {
  return !isAmount(text) || Number(ungrouped(text)) < min;
}

/** What is said while the amount is typed. Whether a high one may be sent, the server decides. */
export function isOutOfRange(text: string, limits: TransferLimits): boolean {
  if (text === '') return false;
  return isTooLow(text, limits) || Number(ungrouped(text)) > limits.singleMax;
}

/** What the payment system takes of a comment. */
export const PLAIN_TEXT = /^[A-Za-z0-9 \r\n'.&@`\-_()#%/]*$/;

export function canPay(card: CreditCardRecord): boolean {
  const { cardActivateFlag, showCardFlag, cardBlockFlag } = card;
  const isOffered = cardActivateFlag === 0 && showCardFlag === 1;
  return isIssued(card) && isOffered && isUnblocked(cardBlockFlag);
}
