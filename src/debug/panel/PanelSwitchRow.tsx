/*
 * Puts a label and a switch in the row style that PanelRow uses. The caller owns the value, and
 * the label stands out while it is true.
 */
import { View } from 'react-native';
import { Switch } from '@/kit/choice/Switch';
import { PanelLabel, panelRowStyles } from './PanelRow';

export type PanelSwitchRowProps = {
  label: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
};

export function PanelSwitchRow({ label, value, onValueChange }: PanelSwitchRowProps) {
  return (
    <View style={panelRowStyles.row}>
      <PanelLabel isActive={value}>{label}</PanelLabel>
      <Switch isChecked={value} onToggle={onValueChange} accessibilityLabel={label} />
    </View>
  );
}
