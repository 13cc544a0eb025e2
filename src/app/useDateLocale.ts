import dayjs from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { useEffect } from 'react';
import { dateLocales } from '@/i18n/dateLanguage';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';

dayjs.extend(localizedFormat);

/** Dates are written in the language of the texts. */
export function useDateLocale(): void {
  const language = useMessageLanguage();
  useEffect(() => {
    dayjs.locale(dateLocales[language]);
  }, [language]);
}
