/*
 * Draws the panel that takes a six-digit code, and keeps what has been typed. The host owns the
 * rest and tells it through props: failures, the state of the next code, the wait before another
 * one, and whether a submission is running. useCodeEntry folds those reports and the key presses
 * into one entry through the functions of codeEntry, and hands a complete entry to onSubmit.
 * ResendLink counts down on its own until another code may be asked for.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { CloseLineIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import type { NextCode } from '@/engine/store/slices/threeDSSlice';
import { useCodeSubmission, useLocalization, useSecondsUntil } from '@/hooks';
import { Spinner, Text } from '@/kit';
import { KeyboardMainNumber } from '@/kit/inputs/KeyboardMainNumber';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { FrontArea } from '@/kit/overlays/FrontArea';
import { Scrim } from '@/kit/overlays/Scrim';
import { LiveRegion } from '@/kit/text/LiveRegion';
import { MAX_ATTEMPTS } from '../codes';
import {
  type CodeEntry,
  deleteDigit,
  emptyEntry,
  hearReport,
  isComplete,
  loseNextCode,
  type OtpFailNotice,
  typeDigit,
} from './codeEntry';
import { PinDisplay } from './PinDisplay';
import { usePanelHeight } from './usePanelHeight';

export type { OtpFailNotice } from './codeEntry';

export type OtpLayerProps = {
  /** Where the code went, masked by the server. */
  phoneMask: string | null;
  /** From when another code may be asked for, in epoch milliseconds; at once without it. */
  resendUntil: number | null;
  /** Wrong entries so far. */
  errCount: number;
  /**
   * While it is 'onItsWay', a complete entry isn't submitted and the resend link shows a spinner.
   * A change to 'lost' is passed on to the entry.
   */
  nextCode: NextCode;
  /** Every new record is a report of its own. */
  fail: OtpFailNotice | null;
  /**
   * While true, the layer can't be closed, ignores its keys and offers no resend.
   */
  busy: boolean;
  onClose: () => void;
  /** Given six digits. */
  onSubmit: (code: string) => void;
  onResend: () => void;
  /** The first key was pressed. */
  onInputStart?: () => void;
};

/**
 * Takes the code of a text message on the application's own keypad, above whatever is shown. It
 * neither sends nor judges codes, and closes only when its host takes it away.
 */
export function OtpLayer({
  phoneMask,
  resendUntil,
  errCount,
  nextCode,
  fail,
  busy,
  onClose,
  onSubmit,
  onResend,
  onInputStart,
}: OtpLayerProps) {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const minHeight = usePanelHeight(PANEL_HEIGHT);
  // The entry lives in this component, so it is lost when the host takes the layer away.
  const { entry, type, deleteLast } = useCodeEntry({
    nextCode,
    fail,
    busy,
    onSubmit,
    onInputStart,
  });
  const { digits, isWrong, notice } = entry;

  return (
    <FrontArea aria-modal style={styles.layer}>
      <Scrim onPress={busy ? undefined : onClose} />
      <View style={[styles.panel, { minHeight }]}>
        <View style={styles.header}>
          {!busy && (
            <DimmingPressable accessibilityLabel={t('common_close')} hitSlop={12} onPress={onClose}>
              <CloseLineIcon width={24} color="icon-default" />
            </DimmingPressable>
          )}
        </View>
        <View style={styles.content}>
          <Text variant="heading-sm">{t('threeds_otp_title')}</Text>
          <Text variant="body-md" color="text-sec" style={styles.firstLine}>
            {t('threeds_otp_sent_to', {
              phone: (
                <Text variant="body-md" color="text-link">
                  {phoneMask}
                </Text>
              ),
            })}
          </Text>
          <Text variant="body-md" color="text-sec" style={styles.secondLine}>
            {t('threeds_otp_enter')}
          </Text>
          <PinDisplay value={digits} error={isWrong} />
          <LiveRegion style={styles.message}>
            {(isWrong || notice) && (
              <Text variant="body-md" color="text-error">
                {isWrong ? t(attemptsLeftText(errCount)) : notice}
              </Text>
            )}
          </LiveRegion>
          <ResendLink
            resendUntil={resendUntil}
            busy={busy || nextCode === 'onItsWay'}
            onPress={onResend}
          />
        </View>
        <View style={[styles.keypad, { paddingBottom: bottom + 16 }]}>
          <KeyboardMainNumber
            setValue={type}
            deleteValue={deleteLast}
            hideHot
            layout={{ keyHeight: 50, gap: 3 }}
          />
        </View>
      </View>
    </FrontArea>
  );
}

/**
 * Chooses the text by the attempts left out of MAX_ATTEMPTS, which is 3. An errCount of 1 leaves 2
 * and gives the first text, 2 leaves 1, and 3 or more gives the one without a number. The first
 * text also covers an errCount of 0, in case the report arrives before the count.
 */
