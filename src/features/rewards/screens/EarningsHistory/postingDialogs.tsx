/*
 * Draws the details that open when a posting is tapped. PostingDialog picks a body by programme,
 * and each body starts with the amount and adds the rows that its kind of posting calls for. The
 * co-brand dialog stands apart: it takes a posting already converted by cobrandPosting, so it
 * makes no choices about missing values. Both paths share the compact row look and the large money
 * heading. Account and card numbers are masked before they are shown.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { amountNumber } from '@/engine/utilities/amounts';
import { useLocalization } from '@/hooks';
import { Divider, ListItem, Text } from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { TimeItem } from '@/kit/display/TimeItem';
import type { RewardPosting } from '../../api';
import { CarbonEmissions } from '../../components/CarbonEmissions';
import type { CobrandPosting } from './cobrandPosting';
import { nameConvert } from './nameConvert';
import { isMoney, POST_TYPE, postedAmount, writeCount } from './postings';

/**
 * Spread into the rows of all the dialogs here, so a change of size reaches them together.
 */
const look = { size: 12, isCompact: true } as const;

type DialogProps = {
  posting: RewardPosting;
  /** Of the card's rewards. */
  currency: string | undefined;
};

/** The body of what opens for a posting, by its programme. */
export function PostingDialog(props: DialogProps) {
  // Goes by the posting's own programme, not the card's, because a card's history may hold
  // postings of another one.
  switch (props.posting.loyaltyProjectId) {
    case 'MILES':
      return <MilesDialog {...props} />;
    case 'CARBON':
      return <CarbonDialog {...props} />;
    // Takes CASHBACK and INVESTMENT as well as programmes this code has no name for, and a posting
    // without one.
    default:
      return <OtherDialog {...props} />;
  }
}

/**
 * The fee rows need a negative amount and a fee above 0. A posting of -5000 with a fee of 25 shows
 * the fee and the card that paid it; with a fee of 0 both rows stay away. The fee is written in
 * SGD whatever currency the rewards have.
 */
function MilesDialog({ posting, currency }: DialogProps) {
  const { t } = useLocalization();
  const amount = postedAmount(posting);
  // The empty default lets nameConvert take a missing card number; it returns anything shorter
  // than six characters unchanged.
  const { postDate, expireDate, redeemFee, cardNumber = '' } = posting;
  // Expiry is told by type and not by sign: such a posting is labelled with its entry time even if
  // its amount is negative, and it gets the expiry date as a second row.
  const isExpiry = posting.postType === POST_TYPE.expiry;

  return (
    <View style={styles.body}>
      <HeadAmount posting={posting} currency={currency} />
      <DateItem
        label={t(
          amount > 0 || isExpiry
            ? 'Earnings_history_Entry_time'
            : 'Earnings_history_Conversion_time',
        )}
        date={postDate}
      />
      {isExpiry && <DateItem label={t('Earnings_history_expiration_time')} date={expireDate} />}
      {amount < 0 && amountNumber(redeemFee) > 0 && (
        <>
          <AmountItem
            {...look}
            label={t('Earnings_history_Handling_charge')}
            value={redeemFee}
            currency="SGD"
          />
          <ListItem
            {...look}
            label={t('Commission_deduction_account')}
            value={nameConvert(cardNumber)}
          />
        </>
      )}
    </View>
  );
}

/**
 * An offset can be waiting, have its emissions known, or both, and each state brings its own note.
 * The conversion date appears only together with the emissions. Postings that are neither earned
 * nor offset show just the amount.
 */
function CarbonDialog({ posting, currency }: DialogProps) {
  const { t } = useLocalization();
  const { postType, isAwait, awaitLabel, kgCo2e, postDate, conversionDate } = posting;
  // The same postDate is labelled as entry time for what was earned and as offset time here.
  const isOffset = postType === POST_TYPE.offset;

  return (
    <View style={styles.body}>
      <HeadAmount posting={posting} currency={currency} />
      {isOffset && isAwait === '1' && (
        <View style={styles.note}>
          <Text variant="subtitle-sm" color="#FF8E40">
            {awaitLabel || t('Earnings_history_await_conversion')}
          </Text>
          <Text color="text-sec" textAlign="center">
            {t('Earnings_history_await_conversion_subtitle')}
          </Text>
        </View>
      )}
      {isOffset && kgCo2e !== undefined && (
        <View style={styles.note}>
          <CarbonEmissions value={kgCo2e} size="md" color="text-success" valueWeight="normal" />
          <Text color="text-sec" textAlign="center">
            {t('Earnings_history_offset_subtitle')}
          </Text>
        </View>
      )}
      {postType === POST_TYPE.earned && (
        <DateItem label={t('Earnings_history_Entry_time')} date={postDate} />
      )}
      {isOffset && <DateItem label={t('Earnings_history_carbon_offset_time')} date={postDate} />}
      {isOffset && kgCo2e !== undefined && (
        <DateItem label={t('Earnings_history_offset_time')} date={conversionDate} />
      )}
    </View>
  );
}

