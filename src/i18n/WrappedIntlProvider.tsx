import { createContext, Fragment, type ReactNode, useContext } from 'react';
import type { Language } from '@/engine/store/slices/localizationSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { isLanguage } from './locales';

const LanguageContext = createContext<Language>('en');

/**
 * Gives everything below it the language of the store. A change of language mounts all of it
 * afresh, so that no mounted component keeps a text of the old language.
 */
export function WrappedIntlProvider({ children }: { children: ReactNode }) {
  const code = useAppSelector((state) => state.localization.lang);
  const language = isLanguage(code) ? code : 'en';

  return (
    <LanguageContext.Provider value={language}>
      <Fragment key={language}>{children}</Fragment>
    </LanguageContext.Provider>
  );
}

/** The language that the components below the provider show. */
export function useMessageLanguage(): Language {
  return useContext(LanguageContext);
}
