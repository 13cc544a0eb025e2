/*
 * Takes the old login password and a new one typed twice, and sends the first two values with the
 * credentials that the code check put into the route's parameters. The form validates before
 * submit runs, so submit sees only values that passed. Once the password is changed, the login is
 * taken down on the phone: token, user data, agreement caches and the user part of the store.
 */
import { StyleSheet } from 'react-native';
import { clearAgreementCachesOnLogout } from '@/engine/agreements/agreementUpdate';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { createValidationResolver, FormInput, useAppForm } from '@/forms/form';
import { FormPage } from '@/forms/form/FormPage';
import { PasswordValidation } from '@/forms/newPassword/PasswordValidation';
import { MAX_PASSWORD_LENGTH, newPasswordRules } from '@/forms/newPassword/passwordPolicy';
import { useNewPassword } from '@/forms/newPassword/useNewPassword';
import { useSendPassword } from '@/forms/newPassword/useSendPassword';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { Box, MainButton, useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { updateLoginPassword } from '../api';

/**
 * These keys are also the names of the form fields, repeated as plain strings in the resolver, in
 * FormInput and in passwordName. Rename them together.
 */
type PasswordValues = { oldPassword: string; newPassword: string; passwordConfirmation: string };

/** Changes the login password, which ends the login. */
export function ModifyLoginPassword({ route }: RouteScreenProps<'ModifyLoginPassword'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const sendPassword = useSendPassword();
  const { isReady, fieldProps } = useNewPassword();
  const { control, handleSubmit } = useAppForm<PasswordValues>({
    resolver: createValidationResolver((builder) => {
      const { password, confirmation } = newPasswordRules(builder, t, 'newPassword');
      // The old password only has to be there. It is not held to the rules for new ones, so one
      // that does not meet them can still be replaced.
      return builder.object({
        oldPassword: builder.string().required(t('password_require_tip')),
        newPassword: password,
        passwordConfirmation: confirmation,
      });
    }),
  });

  // The confirmation is left out here: it serves the form's own check and is not sent.
  const { isBusy, submit } = useSubmit(async ({ oldPassword, newPassword }: PasswordValues) => {
    // Read at the time of submitting; the route cannot be opened without these credentials, as its
    // parameter type requires them.
    const { checkCredentials } = route.params;
    // The second callback is wrapped in a function of its own, so that nothing passed to it can
    // end up as tellOutcome. A login ended that way shows no success message.
    const isChanged = await sendPassword(
      () => updateLoginPassword(post, { oldPassword, newPassword, checkCredentials }),
      () => endLogin(),
    );
    // A falsy result shows no success and does not end the login from here.
    if (isChanged) endLogin(() => toast.show(t('pwd__update_success')));
  });

  return (
    <FormPage>
      <Box card style={styles.fields}>
        <FormInput
          control={control}
          name="oldPassword"
          label={t('login_setting_original_password')}
          placeholder={t('common_passwordPlaceholder')}
          isPassword
          stripSpaces
          maxLength={MAX_PASSWORD_LENGTH}
          autoComplete="current-password"
          textContentType="password"
        />
        <PasswordValidation
          control={control}
          {...fieldProps}
          passwordName="newPassword"
          passwordLabel={t('common_new_password')}
          passwordPlaceholder={t('pwd__modify_enter')}
          confirmPasswordLabel={t('login_setting_confirmPassword_new')}
          confirmPasswordPlaceholder={t('pwd__modify_enter_again')}
        />
      </Box>
      <MainButton disabled={!isReady} loading={isBusy} onPress={handleSubmit(submit)}>
        {t('common_confirm')}
      </MainButton>
    </FormPage>
  );
}

/** Unlike a sign-out this tells the server nothing: it has ended the login with the old password. */
function endLogin(tellOutcome = () => {}): void {
  // The removal is started but not waited for, so the remaining steps run in the same turn and do
  // not depend on how long it takes.
  void TokenService.getInstance().removeToken();
  UserInfoService.getInstance().clearUserInfo();
  clearAgreementCachesOnLogout();
  // The outcome is told ahead of the dispatch, so whatever reacts to the cleared user finds the
  // message already requested.
  tellOutcome();
  appStore.dispatch(userSlice.actions.clearFun());
}

const styles = StyleSheet.create({ fields: { gap: 20 } });
