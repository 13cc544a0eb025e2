import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import type { Language } from '@/engine/store/slices/localizationSlice';
import { type DateValue, readDate } from '@/engine/utilities/readDate';
import { dateLocales } from './dateLanguage';

dayjs.extend(localizedFormat);
// For days with their ordinal, as in "Jan 5th".
dayjs.extend(advancedFormat);

/** English orders of day, month and year, and how Chinese says the same. */
const chineseOrders: readonly (readonly [RegExp, string])[] = [
  [/\bDD? MMMM? YYYY\b/, 'YYYY年M月D日'],
  [/\bDD\/MM\/YYYY\b/, 'YYYY年M月D日'],
  [/\bDD? MMMM?\b/, 'M月D日'],
  [/\bMMMM? YYYY\b/, 'YYYY年M月'],
  [/\bMMM\./, 'M月'],
];

function inOrderOf(language: Language, pattern: string): string {
  if (language === 'en') return pattern;
  const order = chineseOrders.find(([english]) => english.test(pattern));
  return order ? pattern.replace(...order) : pattern;
}

/**
 * A date in a pattern of the date library, with the month names of the language and in its order. What
 * can't be read as a date shows as it came, since the customer may still make something of it.
 */
export function writeDate(value: DateValue, pattern: string, language: Language): string {
  const date = readDate(value);
  if (!date) return String(value ?? '');
  return date.locale(dateLocales[language]).format(inOrderOf(language, pattern));
}
