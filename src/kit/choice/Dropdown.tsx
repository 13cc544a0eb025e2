/*
 * Draws a select field with an optional label above, an error text below and an arrow that turns
 * while the caller's sheet is open. It holds no state: presses and chip removals go out through
 * callbacks, and the choice comes back in as `value` or `chips`. A list of chips that isn't empty
 * switches the field from a single line of text to wrapping chips. The choice is also joined into
 * one name for screen readers.
 */
import type { Ref } from 'react';
import { useContext } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '@/design/colors';
import { ArrowDownIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { FieldLabel } from '../inputs/FormControl';
import { lockedBackground } from '../inputs/lockedBackground';
import { DimmingPressable } from '../layout/DimmingPressable';
import { Text } from '../text/Text';
import { DropdownChip } from './DropdownChip';

export type Chip = {
  key: string;
  label: string;
  disabled?: boolean;
};

export type DropdownProps = {
  /** Reaches what is pressed. */
  ref?: Ref<View>;
  /** The choice, as text. */
  value?: string;
  placeholder?: string;
  label?: string;
  errorText?: string;
  error?: boolean;
  /** Whether the caller's sheet is open. */
  open?: boolean;
  disabled?: boolean;
  /** Not to be changed, but drawn to be read. */
  readOnly?: boolean;
  onPress?: () => void;
  /** Several choices; they take the place of `value`. */
  chips?: readonly Chip[];
  onRemoveChip?: (key: string) => void;
  style?: StyleProp<ViewStyle>;
  fieldStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/**
 * The first match decides, so disabled and open both hide the error colour. A transparent border
 * instead of none keeps the field's size the same in each state.
 */
function borderColor({ disabled, open, error, errorText }: DropdownProps) {
  if (disabled) return 'transparent';
  if (open) return colors.borderDivider.primary;
  return error || errorText ? colors.borderDivider.error : 'transparent';
}

/** The trigger of a selection: it shows the choice, the caller opens the sheet. */
export function Dropdown(props: DropdownProps) {
  const { label, errorText, open = false, disabled = false, readOnly = false, chips = [] } = props;
  // An empty list counts as no chips, so `value` or the placeholder shows once the last chip is
  // gone.
  const hasChips = chips.length > 0;
  const fieldLabel = useContext(FieldLabel);
  // Two chips `A` and `B` under the label `Bank` are read as `Bank, A, B`. Without a label of its
  // own the field takes the one from the `FieldLabel` context, and without a choice no name is
  // composed.
  const choice = hasChips ? chips.map((chip) => chip.label).join(', ') : props.value;

  return (
    <View style={[styles.column, props.style]}>
      {label ? (
        <Text variant="body-md" color="text-sec">
          {label}
        </Text>
      ) : null}
      <DimmingPressable
        ref={props.ref}
        accessibilityLabel={choice && [label || fieldLabel, choice].filter(Boolean).join(', ')}
        aria-expanded={open}
        disabled={disabled || readOnly}
        onPress={props.onPress}
      >
        <View
          style={[
            styles.field,
            hasChips ? styles.chipField : styles.textField,
            { borderColor: borderColor(props) },
            readOnly && styles.locked,
            props.fieldStyle,
          ]}
        >
          {hasChips ? <ChipRow {...props} chips={chips} /> : <Choice {...props} />}
          <View style={[hasChips && styles.chipArrow, open && styles.turned]}>
            <ArrowDownIcon
              width={20}
              color={disabled || readOnly ? 'icon-disabled' : 'icon-default'}
            />
          </View>
        </View>
      </DimmingPressable>
      {errorText && !disabled ? (
        <Text variant="body-md" color="text-error">
          {errorText}
        </Text>
      ) : null}
    </View>
  );
}

function Choice({ value, placeholder, disabled, textStyle }: DropdownProps) {
  // An empty string counts as no value both here and in the text below, so the placeholder and its
  // colour appear together.
  const color = value ? 'text-default' : 'text-ter';
  return (
    <Text
      variant="body-md"
      color={disabled ? 'text-disabled' : color}
      numberOfLines={1}
      style={[styles.choice, textStyle]}
    >
      {value || placeholder}
    </Text>
  );
}

/**
 * A chip without `onRemove` draws no close button, so a read-only field or a missing
 * `onRemoveChip` leaves just the labels. A disabled field disables every chip, a chip's own
 * `disabled` only that one.
 */
function ChipRow({
  chips,
  disabled,
  readOnly,
  onRemoveChip,
}: DropdownProps & { chips: readonly Chip[] }) {
  return (
    <View style={styles.chips}>
      {chips.map((chip) => (
        <DropdownChip
          key={chip.key}
          label={chip.label}
          disabled={disabled || chip.disabled}
          onRemove={readOnly ? undefined : onRemoveChip && (() => onRemoveChip(chip.key))}
        />
      ))}
    </View>
  );
}

/**
 * `chipArrow` is as high as one chip, 28, so the arrow stays beside the first row when more rows
 * wrap below it.
 */
const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', gap: 8 },
  field: {
    flexDirection: 'row',
    gap: 4,
    paddingLeft: 12,
    paddingRight: 8,
    borderWidth: 1,
    borderRadius: radius.xs,
    backgroundColor: colors.background.form,
  },
  locked: { backgroundColor: lockedBackground },
  textField: { alignItems: 'center', height: 48 },
  // 10 with the border, so that one row of chips makes the field as high as a line of text does.
  chipField: { alignItems: 'flex-start', minHeight: 48, paddingVertical: 9 },
  choice: { flex: 1 },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chipArrow: { height: 28, justifyContent: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
});
