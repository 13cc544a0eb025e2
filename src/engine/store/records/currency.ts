import { oneOf } from '@/engine/http/readers';

export type Currency = 'SGD' | 'USD';

/** Reads a currency that the customer's cards and accounts may be in. */
export const currency = oneOf<Currency>('SGD', 'USD');

/** One value for each currency that the user may hold. */
export type ByCurrency<Value> = Record<Currency, Value>;

/**
 * A record that the customer may not have. Null: the server has said that there is none. Undefined:
 * nobody knows yet. `accountAmount` counts with it.
 */
export type MaybeNone<Value> = Value | null | undefined;

/** A decimal amount in major units; the server sends it as a number or as its text. */
export type ServerAmount = number | string;
