/*
 * Holds the app's language and derives the first one from the system locale. The initial state is
 * a function, so the locale is read when the reducer first needs a state, not while the module
 * loads.
 */
import { createSlice } from '@reduxjs/toolkit';
import { getSystemLocale } from '@/platform/systemLocale';
import { memberSetter } from './memberSetter';

export type Language = 'en' | 'zh';

export type LocalizationState = { lang: Language };

/** Decides on a first start only: afterwards the saved language wins. */
function firstLanguage(): Language {
  return getSystemLocale().includes('zh') ? 'zh' : 'en';
}

export const localizationSlice = createSlice({
  name: 'localization',
  initialState: (): LocalizationState => ({ lang: firstLanguage() }),
  reducers: {
    changeLang: memberSetter<LocalizationState>()('lang'),
  },
});

export const { changeLang } = localizationSlice.actions;
