/** A phone, card or account number as it may be shown. */
export function maskNumber(number: string): string {
  return `****${number.slice(-4)}`;
}
