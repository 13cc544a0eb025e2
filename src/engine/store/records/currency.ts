import { oneOf } from '@/engine/http/readers';

export type Currency = 'SGD' | 'USD';

/** Reads a currency that the customer's cards and accounts may be in. */
export const currency = oneOf<Currency>('SGD', 'USD');

/** One value for each currency that the user may hold. */
export type ByCurrency<Value> = Record<Currency, Value>;

/** A decimal amount in major units; the server sends it as a number or as its text. */
export type ServerAmount = number | string;
