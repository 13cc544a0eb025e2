import { createContext, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useControlledState } from '../inputs/useControlledState';
import type { CheckboxShape } from './CheckboxMarker';

type CheckboxGroupContents = {
  isChecked: (key: unknown) => boolean;
  toggle: (key: unknown) => void;
  isDisabled?: boolean;
  shape?: CheckboxShape;
};

export const CheckboxGroupContext = createContext<CheckboxGroupContents | null>(null);

export type CheckboxGroupProps<Key> = {
  /** The keys of the ticked members, in the order of ticking, when the caller holds them. */
  value?: readonly Key[];
  defaultValue?: readonly Key[];
  onChange?: (value: Key[]) => void;
  /** For members that don't set their own. */
  isDisabled?: boolean;
  shape?: CheckboxShape;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function CheckboxGroup<Key>({
  value,
  defaultValue = [],
  onChange,
  isDisabled,
  shape,
  style,
  children,
}: CheckboxGroupProps<Key>) {
  const [checked, setChecked] = useControlledState<readonly Key[]>(value, defaultValue, (keys) =>
    onChange?.([...keys]),
  );

  const isChecked = (key: unknown) => checked.some((entry) => entry === key);
  const toggle = (key: unknown) =>
    setChecked(
      isChecked(key)
        ? checked.filter((entry) => entry !== key)
        : // Members carry keys of the group's own kind.
          [...checked, key as Key],
    );

  return (
    <CheckboxGroupContext value={{ isChecked, toggle, isDisabled, shape }}>
      <View style={style}>{children}</View>
    </CheckboxGroupContext>
  );
}
