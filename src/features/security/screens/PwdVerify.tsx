/*
 * Draws one page for the steps of the payment password pad. The hook usePaymentPasswordPad holds
 * the state and reacts to input, while padStep turns that state into texts, so the page changes
 * with the pad and not with the route. Typing goes out through fieldProps, and the new pad comes
 * back by a render.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { typography } from '@/design/typography';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { FormPinField } from '@/forms/form';
import { AboveKeypad } from '@/forms/form/AboveKeypad';
import { useHeaderBack, useLocalization } from '@/hooks';
import { Container, kPagepad, Text, VStack } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { useRefusalReason } from '@/kit/overlays/useFailureReason';
import { LiveRegion } from '@/kit/text/LiveRegion';
import { padStep } from '../padMachine';
import { usePaymentPasswordPad } from '../usePaymentPasswordPad';

/**
 * Both the line limit of Subtitle and the height kept free in the styles come from this number, so
 * they change together.
 */
const SUBTITLE_LINES = 2;

/** Takes the payment password wherever it isn't a payment that asks for it. */
export function PwdVerify(props: RouteScreenProps<'PwdVerify'>) {
  const { t } = useLocalization();
  const { pad, goBack, fieldProps, codeSheetProps } = usePaymentPasswordPad(props);
  const { asksFor, heading, subtitle } = padStep(pad);
  // The header's back button tells the pad first, and the route is popped only if the pad orders
  // 'leave'.
  useHeaderBack(goBack);

  // The key remounts WrongPassword when the count goes from 1 to 2, so its hook starts afresh for
  // the second refusal. At 0 the plain subtitle stands there.
  return (
    <Container gutter={false} safeAreaBottom style={styles.page}>
      <AboveKeypad>
        <VStack style={styles.texts}>
          <Text variant="heading-sm" textAlign="center">
            {t(heading)}
          </Text>
          <LiveRegion style={styles.subtitle}>
            {pad.wrongAttempts ? (
              <WrongPassword key={pad.wrongAttempts} subtitle={t(subtitle)} />
            ) : (
              <Subtitle>{t(subtitle)}</Subtitle>
            )}
          </LiveRegion>
        </VStack>
      </AboveKeypad>
      <View aria-busy={pad.isBusy} style={[styles.pad, pad.isBusy && styles.still]}>
        <FormPinField
          {...fieldProps}
          passwordInconsistencyFlag={pad.isMismatch}
          errNumber={pad.wrongAttempts}
          hideForget={asksFor !== 'current'}
        />
      </View>
      <OTPInputPanel {...codeSheetProps} />
    </Container>
  );
}

function Subtitle({ children }: { children: string }) {
  return (
    <Text variant="body-md" color="text-sec" textAlign="center" numberOfLines={SUBTITLE_LINES}>
      {children}
    </Text>
  );
}

/** Says why, where the server does. A toast would cover the way to a new password. */
function WrongPassword({ subtitle }: { subtitle: string }) {
  const reason = useRefusalReason();
  // Without a reason the customer still reads what to type.
  if (!reason) return <Subtitle>{subtitle}</Subtitle>;
  // Has no line limit, unlike Subtitle, so a long reason can be read in full.
  return (
    <Text variant="body-md" color="text-error" textAlign="center">
      {reason}
    </Text>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.white },
  texts: { gap: 8, paddingHorizontal: kPagepad, paddingVertical: 24 },
  // The cells stay where they are from step to step.
  subtitle: { minHeight: SUBTITLE_LINES * typography['body-md'].lineHeight },
  pad: { flexGrow: 1 },
  still: { pointerEvents: 'none' },
});
