/*
 * Shows a card's spending ring, payment date, amounts, repayment button and instalment entry. It
 * asks for the card's figures itself and shows a placeholder, or a page to retry from, until the
 * record has a cycleDay. After that the parts read from the card record and from the account entry
 * in the store under the card's currency. The load of that account belongs to the caller and is
 * passed in, so a failure can be shown in place of the ring while the rest of the card stays
 * usable.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { isActivated } from '@/engine/configuration/cardActivation';
import { isUserFrozen } from '@/engine/configuration/cardBlockFlag';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { type CreditCardRecord, currencyOf, isIssued } from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { readDate } from '@/engine/utilities/readDate';
import { today } from '@/engine/utilities/singaporeClock';
import { type Load, useLoad, useLocalization } from '@/hooks';
import {
  Box,
  Button,
  ChevronRightIcon,
  HStack,
  Notification,
  Pressable,
  Skeleton,
  SkeletonText,
  Text,
  View,
  VStack,
} from '@/kit';
import { getCurrencySymbol } from '@/kit/display/currencyObj';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import { LoadFailedBlock } from '@/kit/display/LoadFailedBlock';
import { TextTime } from '@/kit/display/TextTime';
import { openAccount } from '@/money/openAccount';
import { completeSelectedCard } from '@/services/shared-data/cardData';
import { useNeedsTopUp } from '../../offers/needsTopUp';
import { CircularProgress } from './CircularProgress';

type CardProps = { card: CreditCardRecord };

/** What can be spent with a card and what is owed on it, and the ways to pay that. */
export function CardLine({ card, account }: CardProps & { account: Load<void> }) {
  // Whoever opened the card has usually asked for its figures; they may fail there.
  const figures = useLoad(completeSelectedCard);
  // Retrying asks for the card's figures again in any case, but for the account just when its own
  // load failed, so a good account load isn't repeated.
  const retry = () => {
    figures.refresh();
    if (account.hasFailed) account.refresh();
  };
  // An undefined cycleDay means that the figures haven't arrived. The comparison is strict on
  // purpose of the cases below: a cycleDay of 0 passes here and gets the full view, where
  // Number(cycleDay) then hides the payment date, the amounts due and the repayment button.
  if (card.cycleDay === undefined) {
    return (
      <VStack style={styles.block}>
        <Box card style={styles.card}>
          {figures.hasFailed ? <LoadFailedPage onRetry={retry} /> : <Placeholder />}
        </Box>
      </VStack>
    );
  }
  return (
    <VStack style={styles.block}>
      <TopUpNotice card={card} />
      <Box card style={styles.card}>
        <SpendingRing card={card} account={account} />
        <DueDate card={card} />
        <Figures card={card} />
        <RepaymentButton card={card} />
      </Box>
      <InstalmentRow card={card} />
    </VStack>
  );
}

function Placeholder() {
  return (
    <View style={styles.placeholder}>
      <Skeleton style={styles.ringPlaceholder} />
      <SkeletonText lines={4} />
    </View>
  );
}

function SpendingRing({ card, account }: CardProps & { account: Load<void> }) {
  // In the store, undefined stands for an account not known yet, while null is a known answer that
  // there is none. The selector returns a boolean, so a changed balance alone doesn't render this
  // component again.
  const isUnknown = useAppSelector(
    ({ user }) => user.virtualAccountInfo[currencyOf(card)] === undefined,
  );
  // The failure is shown only while there is nothing to draw from. If a later refresh fails, the
  // entry already in the store keeps the ring on screen. While the load is still running,
  // CircularProgress does the waiting itself.
  if (isUnknown && account.hasFailed) return <LoadFailedBlock onRetry={account.refresh} />;
  return <CircularProgress cardInfo={card} />;
}

/** The card spends from an account that doesn't hold enough for it. */
function TopUpNotice({ card }: CardProps) {
  const { t } = useLocalization();
  const isNeeded = useNeedsTopUp(card);
  // The currency named in the message is also the one whose account the button opens, so both must
  // come from the same value.
  const currency = currencyOf(card);
  if (!isNeeded) return null;
  return (
    <Notification
      type="info"
      message={t('home_pirel_need100', { currency: getCurrencySymbol(currency) })}
      buttonLabel={t('home_pirel_topup')}
      onButtonPress={() => openAccount(currency)}
    />
  );
}

