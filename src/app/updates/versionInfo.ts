import type { Language } from '@/engine/store/slices/localizationSlice';

/** The server's answer to the question whether there is a newer version. */
export type AppVersionInfo = {
  update: boolean;
  /** This version may no longer be used. */
  force: boolean;
  updateContent: string;
  updateContentZh?: string;
  /** The application's page in the store. */
  appUrl: string;
};

/** What is new, in the user's language. The server writes line breaks as a backslash and an "n". */
export function updateNote(info: AppVersionInfo, language: Language): string {
  const note = language === 'en' ? info.updateContent : info.updateContentZh;
  return (note ?? '').replaceAll('\\n', '\n');
}
