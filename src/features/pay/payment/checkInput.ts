import { toThousandFilter, ungrouped } from '@/engine/utilities/amounts';
import type { Translate } from '@/i18n/translate';
import type { PayMethod } from './payMethods';

export type AmountRules = {
  isUpi: boolean;
  /** What the currency allows, where that is known. */
  decimalPlaces?: number;
  currency?: string;
  personalPayType?: number;
  unionPayCurrencyAmountMax: Readonly<Partial<Record<string, number>>>;
  /** Of transfers by card to other cardholders. */
  max: number;
  min: number;
  t: Translate;
};

const HIGHEST_BY_NETWORK = 100_000_000;
/** Of payments by the issuer's own codes. Transfers by card to other cardholders have others. */
export const PLAIN_LIMITS = { min: 0.01, max: 1_000_000 };

/** Says what is wrong with an amount; '' when nothing is. Own codes are judged with the payer alone. */
export function checkInput(
  text: string,
  method: Pick<PayMethod, 'isTessary'> | undefined,
  rules: AmountRules,
): string {
  if (rules.isUpi) return checkNetworkAmount(text, rules);
  if (!method) return '';

  const { personalPayType, min, max, t } = rules;
  const isTransferByCard = personalPayType === 1 && !method.isTessary;
  const limits = isTransferByCard ? { min, max } : PLAIN_LIMITS;
  const amount = readAmount(text);
  if (amount < limits.min) return t('common_minium_text', { num: String(limits.min) });
  if (amount > limits.max) return tooMuch(limits.max, t);
  return decimalsOf(text) > 2 || Number.isNaN(amount) ? t('rule_invalid_input') : '';
}

function checkNetworkAmount(text: string, rules: AmountRules): string {
  const { currency = '', decimalPlaces, unionPayCurrencyAmountMax, t } = rules;
  if (decimalPlaces !== undefined && decimalPlaces >= 0 && decimalsOf(text) > decimalPlaces) {
    return t('pay_input_amout_err');
  }
  const max = unionPayCurrencyAmountMax[currency] ?? HIGHEST_BY_NETWORK;
  return readAmount(text) > max ? tooMuch(max, t) : '';
}

const tooMuch = (max: number, t: Translate) =>
  t('common_maximun_text', { num: toThousandFilter(max) });

const readAmount = (text: string) => Number(ungrouped(text));

const decimalsOf = (text: string) => text.split('.')[1]?.length ?? 0;
