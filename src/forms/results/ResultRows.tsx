/*
 * Lists the details of an outcome as label and value, one row each, below a thin divider. A value
 * is written as an amount or as plain text, and a row may end in a button that copies it.
 */
import { StyleSheet, View } from 'react-native';
import { CopyIcon } from '@/design/icons/applicationIcons';
import { useCopy } from '@/hooks';
import { useLocalization } from '@/i18n/useLocalization';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { Pressable } from '@/kit/layout/Pressable';
import { Text } from '@/kit/text/Text';

/**
 * The label also serves as the React key, so labels must differ within one list.
 */
export type ResultDescRow = {
  label: string;
  value?: string | number | null;
  /** The value is an amount. */
  isAmount?: boolean;
  /** Where that isn't in the block's currency. */
  currency?: string;
  showCopy?: boolean;
};

type ResultRowsProps = {
  rows: readonly ResultDescRow[];
  currency?: string;
};

/** The details of an outcome under a line. */
export function ResultRows({ rows, currency }: ResultRowsProps) {
  // Plain text shows a dash for any falsy value, the number 0 included; a zero that should be seen
  // needs `isAmount` or the string "0". The copy button gets the raw value, not the formatted one:
  // 38.15 is copied without its currency sign.
  return (
    <View style={styles.rows}>
      <View style={styles.divider} />
      {rows.map((row) => (
        <View key={row.label} style={styles.row}>
          <Text color="text-sec" style={styles.label}>
            {row.label}
          </Text>
          {row.isAmount ? (
            <KnownAmount
              variant="body-sm"
              color="text-sec"
              value={row.value}
              currency={row.currency ?? currency}
            />
          ) : (
            <Text color="text-sec" textAlign="right" style={styles.value}>
              {row.value || '-'}
            </Text>
          )}
          {row.showCopy ? <CopyButton text={String(row.value || '')} /> : null}
        </View>
      ))}
    </View>
  );
}

/**
 * The icon is 18 wide, and 13 more on each side make a touch target of 44.
 */
function CopyButton({ text }: { text: string }) {
  const { t } = useLocalization();
  const copy = useCopy();

  return (
    <Pressable
      accessibilityLabel={t('common_copy')}
      hitSlop={13}
      onPress={() => copy(text)}
      style={styles.copy}
    >
      <CopyIcon width={18} color="icon-secondary" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  rows: { width: '100%', marginTop: 16 },
  divider: { height: 0.5, marginVertical: 8, backgroundColor: '#DCE1E5' },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  label: { flexGrow: 1, flexShrink: 1, marginRight: 12 },
  value: { flexShrink: 1 },
  copy: { marginLeft: 4 },
});
