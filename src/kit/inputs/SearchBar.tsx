/*
 * Renders a fully rounded search field whose text belongs to the caller: `value` is shown, and
 * each edit goes out through `onChangeText`. The clear control works through the same path, as
 * `useClearField` reports an empty string and then, on the next frame, focuses the field through
 * the shared ref. The control is there only while there is text and the bar is enabled.
 */
import { useRef } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/design/colors';
import { SearchIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { ClearControl } from './ClearControl';
import { Input } from './Input';
import { useClearField } from './useClearField';

export interface SearchBarProps
  extends Pick<TextInputProps, 'placeholder' | 'autoFocus' | 'onFocus' | 'onBlur'> {
  value: string;
  onChangeText: (text: string) => void;
  /** What the bar stands on. */
  surface?: 'on-white' | 'on-sheet';
  disabled?: boolean;
  /** Of the bar. */
  style?: StyleProp<ViewStyle>;
}

export function SearchBar({
  value,
  onChangeText,
  surface = 'on-white',
  disabled = false,
  style,
  ...textInputProps
}: SearchBarProps) {
  const field = useRef<TextInput>(null);
  // The hook drops a call less than 300 ms after the last clear, so a touch reported both going
  // down and coming up empties the text once.
  const clear = useClearField(field, () => onChangeText(''));

  return (
    <Input
      {...textInputProps}
      ref={field}
      value={value}
      onChangeText={onChangeText}
      disabled={disabled}
      returnKeyType="search"
      left={<SearchIcon width={20} color={disabled ? 'icon-disabled' : 'icon-secondary'} />}
      right={
        value !== '' && !disabled ? (
          <ClearControl label="common_clear_search" onClear={clear} />
        ) : null
      }
      containerStyle={[styles.bar, surface === 'on-sheet' && styles.onSheet, style]}
    />
  );
}

const styles = StyleSheet.create({
  bar: { alignSelf: 'stretch', height: 48, borderRadius: radius.full },
  onSheet: { backgroundColor: colors.background.formStrong },
});