function DueDate({ card: { cycleDay, paymentDueDate } }: CardProps) {
  const { t } = useLocalization();
  // The store's last bill period only decides whether a date is shown; the date itself comes from
  // the card. The selector narrows the period to a boolean, so its other changes don't matter
  // here.
  const hasStatement = useAppSelector(({ creditCard }) =>
    Boolean(creditCard.lastBillPeriod?.paymentDueDate),
  );
  if (!Number(cycleDay) || !hasStatement) return null;
  // Compares calendar days, so the time of day has no influence. If readDate gives nothing, today
  // takes its place and the chip gets the highlighted look.
  const isToday = (readDate(paymentDueDate) ?? today()).isSame(today(), 'day');
  const color = isToday ? 'text-link' : 'text-ter';
  return (
    <HStack style={[styles.chip, isToday && styles.todayChip]}>
      <Text variant="body-sm" color={color}>
        {`${t('statement_date')} `}
      </Text>
      <TextTime value={paymentDueDate} variant="body-sm" color={color} />
    </HStack>
  );
}

function Figures({ card }: CardProps) {
  const { t } = useLocalization();
  const currency = currencyOf(card);
  const account = useAppSelector(({ user }) => user.virtualAccountInfo[currency]);
  const hasCycle = Boolean(Number(card.cycleDay));
  // An undefined account still passes, so a linked card keeps the row while its balance is unknown
  // and the optional chaining hands on undefined. A null account removes the row, as does any
  // vaBinding other than 1.
  const isLinked = account !== null && Number(card.vaBinding) === 1;

  return (
    <VStack>
      <Figure label={t('card_credit_amount_used')} value={card.usedLimit} currency={currency} />
      {isLinked && (
        <Figure
          label={t('card_va_available')}
          value={account?.availableBalance}
          currency={currency}
        />
      )}
      <Figure
        label={t('card_credit_available')}
        value={card.currencyBalanceView}
        currency={currency}
        isStrong
      />
      {hasCycle && (
        <>
          <Figure
            label={t('card_balance_due')}
            value={card.statementDueAmount}
            currency={currency}
          />
          <Figure
            label={t('card_min_balance_due')}
            value={card.totalDueAmount}
            currency={currency}
          />
        </>
      )}
    </VStack>
  );
}

type FigureProps = {
  label: string;
  /**
   * May be undefined while the amount isn't known; it is passed on as it is, so that KnownAmount
   * decides how to show that instead of a misleading zero.
   */
  value: ServerAmount | undefined;
  currency: string;
  isStrong?: boolean;
};

function Figure({ label, value, currency, isStrong = false }: FigureProps) {
  return (
    <HStack style={styles.figure}>
      <Text variant="body-md" color={isStrong ? 'text-link' : 'text-sec'} style={styles.label}>
        {label}
      </Text>
      <KnownAmount
        value={value}
        currency={currency}
        variant="subtitle-sm"
        fontWeight="600"
        color={isStrong ? 'text-link' : 'text-default'}
      />
    </HStack>
  );
}

function RepaymentButton({ card }: CardProps) {
  const { t } = useLocalization();
  const dispatch = useAppDispatch();
  // Repayment needs a billing cycle, an activated card and an issued one. A cycleDay of 0 fails
  // the first test, since Number gives 0 for it.
  if (!Number(card.cycleDay) || !isActivated(card) || !isIssued(card)) return null;
  return (
    <Button
      variant="primary"
      size="lg"
      onPress={() => {
        // The origin is stored before navigating, so that it is already in the store when the
        // repayment screen first renders.
        dispatch(repaymentSlice.actions.setRepaymentFrom('CardDetail'));
        routeNavigate('Repayment');
      }}
    >
      {t('repayment')}
    </Button>
  );
}

function InstalmentRow({ card }: CardProps) {
  const { t } = useLocalization();
  // The flag must be the number 1. A card that its user has frozen loses the row even when
  // instalments are offered.
  const isOffered = card.billInstallmentFlag === 1 && isIssued(card);
  if (!isOffered || isUserFrozen(card.cardBlockFlag)) return null;
  return (
    <Pressable onPress={() => routeNavigate('Partivo')}>
      <Box card style={styles.instalments}>
        <VStack style={styles.label}>
          <Text variant="subtitle-sm">{t('Partivo_text')}</Text>
          <Text variant="body-sm" color="text-sec">
            {t('Partivo_tip')}
          </Text>
        </VStack>
        <ChevronRightIcon width={20} color="icon-default" />
      </Box>
    </Pressable>
  );
}

/**
 * The chip for today is the ordinary chip with a border laid over it, so changes to padding or
 * background belong in the ordinary one.
 */
const styles = StyleSheet.create({
  block: { gap: 12, paddingHorizontal: 16, paddingTop: 12 },
  card: { gap: 12, paddingVertical: 16 },
  placeholder: { width: '100%', maxWidth: 400, alignSelf: 'center', gap: 16 },
  ringPlaceholder: { height: 160 },
  chip: {
    alignSelf: 'center',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: radius.full,
    backgroundColor: colors.background.form,
  },
  todayChip: { borderWidth: 1, borderColor: colors.borderDivider.primary },
  figure: { alignItems: 'center', gap: 12, paddingVertical: 8 },
  label: { flex: 1, gap: 4 },
  instalments: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12 },
});
