import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import type { TextProps } from '@/kit/text/Text';
import { TextVaLimit } from './TextVaLimit';

type LimitTextProps = Omit<TextProps, 'children'> & { part?: 'content' | 'popupContent' };

/** What the server has configured to be said of an account over its limit; it may say nothing. */
export function LimitText({ part = 'content', ...textProps }: LimitTextProps) {
  const language = useMessageLanguage();
  const reminder = useAppConfig((config) => config.vaLimitExceededReminder);
  const content = reminder[`${part}${language.toUpperCase()}`];
  return <TextVaLimit {...textProps} content={content} values={reminder} />;
}
