/*
 * Collects a phone number, a captcha and the consent, and moves on to SetPassword once the code
 * sent to that number has been checked. usePhoneProof owns the form, the sending and the code
 * sheet, while this screen adds the consent and the tracking. A press on the button goes through
 * submit, which validates the form, then goOn, which looks at the consent, and then sendCode. The
 * navigation waits for onProven.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AgreementCheckbox } from '@/forms/agreements/AgreementCheckbox';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { FormSubmitButton } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { Box, Text, VStack } from '@/kit';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { trackLegalAgreement } from '@/tracking/trackLegalAgreement';
import { usePageView } from '@/tracking/usePageView';
import { registrationProof } from '../api';
import { useIsAreaCodeTyped } from '../components/PhoneField';
import { PhoneProofFields } from '../components/PhoneProofFields';
import { SignInPage } from '../components/SignInPage';
import { trackAuth, trackFormSubmit } from '../trackAuth';
import { usePhoneProof } from '../usePhoneProof';
import { useRegisterAgreements } from '../useRegisterAgreements';

/** The first step of a new customer: a phone number, proven, and the consent to the agreements. */
export function Signup({ navigation }: RouteScreenProps<'SignUp'>) {
  const { t } = useLocalization();
  const isAreaCodeTyped = useIsAreaCodeTyped();
  const { consentParams, openAgreement } = useRegisterAgreements();
  const [hasConsented, setConsented] = useState(false);
  const consentBox = useRef<ShakeHandle>(null);
  // With isAreaCodeTyped true, '65' is written into the form each time its values are read for a
  // request, so 81234567 goes out with area 65. With undefined, the form's own area code counts.
  const proof = usePhoneProof({
    calls: registrationProof,
    onlyAreaCode: isAreaCodeTyped ? '65' : undefined,
    // The number and area are those that the code was sent to, even if the form has changed since.
    // The proof's captcha is left behind, as it is empty by now.
    onProven: ({ checkCredentials, phoneNumber, areaCode }) =>
      navigation.navigate('SetPassword', { checkCredentials, phoneNumber, areaCode }),
  });

  usePageView(trackAuth, 'authEntryPageView', () => ({ journey_type: 'register' }));
  usePageView(trackLegalAgreement, 'consentCheckboxView', () => ({
    default_checked: false,
    is_required: true,
    ...consentParams,
  }));

  const changeConsent = (checked: boolean) => {
    // The box tells its first state too, which is no click.
    if (checked === hasConsented) return;
    setConsented(checked);
    // hasConsented still has the value of the current render here, because setConsented shows only
    // in the next one. That makes it the state before the click.
    trackLegalAgreement('consentCheckboxCheckboxClick', {
      checked,
      previous_checked: hasConsented,
      ...consentParams,
    });
  };

  const goOn = () => {
    // The form has passed validation by now, so a press with a bad number neither shakes the box
    // nor reports a block.
    if (!hasConsented) {
      const block_reason = 'AGREEMENT_REQUIRED';
      trackLegalAgreement('consentCheckboxSubmitBlocked', { block_reason, ...consentParams });
      consentBox.current?.shake();
      return;
    }
    // A press during a sending stops before the two events below, so they count once for each code
    // asked for.
    if (proof.isSending) return;
    trackLegalAgreement('agreementConfirmClickConfirm', { checked: true, ...consentParams });
    trackFormSubmit('register', true);
    return proof.sendCode();
  };
  // handleSubmit returns a function, hence the call at the end. It runs goOn for a valid form and
  // the second callback for an invalid one, so a missing consent is tracked as a block and not as
  // an invalid form.
  const submit = () => proof.handleSubmit(goOn, () => trackFormSubmit('register', false))();

  return (
    <SignInPage hasHeader>
      <Box card style={styles.form}>
        <VStack style={styles.titles}>
          <Text variant="heading-md">{t('signup__title')}</Text>
          <Text variant="body-md" color="text-sec">
            {t('signup__tip')}
          </Text>
        </VStack>
        <PhoneProofFields {...proof} isAreaDisabled />
      </Box>
      <AgreementCheckbox
        isBusy={proof.isSending}
        shakeAnimationRef={consentBox}
        onChange={changeConsent}
        onPressTerms={() => openAgreement('terms')}
        onPressPrivacy={() => openAgreement('privacy')}
      />
      <FormSubmitButton
        control={proof.control}
        requires={['phoneNumber', 'captcha']}
        loading={proof.isSending}
        onPress={submit}
      >
        {t('common_next')}
      </FormSubmitButton>
      <OTPInputPanel {...proof.codeSheetProps} />
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  form: { gap: 20 },
  titles: { gap: 4 },
});
