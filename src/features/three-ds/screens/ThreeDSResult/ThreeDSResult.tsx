/*
 * Draws the result page from what useThreeDSResult returns: the outcome, the facts of the payment
 * for some kinds, and buttons that lead on. The hook holds the state and the actions, and the
 * components here only choose what to show and pass presses back to it. The help dialog and the
 * invitation lie over the page, which takes no touches while either is open. Wording comes from
 * the payment once it is settled and otherwise from the look of the result kind.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, resolveColor } from '@/design/colors';
import { Ionicons } from '@/design/icons/iconFonts';
import { radius } from '@/design/spacing';
import type { ChallengeDetail } from '@/engine/store/records/challengeRecords';
import { ResultBlock } from '@/forms/results/ResultBlock';
import { useLocalization } from '@/hooks';
import { Button, Container, HeaderButton, MainButton, Text, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { TouchArea } from '@/platform/touchArea';
import { InfoRow } from '../../components/InfoRow';
import { maskedCard } from '../../components/maskedCard';
import { ResultDialog } from '../../components/ResultDialog';
import type { ResultKind } from './resultKinds';
import { useThreeDSResult } from './useThreeDSResult';

export type ThreeDSResultParams = {
  /** 'approved' unless told. */
  kind?: ResultKind;
};

/**
 * The parts below take their props from the return value of the hook, so a field that changes
 * there shows up here as a type error.
 */
type Result = ReturnType<typeof useThreeDSResult>;

/** Tells how the approval of an online payment ended, and leads back to the merchant. */
export function ThreeDSResult(props: RouteScreenProps<'ThreeDSResult'>) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const result = useThreeDSResult(props);
  const { look, detail, finish, help, invitation } = result;
  // While the record still says PENDING, its display text is not taken for an outcome. An approved
  // page with such a record shows 'threeds_approved_title', and after a settled record arrives it
  // shows that record's title. An empty title or description falls back to the page's own text as
  // well.
  const display = detail?.status === 'PENDING' ? undefined : detail?.display;

  // The two dialogs stand beside TouchArea and not within it, because its isActive turns false as
  // soon as one of them opens.
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <TouchArea isActive={!help.isOpen && !invitation.isOpen} style={styles.below}>
        <Container
          scroll
          contentContainerStyle={styles.content}
          header={
            <View style={styles.header}>
              <HeaderButton
                side="left"
                icon={
                  <Ionicons name="chevron-back" size={24} color={resolveColor('icon-default')} />
                }
                accessibilityLabel={t('threeds_btn_ok')}
                onPress={finish}
              />
            </View>
          }
          footer={<WaysOn {...result} />}
        >
          <ResultBlock
            status={look.badge}
            title={display?.title || t(look.title)}
            titleSub={display?.desc || t(look.description)}
          />
          {look.hasFacts && detail && <PaymentFacts detail={detail} />}
        </Container>
      </TouchArea>
      <HelpDialog {...help} />
      <Invitation {...invitation} />
    </View>
  );
}

/**
 * Shown only for looks with hasFacts, and only once there is a detail. A currency of null is
 * handed on as undefined.
 */
function PaymentFacts({ detail }: { detail: ChallengeDetail }) {
  const { t } = useLocalization();
  const { merchantName, amount, currency, cardLast4 } = detail;
  return (
    <View style={styles.facts}>
      <InfoRow label={t('threeds_label_merchant')} value={merchantName} />
      <InfoRow
        label={t('threeds_label_amount')}
        value={
          <KnownAmount
            value={amount}
            currency={currency ?? undefined}
            variant="body-md"
            fontWeight="500"
          />
        }
      />
      <InfoRow label={t('threeds_label_card')} value={maskedCard(cardLast4)} last />
    </View>
  );
}

/**
 * Chooses the buttons by look and address. With offersHelp the first button opens the help dialog,
 * and the merchant comes second if there is an address. Otherwise the merchant comes first and
 * finish second, or finish stands alone as OK when there is no address.
 */
function WaysOn({ look, merchantUrl, secondsToReturn, finish, returnToMerchant, help }: Result) {
  const { t } = useLocalization();
  const returnLabel = t('threeds_btn_back_merchant');

  if (look.offersHelp) {
    return (
      <VStack style={styles.ways}>
        <MainButton onPress={help.open}>{t('threeds_btn_contact_cs')}</MainButton>
        {merchantUrl && (
          <Button variant="text" onPress={returnToMerchant}>
            {returnLabel}
          </Button>
        )}
      </VStack>
    );
  }
  // With an address and 2 seconds left the main button reads as the return with sec 2. When
  // secondsToReturn is undefined, because nothing is counted, it has the plain label. Zero does
  // not occur, as the countdown goes from 1 straight to 'due'. Pressing the button during the
  // countdown returns at once.
  return (
    <VStack style={styles.ways}>
      <MainButton onPress={merchantUrl ? returnToMerchant : finish}>
        {!merchantUrl
          ? t('threeds_btn_ok')
          : secondsToReturn
            ? t('threeds_btn_back_merchant_sec', { sec: secondsToReturn })
            : returnLabel}
      </MainButton>
      {merchantUrl && (
        <Button variant="text" onPress={finish}>
          {t('threeds_btn_done')}
        </Button>
      )}
    </VStack>
  );
}

/**
 * Calling leaves the dialog open, so the customer still finds the number and the other way on
 * after the call. The contact page closes it.
 */
function HelpDialog({ hotline, isOpen, close, call, openContactPage }: Result['help']) {
  const { t } = useLocalization();
  return (
    <ResultDialog
      inline
      visible={isOpen}
      title={t('threeds_cs_title')}
      onClose={close}
      stacked
      actions={[
        { label: t('threeds_cs_call'), variant: 'primary', onPress: call },
        { label: t('threeds_cs_more'), variant: 'secondary', onPress: openContactPage },
      ]}
    >
      <Text variant="heading-md" color="text-link" textAlign="center">
        {hotline}
      </Text>
    </ResultDialog>
  );
}

/**
 * Both ways of refusing go through skip, and the word passed tells the reports which one it was:
 * 'close' for the dialog's own closing, 'cancel' for the button.
 */
function Invitation({ isOpen, accept, skip }: Result['invitation']) {
  const { t } = useLocalization();
  return (
    <ResultDialog
      inline
      visible={isOpen}
      title={t('threeds_bio_enable_title')}
      onClose={() => skip('close')}
      actions={[
        { label: t('threeds_btn_cancel'), variant: 'secondary', onPress: () => skip('cancel') },
        { label: t('threeds_bio_enable_ok'), variant: 'primary', onPress: accept },
      ]}
    >
      <Text variant="body-md" textAlign="center">
        {t('threeds_bio_enable_content')}
      </Text>
    </ResultDialog>
  );
}

/**
 * The page fills the screen and takes the top inset as padding where it is rendered, so the
 * header's 44 points begin below the status bar.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.white },
  below: { flex: 1 },
  header: { height: 44, justifyContent: 'center', paddingHorizontal: 16 },
  // The outcome has margins of its own.
  content: { paddingTop: 40 },
  facts: {
    marginTop: 8,
    marginBottom: 24,
    paddingHorizontal: 16,
    borderRadius: radius.xs,
    backgroundColor: colors.background.default,
  },
  ways: { gap: 12, padding: 16, alignItems: 'center' },
});
