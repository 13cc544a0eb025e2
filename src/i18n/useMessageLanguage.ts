import { createContext, useContext } from 'react';
import type { Language } from '@/engine/store/slices/localizationSlice';

export const LanguageContext = createContext<Language>('en');

/** The language that the components below the provider show. */
export function useMessageLanguage(): Language {
  return useContext(LanguageContext);
}
