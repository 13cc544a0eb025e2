import type { Resolver } from 'react-hook-form';
import { createValidationResolver, type validator } from '@/forms/form';
import type { MessageKey } from '@/i18n/locales';
import type { Translate } from '@/i18n/translate';

type YesNo = 'Y' | 'N';

/** What the form `DeclarationConsentSection` is part of holds. */
export type ConsentValues = {
  /** Marketing messages. */
  dncFlag?: YesNo;
  /** The membership that comes with some cards. */
  marlowFlag?: YesNo;
  /** The card's declaration and terms. */
  pdpaFlag?: YesNo;
  usaTaxResident?: YesNo;
  usaTaxTin?: string;
  /** The agreement of the partner whose card it is. */
  harbrookFlag?: YesNo;
};

export function consentRules(
  t: Translate,
  showMarlowFlag: boolean,
  showHarbrook: boolean,
): Resolver<ConsentValues> | undefined {
  return createValidationResolver<ConsentValues>(consentSchema(t, showMarlowFlag, showHarbrook));
}

/** For forms that ask for more than the consents, or have another text for those that lack. */
export function consentSchema(
  t: Translate,
  showMarlowFlag: boolean,
  showHarbrook: boolean,
  unticked: MessageKey = 'apply_guide_pdpaFlag_require',
) {
  return ({ object, string }: typeof validator) => {
    const accepted = string().matches(/^Y$/, t(unticked));
    return object({
      pdpaFlag: accepted.required(),
      marlowFlag: showMarlowFlag ? accepted.required() : string(),
      harbrookFlag: showHarbrook
        ? string().required().matches(/^Y$/, t('apply_form_please_check'))
        : string(),
      usaTaxTin: string().when('usaTaxResident', ([usaTaxResident], number) =>
        usaTaxResident === 'Y'
          ? number.required().matches(/^[\w\s]{1,23}$/, t('rule_characters', { string: '1-23' }))
          : number,
      ),
    });
  };
}
