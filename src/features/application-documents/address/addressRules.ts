/*
 * Builds the yup schema for both addresses from one shared function. Apart from the country, each
 * field looks at the country beside it: an address in Singapore is checked by its parts, any other
 * by its line. What was left in fields of the other kind therefore can't block the step. The
 * choice is fixed when the schema is built, so a new choice needs a new schema.
 */
import type { StringSchema } from 'yup';
import { validator } from '@/forms/form';
import type { Translate } from '@/i18n/translate';
import { placeNamePattern } from '../offers/addressChecks';
import { isMailedLocally, type MailingChoice } from './addressValues';
import { isLocalAddress } from './applicationAddress';

const { object, string } = validator;

/** The rules of the address step as they are under this choice of the mailing address. */
export function ruleFun(choice: MailingChoice, t: Translate) {
  return object({ residentAddress: addressRule(t), billingAddress: addressRule(t, choice) });
}

/** The rules of the mailing address if a choice is given, of the residential address otherwise. */
export function addressRule(t: Translate, choice?: MailingChoice) {
  // Under 'Y' this holds for any country, even a missing one; under 'N', or without a choice, only
  // for 'SG'.
  const isLocal = (country: string | undefined) =>
    choice ? isMailedLocally(choice, { country }) : isLocalAddress({ country });
  // `free` is the bare string schema, which accepts anything left over from another country.
  const ofLocal = (rule: StringSchema) =>
    string().when('country', ([country], free) => (isLocal(country) ? rule : free));

  const length = (longest: number) => t('rule_characters', { string: `1-${longest}` });
  const names = string().matches(placeNamePattern, t('rule_alphabets_apostrophes_fullstops'));
  // An untouched floor or unit holds '', which these patterns would refuse for having no
  // character.
  const optional = (pattern: RegExp, message: string) =>
    string().matches(pattern, { message, excludeEmptyString: true });

  // The mailing country may be missing, since under 'Y' its select isn't shown.
  return object({
    country: choice ? string() : string().required(),
    block: ofLocal(
      string()
        .required()
        .matches(/^[\w\s]{1,10}$/, length(10)),
    ),
    street: ofLocal(names.required()),
    building: ofLocal(names),
    postal: ofLocal(
      string()
        .required()
        .matches(/^\d{6}$/, t('new_rule_digits')),
    ),
    floor: ofLocal(optional(/^[A-Za-z\d]{1,5}$/, length(5))),
    unit: ofLocal(optional(/^[A-Za-z\d]{1,30}$/, length(30))),
    line1: string().when('country', ([country], line: StringSchema) => {
      if (isLocal(country)) return line;
      const plain = line.matches(/^[^<>]*$/, t('rule_no_angle_brackets'));
      // A mailing line may stay empty; only the residential one is required.
      return choice ? plain : residentialLine(plain, country, t);
    }),
  });
}

/**
 * Chinese characters pass for China alone: '北京市' is valid with 'CN' and fails with 'MY'. In turn,
 * '#' and apostrophes pass only outside China.
 */
function residentialLine(line: StringSchema, country: string | undefined, t: Translate) {
  return country === 'CN'
    ? line
        .required()
        .matches(/^[\u4E00-\u9FA5\-A-Za-z\d,，\n .]+$/, t('rule_alphabets_numbers_spaces_chinese'))
    : line.required().matches(/^[\w\s\-`'‘’.,#]+$/, t('rule_alphabets_apostrophes_fullstops__'));
}
