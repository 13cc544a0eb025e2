import { getLocales } from 'expo-localization';

/** The language tag that the user's system puts first, such as "en-SG", or '' when unknown. */
export function getSystemLocale(): string {
  try {
    return getLocales()[0]?.languageTag ?? '';
  } catch {
    return '';
  }
}
