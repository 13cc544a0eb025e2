import { isMessageKey, type MessageKey } from './locales';

/** The beginnings of keys that a code of the server or of the store completes. */
export type KeyFamily =
  | 'threeds_result_'
  | 'language_'
  | 'card_change_reson_'
  | 'idVerificationStsDes'
  | 'remitto_detail_payment_'
  | 'remitto_detail_trand_'
  | 'remitto_detail_trand_pay_'
  | 'remitto_detail_refund_'
  | 'remitto_detail_refund_payment_trand';

/**
 * The key that a family holds for a code. An absent code has a key of its own ("null"); a code that
 * the server added later has none, and its text stays empty.
 */
export function familyKey(
  family: KeyFamily,
  code: string | null | undefined,
): MessageKey | undefined {
  const key = `${family}${code ?? null}`;
  return isMessageKey(key) ? key : undefined;
}
