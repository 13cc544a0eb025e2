/**
 * Adds the card's last four digits to its name, which keeps to two lines. `lines` is how the name
 * was laid out; a second line gives its end for the digits.
 */
export function fitCardName(shownName: string, lines: readonly string[], digits: string): string {
  const [firstLine = '', secondLine] = lines;
  if (secondLine === undefined) return `${shownName} (${digits})`;

  const kept = firstLine + secondLine.slice(0, Math.max(firstLine.length - DIGITS_ROOM, 0));
  return `${kept}${kept.length < shownName.length ? '...' : ''} (${digits})`;
}

/** What "... (1234)" takes of a line, in characters. */
const DIGITS_ROOM = 9;
