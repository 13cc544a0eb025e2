import { withPlusAreaCode } from './withPlusAreaCode';

/** Blanks, dots, brackets, dashes, and the unseen marks around a number that was copied. */
const SEPARATORS = /[\s.()\u2000-\u206f-]/g;

/**
 * A phone number without what only makes it legible: "8123 4567", "+65 8123-4567". Its area code goes
 * where that stands beside it. Whatever else it holds stays, since no such number is right.
 */
export function typedPhoneNumber(text: string, areaCode: string): string {
  const number = text.replace(SEPARATORS, '');
  const area = withPlusAreaCode(areaCode);
  return area && number.startsWith(area) ? number.slice(area.length) : number;
}
