/*
 * Lets a new customer choose a password and creates the account with it. The rules for both
 * entries come from newPasswordRules and the field props from useNewPassword, while
 * useRegistration does the request. A valid submit joins the route's params, which carry the phone
 * proof from the step before, with the password. The confirmation serves the check alone and isn't
 * passed on.
 */
import { createValidationResolver, FormSubmitButton, useAppForm } from '@/forms/form';
import { FormPage } from '@/forms/form/FormPage';
import { PasswordValidation } from '@/forms/newPassword/PasswordValidation';
import { newPasswordRules } from '@/forms/newPassword/passwordPolicy';
import { useNewPassword } from '@/forms/newPassword/useNewPassword';
import { useLocalization } from '@/hooks';
import { Box } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { useRegistration } from '../useRegistration';

type NewPasswordValues = { password: string; passwordConfirmation: string };

/** The last step of a new customer: the password. */
export function SetPassword({ route }: RouteScreenProps<'SetPassword'>) {
  const { t } = useLocalization();
  // Until isReady is true the button stays disabled, whatever the two fields hold.
  const { isReady, fieldProps } = useNewPassword();
  const { isBusy, createAccount } = useRegistration();
  const { control, handleSubmit } = useAppForm<NewPasswordValues>({
    resolver: createValidationResolver((builder) => {
      const { password, confirmation } = newPasswordRules(builder, t, 'password');
      // These keys have to match the fields of NewPasswordValues and the names in the button's
      // `requires`, so the rule called confirmation is filed under passwordConfirmation.
      return builder.object({ password, passwordConfirmation: confirmation });
    }),
  });

  return (
    <FormPage>
      <Box card>
        <PasswordValidation control={control} {...fieldProps} />
      </Box>
      <FormSubmitButton
        control={control}
        requires={['password', 'passwordConfirmation']}
        disabled={!isReady}
        loading={isBusy}
        onPress={handleSubmit(({ password }) => createAccount({ ...route.params, password }))}
      >
        {t('common_confirm')}
      </FormSubmitButton>
    </FormPage>
  );
}
