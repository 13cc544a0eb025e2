import type { validator } from '@/forms/form';
import type { Translate } from '@/i18n/translate';

export const LONGEST_CARD_NAME = 19;

/** A name as it can stand on a card. The applicant mends what is still wrong with it. */
export const cardNameOf = (name: string | undefined): string =>
  (name ?? '').slice(0, LONGEST_CARD_NAME).replace('-', ' ').trim();

/** The partner's card bears no name of the applicant's choice. */
export function cardNameRule({ string }: typeof validator, t: Translate, isPartnerCard: boolean) {
  if (isPartnerCard) return string();
  return string()
    .required()
    .matches(/^[A-Za-z ]+$/, t('rule_alphabets_spaces'));
}
