/*
 * Draws the sheet over the current screen and leaves the decisions to useThreeDSSheet, whose one
 * result feeds all parts. Its stage chooses between a spinner, a failed load with a retry, and the
 * payment with its two answers. Presses go back to the handlers of the hook, which change the
 * state that is drawn next. The code layer and the dialog lie above the panel within the same
 * front area, and the panel takes no touches while either is up.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { CloseLineIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import type { ChallengeDetail } from '@/engine/store/records/challengeRecords';
import { useLocalization } from '@/hooks';
import { HStack, MainButton, Spinner, Text, VStack } from '@/kit';
import { TextTime } from '@/kit/display/TextTime';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { FrontArea } from '@/kit/overlays/FrontArea';
import { Scrim } from '@/kit/overlays/Scrim';
import { TouchArea } from '@/platform/touchArea';
import { InfoRow } from '../../components/InfoRow';
import { maskedCard } from '../../components/maskedCard';
import { OtpLayer } from '../../components/OtpLayer';
import { usePanelHeight } from '../../components/usePanelHeight';
import { CountdownBanner } from './CountdownBanner';
import { SheetAmount } from './SheetAmount';
import { ThreeDSDialogHost } from './ThreeDSDialogHost';
import { useThreeDSSheet } from './useThreeDSSheet';
import { VerifyingArea } from './VerifyingArea';

/**
 * Taken from the hook, so the parts below follow whatever it returns without a second list of
 * props.
 */
type Sheet = ReturnType<typeof useThreeDSSheet>;

/** Asks the cardholder to approve or reject an online payment, above whatever is shown. */
export function ThreeDSSheet(props: RouteScreenProps<'ThreeDSSheet'>) {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const minHeight = usePanelHeight(SHEET_HEIGHT);
  const sheet = useThreeDSSheet(props);
  const { threeDS, stage, motion, codeLayer } = sheet;
  // What remains are the stages with a payment that isn't settled, including the one whose time is
  // up, so the countdown stays visible there.
  const isAnswerable = stage !== 'loading' && stage !== 'loadFailed' && stage !== 'settled';

  // The code layer is keyed by the payment: another challengeId mounts a new layer, so digits
  // typed for one payment can't remain for the next.
  return (
    <FrontArea aria-modal style={styles.screen}>
      <Animated.View style={[StyleSheet.absoluteFill, motion.fade]}>
        <Scrim />
      </Animated.View>
      <TouchArea isActive={!codeLayer && !sheet.dialog}>
        <Animated.View style={[styles.sheet, { minHeight, paddingBottom: bottom }, motion.slide]}>
          <View style={styles.header}>
            <DimmingPressable
              accessibilityLabel={t('common_close')}
              hitSlop={12}
              onPress={sheet.close}
            >
              <CloseLineIcon width={24} color="icon-default" />
            </DimmingPressable>
          </View>
          {threeDS.detail && isAnswerable && <CountdownBanner anchor={threeDS.remaining} />}
          <SheetBody {...sheet} />
        </Animated.View>
      </TouchArea>
      {codeLayer && <OtpLayer key={threeDS.challengeId} {...codeLayer} />}
      <ThreeDSDialogHost dialog={sheet.dialog} />
    </FrontArea>
  );
}

function SheetBody(sheet: Sheet) {
  const { t } = useLocalization();
  const { stage, threeDS, retryLoad } = sheet;

  // The stage is looked at before the detail, so a failed or running load shows as such even if a
  // detail is held. Retry needs a challengeId, as without one there is nothing to ask for.
  if (stage === 'loadFailed') {
    return (
      <VStack style={styles.middle}>
        <Text variant="body-md" color="text-error" textAlign="center">
          {t('threeds_load_failed')}
        </Text>
        <MainButton disabled={!threeDS.challengeId} onPress={retryLoad}>
          {t('threeds_btn_retry')}
        </MainButton>
      </VStack>
    );
  }
  if (stage === 'loading') {
    return (
      <VStack style={styles.middle}>
        <Spinner />
      </VStack>
    );
  }
  // A settled payment may have no detail, and then the panel stays empty.
  if (!threeDS.detail) return null;
  // Only the facts give way to the biometric notice. The amount stays, so the customer sees what
  // the touch will approve.
  return (
    <>
      <View style={styles.body}>
        <SheetAmount detail={threeDS.detail} />
        {threeDS.view === 'bio' ? <VerifyingArea /> : <PaymentFacts detail={threeDS.detail} />}
      </View>
      <Decision {...sheet} />
    </>
  );
}

function PaymentFacts({ detail }: { detail: ChallengeDetail }) {
  const { t } = useLocalization();
  const { cardLast4, createTime } = detail;
  return (
    <View style={styles.facts}>
      <InfoRow label={t('threeds_label_card')} value={maskedCard(cardLast4)} />
      <InfoRow
        label={t('threeds_label_time')}
        value={<TextTime value={createTime} format="YYYY-MM-DD HH:mm:ss" variant="body-md" />}
        last
      />
    </View>
  );
}

function Decision({ stage, threeDS, isTimeUp, isSeen, isSendingCode, confirm, reject }: Sheet) {
  const { t } = useLocalization();
  // A payment has to have been seen before it can be answered. Otherwise a tap meant for the one
  // before could hit a payment that has just taken its place.
  const isOpen = stage === 'open' && isSeen;
  // Not the opposite of isOpen: while the prompt is read the payment is still pending, so “Reject”
  // can't be pressed but keeps its link colour. It turns pale for a payment that is unseen, out of
  // time or no longer pending.
  const isPale = !isSeen || isTimeUp || threeDS.status !== 'pending';

  return (
    <VStack style={styles.decision}>
      <MainButton disabled={!isOpen} loading={isSendingCode} onPress={confirm}>
        {t('threeds_btn_confirm')}
      </MainButton>
      <HStack style={styles.rejection}>
        <Text variant="body-md" color="text-sec">
          {t('threeds_reject_hint').trim()}
        </Text>
        <DimmingPressable disabled={!isOpen} hitSlop={12} onPress={reject}>
          <Text variant="body-md" color={isPale ? 'text-disabled' : 'text-link'}>
            {t('threeds_btn_reject')}
          </Text>
        </DimmingPressable>
      </HStack>
    </VStack>
  );
}

/**
 * A least height, passed through usePanelHeight first; longer content makes the sheet taller.
 */
const SHEET_HEIGHT = 580;

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    borderTopLeftRadius: radius.xs,
    borderTopRightRadius: radius.xs,
    overflow: 'hidden',
    backgroundColor: colors.background.white,
  },
  header: { height: 48, alignItems: 'flex-end', justifyContent: 'center', paddingHorizontal: 16 },
  middle: { flexGrow: 1, justifyContent: 'center', gap: 24, padding: 16 },
  body: { flexGrow: 1, paddingHorizontal: 16 },
  facts: {
    paddingHorizontal: 16,
    borderRadius: radius.xs,
    backgroundColor: colors.background.default,
  },
  decision: { gap: 16, paddingHorizontal: 16, paddingTop: 24, paddingBottom: 24 },
  rejection: { justifyContent: 'center', gap: 4 },
});
