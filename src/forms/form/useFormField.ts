import { useEffect, useEffectEvent } from 'react';
import {
  type Control,
  type FieldPath,
  type FieldValues,
  type PathValue,
  useController,
  useWatch,
} from 'react-hook-form';
import { type FieldTexts, failureText } from './failureText';

/** What every field of a form takes. */
export type FormFieldProps<Values extends FieldValues, Value = string> = {
  control: Control<Values>;
  name: FieldPath<Values>;
  /** Written into the form, also in place of a value that it holds already. */
  defaultValue?: Value | null;
  label?: string;
  placeholder?: string;
  isDisabled?: boolean;
  hideError?: boolean;
};

type Binding<Values extends FieldValues> = Pick<
  FormFieldProps<Values, unknown>,
  'control' | 'name' | 'defaultValue' | 'hideError'
>;

/** Binds a field to its place in the form. */
export function useFormField<Values extends FieldValues>(
  { control, name, defaultValue, hideError = false }: Binding<Values>,
  texts?: FieldTexts,
) {
  const { field, fieldState } = useController({
    control,
    name,
    // The type of a value follows from its name, which is known to the screen alone.
    defaultValue: (defaultValue ?? undefined) as PathValue<Values, FieldPath<Values>> | undefined,
    rules: texts,
  });
  // The controller's own value falls back to the default where the form holds none.
  const value: unknown = useWatch({ control, name, exact: true });

  return {
    value,
    write: (next: unknown) => field.onChange(next),
    reportBlur: field.onBlur,
    /** For a control that can take the focus when its value is refused. */
    ref: field.ref,
    isInvalid: fieldState.invalid,
    /** To be shown under the field. */
    errorText: hideError ? undefined : failureText(fieldState.error, texts),
  };
}

/**
 * Calls `write` after the first drawing and whenever the default changes: a list or a date counts by
 * its content. It is also called again when `options`, which the default may depend on, change.
 */
export function useDefaultValue<Value>(
  defaultValue: Value,
  write: (value: Value) => void,
  options?: unknown,
) {
  const writeDefault = useEffectEvent(() => write(defaultValue));
  const content = typeof defaultValue === 'object' ? JSON.stringify(defaultValue) : defaultValue;

  // biome-ignore lint/correctness/useExhaustiveDependencies: these say when, not what
  useEffect(() => writeDefault(), [content, options]);
}
