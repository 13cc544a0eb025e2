/*
 * Keeps the one chosen value of a set of radios and shares it with them through a context,
 * together with the function that changes it. A radio's press comes back to `select`, which passes
 * on only a real change.
 */
import { createContext, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useControlledState } from '../inputs/useControlledState';

type RadioGroupContents = {
  value?: unknown;
  select?: (value: unknown) => void;
  isDisabled?: boolean;
};

export const RadioGroupContext = createContext<RadioGroupContents>({});

export type RadioGroupProps<Value> = {
  /** The chosen value, when the caller holds it. */
  value?: Value;
  defaultValue?: Value;
  onChange?: (value: Value) => void;
  /** For radios that don't set their own. */
  isDisabled?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export function RadioGroup<Value>({
  value,
  defaultValue,
  onChange,
  isDisabled,
  children,
  style,
}: RadioGroupProps<Value>) {
  const [chosen, choose] = useControlledState<Value | undefined>(value, defaultValue, (next) => {
    // The state may be undefined before the first choice, but `onChange` promises a `Value`, so
    // undefined is held back.
    if (next !== undefined) onChange?.(next);
  });

  const select = (next: unknown) => {
    // Radios carry values of the group's own kind.
    if (next !== chosen) choose(next as Value);
  };

  return (
    <RadioGroupContext value={{ value: chosen, select, isDisabled }}>
      <View accessibilityRole="radiogroup" style={style}>
        {children}
      </View>
    </RadioGroupContext>
  );
}
