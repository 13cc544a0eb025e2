/*
 * Collects area code, phone number and password, checks them in the form and hands them to
 * usePasswordLogin, which signs in and drives the sheet for an SMS code. While that hook reports
 * isBusy, the buttons for sign-up, password reset and biometric login are disabled, so none of
 * them opens in the middle of a sign-in. The form is also written to from outside its fields: the
 * password is emptied before a reset, and a remembered account can fill in all three values.
 */
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { FormInput, FormSubmitButton, useAppForm, withPlusAreaCode } from '@/forms/form';
import { MAX_PASSWORD_LENGTH } from '@/forms/newPassword/passwordPolicy';
import { useLocalization } from '@/hooks';
import { Box, Button, HStack, Text, VStack } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { usePageView } from '@/tracking/usePageView';
import type { PasswordValues } from '../api';
import { PhoneField, useIsAreaCodeTyped } from '../components/PhoneField';
import { SignInPage } from '../components/SignInPage';
import { useAccountMemory } from '../offers/accountMemory';
import { phoneFormResolver } from '../phoneRules';
import { trackAuth, trackFormSubmit } from '../trackAuth';
import { usePasswordLogin } from '../usePasswordLogin';

/**
 * Seven characters are refused in the form before any request is made; eight go through to the
 * server.
 */
const LEAST_PASSWORD_LENGTH = 8;

/** Signs in by password. The shell follows the login by itself, so nothing here opens the home tab. */
export function Login({ navigation }: RouteScreenProps<'Login'>) {
  const { t } = useLocalization();
  // Selected from the store, so the button for biometric login comes and goes with the flag while
  // the screen is open.
  const hasBiometricLogin = useAppSelector(({ user }) => user.hasOpenBiometricLogin);
  const isAreaCodeTyped = useIsAreaCodeTyped();
  const { isBusy, signIn, codeSheetProps } = usePasswordLogin();
  // The memory is null unless tools have been set. The empty object then leaves DebugInfo
  // undefined, and the footer shows nothing in its place.
  const { DebugInfo } = useAccountMemory() ?? {};
  // The rule for the phone number comes from phoneFormResolver, which picks it by the current area
  // code; the password's rules are all that this form adds.
  const { control, handleSubmit, setValue, clearErrors } = useAppForm<PasswordValues>({
    resolver: phoneFormResolver(t, ({ string }) => ({
      password: string()
        .required(t('rule_password_required'))
        .min(LEAST_PASSWORD_LENGTH, t('rule_password_length')),
    })),
  });
  usePageView(trackAuth, 'authEntryPageView', () => ({ journey_type: 'login' }));

  // handleSubmit calls the first function when the values pass the rules and the second when they
  // don't, so an attempt is tracked once, as true or as false. Returning the result of signIn lets
  // the form wait for it.
  const submit = handleSubmit(
    (values) => {
      trackFormSubmit('login', true);
      return signIn(values);
    },
    () => trackFormSubmit('login', false),
  );

  const openQuickLogin = () => {
    trackAuth('authFormClickAuthMethod', { auth_method: 'biometric', journey_type: 'login' });
    // Login stays beneath in the stack, which lets QuickLogin go back to it instead of opening
    // another.
    navigation.navigate('QuickLogin');
  };

  const openPasswordReset = () => {
    // Whoever comes back has a new one, and would take these dots for it.
    setValue('password', '');
    // setValue doesn't validate by default, so a message from an earlier attempt would still stand
    // at the emptied field.
    clearErrors('password');
    navigation.navigate('ForgotPassword');
  };

  // Puts a remembered account into the form without submitting it.
  const fillIn = ({ areaCode, phoneNumber, password }: PasswordValues) => {
    const withPlus = withPlusAreaCode(areaCode);
    // A typed area code is held without its plus, a picked one with it. An account kept with '65'
    // first becomes '+65'; that is set as it is for picking, and as '65' for typing.
    setValue('areaCode', isAreaCodeTyped ? withPlus.replace('+', '') : withPlus);
    setValue('phoneNumber', phoneNumber);
    setValue('password', password);
  };

  // The keyboard's go key doesn't pass through the submit button, so its loading state can't stop
  // a second sign-in. That is why the password field asks isBusy itself before it submits.
  return (
    <SignInPage
      footer={
        <>
          <HStack style={styles.signUp}>
            <Text variant="body-md" color="text-sec">
              {t('login_setting_noAccountSignUp')}
              {'\u00a0'}
            </Text>
            <Button
              variant="text"
              disabled={isBusy}
              style={styles.inText}
              textStyle={styles.inTextLabel}
              onPress={() => navigation.navigate('SignUp')}
            >
              {t('auth__register_now')}
            </Button>
          </HStack>
          {DebugInfo && <DebugInfo onChange={fillIn} />}
        </>
      }
    >
      <Box card style={styles.form}>
        <PhoneField control={control} />
        <FormInput
          control={control}
          name="password"
          label={t('common_password')}
          placeholder={t('common_passwordPlaceholder')}
          isPassword
          maxLength={MAX_PASSWORD_LENGTH}
          autoComplete="current-password"
          textContentType="password"
          returnKeyType="go"
          onSubmitEditing={() => (isBusy ? undefined : submit())}
        />
      </Box>
      <VStack style={styles.actions}>
        <Button variant="text" disabled={isBusy} style={styles.forgot} onPress={openPasswordReset}>
          {t('login_setting_forgotYourPassword')}
        </Button>
        <FormSubmitButton
          control={control}
          requires={['phoneNumber', 'password']}
          loading={isBusy}
          onPress={submit}
        >
          {t('login_setting_signIn')}
        </FormSubmitButton>
        {hasBiometricLogin ? (
          <Button
            variant="secondary"
            size="lg"
            widthFull
            disabled={isBusy}
            onPress={openQuickLogin}
          >
            {t('quick_login')}
          </Button>
        ) : null}
      </VStack>
      <OTPInputPanel {...codeSheetProps} />
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  form: { gap: 20 },
  actions: { gap: 16 },
  forgot: { alignSelf: 'flex-end', paddingHorizontal: 0 },
  signUp: { justifyContent: 'center', alignItems: 'center' },
  inText: { paddingHorizontal: 0 },
  inTextLabel: { top: 0 },
});