function attemptsLeftText(errCount: number) {
  const left = MAX_ATTEMPTS - errCount;
  if (left >= 2) return 'threeds_otp_wrong_2';
  return left === 1 ? 'threeds_otp_wrong_1' : 'threeds_otp_wrong_again';
}

/**
 * Merges three sources into one entry: key presses, failure reports and the fate of the next code.
 * Reports are compared with the last one seen during rendering, not in an effect, so React renders
 * again with the new entry before the outdated one is shown.
 */
function useCodeEntry({
  nextCode,
  fail,
  busy,
  onSubmit,
  onInputStart,
}: Pick<OtpLayerProps, 'nextCode' | 'fail' | 'busy' | 'onSubmit' | 'onInputStart'>) {
  const [entry, setEntry] = useState(emptyEntry);
  // The last report taken in. It is compared by identity, so the same wrong code reported twice
  // needs a new object each time, or the second report goes unnoticed.
  const [heard, setHeard] = useState<OtpFailNotice | null>(null);
  const [lastNextCode, setLastNextCode] = useState(nextCode);
  // A ref, because the first key press has to be remembered without drawing anything again.
  const hasStarted = useRef(false);

  if (fail !== heard) {
    // Must be set along with the entry: otherwise the condition would hold on every render and
    // React would stop with an error about too many renders.
    setHeard(fail);
    // A report that is taken back to null is noted, but leaves the entry as it is.
    if (fail) setEntry((current) => hearReport(current, fail));
  }
  if (nextCode !== lastNextCode) {
    setLastNextCode(nextCode);
    // Acts on the change alone, so digits typed after the loss aren't touched by later renders.
    if (nextCode === 'lost') setEntry(loseNextCode);
  }

  // Six digits wait while another code is on its way, and become due once that has been settled,
  // provided the entry is still complete.
  const isDue = isComplete(entry) && nextCode !== 'onItsWay';
  useCodeSubmission(entry.digits, { isDue, submit: onSubmit });

  // The one way in for keys, so that nothing alters the digits while they are being submitted. It
  // passes a function on to setEntry, so quick presses build on each other and not on an outdated
  // entry.
  const change = (next: (current: CodeEntry) => CodeEntry) => {
    if (!busy) setEntry(next);
  };
  const type = (digit: string) => {
    // Tells the host once for as long as the layer is mounted. A press that is ignored because of
    // busy doesn't count as the first.
    if (!busy && !hasStarted.current) {
      hasStarted.current = true;
      onInputStart?.();
    }
    change((current) => typeDigit(current, digit));
  };
  return { entry, type, deleteLast: () => change(deleteDigit) };
}

type ResendLinkProps = Pick<OtpLayerProps, 'resendUntil' | 'busy'> & { onPress: () => void };

/**
 * Here busy is wider than the layer's own: it also covers a code on its way, when the keypad still
 * works.
 */
function ResendLink({ resendUntil, busy, onPress }: ResendLinkProps) {
  const { t } = useLocalization();
  // Null becomes 0, a moment long past, so that the link is open at once.
  const secondsLeft = useSecondsUntil(resendUntil ?? 0);
  // The countdown and busy each close the link; a resend in progress shows the spinner even with
  // no seconds left.
  const isEnabled = secondsLeft === 0 && !busy;

  return (
    <Pressable
      accessibilityRole="button"
      // A spinner alone has no name to announce.
      accessibilityLabel={busy ? t('threeds_otp_resend') : undefined}
      aria-busy={busy}
      disabled={!isEnabled}
      onPress={onPress}
      style={styles.resend}
    >
      {busy ? (
        <Spinner />
      ) : (
        <Text variant="body-md" color={isEnabled ? 'text-link' : 'text-ter'}>
          {isEnabled ? t('threeds_otp_resend') : t('threeds_otp_resend_in', { sec: secondsLeft })}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * Read when the component renders, so it may stand below it; usePanelHeight turns it into the
 * panel's minimum height, and the content can still make the panel taller.
 */
const PANEL_HEIGHT = 562;

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 10, justifyContent: 'flex-end' },
  panel: {
    borderTopLeftRadius: radius.xs,
    borderTopRightRadius: radius.xs,
    backgroundColor: colors.background.white,
  },
  header: { height: 48, alignItems: 'flex-end', justifyContent: 'center', paddingHorizontal: 16 },
  content: { flexGrow: 1, paddingHorizontal: 16 },
  firstLine: { marginTop: 8 },
  secondLine: { marginTop: 4, marginBottom: 20 },
  // Keeps its place, so that nothing moves under the finger when it speaks.
  message: { minHeight: 24, justifyContent: 'flex-end' },
  resend: { minHeight: 44, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  keypad: { paddingHorizontal: 5, paddingTop: 5, backgroundColor: colors.background.default },
});
