import { Fragment, type ReactNode } from 'react';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { isLanguage } from './locales';
import { LanguageContext } from './useMessageLanguage';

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
