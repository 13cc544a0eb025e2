import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/hooks';
import { Divider, Text } from '@/kit';
import { TextAmount } from '@/kit/display/TextAmount';
import type { RewardPosting } from '../../api';
import { CarbonEmissions } from '../../components/CarbonEmissions';
import type { CobrandPosting } from './cobrandPosting';
import { DateRow, DetailRow } from './DetailRow';
import { nameConvert } from './nameConvert';
import { POST_TYPE, postedAmount } from './postings';

type DialogProps = {
  posting: RewardPosting;
  /** Of the card's rewards. */
  currency: string | undefined;
};

/** The body of what opens for a posting, by its programme. */
export function PostingDialog(props: DialogProps) {
  switch (props.posting.loyaltyProjectId) {
    case 'MILES':
      return <MilesDialog {...props} />;
    case 'CARBON':
      return <CarbonDialog {...props} />;
    default:
      return <CashDialog {...props} />;
  }
}

function MilesDialog({ posting }: DialogProps) {
  const { t } = useLocalization();
  const amount = postedAmount(posting);
  const { postDate, expireDate, redeemFee, cardNumber = '' } = posting;
  const isExpiry = posting.postType === POST_TYPE.expiry;

  return (
    <View style={styles.body}>
      <Text variant="heading-xl">{amount}</Text>
      <DateRow
        label={t(
          amount > 0 || isExpiry
            ? 'Earnings_history_Entry_time'
            : 'Earnings_history_Conversion_time',
        )}
        date={postDate}
      />
      {isExpiry && <DateRow label={t('Earnings_history_expiration_time')} date={expireDate} />}
      {amount < 0 && (
        <>
          <DetailRow label={t('Earnings_history_Handling_charge')}>
            <TextAmount value={redeemFee} currency="SGD" variant="caption-md-500" />
          </DetailRow>
          <DetailRow label={t('Commission_deduction_account')}>{nameConvert(cardNumber)}</DetailRow>
        </>
      )}
    </View>
  );
}

function CarbonDialog({ posting, currency }: DialogProps) {
  const { t } = useLocalization();
  const { postType, isAwait, awaitLabel, kgCo2e, postDate, conversionDate } = posting;
  const isOffset = postType === POST_TYPE.offset;

  return (
    <View style={styles.body}>
      <HeadAmount value={postedAmount(posting)} currency={currency} />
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
        <DateRow label={t('Earnings_history_Entry_time')} date={postDate} />
      )}
      {isOffset && <DateRow label={t('Earnings_history_carbon_offset_time')} date={postDate} />}
      {isOffset && kgCo2e !== undefined && (
        <DateRow label={t('Earnings_history_offset_time')} date={conversionDate} />
      )}
    </View>
  );
}

function CashDialog({ posting, currency }: DialogProps) {
  const { t } = useLocalization();
  const { accountNumber, cardNumber, loyaltyProjectId, postDate } = posting;
  const amount = postedAmount(posting);

  function dateLabel() {
    if (accountNumber) return t('Earnings_history_Conversion_time');
    return t(amount > 0 ? 'Earnings_history_Entry_time' : 'Earnings_history_Redeemed_time');
  }

  return (
    <View style={styles.body}>
      <HeadAmount value={amount} currency={currency} />
      {accountNumber && (
        <DetailRow label={t('Earnings_history_Entry_account')}>
          {nameConvert(accountNumber)}
        </DetailRow>
      )}
      {loyaltyProjectId === 'CASHBACK' && cardNumber && (
        <DetailRow label={t('Earnings_history_Entry_account')}>{nameConvert(cardNumber)}</DetailRow>
      )}
      <DateRow label={dateLabel()} date={postDate} />
    </View>
  );
}

type MorvexCashbackDialogProps = { posting: CobrandPosting; currency: string | undefined };

/** A posting of the co-brand card, which may bring vouchers along with its cashback. */
export function MorvexCashbackDialog({ posting, currency }: MorvexCashbackDialogProps) {
  const { t } = useLocalization();
  const { total, date, cashRebate, vouchers } = posting;
  const amount = (value: number) => (
    <TextAmount value={value} currency={currency} variant="caption-md-500" />
  );

  return (
    <View style={[styles.body, styles.cobrand]}>
      <HeadAmount value={total} currency={currency} />
      {vouchers ? (
        <View style={styles.block}>
          <DetailRow label={t('sr_history_cash_rebate_earned')}>
            {amount(cashRebate.amount)}
          </DetailRow>
          <DetailRow label={t('Earnings_history_Entry_account')}>{cashRebate.account}</DetailRow>
          <Divider style={styles.divider} />
          <DetailRow label={t('sr_history_quib_earned')}>{amount(vouchers.amount)}</DetailRow>
          <DetailRow label={t('Earnings_history_Entry_method')}>{vouchers.channel}</DetailRow>
        </View>
      ) : (
        <DetailRow label={t('Earnings_history_Entry_account')}>{cashRebate.account}</DetailRow>
      )}
      <DetailRow label={t('Earnings_history_Entry_time')}>{date}</DetailRow>
    </View>
  );
}

function HeadAmount({ value, currency }: { value: number; currency: string | undefined }) {
  return <TextAmount value={value} currency={currency} negSignBefore variant="heading-xl" />;
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 4 },
  cobrand: { alignSelf: 'stretch', paddingHorizontal: 16 },
  note: { alignItems: 'center', gap: 4, marginVertical: 8 },
  block: {
    alignSelf: 'stretch',
    marginVertical: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.background.form,
  },
  divider: { marginVertical: 6 },
});
