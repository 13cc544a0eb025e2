/*
 * Draws a new password field and its confirmation, with a checklist of rules between them that is
 * marked while the customer types. It keeps no state of its own: typed text leaves through
 * `setPassword` and `setConfirmPassword`, the caller reckons `validations` from it, and the next
 * render marks the rules. The fields also belong to the form behind `control`, whose own rules
 * judge them separately. `useNewPassword` supplies the validations and both setters as
 * `fieldProps`.
 */
import type { Control, FieldPath, FieldValues } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { FormInput } from '@/forms/form';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { CheckCircleIcon, ErrorText, HStack, Text, VStack } from '@/kit';
import { EmptyCircle } from '@/kit/choice/markers';
import { MAX_PASSWORD_LENGTH, type PasswordValidations } from './passwordPolicy';

/**
 * The default field names are cast to a path of `Values`, so the compiler doesn't notice a form
 * that lacks them. A form with other names must pass both.
 */
export type PasswordValidationProps<Values extends FieldValues> = {
  control: Control<Values>;
  /** Of the password typed so far. */
  validations: PasswordValidations;
  /**
   * Has to lead to new `validations`, or the checklist keeps judging the old text.
   */
  setPassword: (password: string) => void;
  setConfirmPassword: (confirmation: string) => void;
  passwordLabel?: string;
  passwordPlaceholder?: string;
  /** "password" unless told. */
  passwordName?: FieldPath<Values>;
  confirmPasswordLabel?: string;
  confirmPasswordPlaceholder?: string;
  /** "passwordConfirmation" unless told. */
  confirmPasswordName?: FieldPath<Values>;
};

/**
 * Checklist lines in the order shown, each a flag of the policy with its message.
 * `hasInvalidCharacters` is left out because true is the bad value there; it appears as the error
 * text and the red border instead. A rule added to the policy needs its own line here.
 */
const rules = [
  ['length', 'password_rule_length_limit'],
  ['hasLowerCase', 'password_rule_lowercase_limit'],
  ['hasUpperCase', 'password_rule_uppercase_limit'],
  ['hasNumber', 'password_rule_number_limit'],
  ['hasSymbol', 'password_rule_symbol_limit'],
] as const satisfies readonly [keyof PasswordValidations, MessageKey][];

/** Takes a new password and its confirmation; the policy stands between them as a live checklist. */
export function PasswordValidation<Values extends FieldValues>({
  control,
  validations,
  setPassword,
  setConfirmPassword,
  passwordLabel,
  passwordPlaceholder,
  passwordName = 'password' as FieldPath<Values>,
  confirmPasswordLabel,
  confirmPasswordPlaceholder,
  confirmPasswordName = 'passwordConfirmation' as FieldPath<Values>,
}: PasswordValidationProps<Values>) {
  const { t } = useLocalization();

  // The password field hides its form error: `newPasswordRules` gives that rule an empty message,
  // and the checklist says what is wrong. The confirmation keeps its error, since nothing else
  // here tells of a mismatch.
  return (
    <VStack style={styles.block}>
      <VStack style={styles.password}>
        <FormInput
          control={control}
          name={passwordName}
          label={passwordLabel ?? t('common_password')}
          placeholder={passwordPlaceholder ?? t('pwd__enter')}
          isPassword
          stripSpaces
          hideError
          maxLength={MAX_PASSWORD_LENGTH}
          showErrorBorder={validations.hasInvalidCharacters}
          autoComplete="new-password"
          textContentType="newPassword"
          onChangeText={setPassword}
        />
        <ErrorText style={styles.error}>
          {validations.hasInvalidCharacters && t('pwd_invalid_characters')}
        </ErrorText>
        <VStack style={styles.rules}>
          {rules.map(([rule, text]) => (
            <RuleLine key={rule} text={t(text)} isMet={validations[rule]} />
          ))}
        </VStack>
      </VStack>
      <FormInput
        control={control}
        name={confirmPasswordName}
        label={confirmPasswordLabel ?? t('login_setting_confirmPassword')}
        placeholder={confirmPasswordPlaceholder ?? t('common_passwordPlaceholder')}
        isPassword
        stripSpaces
        autoComplete="new-password"
        textContentType="newPassword"
        onChangeText={setConfirmPassword}
      />
    </VStack>
  );
}

/**
 * Mark and text form one element for screen readers, which hear from the checked state what others
 * see by colour. It is read-only: only typing changes it.
 */
function RuleLine({ text, isMet }: { text: string; isMet: boolean }) {
  const Mark = isMet ? CheckCircleIcon : EmptyCircle;
  return (
    <HStack accessible role="checkbox" aria-checked={isMet} aria-readonly style={styles.rule}>
      <Mark width={12} color={isMet ? 'icon-success' : 'icon-secondary'} />
      <Text variant="caption-md-400" color={isMet ? 'text-default' : 'text-sec'}>
        {text}
      </Text>
    </HStack>
  );
}

const styles = StyleSheet.create({
  block: { gap: 20 },
  password: { gap: 12 },
  error: { paddingTop: 0 },
  rules: { gap: 6 },
  rule: { alignItems: 'center', gap: 8 },
});
