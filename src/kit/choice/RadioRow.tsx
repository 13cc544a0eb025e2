import { type ReactNode, use } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DimmingPressable } from '../layout/DimmingPressable';
import { Radio } from './Radio';
import { RadioGroupContext } from './RadioGroup';

type RadioRowProps = {
  value: unknown;
  isDisabled?: boolean;
  /** The group around only shows what is chosen; whoever holds it decides here. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A radio button as wide as its row: a tap anywhere chooses, and all that the row says is its name. */
export function RadioRow({ value, isDisabled, onPress, style, children }: RadioRowProps) {
  const group = use(RadioGroupContext);
  return (
    <DimmingPressable
      accessibilityRole="radio"
      aria-checked={group.value === value}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.row, style]}
    >
      {children}
      <View aria-hidden>
        <Radio value={value} isDisabled={isDisabled} isReadOnly />
      </View>
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
