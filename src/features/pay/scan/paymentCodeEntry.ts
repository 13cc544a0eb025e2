import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { hasPaymentCode } from '../paymentCodeCards';

/** What a customer still lacks to show a payment code, or that they may. */
export type PaymentCodeStep = 'verifyIdentity' | 'applyForCard' | 'applyForUnionPay' | 'showCode';

export function paymentCodeStep(
  isVerified: boolean,
  cards: readonly CreditCardRecord[],
): PaymentCodeStep {
  if (!isVerified) return 'verifyIdentity';
  if (cards.length === 0) return 'applyForCard';
  return cards.some(hasPaymentCode) ? 'showCode' : 'applyForUnionPay';
}
