/*
 * Checks and shapes the answers of the occupation step. `occupationRules` builds the form's
 * resolver, `occupationDraft` copies values that may be incomplete, and `occupationFields` builds
 * on that copy to give what is saved. Income stays in major units in the form and becomes cents
 * only in these copies.
 */
import type { Resolver } from 'react-hook-form';
import { amount, inCents } from '@/engine/http/wireAmounts';
import { createValidationResolver } from '@/forms/form';
import type { Translate } from '@/i18n/translate';
import { NO_EXPIRY_DATE } from '../occupation/occupationRecord';

/** What the form `ApplyOtherForm` is part of holds. A field that was never shown has no value. */
export type OccupationValues = {
  selfEmployment?: 'Y' | 'N';
  companyName?: string;
  jobIndustry?: string;
  profession?: string;
  jobSeniorityList?: string[];
  serviceYears?: string;
  serviceMonths?: string;
  /** As typed, in major units. */
  incomeYear?: string;
  purposeOfAccountList?: string[];
  sourceOfFundsList?: string[];
  sourceOfFundsCountryList?: string[];
  sourceOfWealthList?: string[];
  empPassExpiryDate?: string;
};

/**
 * `isSingapo` or `isHundred` lifts the demand for a pass expiry date. The field then accepts any
 * string, as it may never have been shown.
 */
export function occupationRules(
  t: Translate,
  isSingapo: boolean,
  isHundred: boolean,
): Resolver<OccupationValues> | undefined {
  return createValidationResolver<OccupationValues>(({ array, object, string }) => {
    // One schema serves the five pick lists: a missing list and an empty one both fail.
    const picks = array().required().min(1);
    return object({
      companyName: string().when('selfEmployment', ([selfEmployment], employer) =>
        selfEmployment === 'Y'
          ? employer
          : employer.required().matches(/^[A-Za-z-_ ]+$/, t('rule_alphabets_spaces_hyphens')),
      ),
      jobIndustry: string().required(),
      profession: string().required(),
      jobSeniorityList: picks,
      serviceYears: string().required(),
      serviceMonths: string().required(),
      incomeYear: string()
        .required()
        .matches(/^[1-9]\d*(\.\d{1,2})?$/, t('rule_invalid_input')),
      purposeOfAccountList: picks,
      sourceOfFundsList: picks,
      sourceOfFundsCountryList: picks,
      sourceOfWealthList: picks,
      empPassExpiryDate: isSingapo || isHundred ? string() : string().required(),
    });
  });
}

/** The values as a draft keeps them, with the income in cents, also when they aren't complete. */
export function occupationDraft(values: OccupationValues): OccupationValues {
  const income = amount(values.incomeYear);
  // The spread comes first so that the converted income replaces the typed one. An income that
  // can't be read stays undefined.
  return { ...values, incomeYear: income === undefined ? undefined : inCents(income) };
}

/** What the step saves of valid values. */
export function occupationFields(values: OccupationValues, isHundred: boolean) {
  // An unanswered question counts as 'N', which matches the rules: they ask for a company name
  // unless the answer is 'Y'.
  const selfEmployment = values.selfEmployment || 'N';
  return {
    ...occupationDraft(values),
    stepNo: 3,
    selfEmployment,
    companyName: selfEmployment === 'Y' ? '' : values.companyName,
    ...(isHundred && { empPassExpiryDate: NO_EXPIRY_DATE }),
  };
}
