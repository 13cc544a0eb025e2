/*
 * Draws the code sheet: where the code went, the cells, an error and the resend button. It splits
 * its props in two: what concerns the wording stays here, and the rest goes to `useCodeEntry`,
 * which owns the typed code, verification and the resend lock. The hook hands back the values to
 * draw and the handlers for typing, resending and dismissing, so nothing here decides when a code
 * is submitted.
 */
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '@/i18n/useLocalization';
import { Button } from '@/kit/buttons/Button';
import { PinInput } from '@/kit/inputs/PinInput';
import { ScrollView } from '@/kit/layout/ScrollView';
import { Spinner } from '@/kit/layout/Spinner';
import { BottomSheet } from '@/kit/overlays/BottomSheet';
import { Text } from '@/kit/text/Text';
import { shownPhoneNumber } from './shownPhoneNumber';
import { type CodeEntryOptions, useCodeEntry } from './useCodeEntry';

export interface OTPInputPanelProps<Result> extends CodeEntryOptions<Result> {
  /** Where the code went, as the server tells it: often masked. */
  phoneNum?: string;
  /**
   * Put before the number unless that already contains a plus.
   */
  phoneCode?: string;
  /** The message shows it before the code. */
  optPrefix?: string;
  /**
   * When false, the button is gone and a spinner in its place shows that a code is being verified.
   */
  showResent?: boolean;
}

const NO_BREAK_SPACE = '\u00a0';

/** The sheet in which the code of a text message is typed. Its callers send and verify codes. */
export function OTPInputPanel<Result>({
  phoneNum = '',
  phoneCode,
  optPrefix = '',
  showResent = true,
  ...options
}: OTPInputPanelProps<Result>) {
  const { t } = useLocalization();
  // `cells` is the ref through which the hook returns the focus to the input after a failed code
  // or a sent one.
  const { cells, code, type, errorText, isLoading, secondsLeft, resend, dismiss } =
    useCodeEntry(options);
  // '+65' and '91234567' give '+65 ****4567', while '+65 91234567' gets no second area code.
  const areaCode = phoneCode && !phoneNum.includes('+') ? `${phoneCode} ` : '';
  // The number is masked before the area code is joined on: `shownPhoneNumber` leaves anything
  // with a plus unmasked, so the other order would show it in full. Unbreakable spaces keep the
  // number on one line of the message.
  const sentTo = (areaCode + shownPhoneNumber(phoneNum)).replaceAll(' ', NO_BREAK_SPACE);
  const resendText = t('otp__resent');

  // Closing goes through `dismiss`, which does nothing while a code is being verified. The seconds
  // left both lock the resend button and appear on it.
  return (
    <BottomSheet isOpen={options.show} onClose={dismiss} aboveKeyboard surface="white">
      <ScrollView contentContainerStyle={[styles.content, errorText !== '' && styles.withError]}>
        <View style={styles.texts}>
          <Text variant="heading-sm">{t('apply_guide_otp_title')}</Text>
          <Text variant="body-md" color="text-sec">
            {t('apply_guide_otp_tip1')}{' '}
            <Text variant="body-md" color="text-link">
              {sentTo}
            </Text>
          </Text>
          <Text variant="body-md" color="text-sec">
            {t('apply_guide_otp_tip2')}
          </Text>
          <Text variant="body-md" color="text-ter">
            {optPrefix} -
          </Text>
        </View>
        <PinInput
          ref={cells}
          value={code}
          length={options.length}
          onChangeText={type}
          autoFocus={options.show}
          errorText={errorText}
          textInputProps={{
            autoComplete: 'sms-otp',
            textContentType: 'oneTimeCode',
            accessibilityLabel: t('apply_guide_otp_tip2'),
          }}
        />
        {showResent ? (
          <Button
            variant="text"
            disabled={secondsLeft > 0}
            loading={isLoading}
            onPress={resend}
            style={styles.resend}
          >
            {secondsLeft > 0 ? `${resendText} ${secondsLeft} ` : resendText}
          </Button>
        ) : null}
        {!showResent && isLoading ? <Spinner style={styles.resend} /> : null}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 8, paddingTop: 20, paddingBottom: 48 },
  withError: { paddingBottom: 20 },
  texts: { gap: 8, marginBottom: 24 },
  resend: { alignSelf: 'center', height: 44, marginTop: 12 },
});
