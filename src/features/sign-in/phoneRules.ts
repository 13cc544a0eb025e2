import type { FieldValues, Resolver } from 'react-hook-form';
import type { AnySchema } from 'yup';
import { createLiveResolver, type validator } from '@/forms/form/createValidationResolver';
import { withPlusAreaCode } from '@/forms/form/withPlusAreaCode';
import type { MessageKey } from '@/i18n/locales';
import type { Translate } from '@/i18n/translate';
import type { PhoneValues } from '@/services/requests/phoneCheck';

type NumberRule = { pattern: RegExp; message: MessageKey };

const anyNumber: NumberRule = { pattern: /^\d{5,20}$/, message: 'rule_phonenumber_required' };
const numberRules: Readonly<Record<string, NumberRule>> = {
  '+65': { pattern: /^\d{8}$/, message: 'rule_phonenumber_sigp' },
  '+86': { pattern: /^\d{11}$/, message: 'rule_phonenumber_cha' },
};

/** What the national number must look like in the area of the code. */
export function phoneNumberRule(areaCode: string | undefined): NumberRule {
  return numberRules[withPlusAreaCode(areaCode) ?? ''] ?? anyNumber;
}

type Rules = (builder: typeof validator) => Record<string, AnySchema>;

/** Checks a form that asks for a phone number. The area code of the moment decides on the number. */
export function phoneFormResolver<Values extends FieldValues & PhoneValues>(
  t: Translate,
  otherRules: Rules,
): Resolver<Values> {
  return createLiveResolver((builder, { areaCode }) => {
    const { pattern, message } = phoneNumberRule(areaCode);
    return builder.object({
      phoneNumber: builder
        .string()
        .required(t('rule_phonenumber_required'))
        .matches(pattern, t(message)),
      ...otherRules(builder),
    });
  });
}

/** The answer to the picture that tells people from programs. */
export function captchaRule(t: Translate): Rules {
  return ({ string }) => ({
    captcha: string()
      .required(t('security_enter_placeholder'))
      .matches(/^\d+$/, t('rule_alphabets_numbers2')),
  });
}
