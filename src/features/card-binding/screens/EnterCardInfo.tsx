/*
 * Takes a card number and links the card in one of two ways. With "threeds" as origin, the number
 * goes to the enrolment, whose layer is drawn at the end of the page. Otherwise a code is sent for
 * the number, and the code sheet passes what is typed to the linking request. Both ways end by
 * replacing this screen with KYCSuccessfully, so going back doesn't return to the form. Consent
 * and a valid number are checked before either starts.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { replaceScreen } from '@/engine/navigation/navigationRef';
import { creditCardVerify } from '@/engine/utilities/creditCardVerify';
import { StandaloneEnrollOtp } from '@/features/three-ds/offers/StandaloneEnrollOtp';
import { useAddCardEnroll } from '@/features/three-ds/offers/useAddCardEnroll';
import { AgreementCheckbox } from '@/forms/agreements/AgreementCheckbox';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { FormInput, FormSubmitButton, useAppForm } from '@/forms/form';
import { FormPage } from '@/forms/form/FormPage';
import {
  useLocalization,
  useOtpSession,
  useOutcome,
  useRefreshOperations,
  useRequestToast,
  useSubmit,
} from '@/hooks';
import { Box, Text, useToast } from '@/kit';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { hasNumber } from '@/services/shared-data/hasNumber';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import { bindCard, sendBindingCode } from '../api';

/** 19 digits, and the spaces between them in a number that is pasted. */
const LONGEST_NUMBER = 23;

/** Links a card by its number and a code that goes to the phone it is registered with. */
export function EnterCardInfo({ route }: RouteScreenProps<'EnterCardInfo'>) {
  const { from, enrollSource, product } = route.params ?? {};
  const isEnrolling = from === 'threeds';
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { refreshData } = useRefreshOperations();
  const { settle } = useOutcome();
  const toast = useToast();
  const consentBox = useRef<ShakeHandle>(null);
  // A ref will do, since the consent is read when the button is pressed and nothing drawn here
  // depends on it.
  const hasConsent = useRef(false);
  const { control, getValues, handleSubmit } = useAppForm({ defaultValues: { cardNo: '' } });

  useEnrollmentNotice(isEnrolling, enrollSource);
  // The origin is handed on only for the outcome "enrolled". After another outcome the result page
  // gets no origin and shows its plain success.
  const enrollment = useAddCardEnroll((outcome, cardNo) =>
    replaceScreen(route.key, 'KYCSuccessfully', {
      cardNo,
      ...(outcome === 'enrolled' && { from: 'threeds' }),
    }),
  );
  // The number is read from the form when the code is asked for, not when the screen is drawn.
  const code = useOtpSession(() => sendBindingCode(post, getValues('cardNo')));

  /** Gives the card's number once it is linked. */
  const link = async (otp: string) => {
    const { session } = code;
    if (!session) return undefined;
    // The request's own answer isn't the only evidence: isMade fetches the card list afresh and
    // looks for the session's number in it.
    await settle({
      send: () => bindCard(post, session, otp),
      isMade: async () => {
        const { cardList } = await refreshData('creditCardList');
        return cardList.some(hasNumber(session.cardNo));
      },
    });
    // The session's number is the one that was linked; the field's value isn't consulted again.
    return session.cardNo;
  };

  // The origin decides here which way is taken, and isBusy covers both: it drives the checkbox as
  // well as the button.
  const { isBusy, submit } = useSubmit(async ({ cardNo }: { cardNo: string }) => {
    if (!isEnrolling) return code.start();
    Keyboard.dismiss();
    await enrollment.start(cardNo);
  });

  // The order matters: without consent the box shakes and the number isn't judged yet, so the
  // customer gets one complaint at a time.
  const confirm = async (values: { cardNo: string }) => {
    if (!hasConsent.current) consentBox.current?.shake();
    else if (!creditCardVerify(values.cardNo)) toast.show({ title: t('kyc_card_num_rule') });
    else {
      // The complaint about the number before would lie over the code sheet.
      toast.closeAll();
      await submit(values);
    }
  };

  return (
    <FormPage>
      <Text color="text-sec">{t('kyc_caid_info_tip')}</Text>
      <Box card style={styles.card}>
        <FormInput
          control={control}
          name="cardNo"
          label={t('card_information')}
          placeholder={t('kyc_card_number')}
          keyboardType="number-pad"
          maxLength={LONGEST_NUMBER}
          stripSpaces
          autoComplete="off"
          importantForAutofill="no"
        />
      </Box>
      <AgreementCheckbox
        isBusy={isBusy}
        shakeAnimationRef={consentBox}
        onChange={(isChecked) => {
          hasConsent.current = isChecked;
        }}
      />
      <FormSubmitButton
        control={control}
        requires={['cardNo']}
        loading={isBusy}
        onPress={handleSubmit(confirm)}
      >
        {t('common_confirm')}
      </FormSubmitButton>
      <OTPInputPanel
        {...code.panelProps}
        onSubmit={link}
        onOk={(cardNo) => replaceScreen(route.key, 'KYCSuccessfully', { from, product, cardNo })}
      />
      <StandaloneEnrollOtp layer={enrollment.layer} />
    </FormPage>
  );
}

/** Tells those who wanted biometrics why they are asked for a card. */
function useEnrollmentNotice(isEnrolling: boolean, enrollSource?: string): void {
  const { t } = useLocalization();
  const toast = useToast();

  // As an effect event, this reads the current values although the effect below has no
  // dependencies and runs on mount alone. The notice therefore isn't repeated when the screen
  // regains focus.
  const tell = useEffectEvent(() => {
    if (isEnrolling) toast.show({ title: t('threeds_enroll_add_card_first') });
  });
  useEffect(() => tell(), []);

  // Unlike the notice, the page view is counted at each focus. Without useCallback the effect
  // would have a new function at every render, and each render in focus would count as another
  // view.
  useFocusEffect(
    useCallback(() => {
      if (!isEnrolling) return;
      trackThreeDSOob('cardBindingPageView', { enroll_source: enrollSource, from: 'threeds' });
    }, [isEnrolling, enrollSource]),
  );
}

const styles = StyleSheet.create({ card: { paddingVertical: 16 } });
