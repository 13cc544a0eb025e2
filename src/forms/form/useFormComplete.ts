/*
 * Tells whether a set of fields is filled in, and redraws its caller as their values change.
 */
import { type Control, type FieldPath, type FieldValues, useWatch } from 'react-hook-form';

export type IsFilled = (value: unknown) => boolean;

/**
 * 0 and false count as filled; null, undefined, blanks and an empty list don't.
 */
const hasText: IsFilled = (value) => String(value ?? '').trim() !== '';

/** Whether all the named fields are filled; follows their values. */
export function useFormComplete<Values extends FieldValues>(
  control: Control<Values>,
  names: readonly FieldPath<Values>[],
  isFilled: IsFilled = hasText,
): boolean {
  const values: readonly unknown[] = useWatch({ control, name: names });
  return values.every((value) => isFilled(value));
}
