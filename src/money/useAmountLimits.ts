import type { AmountLimit } from '@/engine/configuration/appConfig';
import { ungrouped } from '@/engine/utilities/amounts';
import { useLocalization } from '@/hooks';
import type { Translate } from '@/i18n/translate';

/** For the `checkInput` of an amount field: what is wrong with an amount; '' when nothing is. */
export function useAmountLimits(limit: AmountLimit | undefined): (text: string) => string {
  const { t } = useLocalization();
  return (text) => checkAmount(text, limit, t);
}

/** The configuration may lack a limit; then only what is no amount is refused. */
export function checkAmount(
  text: string,
  { min = 0, max = Number.POSITIVE_INFINITY }: Partial<AmountLimit> = {},
  t: Translate,
): string {
  if (text === '') return '';
  const plain = ungrouped(text);
  const amount = Number(plain);
  if (amount < min) return t('common_minium_text', { num: String(min) });
  if (amount > max) return t('common_maximun_text', { num: String(max) });
  const [, decimals = ''] = plain.split('.');
  return decimals.length > 2 || Number.isNaN(amount) ? t('rule_invalid_input') : '';
}
