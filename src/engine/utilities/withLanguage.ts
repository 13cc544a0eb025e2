import { withParameter } from './withParameter';

/** Has a web page speak this language, unless its address names one already. */
export const withLanguage = (address: string, language: string): string =>
  withParameter(address, 'language', language);
