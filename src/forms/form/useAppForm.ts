import { useState } from 'react';
import {
  type FieldError,
  type FieldValues,
  get,
  type Resolver,
  type UseFormProps,
  type UseFormReturn,
  useForm,
} from 'react-hook-form';
import { forgetEntries, holdEntries } from './entries';
import { type FieldTexts, failureText } from './failureText';

/** Redraws its caller when the named values change. */
export { useWatch as useWatchAppForm } from 'react-hook-form';

/**
 * The state of a form. Whoever reads an error finds the text that its field gives it. While `handleSubmit`
 * runs, the fields take no entries; `holdEntries` has them wait for what comes before or after it.
 */
export function useAppForm<Values extends FieldValues>(
  options: UseFormProps<Values> = {},
): UseFormReturn<Values> {
  'use no memo';
  const form = useForm<Values>({
    ...options,
    resolver: withFieldTexts(options.resolver),
    // The fields do that themselves: the library knows them by the order in which they came.
    shouldFocusError: false,
  });

  const [methods] = useState(() => methodsOf(form));

  // `watch` answers anew at each drawing: one that stayed the same would let its callers, as they
  // are compiled, keep the first answer.
  return { ...form, ...methods, watch: form.watch.bind(null) };
}

function methodsOf<Values extends FieldValues>({
  control,
  handleSubmit,
  setValue,
  reset,
}: UseFormReturn<Values>): Pick<UseFormReturn<Values>, 'handleSubmit' | 'setValue' | 'reset'> {
  return {
    handleSubmit: (onValid, onInvalid) => {
      const submit = handleSubmit(onValid, onInvalid);
      return (event) => holdEntries(control, () => submit(event));
    },
    // A value that the screen sets isn't an entry: the next default takes its place.
    setValue: (name, value, options) => {
      forgetEntries(control, name);
      setValue(name, value, options);
    },
    reset: (values, options) => {
      forgetEntries(control);
      reset(values, options);
    },
  };
}

function withFieldTexts<Values extends FieldValues>(
  resolver: Resolver<Values> | undefined,
): Resolver<Values> {
  return async (values, context, options) => {
    // Without a resolver, the form would check the rules that only carry texts.
    if (!resolver) return { values, errors: {} };

    const result = await resolver(values, context, options);
    for (const name of options.names ?? []) {
      const error: FieldError | undefined = get(result.errors, name);
      const texts: FieldTexts | undefined = get(options.fields, name);
      if (error) error.message = failureText(error, texts);
    }
    return result;
  };
}
