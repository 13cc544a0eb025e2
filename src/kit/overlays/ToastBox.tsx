/*
 * Draws one toast as a box with an optional indicator and text. The same order of precedence,
 * payment, loading, success, picks both the shape and the indicator. The text goes into a live
 * region, and a wait without text gets words that only screen readers meet.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OPAQUE_SCRIM } from '@/design/colors';
import { SuccessIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/i18n/useLocalization';
import { PaymentLoading } from '../display/PaymentLoading';
import { TurningIcon } from '../display/TurningIcon';
import { LiveRegion } from '../text/LiveRegion';
import { Text } from '../text/Text';
import { UnseenText } from '../text/UnseenText';
import type { ToastOptions } from './createToastHost';

export function ToastBox({ toast }: { toast: ToastOptions }) {
  const { width: windowWidth } = useWindowDimensions();
  const { payment, isLoading, isSuccess } = toast;
  // The description shows only when there is no title; the two never appear together.
  const content = toast.title || toast.description;
  // A payment box may take 80% of the window, 312 of 390, while the others stop at a fixed 279.
  const shape = payment
    ? [styles.payment, { maxWidth: windowWidth * 0.8 }]
    : isLoading || isSuccess
      ? styles.block
      : styles.lite;

  // Without text the live region is positioned absolutely, so it adds neither height nor a gap and
  // the indicator stays in the middle.
  return (
    <View style={[styles.box, shape]}>
      {payment ? (
        <PaymentLoading />
      ) : isLoading ? (
        <TurningIcon size={24} color="icon-on-primary" />
      ) : (
        isSuccess && <SuccessIcon width={24} color="icon-on-primary" />
      )}
      {/* What turns stands outside: each of its moves would have the text said again. */}
      <LiveRegion style={!content && StyleSheet.absoluteFill}>
        <ToastContent content={content} />
        {!content && (payment || isLoading) && <SpokenWait isPayment={Boolean(payment)} />}
      </LiveRegion>
    </View>
  );
}

/** What turns or blinks says nothing to those who don't see it. */
function SpokenWait({ isPayment }: { isPayment: boolean }) {
  const { t } = useLocalization();
  return <UnseenText>{t(isPayment ? 'common_Paying' : 'security_loading')}</UnseenText>;
}

function ToastContent({ content }: { content: ToastOptions['title'] }) {
  // A ready-made node, or nothing, passes through as it is; only strings get the toast's text
  // style.
  if (typeof content !== 'string') return content;
  // An empty string would otherwise leave an empty line of text in the box.
  if (!content) return null;
  return (
    <Text variant="body-md" color="text-on-primary" textAlign="center">
      {content}
    </Text>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: OPAQUE_SCRIM,
  },
  payment: { borderRadius: 16, padding: 16, gap: 8, minWidth: 100, minHeight: 100 },
  block: {
    borderRadius: 12,
    padding: 16,
    gap: 8,
    minWidth: 88,
    minHeight: 88,
    maxWidth: 279,
  },
  lite: {
    borderRadius: 12,
    paddingHorizontal: 20,
    paddingVertical: 16,
    minHeight: 52,
    maxWidth: 279,
  },
});
