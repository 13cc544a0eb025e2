import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, type TextInput } from 'react-native';
import { EyeIcon, EyeOffIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/i18n/useLocalization';
import { onApplicationState } from '@/platform/applicationState';
import { Input, type InputProps } from './Input';
import { usePasswordCopyAllowed } from './passwordCopyGate';
import { useScreenCaptureGuard } from './useScreenCaptureGuard';

export type PasswordInputProps = Omit<InputProps, 'right' | 'clearable'>;

/**
 * The field for passwords. The platform holds the text while the user types, so that no rendering
 * gets between the keys; only a `value` other than what the user typed replaces the field.
 */
export function PasswordInput({
  ref,
  value = '',
  defaultValue,
  onChangeText,
  ...inputProps
}: PasswordInputProps) {
  const { t } = useLocalization();
  const field = useRef<TextInput>(null);
  const lastKnownText = useRef(value);
  const [changes, setChanges] = useState(0);
  const isReplacedWhileTyping = useRef(false);
  const [start, setStart] = useState({ text: value || defaultValue, generation: 0 });
  const { isRevealed, toggleRevealed } = useRevealed();
  const isCopyAllowed = usePasswordCopyAllowed();
  useScreenCaptureGuard();

  // biome-ignore lint/correctness/useExhaustiveDependencies: each generation is a field of its own
  useImperativeHandle<TextInput | null, TextInput | null>(ref, () => field.current, [
    start.generation,
  ]);

  // Before the next key can arrive: an echo that is compared late would look like a foreign text.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a caller that refuses a text changes nothing
  useLayoutEffect(() => {
    if (value === lastKnownText.current) return;

    lastKnownText.current = value;
    isReplacedWhileTyping.current = Boolean(field.current?.isFocused());
    setStart(({ generation }) => ({ text: value, generation: generation + 1 }));
  }, [value, changes]);

  // Whoever types a character that the form leaves out goes on typing, unseen, in the new field.
  // biome-ignore lint/correctness/useExhaustiveDependencies: looks at each new field once
  useLayoutEffect(() => {
    if (!isReplacedWhileTyping.current) return;

    isReplacedWhileTyping.current = false;
    field.current?.focus();
    // A browser puts the caret behind the text by itself.
    field.current?.setSelection?.(value.length, value.length);
  }, [start.generation]);

  const changeText = (text: string) => {
    lastKnownText.current = text;
    setChanges((count) => count + 1);
    onChangeText?.(text);
  };

  return (
    <Input
      autoCapitalize="none"
      autoCorrect={false}
      {...inputProps}
      key={start.generation}
      ref={field}
      defaultValue={start.text}
      secureTextEntry={!isRevealed}
      contextMenuHidden={!isCopyAllowed}
      onChangeText={changeText}
      clearable={value !== ''}
      right={
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t(isRevealed ? 'common_hide_password' : 'common_show_password')}
          hitSlop={8}
          onPress={toggleRevealed}
        >
          {isRevealed ? (
            <EyeIcon width={20} color="icon-secondary" />
          ) : (
            <EyeOffIcon width={20} color="icon-secondary" />
          )}
        </Pressable>
      }
    />
  );
}

/** A password is masked again as soon as the user looks elsewhere. */
function useRevealed() {
  const [isRevealed, setRevealed] = useState(false);

  useEffect(
    () =>
      onApplicationState((state) => {
        if (state !== 'active') setRevealed(false);
      }),
    [],
  );

  return { isRevealed, toggleRevealed: () => setRevealed((revealed) => !revealed) };
}
