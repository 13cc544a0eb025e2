/*
 * Takes a new password twice, checks it against the shared policy and sends it together with the
 * route's params, which come from the proof of the phone number. useNewPassword says when the form
 * is ready and useSubmit keeps the button busy while the request runs. Success shows a toast and
 * closes the screens of the reset.
 */
import { createValidationResolver, FormSubmitButton, useAppForm } from '@/forms/form';
import { FormPage } from '@/forms/form/FormPage';
import { PasswordValidation } from '@/forms/newPassword/PasswordValidation';
import { newPasswordRules } from '@/forms/newPassword/passwordPolicy';
import { useNewPassword } from '@/forms/newPassword/useNewPassword';
import { useSendPassword } from '@/forms/newPassword/useSendPassword';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { Box, useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { resetPassword } from '../api';

type NewPasswordValues = { newPassword: string; passwordConfirmation: string };

/** Sets a new password in place of a forgotten one. It doesn't sign in. */
export function ResetPassword({ navigation, route }: RouteScreenProps<'ResetPassword'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const sendPassword = useSendPassword();
  const { isReady, fieldProps } = useNewPassword();
  const { control, handleSubmit } = useAppForm<NewPasswordValues>({
    resolver: createValidationResolver((builder) => {
      // The policy is given the password's field name, which has to match the key in the object
      // below.
      const { password, confirmation } = newPasswordRules(builder, t, 'newPassword');
      return builder.object({ newPassword: password, passwordConfirmation: confirmation });
    }),
  });

  // Popping two screens removes this one and the ForgotPassword beneath it. If the customer had
  // already left, the same pop would close screens that have nothing to do with the reset, hence
  // the check for focus.
  const { isBusy, submit: reset } = useSubmit(async ({ newPassword }: NewPasswordValues) => {
    // The customer may have gone back meanwhile.
    const leave = () => void (navigation.isFocused() && navigation.pop(2));
    // The params hold the proven number and its credentials; the new password is added to them,
    // and the confirmation stays in the form.
    const isSet = await sendPassword(
      () => resetPassword(post, { ...route.params, newPassword }),
      leave,
    );
    if (!isSet) return;
    toast.show({ title: t('pwd__update_success') });
    leave();
  });

  return (
    <FormPage>
      <Box card>
        <PasswordValidation
          control={control}
          {...fieldProps}
          passwordName="newPassword"
          confirmPasswordPlaceholder={t('pwd__enter_again')}
        />
      </Box>
      <FormSubmitButton
        control={control}
        requires={['newPassword', 'passwordConfirmation']}
        disabled={!isReady}
        loading={isBusy}
        onPress={handleSubmit(reset)}
      >
        {t('common_confirm')}
      </FormSubmitButton>
    </FormPage>
  );
}
