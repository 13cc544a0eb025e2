/*
 * Draws one choice row that acts as a radio or as a checkbox, depending on `type`. A multi row has
 * a square marker before its label whether ticked or not; a single row shows a check after it only
 * while selected. The row keeps no state and its press carries no value, so the list around it
 * decides what a press means.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { CheckIcon } from '@/design/icons/genericIcons';
import { DimmingPressable } from '../layout/DimmingPressable';
import { Text } from '../text/Text';
import { CheckboxMarker } from './CheckboxMarker';
import { optionRowStyles } from './optionRowStyles';

/**
 * A minimum, since a label may take two lines. `SelectSheet` also reckons with it when no
 * `rowHeight` is given, so its layout follows a change here.
 */
export const OPTION_ROW_HEIGHT = 44;

export type OptionProps = {
  label: string;
  selected?: boolean;
  disabled?: boolean;
  type?: 'single' | 'multi';
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** One row of a list to choose from. */
export function Option({
  label,
  selected = false,
  disabled = false,
  type = 'single',
  onPress,
  style,
  textStyle,
}: OptionProps) {
  const isMulti = type === 'multi';

  return (
    <DimmingPressable
      accessibilityRole={isMulti ? 'checkbox' : 'radio'}
      aria-checked={selected}
      disabled={disabled}
      onPress={onPress}
      style={[optionRowStyles.row, styles.height, style]}
    >
      {isMulti ? (
        <CheckboxMarker selected={selected} disabled={disabled} sizePx={20} shape="square" />
      ) : null}
      <Text
        variant="subtitle-sm"
        color={disabled ? 'text-disabled' : 'text-default'}
        numberOfLines={2}
        style={[optionRowStyles.fill, textStyle]}
      >
        {label}
      </Text>
      {selected && !isMulti ? <CheckIcon width={20} color="icon-brand" /> : null}
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({ height: { minHeight: OPTION_ROW_HEIGHT } });
