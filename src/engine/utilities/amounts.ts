/** Groups the integer digits at the text's start in threes; the rest stays as it is. */
export function toThousandFilter(value: number | string | null | undefined): string {
  return String(value ?? '').replace(/^-?\d+/, (digits) =>
    digits.replace(/\B(?=(?:\d{3})+$)/g, ','),
  );
}

/**
 * An amount as people read it, without a currency: "1,234.50". Whatever is no amount counts as 0,
 * and what rounds to 0 keeps its sign.
 */
export function fmoney(
  value: number | string | null | undefined,
  digits = 2,
  inThousands = false,
): string {
  const amount = inThousands ? readAmount(value) / 1000 : readAmount(value);
  const text = amount.toFixed(digits);
  return Number(text) === 0 ? text : toThousandFilter(text);
}

const GROUPED = /^-?\d{1,3}(,\d{3})+(\.\d*)?$/;

/**
 * An amount's text without the commas between its thousands. Any other comma stays, and is no part of
 * an amount: "12,50" is no 1250.
 */
export const ungrouped = (text: string) => (GROUPED.test(text) ? text.replaceAll(',', '') : text);

/**
 * An amount to reckon with. One that hasn't come is not a number, and neither is what is reckoned with
 * it: `KnownAmount` shows both as unknown, and neither is ever less than another.
 */
export function amountNumber(value: number | string | undefined): number {
  return value === undefined ? Number.NaN : Number(ungrouped(String(value)));
}

/** A number with its decimals and without grouping; 0 stays a bare "0". */
export function cul(value: number | null | undefined, digits: number): string {
  return value ? value.toFixed(digits) : '0';
}

function readAmount(value: number | string | null | undefined): number {
  if (typeof value === 'number') return value || 0;
  return Number.parseFloat(String(value ?? '').replace(/[^\d.-]/g, '')) || 0;
}
