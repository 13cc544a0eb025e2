import type { Translate } from '@/i18n/translate';

export type MobileValues = { mobileAreaCode?: string; mobile?: string };

/** The number as applications hold it: area code, a blank, number. */
export const mobileText = ({ mobileAreaCode, mobile }: MobileValues): string =>
  `${mobileAreaCode ?? ''} ${mobile ?? ''}`;

const digitsOf: Readonly<Record<string, string>> = { '+65': '8', '+86': '11' };

/** What the number must look like in the area that is chosen at this moment. */
export function mobileRule(areaCode: string | undefined, t: Translate) {
  const digits = digitsOf[areaCode ?? ''] ?? '5-20';
  const pattern = new RegExp(`^\\d{${digits.replace('-', ',')}}$`);
  return { pattern, message: t('rule_digits', { string: digits }) };
}
