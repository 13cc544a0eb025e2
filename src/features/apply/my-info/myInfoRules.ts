/*
 * Builds the resolvers that check what is typed into the form, one for each group of fields. Where
 * a rule depends on another value, such as the area code or the choice of a separate mailing
 * address, createLiveResolver hands the current values to the function that builds the schema; the
 * other rules need no values for that. Both addresses share `addressRule`, but only the
 * residential one leaves out supplied parts and adds a home phone.
 */
import type { Resolver } from 'react-hook-form';
import type { Schema } from 'yup';
import { placeNamePattern } from '@/features/application-documents/offers/addressChecks';
import { consentSchema } from '@/features/application-documents/offers/consentStep';
import { createLiveResolver, createValidationResolver, validator } from '@/forms/form';
import type { Translate } from '@/i18n/translate';
import { cardNameRule } from '../card/cardName';
import { emailPattern } from '../personal/emailPattern';
import { mobileRule } from '../personal/mobileNumber';
import type { MyInfoAddress, MyInfoValues } from './myInfoValues';

type Rules = Resolver<MyInfoValues> | undefined;

const { array, object, string } = validator;

export const basicRule = (t: Translate): Rules =>
  createLiveResolver((_, { mobileAreaCode }) => {
    // The area code picks the pattern: '+65' asks for 8 digits, '+44' for 5 to 20.
    const { pattern, message } = mobileRule(mobileAreaCode, t);
    return object({
      mobile: string().required().matches(pattern, message),
      email: string().required().matches(emailPattern, t('rule_email')),
    });
  });

/** What the register `supplied` of the residential address can't be changed, and isn't checked. */
export const residencelRule = (t: Translate, supplied: MyInfoAddress | undefined): Rules =>
  createLiveResolver((_, { residentAddress, sameResidentialFlag }) => {
    // The address may still be undefined here, and then `mobileRule` gets no area code.
    const { pattern, message } = mobileRule(residentAddress?.homePhoneAreaCode, t);
    // Spaces around the number are dropped before it is matched, as `withHomePhone` does for the
    // save. The phone is optional, so an empty one passes.
    const homePhone = string().trim().matches(pattern, { message, excludeEmptyString: true });
    return object({
      residentAddress: addressRule(t, supplied).shape({ homePhone }),
      ...(sameResidentialFlag === 'N' && { billingAddress: addressRule(t) }),
    });
  });

/** The parts of an address, but for those that the register supplied. */
export function addressRule(t: Translate, supplied: MyInfoAddress = {}) {
  const length = (longest: number) => t('rule_characters', { string: `1-${longest}` });
  // Takes letters and digits only, so '0-4' fails as a floor although it is short enough. An empty
  // value passes, which makes these parts optional.
  const upTo = (longest: number) =>
    string().matches(new RegExp(`^[A-Za-z\\d]{1,${longest}}$`), {
      message: length(longest),
      excludeEmptyString: true,
    });
  const name = string().matches(placeNamePattern, t('rule_alphabets_apostrophes_fullstops'));
  // Applies a rule to addresses in 'SG' only; elsewhere the plain string schema stays and accepts
  // what is there.
  const local = (rule: Schema) =>
    string().when('country', ([country], free) => (country === 'SG' ? rule : free));

  // An address in 'SG' is checked by block, street, building and postal code, and one from
  // elsewhere by `line1`, whose pattern admits Chinese characters only for 'CN'. Unit and floor
  // are limited for all countries.
  const parts: Partial<Record<keyof MyInfoAddress, Schema>> = {
    country: string().required(),
    block: local(
      string()
        .required()
        .matches(/^[\w\s]{1,10}$/, length(10)),
    ),
    street: local(name.required()),
    building: local(name),
    postal: local(
      string()
        .required()
        .matches(/^\d{6}$/, t('new_rule_digits')),
    ),
    unit: upTo(30),
    floor: upTo(5),
    line1: string().when('country', ([country], line) => {
      if (country === 'SG') return line;
      return country === 'CN'
        ? line
            .required()
            .matches(
              /^[\u4E00-\u9FA5\-A-Za-z\d,，\n ]+$/,
              t('rule_alphabets_numbers_spaces_chinese'),
            )
        : line.required().matches(/^[\w\s\-`'‘’.,]*$/, t('rule_alphabets_apostrophes_fullstops__'));
    }),
  };
  // Goes by truthiness, so a part that was supplied empty is still checked. With only a postal
  // code supplied, the postal rule is dropped and the block still has to match.
  const isChecked = ([part]: [string, unknown]) => !supplied[part as keyof MyInfoAddress];
  return object(Object.fromEntries(Object.entries(parts).filter(isChecked)));
}

export function incomeInfoRule(): Rules {
  // Both conditions are needed: `required` catches a list that was never set, `min(1)` one that
  // was emptied again.
  const picks = array().required().min(1);
  return createValidationResolver<MyInfoValues>(() =>
    object({
      profession: string().required(),
      jobSeniorityList: picks,
      purposeOfAccountList: picks,
      sourceOfFundsList: picks,
      sourceOfFundsCountryList: picks,
      sourceOfWealthList: picks,
    }),
  );
}

export function filesRule(t: Translate): Rules {
  // Given to both conditions, so that a missing list and an empty one read the same to the
  // applicant.
  const missing = t('apply_manual_upload_required_tip');
  return createValidationResolver<MyInfoValues>(() =>
    object({ passportFiles: array().required(missing).min(1, missing) }),
  );
}

/**
 * On a partner card the name may be left empty.
 */
export const cardPersonalRule = (t: Translate, isPartnerCard: boolean): Rules =>
  createValidationResolver<MyInfoValues>((builder) =>
    object({ preNameOnCard: cardNameRule(builder, t, isPartnerCard) }),
  );

/**
 * Each flag adds one more consent that has to be given, for the membership and for the partner.
 * Without them only the general consent and the tax questions remain.
 */
export const declarationRule = (t: Translate, hasMembership: boolean, hasPartner: boolean): Rules =>
  createValidationResolver<MyInfoValues>(
    consentSchema(t, hasMembership, hasPartner, 'apply_form_please_check'),
  );
