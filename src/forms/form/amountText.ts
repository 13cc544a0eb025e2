import Decimal from 'decimal.js';
import { fmoney, ungrouped } from '@/engine/utilities/amounts';

/** No key adds a third decimal. */
const TYPED_DECIMALS = 2;

/** Without a currency amounts are shown with this many decimals. */
const USUAL_DECIMALS = 2;

/** The text after a key of the keypad: the same text when the key doesn't fit. */
export function typeKey(text: string, key: string, maxLength: number): string {
  const typed = ungrouped(text);
  const [, decimals] = typed.split('.');
  const isSecondPoint = key === '.' && decimals !== undefined;
  const isLeadingPoint = key === '.' && typed === '';
  const isFull = typed.length >= maxLength || (decimals ?? '').length >= TYPED_DECIMALS;

  return isSecondPoint || isLeadingPoint || isFull ? text : typed + key;
}

export function deleteKey(text: string): string {
  return ungrouped(text).slice(0, -1);
}

/** A formatted amount as it is typed: "1,000.00" becomes "1000", and "1,000.50" "1000.50". */
export function editableAmount(text: string): string {
  return ungrouped(text).replace(/\.0+$/, '');
}

/** The amount in major units, rounded to the currency's decimals when these are known. */
export function readAmount(text: string, decimalPlaces?: number): number {
  const amount = Number(ungrouped(text)) || 0;
  if (decimalPlaces === undefined) return amount;
  return new Decimal(amount).toDecimalPlaces(decimalPlaces, Decimal.ROUND_HALF_UP).toNumber();
}

/** The amount as it is shown, which is always the one that `readAmount` gives. */
export function formatAmount(text: string, decimalPlaces?: number): string {
  return fmoney(readAmount(text, decimalPlaces), decimalPlaces ?? USUAL_DECIMALS);
}

/** Whether a text is an amount of nothing: "0", "00", "0." or "0.00", but not an empty text. */
export function isZeroAmount(text: string): boolean {
  return /^0+(\.0*)?$/.test(text);
}

export type ExchangeTerms = {
  /** Of the typed currency for one dollar. */
  rate: number;
  /** What the conversion costs, as a share: 0.01 is one percent. */
  markup: number;
};

/** What an amount costs in US dollars, up to the next cent. */
export function estimateInUsd(amount: number, { rate, markup }: ExchangeTerms): string {
  return new Decimal(amount)
    .div(rate)
    .times(new Decimal(markup).plus(1))
    .times(100)
    .toDecimalPlaces(3, Decimal.ROUND_HALF_UP)
    .ceil()
    .div(100)
    .toFixed(2);
}
