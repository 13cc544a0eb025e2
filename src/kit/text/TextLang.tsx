/*
 * Looks a message up with `t` and hands it to `Text` as the first child, with the remaining text
 * properties passed on.
 */
import type { MessageKey } from '@/i18n/locales';
import { useLocalization } from '@/i18n/useLocalization';
import { Text, type TextProps } from './Text';

export interface TextLangProps extends TextProps {
  intlKey?: MessageKey | '';
}

/** A message by its key, followed by the children. */
export function TextLang({ intlKey, color = 'text-default', children, ...props }: TextLangProps) {
  const { t } = useLocalization();
  return (
    <Text {...props} color={color}>
      {t(intlKey)}
      {children}
    </Text>
  );
}