function OtherDialog({ posting, currency }: DialogProps) {
  const { t } = useLocalization();
  // An accountNumber is shown for any programme handled here, a cardNumber for CASHBACK alone.
  const { accountNumber, cardNumber, loyaltyProjectId, postDate } = posting;
  const amount = postedAmount(posting);

  // An account number settles the label before the sign is looked at, so a positive amount paid
  // into an account still reads as a conversion. Without one, an amount above 0 is an entry, and 0
  // or less counts as redeemed.
  function dateLabel() {
    if (accountNumber) return t('Earnings_history_Conversion_time');
    return t(amount > 0 ? 'Earnings_history_Entry_time' : 'Earnings_history_Redeemed_time');
  }

  return (
    <View style={styles.body}>
      <HeadAmount posting={posting} currency={currency} />
      {accountNumber && (
        <ListItem
          {...look}
          label={t('Earnings_history_Entry_account')}
          value={nameConvert(accountNumber)}
        />
      )}
      {loyaltyProjectId === 'CASHBACK' && cardNumber && (
        <ListItem
          {...look}
          label={t('Earnings_history_Entry_account')}
          value={nameConvert(cardNumber)}
        />
      )}
      <DateItem label={dateLabel()} date={postDate} />
    </View>
  );
}

type MorvexCashbackDialogProps = { posting: CobrandPosting; currency: string | undefined };

/** A posting of the co-brand card, which may bring vouchers along with its cashback. */
export function MorvexCashbackDialog({ posting, currency }: MorvexCashbackDialogProps) {
  const { t } = useLocalization();
  // The date is already written out as text, so it goes into a plain row and not through DateItem,
  // which formats a raw date.
  const { total, date, cashRebate, vouchers } = posting;
  // Built once and placed in one of two spots: inside the block under the cash rebate when there
  // are vouchers, or on its own when there are none.
  const account = (
    <ListItem {...look} label={t('Earnings_history_Entry_account')} value={cashRebate.account} />
  );

  return (
    <View style={[styles.body, styles.cobrand]}>
      <HeadMoney value={total} currency={currency} />
      {vouchers ? (
        <View style={styles.block}>
          <AmountItem
            {...look}
            label={t('sr_history_cash_rebate_earned')}
            value={cashRebate.amount}
            currency={currency}
          />
          {account}
          <Divider />
          <AmountItem
            {...look}
            label={t('sr_history_quib_earned')}
            value={vouchers.amount}
            currency={currency}
          />
          <ListItem {...look} label={t('Earnings_history_Entry_method')} value={vouchers.channel} />
        </View>
      ) : (
        account
      )}
      <ListItem {...look} label={t('Earnings_history_Entry_time')} value={date} />
    </View>
  );
}

/**
 * Keeps the date format in one place for the dialogs that receive raw dates.
 */
function DateItem({ label, date }: { label: string; date: string | undefined }) {
  return <TimeItem {...look} label={label} value={date} format="ll" />;
}

/**
 * Money gets the currency, anything else a bare count: 2286 points are headed by 2286 with no
 * currency sign.
 */
function HeadAmount({ posting, currency }: DialogProps) {
  const amount = postedAmount(posting);
  if (isMoney(posting)) return <HeadMoney value={amount} currency={currency} />;
  return <Text variant="heading-xl">{writeCount(amount)}</Text>;
}

/**
 * Kept apart from HeadAmount because the co-brand dialog has just a total and no original posting
 * to test.
 */
function HeadMoney({ value, currency }: { value: number; currency: string | undefined }) {
  return <KnownAmount value={value} currency={currency} negSignBefore variant="heading-xl" />;
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 12 },
  cobrand: { alignSelf: 'stretch', paddingHorizontal: 16 },
  note: { alignItems: 'center', gap: 4 },
  block: {
    alignSelf: 'stretch',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.background.form,
  },
});
