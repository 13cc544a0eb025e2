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

/**
 * Takes some characters more from a fitted name that has still come to a third line. A card that is
 * being made has no digits.
 */
export function shortenCardName(fittedName: string, digits: string): string {
  const end = digits && ` (${digits})`;
  if (!fittedName.endsWith(end)) return fittedName;
  const name = fittedName.slice(0, fittedName.length - end.length).replace(/\.{3}$/, '');
  return name.length > CUT ? `${name.slice(0, -CUT).trimEnd()}...${end}` : fittedName;
}

const CUT = 3;
