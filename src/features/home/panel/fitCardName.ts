/**
 * Adds the card's last four digits, if it has any yet, to its name, which keeps to two lines. `lines` is
 * how the name was laid out; a second line gives its end for the digits.
 */
export function fitCardName(shownName: string, lines: readonly string[], digits: string): string {
  const [firstLine = '', secondLine] = lines;
  const end = endFor(digits);
  if (secondLine === undefined) return shownName + end;

  const room = Math.max(firstLine.length - end.length - DOTS_ROOM, 0);
  const kept = firstLine + secondLine.slice(0, room);
  return `${kept}${kept.length < shownName.length ? '...' : ''}${end}`;
}

const endFor = (digits: string) => digits && ` (${digits})`;

/** What "..." takes of a line, in characters. */
const DOTS_ROOM = 2;

/** Takes some characters more from a fitted name that has still come to a third line. */
export function shortenCardName(fittedName: string, digits: string): string {
  const end = endFor(digits);
  if (!fittedName.endsWith(end)) return fittedName;
  const name = fittedName.slice(0, fittedName.length - end.length).replace(/\.{3}$/, '');
  return name.length > CUT ? `${name.slice(0, -CUT).trimEnd()}...${end}` : fittedName;
}

const CUT = 3;
