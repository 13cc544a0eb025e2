/*
 * Draws a pressable tick box with its label, either on its own or as a member of the nearest
 * group. A member reads its tick from the group's context, and a press goes to the group first,
 * then to the box's own state hook with the opposite value. Disabling comes from the box or else
 * the group, and dims the row as well as stopping presses.
 */
import { type ReactNode, type Ref, use } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type View,
  type ViewStyle,
} from 'react-native';
import { useControlledState } from '../inputs/useControlledState';
import { touchMargin } from '../layout/touchMargin';
import { CheckboxGroupContext } from './CheckboxGroup';
import { CheckboxMarker, type CheckboxShape } from './CheckboxMarker';
import { ChoiceLabel } from './ChoiceLabel';
import { type ChoiceSize, choiceSizePx } from './choiceSizes';

export type CheckboxProps = {
  ref?: Ref<View>;
  /** The state, when the caller holds it. */
  isChecked?: boolean;
  defaultIsChecked?: boolean;
  /** Wins over the group's, also when false. */
  isDisabled?: boolean;
  /** Shows the state and takes no presses. */
  isReadOnly?: boolean;
  onChange?: (isChecked: boolean) => void;
  /** The key of a group's member. */
  value?: unknown;
  size?: ChoiceSize;
  shape?: CheckboxShape;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function Checkbox({
  ref,
  isChecked,
  defaultIsChecked = false,
  isDisabled,
  isReadOnly = false,
  onChange,
  value,
  size,
  shape,
  labelStyle,
  style,
  children,
}: CheckboxProps) {
  const group = use(CheckboxGroupContext);
  // Only a box with a `value` joins in the group's ticks, and then the caller's `isChecked` isn't
  // read. One without a value keeps its own state, yet still takes the group's disabling and
  // shape.
  const membership = value === undefined ? null : group;
  const [isOn, setOn] = useControlledState(
    membership ? membership.isChecked(value) : isChecked,
    defaultIsChecked,
    onChange,
  );
  const isInert = isDisabled ?? group?.isDisabled ?? false;

  return (
    <Pressable
      ref={ref}
      accessibilityRole="checkbox"
      aria-checked={isOn}
      disabled={isInert || isReadOnly}
      hitSlop={{ ...touchMargin(choiceSizePx(size)), left: 8, right: 8 }}
      onPress={() => {
        membership?.toggle(value);
        setOn(!isOn);
      }}
      style={[styles.row, isInert && styles.disabled, style]}
    >
      <CheckboxMarker
        selected={isOn}
        disabled={isInert}
        sizePx={choiceSizePx(size)}
        shape={shape ?? group?.shape}
      />
      <ChoiceLabel style={labelStyle}>{children}</ChoiceLabel>
    </Pressable>
  );
}

/**
 * `disabled` is added for `isInert` alone, so a read-only box keeps its full opacity.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  disabled: { opacity: 0.6 },
});
