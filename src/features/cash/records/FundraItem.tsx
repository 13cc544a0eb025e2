/*
 * Draws one application in the list of loans as a card that can be pressed as a whole. It keeps no
 * state and loads nothing: the record comes from the list, and so does what a press does.
 */
import { StyleSheet } from 'react-native';
import { ChevronRightIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/hooks';
import { Divider, HStack, ListItem, Pressable, Text } from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import { TextTime } from '@/kit/display/TextTime';
import { cardSurface } from '@/kit/layout/cardSurface';
import type { FundraApplicationRecord } from '../api';
import { fundraStatusView, STATUS_COLOR } from './fundraStatus';

/**
 * onPress takes no argument, so whoever draws the item has to bind it to the right application.
 */
type FundraItemProps = { application: FundraApplicationRecord; onPress: () => void };

/** A loan that was applied for. */
export function FundraItem({ application, onPress }: FundraItemProps) {
  const { t } = useLocalization();
  // The drawing below copes with gaps in these: an empty title gives way to a general one, a
  // missing card number leaves out its text, and a stageCount of 0 or none passes no value. Of a
  // card number only the end is shown, so 55551234 reads as 1234.
  const { title, cardNo, applyCash, stageCount, applyTime } = application;
  // Undefined for a status without a word, in which case the arrow stands alone at the end of the
  // row.
  const status = fundraStatusView(application.status);
  return (
    <Pressable onPress={onPress} style={styles.card}>
      <HStack style={styles.row}>
        <Text variant="subtitle-md" numberOfLines={1} style={styles.title}>
          {title || t('cash_records_fundra_apply')}
        </Text>
        {cardNo ? (
          <Text variant="body-sm" color="text-sec">
            {t('cash_records_card_no', { no: cardNo.slice(-4) })}
          </Text>
        ) : null}
      </HStack>
      <AmountItem
        label={t('cash_records_apply_amount')}
        value={applyCash}
        currency="SGD"
        isCompact
      />
      <ListItem
        label={t('cash_records_repayment_terms')}
        value={stageCount ? t('cash_records_terms_months', { n: `${stageCount}` }) : undefined}
        isCompact
      />
      <Divider />
      <HStack style={styles.row}>
        <TextTime
          value={applyTime}
          format="YYYY-MM-DD"
          leftText={t('cash_records_apply_time')}
          variant="body-sm"
          color="text-sec"
        />
        <HStack style={styles.status}>
          {status && (
            <Text variant="subtitle-sm" color={STATUS_COLOR[status.tone]}>
              {t(status.label)}
            </Text>
          )}
          <ChevronRightIcon width={16} color="icon-default" />
        </HStack>
      </HStack>
    </Pressable>
  );
}

/**
 * The shared surface is spread first, so that gap and padding set here win over any that it may
 * bring.
 */
const styles = StyleSheet.create({
  card: {
    ...cardSurface,
    gap: 12,
    padding: 16,
  },
  row: { alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: { flexShrink: 1 },
  status: { alignItems: 'center', gap: 4 },
});
