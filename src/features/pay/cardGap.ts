import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { hasPaymentCode, isUnionPayCard } from './paymentCodeCards';

/** Why a customer has no payment code to show, and the text that says so. */
export const cardGapTexts = {
  noCard: 'va_apply_credit_card_tip',
  noUnionPay: 'pay_payment_apply_card',
  /** Their UnionPay cards wait to be activated or unblocked. */
  unusable: 'cash_centre_no_usable_card',
} as const;

export function findCardGap(
  cards: readonly CreditCardRecord[],
): keyof typeof cardGapTexts | undefined {
  if (cards.length === 0) return 'noCard';
  if (cards.some(hasPaymentCode)) return undefined;
  return cards.some(isUnionPayCard) ? 'unusable' : 'noUnionPay';
}
