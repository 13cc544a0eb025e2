import type { FieldError, RegisterOptions } from 'react-hook-form';

/**
 * What a field registers about values that are missing: the text that says so, and, with `min`, that
 * an empty list is one of them. They check nothing: the form's resolver does.
 */
export type FieldTexts = Pick<RegisterOptions, 'required' | 'min'>;

/** The text of a failure. A field words the lack of a value itself, after its label. */
export function failureText(error: FieldError | undefined, texts: FieldTexts = {}) {
  const isMissing =
    error?.type === 'required' || (error?.type === 'min' && texts.min !== undefined);
  return isMissing && typeof texts.required === 'string' ? texts.required : error?.message;
}
