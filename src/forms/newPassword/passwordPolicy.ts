import type { validator } from '@/forms/form/createValidationResolver';
import type { Translate } from '@/i18n/translate';

/** What a new password keeps to, rule by rule. Lengths are in 16-bit units, as fields count them. */
export type PasswordValidations = {
  length: boolean;
  hasLowerCase: boolean;
  hasUpperCase: boolean;
  hasNumber: boolean;
  hasSymbol: boolean;
  hasInvalidCharacters: boolean;
};

export const MAX_PASSWORD_LENGTH = 32;

const SYMBOLS = String.raw`!@#$%^&*()_\-+={}|'.?~`;
const symbol = new RegExp(`[${SYMBOLS}]`);
const foreignCharacter = new RegExp(`[^a-zA-Z0-9${SYMBOLS}]`);

/** The policy as one pattern, for the rules of a form. It lets foreign characters pass. */
export const passwordRegex = new RegExp(
  `^(?=.*[a-z])(?=.*[A-Z])(?=.*[0-9])(?=.*[${SYMBOLS}]).{12,${MAX_PASSWORD_LENGTH}}$`,
);

export function validatePassword(password: string): {
  validations: PasswordValidations;
  isPasswordValid: boolean;
} {
  const rules = {
    length: password.length >= 12 && password.length <= MAX_PASSWORD_LENGTH,
    hasLowerCase: /[a-z]/.test(password),
    hasUpperCase: /[A-Z]/.test(password),
    hasNumber: /[0-9]/.test(password),
    hasSymbol: symbol.test(password),
  };
  const hasInvalidCharacters = foreignCharacter.test(password);
  return {
    validations: { ...rules, hasInvalidCharacters },
    isPasswordValid: Object.values(rules).every(Boolean) && !hasInvalidCharacters,
  };
}

/** The form rules of a new password and its confirmation. The checklist tells of the first ones. */
export function newPasswordRules(
  { string, ref }: typeof validator,
  t: Translate,
  passwordName: string,
) {
  const mismatch = t('password_not_match');
  return {
    password: string().matches(passwordRegex, ''),
    confirmation: string()
      .required(mismatch)
      .oneOf([ref(passwordName)], mismatch),
  };
}
