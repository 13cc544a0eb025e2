/** Amounts are held in cents, so that sums stay exact, and leave the server in major units. */
export function toMajor(cents: number): number {
  return cents / 100;
}
