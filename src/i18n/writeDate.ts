import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import type { Language } from '@/engine/store/slices/localizationSlice';
import { type DateValue, readDate } from '@/engine/utilities/readDate';
import { dateLocales } from './dateLanguage';

dayjs.extend(localizedFormat);
// For days with their ordinal, as in "Jan 5th".
dayjs.extend(advancedFormat);

/**
 * A date in a pattern of the date library, with the month names of the language. What can't be read
 * as a date shows as it came, since the customer may still make something of it.
 */
export function writeDate(value: DateValue, pattern: string, language: Language): string {
  const date = readDate(value);
  return date ? date.locale(dateLocales[language]).format(pattern) : String(value ?? '');
}
