import type { StyleProp, ViewStyle } from 'react-native';
import type { AppConfig } from '@/engine/configuration/appConfig';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Notification } from '@/kit';
import { configuredNotice } from '../configuredNotice';

type AlertTextProps = {
  text?: string;
  /** A configured notice, for when there is no text. */
  textObj?: AppConfig['STAVELPrompt'];
  style?: StyleProp<ViewStyle>;
};

/** A notice above a page, when there is something to say. */
export function AlertText({ text, textObj, style }: AlertTextProps) {
  const language = useMessageLanguage();
  const message = text || configuredNotice(textObj, language);
  return message ? <Notification message={message} style={[{ margin: 12 }, style]} /> : null;
}
