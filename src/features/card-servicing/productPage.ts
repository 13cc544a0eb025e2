import type { Language } from '@/engine/store/slices/localizationSlice';
import { withLanguage } from '@/engine/utilities/withLanguage';
import { withParameter } from '@/engine/utilities/withParameter';

/** Makes a product's page speak the customer's language and offer no application to who has the card. */
export const withDetailParams = (url: string, language: Language): string =>
  withParameter(withLanguage(url, language), 'apply', 'disabled');
