/*
 * Shows the repayment plan in a bottom sheet, as a vertical timeline with one row per instalment.
 * RepaymentPlan tells each row whether it is first or last, and Instalment shapes its piece of the
 * line accordingly. The first row also breaks its amount down into principal and fee. Nothing is
 * loaded or kept here: rows and the open state come from the parent.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import type { Currency } from '@/engine/store/records/currency';
import { useLocalization } from '@/hooks';
import { writeDate } from '@/i18n/writeDate';
import { BottomSheet, Divider, HStack, ScrollView, Text } from '@/kit';
import { amountPieces } from '@/kit/display/amountPieces';
import { KnownAmount } from '@/kit/display/KnownAmount';
import type { RepaymentPlanRow } from '../../api';

type RepaymentPlanProps = {
  /**
   * Expected in the order of payment, since the position and not the term decides which row starts
   * the line, which ends it and which shows the fee.
   */
  rows: readonly RepaymentPlanRow[];
  isOpen: boolean;
  onClose: () => void;
  currency: Currency | undefined;
};

/** Every instalment with its date. */
export function RepaymentPlan({ rows, isOpen, onClose, currency }: RepaymentPlanProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet isOpen={isOpen} onClose={onClose} title={t('Partivo_plan')}>
      <Text variant="body-md" color="text-sec" textAlign="center" style={styles.description}>
        {t('Partivo_plan_desc')}
      </Text>
      <Divider />
      <ScrollView contentContainerStyle={styles.list}>
        {rows.map((row, index) => (
          <Instalment
            key={row.term ?? index}
            row={row}
            currency={currency}
            isFirst={index === 0}
            isLast={index === rows.length - 1}
          />
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * The width used when the translation gives no usable number.
 */
const LABEL_WIDTH = 76;

type InstalmentProps = {
  row: RepaymentPlanRow;
  currency: Currency | undefined;
  isFirst: boolean;
  isLast: boolean;
};

function Instalment({ row, currency, isFirst, isLast }: InstalmentProps) {
  const { t } = useLocalization();
  // A language with longer labels can set its own width. '90' gives 90, while an empty text, '0'
  // or words become 0 or NaN and fall back to 76.
  const width = Number(t('Partivo_plan_label_width')) || LABEL_WIDTH;
  // A single instalment is first and last at once and gets a dot without a line. Otherwise the
  // line is drawn before the dot, so the dot's white fill covers it.
  return (
    <HStack style={styles.row}>
      <View style={{ width }}>
        <Text variant="subtitle-sm" textAlign="right">
          {t('Partivo_payment', { val: String(row.term ?? '') })}
        </Text>
        <Text variant="body-sm" color="text-ter" textAlign="right">
          {writeDate(row.termPostDate, t('Partivo_plan_date_format'), 'en')}
        </Text>
      </View>
      <View style={styles.timeline}>
        {!(isFirst && isLast) && (
          <View style={[styles.line, isFirst && styles.fromDot, isLast && styles.toDot]} />
        )}
        <View style={styles.dot} />
      </View>
      <View style={styles.amount}>
        <KnownAmount
          value={row.payableAmount}
          currency={currency}
          deleteSpace
          variant="subtitle-sm"
        />
        {isFirst && <Parts row={row} currency={currency} />}
      </View>
    </HStack>
  );
}

/** Only the first instalment has a fee. */
function Parts({ row, currency = 'SGD' }: Pick<InstalmentProps, 'row' | 'currency'>) {
  const { t } = useLocalization();
  // Checks for undefined rather than for a falsy value, so a fee of 0 is written out and only an
  // absent one stays blank.
  const write = (value: RepaymentPlanRow['termAmount']) =>
    value === undefined ? '' : amountPieces(currency, { value }).number;
  // The symbol is asked for once with no value, and the amounts come as bare numbers, so the
  // translation decides where the currency stands.
  return (
    <Text variant="body-sm" color="text-ter">
      {t('Partivo_including', {
        currency: amountPieces(currency, {}).symbol,
        termAmount: write(row.termAmount),
        feeAmount: write(row.feeAmount),
      })}
    </Text>
  );
}

const DOT = 9;
/** Level with the first line of text. */
const DOT_TOP = 6;

const styles = StyleSheet.create({
  description: { paddingHorizontal: 16, paddingBottom: 16 },
  list: { paddingTop: 16, paddingBottom: 24 },
  row: { minHeight: 66, alignItems: 'stretch' },
  timeline: { width: 37, alignItems: 'center' },
  dot: {
    width: DOT,
    height: DOT,
    marginTop: DOT_TOP,
    borderWidth: 1,
    borderColor: colors.borderDivider.primary,
    borderRadius: DOT,
    backgroundColor: 'white',
  },
  line: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 18,
    width: 1,
    backgroundColor: colors.borderDivider.strong,
  },
  fromDot: { top: DOT_TOP },
  toDot: { height: DOT_TOP },
  amount: { flex: 1, paddingBottom: 12 },
});
