/** A text that came from outside, unless it is empty or no text at all. */
export function readText(value: unknown): string | undefined {
  return typeof value === 'string' && value !== '' ? value : undefined;
}
