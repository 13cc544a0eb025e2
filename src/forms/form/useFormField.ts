import { useEffect, useEffectEvent } from 'react';
import {
  type Control,
  type FieldPath,
  type FieldValues,
  get,
  type PathValue,
  useController,
  useWatch,
} from 'react-hook-form';
import type { TextInput, View } from 'react-native';
import { areEntriesHeld, isEntered, markEntered } from './entries';
import { type FieldTexts, failureText } from './failureText';
import { useErrorFocus } from './useErrorFocus';

/** What every field of a form takes. */
export type FormFieldProps<Values extends FieldValues, Value = string> = {
  control: Control<Values>;
  name: FieldPath<Values>;
  /** Written into the form, in place of any value but one that was typed or chosen. */
  defaultValue?: Value | null;
  label?: string;
  placeholder?: string;
  isDisabled?: boolean;
  /** Takes no input, like a disabled field, but can be read as usual: the customer is to check it. */
  isReadOnly?: boolean;
  hideError?: boolean;
  /** The other half of a value in two fields. What was entered in one half keeps both. */
  otherHalf?: FieldPath<Values>;
};

type Binding<Values extends FieldValues> = Pick<
  FormFieldProps<Values, unknown>,
  'control' | 'name' | 'defaultValue' | 'hideError' | 'otherHalf' | 'isReadOnly'
>;

/** Binds a field to its place in the form. */
export function useFormField<Values extends FieldValues>(
  {
    control,
    name,
    defaultValue,
    hideError = false,
    otherHalf = name,
    isReadOnly = false,
  }: Binding<Values>,
  texts?: FieldTexts,
) {
  const { field, fieldState, formState } = useController({
    control,
    name,
    // The type of a value follows from its name, which is known to the screen alone.
    defaultValue: (defaultValue ?? undefined) as PathValue<Values, FieldPath<Values>> | undefined,
    rules: texts,
  });
  // The controller's own value falls back to the default where the form holds none.
  const value: unknown = useWatch({ control, name, exact: true });
  const followErrors = useErrorFocus(formState, fieldState.invalid);
  // Nobody is held to an entry that can't be corrected any more.
  const hasEntry = () => !isReadOnly && (isEntered(control, name) || isEntered(control, otherHalf));
  const isHeld = () => areEntriesHeld(control);
  const complete = (next: unknown) => {
    markEntered(control, name);
    field.onChange(next);
  };

  return {
    value,
    /** What stands there by now: on a slow phone more may have been typed than is drawn. */
    read: (): unknown => get(control._formValues, name),
    /** The form is being submitted: a tap that would begin an entry does nothing. */
    isHeld,
    /**
     * Stores what was typed or chosen. From then on no default takes its place. Tells whether it did:
     * while the form is being submitted, the field keeps what stands there.
     */
    write: (next: unknown): boolean => {
      if (isHeld()) return false;
      complete(next);
      return true;
    },
    /** Stores an entry that was begun before the form was submitted, and was waited for. */
    complete,
    /** Stores what stands there in another form, be it an entry or a default. */
    rewrite: (next: unknown) => field.onChange(next),
    /** Stores a default, unless something was typed or chosen. */
    writeDefault: (next: unknown) => {
      if (!hasEntry()) field.onChange(next);
    },
    hasEntry,
    reportBlur: field.onBlur,
    /** For the control, which takes the focus when its value is refused. */
    ref: (view: View | TextInput | null) => {
      followErrors(view);
      field.ref(view);
    },
    isInvalid: fieldState.invalid,
    /** To be shown under the field. */
    errorText: hideError ? undefined : failureText(fieldState.error, texts),
  };
}

/** Lists and dates are the same if they hold the same. */
const contentOf = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : value);

/**
 * Calls `write` after each first drawing and whenever the default changes. It is also called again when
 * `options`, which the default may depend on, change.
 */
export function useDefaultValue<Value>(
  defaultValue: Value,
  write: (value: Value) => void,
  options?: unknown,
) {
  const writeDefault = useEffectEvent(() => write(defaultValue));
  // biome-ignore lint/correctness/useExhaustiveDependencies: these say when, not what
  useEffect(() => writeDefault(), [contentOf(defaultValue), options]);
}
