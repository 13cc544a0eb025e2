import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { hasPaymentCode, isUnionPayCard } from '../paymentCodeCards';

/** What a customer still lacks to show a payment code, or that they may. */
export type PaymentCodeStep =
  | 'verifyIdentity'
  | 'applyForCard'
  | 'applyForUnionPay'
  /** Their UnionPay cards wait to be activated or unblocked. */
  | 'checkCards'
  | 'showCode';

export function paymentCodeStep(
  isVerified: boolean,
  cards: readonly CreditCardRecord[],
): PaymentCodeStep {
  if (!isVerified) return 'verifyIdentity';
  if (cards.length === 0) return 'applyForCard';
  if (cards.some(hasPaymentCode)) return 'showCode';
  return cards.some(isUnionPayCard) ? 'checkCards' : 'applyForUnionPay';
}
