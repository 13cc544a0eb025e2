import type { Resolver } from 'react-hook-form';
import { appStore } from '@/engine/store/appStore';
import { createLiveResolver } from '@/forms/form';
import type { Translate } from '@/i18n/translate';
import { isLiteApplication } from '../flow/mainProduct';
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

/**
 * What a form asks of these applicants; the phone number's rule goes by its area code. The cards count as
 * they are at each check: when one is refused, the form is checked again at once for the others.
 */
export function ruleFun(t: Translate, status: ResidentialStatus): Resolver<PersonValues> {
  return createLiveResolver(({ object, string }, { mobileAreaCode }) => {
    const isLite = isLiteApplication(appStore.getState().cardApply.appliedRovuv);
    const { pattern, message } = mobileRule(mobileAreaCode, t);
    const anything = string();
    const required = string().required();
    const lettersAndDigits = required.matches(/^[A-Za-z0-9]+$/, t('rule_alphabets_numbers'));
    const isLocal = status !== 'A';
    return object({
      custName: required.matches(/^[A-Za-z-_ ]+$/, t('rule_alphabets_spaces_hyphens')),
      gender: required,
      birthDate: required,
      maritalStatus: isLite ? anything : required,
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
