import { useState } from 'react';
import { type Language, localizationSlice } from '@/engine/store/slices/localizationSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { type Translate, translateIn } from './translate';
import { useMessageLanguage } from './useMessageLanguage';

export type Localization = {
  t: Translate;
  /** Switches the whole application over; every screen is mounted afresh. */
  changeLanguage: (language: Language) => void;
};

/** The texts of the active language. A component gets the same record on every render. */
export function useLocalization(): Localization {
  const language = useMessageLanguage();
  const dispatch = useAppDispatch();
  const [localization] = useState<Localization>(() => ({
    t: translateIn(language),
    changeLanguage: (next) => {
      dispatch(localizationSlice.actions.changeLang(next));
    },
  }));
  return localization;
}
