import 'dayjs/locale/zh-cn';
import type { Language } from '@/engine/store/slices/localizationSlice';

/** What the date library calls each language. */
export const dateLocales: Readonly<Record<Language, string>> = { en: 'en', zh: 'zh-cn' };

/** How a date with a short month is written in each language, as the date library writes patterns. */
export const shortDateFormats: Readonly<Record<Language, string>> = {
  en: 'DD MMM YYYY',
  zh: 'YYYY年M月D日',
};
