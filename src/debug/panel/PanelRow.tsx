import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { Pressable } from '@/kit/layout/Pressable';
import { Text } from '@/kit/text/Text';

export type PanelRowProps = {
  label: string;
  value?: string;
  /** For values that tell something only when they are whole. */
  valueLines?: number;
  /** Stands out, as what is in force. */
  active?: boolean;
  /** Without it the row only shows. */
  onPress?: () => void;
  /** Unless told, the mark stands on rows that lead on and show no value. */
  chevron?: boolean;
};

export function PanelRow({
  label,
  value,
  valueLines = 1,
  active = false,
  onPress,
  chevron = onPress !== undefined && value === undefined,
}: PanelRowProps) {
  return (
    <Pressable onPress={onPress} disabled={!onPress} style={panelRowStyles.row}>
      <PanelLabel isActive={active}>{label}</PanelLabel>
      {value !== undefined && (
        <Text variant="body-md" color="text-sec" numberOfLines={valueLines} style={styles.value}>
          {value}
        </Text>
      )}
      {chevron && (
        <Text variant="heading-sm" color="text-ter">
          ›
        </Text>
      )}
    </Pressable>
  );
}

export function PanelLabel({ isActive, children }: { isActive: boolean; children: string }) {
  return (
    <Text
      variant="body-md"
      color={isActive ? 'text-link' : 'text-default'}
      fontWeight={isActive ? '600' : undefined}
      numberOfLines={2}
      style={styles.label}
    >
      {children}
    </Text>
  );
}

export const panelRowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.borderDivider.strong,
  },
});

const styles = StyleSheet.create({
  label: { flex: 1 },
  value: { maxWidth: '55%', flexShrink: 1, textAlign: 'right' },
});
