/*
 * Draws a round button with its label and takes its selection from the group's context, keeping
 * none of its own. A press hands the value to the group, which gives back the new choice through
 * the context, and then calls the radio's own `onChange`. Disabled and read-only both stop
 * presses, but only the first dims the row.
 */
import { type ReactNode, type Ref, use } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type View,
  type ViewStyle,
} from 'react-native';
import { touchMargin } from '../layout/touchMargin';
import { ChoiceLabel } from './ChoiceLabel';
import { type ChoiceSize, choiceSizePx } from './choiceSizes';
import { markerColor } from './markerColor';
import { DottedCircle, EmptyCircle } from './markers';
import { RadioGroupContext } from './RadioGroup';

export type RadioProps = {
  ref?: Ref<View>;
  value?: unknown;
  /** Wins over the group's, also when false. */
  isDisabled?: boolean;
  /** Shows the state and takes no presses. */
  isReadOnly?: boolean;
  size?: ChoiceSize;
  /** For one that is larger than its marker. */
  hitSlop?: PressableProps['hitSlop'];
  /** Called at every press, also of the radio that is chosen already. */
  onChange?: (isSelected: true) => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
};

export function Radio({
  ref,
  value,
  isDisabled,
  isReadOnly = false,
  size,
  hitSlop,
  onChange,
  children,
  style,
  labelStyle,
}: RadioProps) {
  const group = use(RadioGroupContext);
  // Compared by identity, so an object used as value has to be the very same one. A group without
  // a choice holds undefined, so each radio in it needs a value of its own.
  const isSelected = group.value === value;
  const isInert = isDisabled ?? group.isDisabled ?? false;
  const Marker = isSelected ? DottedCircle : EmptyCircle;

  return (
    <Pressable
      ref={ref}
      accessibilityRole="radio"
      aria-checked={isSelected}
      aria-selected={isSelected}
      disabled={isInert || isReadOnly}
      hitSlop={hitSlop ?? { ...touchMargin(choiceSizePx(size)), left: 8, right: 8 }}
      onPress={() => {
        // Optional, because outside a group the context is an empty object and there is nobody to
        // tell.
        group.select?.(value);
        onChange?.(true);
      }}
      style={[styles.row, isInert && styles.disabled, style]}
    >
      <Marker width={choiceSizePx(size)} color={markerColor(isSelected, isInert)} />
      <ChoiceLabel style={labelStyle}>{children}</ChoiceLabel>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  disabled: { opacity: 0.6 },
});
