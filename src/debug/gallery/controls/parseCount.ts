const MAX_COUNT = 200;

/** How many rows a typed text asks for: its leading digits, within what a list can be tried with. */
export function parseCount(text: string) {
  const count = Number.parseInt(text, 10) || 0;
  return Math.min(Math.max(count, 0), MAX_COUNT);
}
