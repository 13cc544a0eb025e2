export type Currency = 'SGD' | 'USD';

/** One value for each currency that the user may hold. */
export type ByCurrency<Value> = Record<Currency, Value>;

/** A decimal amount in major units; the server sends it as a number or as its text. */
export type ServerAmount = number | string;
