/*
 * Lists the ways to pay an amount: a PayNow row, a row for the account, or an offer to open an
 * account when neither can be used. What is known comes from `methods`, which the parent has
 * already worked out for the amount, so the rows only read its flags. Ways that are known are
 * drawn at once, while a spinner or a retry block below them stands for the rest. A press that
 * leads elsewhere closes the sheet first and then calls the parent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import { TessaryIcon } from '@/features/account/offers/TessaryIcon';
import { UnopenedAccount } from '@/features/account/offers/UnopenedAccount';
import { useLocalization } from '@/hooks';
import {
  BottomSheet,
  Button,
  ChevronRightIcon,
  Divider,
  HStack,
  ScrollView,
  Spinner,
  Text,
  VStack,
} from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { LoadFailedBlock } from '@/kit/display/LoadFailedBlock';
import { cardSurface } from '@/kit/layout/cardSurface';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { PayNowMark } from '@/money/pay-now/PayNowMark';
import { OutstandingNote } from './OutstandingNote';
import type { RepaymentMethods } from './useRepaymentMethods';

/**
 * The amount is no prop, because its comparison with balance and debt is already part of
 * `methods`. `card` serves here for its currency alone.
 */
type MethodSheetProps = {
  isOpen: boolean;
  onClose: () => void;
  card: CreditCardRecord;
  methods: RepaymentMethods;
  onPayNow: () => void;
  onAccount: () => void;
  onTopUp: () => void;
};

/** The ways to pay the amount that was chosen. */
export function MethodSheet({ isOpen, onClose, methods, ...props }: MethodSheetProps) {
  const { t } = useLocalization();
  const { load, payNow, account } = methods;
  const isKnown = !load.isLoading && !load.hasFailed;
  // Stays false while loading and after a failure, so nobody is told to open an account just
  // because the answer is late. A PayNow that is out of service counts as missing: its veiled row
  // and the offer then stand together.
  const lacksAll = isKnown && !payNow?.isInService && methods.lacksAccount;
  // Compares with undefined, since a balance of 0 is a known balance. After a load that went well
  // this may still be true, but then neither the spinner nor the retry block shows, as both also
  // ask for the state of `load`.
  const lacksWays = !payNow || account?.balance === undefined;

  return (
    <BottomSheet isOpen={isOpen} onClose={onClose} title={t('repayment_choose_repay_method')}>
      <ScrollView contentContainerStyle={styles.methods}>
        {payNow && (
          <PayNowRow isInService={payNow.isInService} onPress={leaving(onClose, props.onPayNow)} />
        )}
        {account && <AccountRow methods={methods} onClose={onClose} {...props} />}
        {lacksAll && (
          <View style={styles.method}>
            <UnopenedAccount currency={currencyOf(props.card)} onLeave={onClose} />
          </View>
        )}
        <OutstandingNote methods={methods} color="text-sec" />
        {lacksWays && load.isLoading && <Spinner />}
        {lacksWays && load.hasFailed && <LoadFailedBlock onRetry={load.refresh} />}
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * Closing makes the parent forget the amount it had fixed. `go` still pays that amount, because it
 * is a closure of the render in which the row was drawn and keeps the value from there.
 */
const leaving = (close: () => void, go: () => void) => () => {
  close();
  go();
};

type PayNowRowProps = { isInService: boolean; onPress: () => void };

/**
 * Out of service, the row stays visible under a dark veil and cannot be pressed, so the customer
 * sees that the way exists.
 */
function PayNowRow({ isInService, onPress }: PayNowRowProps) {
  const { t } = useLocalization();
  return (
    <DimmingPressable disabled={!isInService} onPress={onPress} style={styles.method}>
      <MethodHead mark={<PayNowMark />} note={t('repayment_scan_qr_bank')} />
      {!isInService && <View style={styles.veil} />}
    </DimmingPressable>
  );
}

type AccountRowProps = Omit<MethodSheetProps, 'isOpen' | 'onPayNow'>;

function AccountRow({ card, methods, onClose, onAccount, onTopUp }: AccountRowProps) {
  const { t } = useLocalization();
  const { balance, exceedsOutstanding, balanceShort } = methods;
  // If the amount is more than what is owed or more than the balance, a press on the row just
  // closes the sheet and leads back to the form. With 50 to pay, a balance of 50 goes on to the
  // payment, while 20 shows the warning and the top-up button.
  const isPossible = !exceedsOutstanding && !balanceShort;
  return (
    <View style={[styles.method, exceedsOutstanding && styles.dimmed]}>
      <DimmingPressable onPress={isPossible ? leaving(onClose, onAccount) : onClose}>
        <MethodHead
          mark={<TessaryIcon type="tessary" isFlushLeft />}
          note={t('repayment_use_your_to_repay')}
          warning={balanceShort ? t('repayment_insufficient_balance') : undefined}
        />
      </DimmingPressable>
      <Divider />
      <HStack style={styles.balance}>
        <Text variant="body-sm" color="text-sec">
          {t('repayment_available_amount')}
        </Text>
        <KnownAmount value={balance} currency={currencyOf(card)} variant="subtitle-sm" />
        {balanceShort && (
          <Button
            variant="secondary"
            size="sm"
            onPress={leaving(onClose, onTopUp)}
            style={styles.topUp}
          >
            {t('va_topup')}
          </Button>
        )}
      </HStack>
    </View>
  );
}

type MethodHeadProps = { mark: ReactNode; note: string; warning?: string };

/**
 * The warning fills the room beside the mark and is aligned right; without one the mark stands
 * there alone.
 */
function MethodHead({ mark, note, warning }: MethodHeadProps) {
  const { t } = useLocalization();
  return (
    <HStack style={styles.head}>
      <VStack style={styles.texts}>
        <HStack style={styles.title}>
          {mark}
          {warning && (
            <Text variant="body-sm" color="text-error" textAlign="right" style={styles.warning}>
              {warning}
            </Text>
          )}
        </HStack>
        <Text variant="body-sm" color="text-success">
          {t('repayment_credited_real_time')}
        </Text>
        <Text variant="body-sm" color="text-sec">
          {note}
        </Text>
      </VStack>
      <ChevronRightIcon width={16} color="icon-default" />
    </HStack>
  );
}

/**
 * `overflow: 'hidden'` on `method` cuts the veil off at the edge of the row. The veil is
 * positioned absolutely, so it covers the padding too and does not take part in the gaps.
 */
const styles = StyleSheet.create({
  methods: { gap: 12, paddingHorizontal: 8, paddingBottom: 24 },
  method: { ...cardSurface, overflow: 'hidden', gap: 12, padding: 16 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.3)' },
  dimmed: { opacity: 0.4 },
  head: { alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  title: { alignItems: 'center', gap: 8 },
  warning: { flex: 1 },
  balance: { alignItems: 'center', gap: 8 },
  topUp: { marginLeft: 'auto' },
});
