import dayjs from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { useEffect } from 'react';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import 'dayjs/locale/zh-cn';

dayjs.extend(localizedFormat);

/** Dates are written in the language of the texts. */
export function useDateLocale(): void {
  const language = useMessageLanguage();
  useEffect(() => {
    dayjs.locale(language === 'zh' ? 'zh-cn' : 'en');
  }, [language]);
}
