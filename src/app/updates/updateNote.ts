import type { AppVersionInfo } from '@/engine/configuration/appVersionInfo';
import type { Language } from '@/engine/store/slices/localizationSlice';

/** What is new, in the user's language. The server writes line breaks as a backslash and an "n". */
export function updateNote(info: AppVersionInfo, language: Language): string {
  const note = language === 'en' ? info.updateContent : info.updateContentZh;
  return (note ?? '').replaceAll('\\n', '\n');
}
