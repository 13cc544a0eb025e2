/*
 * Asks for a phone number and a captcha, has a code sent and opens ResetPassword once the code is
 * proven. usePhoneProof holds the form, the requests and the state of the code sheet; this screen
 * tells it which calls to make and hands its parts to the components that show them.
 */
import { StyleSheet } from 'react-native';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { FormSubmitButton } from '@/forms/form';
import { FormPage } from '@/forms/form/FormPage';
import { useLocalization } from '@/hooks';
import { Box, Text } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { passwordResetProof } from '../api';
import { PhoneProofFields } from '../components/PhoneProofFields';
import { usePhoneProof } from '../usePhoneProof';

/** Proves the phone number of somebody who has forgotten the password. */
export function ForgotPassword({ navigation }: RouteScreenProps<'ForgotPassword'>) {
  const { t } = useLocalization();
  const proof = usePhoneProof({
    calls: passwordResetProof,
    // The params come from the proof and not from the form, so they name the number that the code
    // was sent to, even if the field has changed since.
    onProven: (params) => navigation.navigate('ResetPassword', params),
  });

  return (
    <FormPage>
      <Text variant="body-md" color="text-sec">
        {t('forgot_password_resetPasswordTip')}
      </Text>
      <Box card style={styles.form}>
        <PhoneProofFields {...proof} />
      </Box>
      <FormSubmitButton
        control={proof.control}
        requires={['phoneNumber', 'captcha']}
        loading={proof.isSending}
        onPress={proof.handleSubmit(proof.sendCode)}
      >
        {t('common_confirm')}
      </FormSubmitButton>
      <OTPInputPanel {...proof.codeSheetProps} />
    </FormPage>
  );
}

const styles = StyleSheet.create({ form: { gap: 20 } });
