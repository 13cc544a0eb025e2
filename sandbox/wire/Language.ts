import type { IncomingHttpHeaders } from 'node:http';

export type Language = 'en' | 'zh';

/** What customers read, in each language of the application. */
export type Text = Record<Language, string>;

/** The application tells its language with every call; whoever tells none reads English. */
export function readLanguage({ language }: IncomingHttpHeaders): Language {
  return String(language).toLowerCase().startsWith('zh') ? 'zh' : 'en';
}
