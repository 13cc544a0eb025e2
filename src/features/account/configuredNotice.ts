import type { AppConfig } from '@/engine/configuration/appConfig';
import type { Language } from '@/engine/store/slices/localizationSlice';

/** The text of a notice that the server has configured, unless it is switched off. */
export function configuredNotice(
  notice: AppConfig['STAVELPrompt'] | undefined,
  language: Language,
): string | undefined {
  const isOn = notice && (notice.open === undefined || Number(notice.open) === 1);
  return isOn ? notice[language] : undefined;
}
