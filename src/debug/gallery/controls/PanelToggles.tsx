/*
 * Lists labelled switches for the boolean fields of a panel. The switches hold no state of their
 * own: a flip goes up through onChange as a whole new panel and comes back as the value.
 */
import { StyleSheet, View } from 'react-native';
import { Switch } from '@/kit/choice/Switch';
import { Text } from '@/kit/text/Text';
import type { PanelProps } from './PanelProps';

type PanelTogglesProps<Field, Panel> = PanelProps<Panel> & {
  rows: readonly { field: Field; label: string }[];
};

/** A switch for each of these fields of a panel. */
export function PanelToggles<Field extends string, Panel extends Record<Field, boolean>>({
  rows,
  panel,
  onChange,
}: PanelTogglesProps<Field, Panel>) {
  // The copy starts from the panel of this render, so two flips before the next render would each
  // lack the other's change.
  return rows.map(({ field, label }) => (
    <ToggleRow
      key={field}
      label={label}
      value={panel[field]}
      onChange={(isOn) => onChange({ ...panel, [field]: isOn })}
    />
  ));
}

type ToggleRowProps = { label: string; value: boolean; onChange: (value: boolean) => void };

function ToggleRow({ label, value, onChange }: ToggleRowProps) {
  return (
    <View style={styles.row}>
      <Text variant="body-md" style={styles.label}>
        {label}
      </Text>
      <Switch isChecked={value} onToggle={onChange} accessibilityLabel={label} />
    </View>
  );
}

/**
 * The label takes the spare width, which lines the switches up at the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 4 },
  label: { flex: 1 },
});
