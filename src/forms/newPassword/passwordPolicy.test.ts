/*
 * Runs a table of passwords through the policy and compares the failed rules, the overall verdict
 * and the single pattern, so that the three can't drift apart.
 */
import { type PasswordValidations, passwordRegex, validatePassword } from './passwordPolicy';

/**
 * A rule fails on false, but `hasInvalidCharacters` fails on true, hence the comparison. The
 * result keeps the order of the validations object, and the expected lists must follow it.
 */
const failedRules = (password: string) =>
  Object.entries(validatePassword(password).validations)
    .filter(([rule, flag]) => flag === (rule === 'hasInvalidCharacters'))
    .map(([rule]) => rule as keyof PasswordValidations);

// The first four rows stand at the length limits: 11, 12, 32 and 33 characters.
it.each<[string, (keyof PasswordValidations)[]]>([
  ['Abcdefgh1234!'.slice(0, 11), ['length', 'hasSymbol']],
  ['Abcdefgh123!', []],
  [`Ab1!${'x'.repeat(28)}`, []],
  [`Ab1!${'x'.repeat(29)}`, ['length']],
  ['1234567890!@', ['hasLowerCase', 'hasUpperCase']],
  ['Abcdefgh1234', ['hasSymbol']],
  ["Aa1!@#$%^&*()_-+={}|'.?~", []],
  ['Abcdefgh123!,', ['hasInvalidCharacters']],
  ['Abcdefgh123!é', ['hasInvalidCharacters']],
  ['Abcdefgh123![/\\', ['hasInvalidCharacters']],
  ['', ['length', 'hasLowerCase', 'hasUpperCase', 'hasNumber', 'hasSymbol']],
])('checks "%s" against every rule', (password, failed) => {
  expect(failedRules(password)).toEqual(failed);
  expect(validatePassword(password).isPasswordValid).toBe(failed.length === 0);
  // The pattern alone lets foreign characters pass.
  const isRefused = failed.some((rule) => rule !== 'hasInvalidCharacters');
  expect(passwordRegex.test(password)).toBe(!isRefused);
});
