import { yupResolver } from '@hookform/resolvers/yup';
import type { FieldValues, Resolver } from 'react-hook-form';
import {
  type AnyObjectSchema,
  array,
  boolean,
  date,
  mixed,
  number,
  object,
  ref,
  string,
} from 'yup';

export {
  ArraySchema,
  BooleanSchema,
  DateSchema,
  MixedSchema,
  NumberSchema,
  ObjectSchema,
  StringSchema,
} from 'yup';

/** What the rules of a form are built from. */
export const validator = { array, boolean, date, mixed, number, object, ref, string };

/** Builds the resolver of a form from its schema; a form without one accepts everything. */
export function createValidationResolver<Values extends FieldValues>(
  build?: (builder: typeof validator) => AnyObjectSchema | null | undefined,
): Resolver<Values> | undefined {
  const schema = build?.(validator);
  return schema ? resolverOf(schema) : undefined;
}

/** The same for rules that depend on what the form holds at the moment of each check. */
export function createLiveResolver<Values extends FieldValues>(
  build: (builder: typeof validator, values: Values) => AnyObjectSchema,
): Resolver<Values> {
  return (values, ...circumstances) =>
    resolverOf<Values>(build(validator, values))(values, ...circumstances);
}

function resolverOf<Values extends FieldValues>(schema: AnyObjectSchema): Resolver<Values> {
  const resolve: Resolver<Values> = yupResolver(schema);
  return async (...input) => {
    const result = await resolve(...input);
    nameAbsentValues(result.errors);
    return result;
  };
}

/** The schemas tell an absent value from an empty text; to a form both are "required". */
function nameAbsentValues(errors: object): void {
  for (const entry of Object.values(errors)) {
    const isError = typeof entry?.type === 'string';
    if (isError && ['optionality', 'nullable'].includes(entry.type)) entry.type = 'required';
    if (!isError && typeof entry === 'object' && entry) nameAbsentValues(entry);
  }
}
