/*
 * Sums up the first payment of the chosen term: its date, the amount due, the fee and the total.
 * The whole block is one button, whose press is passed up to the parent. Most values come from the
 * option, while a transaction's date and the fee before a discount come from the trial and may
 * arrive later.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Currency, ServerAmount } from '@/engine/store/records/currency';
import { useLocalization } from '@/hooks';
import { HStack, Pressable, Text, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { TextAmount } from '@/kit/display/TextAmount';
import { TextTime } from '@/kit/display/TextTime';
import type { InstalmentTermOption, TermTrialResult } from '../../api';
import { ArrowRight24 } from '../../icons';
import { isDiscounted } from '../../offerRules';

type PlanSummaryProps = {
  isBill: boolean;
  option: InstalmentTermOption;
  /** Of a single transaction; absent until it is known. */
  trial: TermTrialResult | undefined;
  currency: Currency | undefined;
  onPress: () => void;
};

/** What the first instalment comes to. */
export function PlanSummary({ isBill, option, trial, currency, onPress }: PlanSummaryProps) {
  const { t } = useLocalization();
  const separator = t('Partivo_label_sep');
  // Two things are needed: a discounted option and a trial that has arrived. An option without a
  // discount shows no struck-out fee even if the trial names one.
  const fee = isDiscounted(option) ? trial?.disposableFee : undefined;
  // A value that isn't there yet is passed on as undefined, so the label keeps its place and the
  // layout doesn't jump when the amount arrives.
  const line = (label: string, value: ServerAmount | undefined) => (
    <Line label={label + separator}>
      <KnownAmount value={value} currency={currency} variant="body-sm" fontWeight="500" />
    </Line>
  );
  // A statement has its date and payableAmount in the option; a transaction takes the date from
  // the trial and firstTermAmount from the option. The struck-out line is left out for undefined
  // and for an empty text, but a fee of 0 still shows, which a plain truth check would have
  // hidden.
  return (
    <Pressable onPress={onPress} style={styles.summary}>
      <VStack style={styles.lines}>
        <HStack style={styles.title}>
          <Text variant="subtitle-sm">{t('Partivo_plan')}</Text>
          <TextTime
            value={isBill ? option.paymentDate : trial?.paymentDate}
            format={t(isBill ? 'Partivo_date_format' : 'Partivo_date_format_single')}
            leftText={isBill ? t('Partivo_first_term') + separator : t('Partivo_first_term_single')}
            variant="body-sm"
            textAlign="right"
            style={styles.date}
          />
        </HStack>
        {line(t('Partivo_amount_due'), isBill ? option.payableAmount : option.firstTermAmount)}
        {line(t('Partivo_onetime_fee'), option.firstFee)}
        {fee !== undefined && fee !== '' && (
          <Line label={t('Partivo_standard_fee') + separator} color="text-ter">
            <TextAmount
              value={fee}
              currency={currency}
              variant="body-sm"
              color="text-ter"
              fontWeight="400"
              textDecorationLine="line-through"
            />
          </Line>
        )}
        {line(t('Partivo_total'), option.firstRepay)}
      </VStack>
      <ArrowRight24 />
    </Pressable>
  );
}

/**
 * Without a colour the label keeps the default of Text; the muted one goes with the struck-out
 * fee.
 */
type LineProps = { label: string; color?: 'text-ter'; children: ReactNode };

function Line({ label, color, children }: LineProps) {
  return (
    <HStack style={styles.line}>
      <Text variant="body-sm" color={color}>
        {label}
      </Text>
      {children}
    </HStack>
  );
}

/**
 * Lines may wrap and are aligned to the end, so an amount that doesn't fit beside a long label
 * moves below it and stays at the right edge.
 */
const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { alignItems: 'baseline', gap: 8 },
  date: { flex: 1 },
  lines: { flex: 1, gap: 4 },
  line: { flexWrap: 'wrap', justifyContent: 'flex-end', alignItems: 'center' },
});
