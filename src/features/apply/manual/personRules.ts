import type { Resolver } from 'react-hook-form';
import { createLiveResolver } from '@/forms/form';
import type { Translate } from '@/i18n/translate';
import { emailPattern } from '../personal/emailPattern';
import { type MobileValues, mobileRule } from '../personal/mobileNumber';

/** "C" citizen, "P" permanent resident, "A" others. */
export type ResidentialStatus = 'C' | 'P' | 'A';

export type PersonValues = MobileValues & {
  custName?: string;
  gender?: string;
  birthDate?: string;
  maritalStatus?: string;
  icNumber?: string;
  nationality?: string;
  passport?: string;
  passportExpiryDate?: string;
  homeCountryIdType?: string;
  homeCountryIdNumber?: string;
  email?: string;
};

/** What a form asks of these applicants; the phone number's rule goes by its area code. */
export function ruleFun(
  t: Translate,
  status: ResidentialStatus,
  isHundred: boolean,
): Resolver<PersonValues> {
  return createLiveResolver(({ object, string }, { mobileAreaCode }) => {
    const { pattern, message } = mobileRule(mobileAreaCode, t);
    const anything = string();
    const required = string().required();
    const lettersAndDigits = required.matches(/^[A-Za-z0-9]+$/, t('rule_alphabets_numbers'));
    const isLocal = status !== 'A';
    return object({
      custName: required.matches(/^[A-Za-z-_ ]+$/, t('rule_alphabets_spaces_hyphens')),
      gender: required,
      birthDate: required,
      maritalStatus: isHundred ? anything : required,
      icNumber: isLocal ? lettersAndDigits : anything,
      nationality: status === 'C' ? anything : required,
      passport: isLocal ? anything : lettersAndDigits,
      passportExpiryDate: isLocal ? anything : required,
      homeCountryIdType: isLocal ? anything : required,
      homeCountryIdNumber: isLocal
        ? anything
        : required.matches(/^[A-Za-z0-9-_ ]+$/, t('rule_alphabets_numbers_spaces')),
      email: required.matches(emailPattern, t('rule_email')),
      mobile: string().default('').matches(pattern, message),
    });
  });
}
