/*
 * Carries a programme's outside account between the flat form in which it is typed, the stored
 * account rows, and the family, given and accountNumber keys that are sent. Field names are put
 * together from a prefix, so filling in, reading out and validating all rest on the same lookup.
 * CASHBACK and CARBON have no prefix: for them the conversions give an empty object and there is
 * no resolver.
 */
import type { Resolver } from 'react-hook-form';
import type { LoyaltyAccountRow } from '@/engine/store/records/rewardRecords';
import { createValidationResolver } from '@/forms/form';
import type { Translate } from '@/i18n/translate';
import type { OutsideAccount } from '../../api';
import type { Benefit } from './changeSituation';

/**
 * Both programmes have their fields side by side, so writing one leaves the other's entries alone.
 * The names must keep the pattern of prefix plus _family_name, _given_name or _account_number,
 * because they are built from templates.
 */
export type BenefitValues = {
  miles_family_name: string;
  miles_given_name: string;
  miles_account_number: string;
  investment_family_name: string;
  investment_given_name: string;
  investment_account_number: string;
  investment_disclaimer: 'Y' | 'N';
};

export const emptyBenefitForm: BenefitValues = {
  miles_family_name: '',
  miles_given_name: '',
  miles_account_number: '',
  investment_family_name: '',
  investment_given_name: '',
  investment_account_number: '',
  investment_disclaimer: 'N',
};

/** The beginning of a programme's fields; nothing for those that need no account. */
function accountType(benefit: Benefit | undefined): 'miles' | 'investment' | undefined {
  if (benefit === 'MILES') return 'miles';
  return benefit === 'INVESTMENT' ? 'investment' : undefined;
}

/** What the form holds of a programme's account; nothing for those that need none. */
export function formValuesOf(
  benefit: Benefit | undefined,
  { family = '', given = '', accountNumber = '' }: Partial<LoyaltyAccountRow>,
  isAccepted: boolean,
): Partial<BenefitValues> {
  // MILES with an empty row gives three miles_ keys, each '', so writing the result clears old
  // text.
  const type = accountType(benefit);
  if (!type) return {};
  return {
    [`${type}_family_name`]: family,
    [`${type}_given_name`]: given,
    [`${type}_account_number`]: accountNumber,
    ...(type === 'investment' && { investment_disclaimer: isAccepted ? 'Y' : 'N' }),
  };
}

/** What is sent along with the chosen programme. */
export function accountOf(benefit: Benefit, values: BenefitValues): Partial<OutsideAccount> {
  const type = accountType(benefit);
  if (!type) return {};
  return {
    family: values[`${type}_family_name`],
    given: values[`${type}_given_name`],
    accountNumber: values[`${type}_account_number`],
  };
}

/** The rules depend on what is selected when the form is checked. */
export function benefitRules(
  selected: Benefit | undefined,
  t: Translate,
): Resolver<BenefitValues> | undefined {
  const type = accountType(selected);
  if (!type) return undefined;
  // The schema holds just the selected programme's keys, so empty fields of the other can't block
  // submission. For INVESTMENT the default 'N' fails the pattern until the disclaimer is accepted.
  return createValidationResolver<BenefitValues>(({ object, string }) =>
    object({
      [`${type}_family_name`]: string().required(),
      [`${type}_given_name`]: string().required(),
      [`${type}_account_number`]: string().required(),
      ...(type === 'investment' && {
        investment_disclaimer: string().matches(/Y/, t('apply_guide_pdpaFlag_require')),
      }),
    }),
  );
}
