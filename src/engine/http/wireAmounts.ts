import Decimal from 'decimal.js';
import type { ServerAmount } from '@/engine/store/records/currency';
import { ungrouped } from '@/engine/utilities/amounts';

/**
 * How amounts travel. Left to itself the request step decides by a field's name and its value's type
 * whether 12.5 arrives as "1250" or as 12.5. What these functions give arrives as they say, under
 * any name and at any depth:
 *
 *     repaymentAmount: inCents(amount)           "1250"
 *     thresholdAmount: inMajorUnits(amount)      "12.5"
 *     amount: asNumber(inCents(amount))          1250
 *
 * Each call that sends one has a test of what the server received:
 *
 *     expect(server.lastCallTo('/repay')?.body).toEqual({ repaymentAmount: '1250' });
 *
 * Answers are read by `amount`, `amountInCents` and `amountInThousandths`. The application itself
 * reckons in major units. Whatever is no amount throws: better no payment than one of a made-up
 * amount.
 */

/** The text of the whole number of cents; halves of a cent are rounded away from zero. */
export function inCents(amount: ServerAmount): string {
  return readDecimal(amount).times(100).toFixed(0, Decimal.ROUND_HALF_UP);
}

/** The text of the amount; one that is a text already keeps its decimals. */
export function inMajorUnits(amount: ServerAmount): string {
  const value = readDecimal(amount);
  return typeof amount === 'string' ? plainText(amount) : value.toFixed();
}

/** For calls that get an amount back from an answer: a number in cents, a text as it came. */
export function sentBack(amount: ServerAmount | undefined): string | undefined {
  return typeof amount === 'number' ? inCents(amount) : amount;
}

/** For the calls that take a number in place of its text. */
export function asNumber(text: string): WireNumber {
  return new WireNumber(text);
}

/** A number in the request's JSON, which the request step passes on as it is. */
export class WireNumber {
  constructor(private readonly text: string) {}

  toJSON(): number {
    return Number(this.text);
  }
}

/** Reads a decimal amount in major units and keeps it as it came: some calls send it back so. */
export function amount(value: unknown): ServerAmount | undefined {
  return isAmount(value) ? value : undefined;
}

/** Reads an amount that comes in cents. */
export const amountInCents = (value: unknown) => majorUnits(value, 100);

/** Reads an amount that comes in thousandths, as those of transfer orders do. */
export const amountInThousandths = (value: unknown) => majorUnits(value, 1000);

function majorUnits(value: unknown, parts: number): number | undefined {
  if (!isAmount(value)) return undefined;
  return Number(typeof value === 'string' ? plainText(value) : value) / parts;
}

function readDecimal(value: ServerAmount): Decimal {
  if (!isAmount(value)) throw new TypeError('Not an amount');
  return new Decimal(typeof value === 'string' ? plainText(value) : value);
}

function isAmount(value: unknown): value is ServerAmount {
  if (typeof value === 'string') return /^-?(\d+\.?\d*|\.\d+)$/.test(plainText(value));
  return typeof value === 'number' && Number.isFinite(value);
}

const plainText = (amountText: string) => ungrouped(amountText.trim());
