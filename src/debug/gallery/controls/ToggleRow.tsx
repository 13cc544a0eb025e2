/*
 * Draws a label and a switch in one row, with the state held by the owner.
 */
import { StyleSheet, View } from 'react-native';
import { Switch } from '@/kit/choice/Switch';
import { Text } from '@/kit/text/Text';

type ToggleRowProps = { label: string; value: boolean; onChange: (value: boolean) => void };

/** Switches one thing of what a gallery shows. */
export function ToggleRow({ label, value, onChange }: ToggleRowProps) {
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
 * The growing label pushes the switch to the far edge, and a long one wraps instead of pushing it
 * out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 4 },
  label: { flex: 1 },
});
