import { Text as PlatformText, StyleSheet } from 'react-native';
import { textFontOf } from '@/platform/textFont';
import { resolveTextRender, type TextRenderProps } from './resolveTextRender';

export interface TextProps extends TextRenderProps {
  /** Off unless asked for: the layouts hold at one text size. */
  allowFontScaling?: boolean;
}

export function Text({ allowFontScaling = false, ...props }: TextProps) {
  const { className, style, passthrough, children } = resolveTextRender(props, {
    defaultVariant: 'body-sm',
    colorClass: 'text-text-default',
  });

  // One plain record: in a browser, only that wins over the colour class for certain.
  const flatStyle = StyleSheet.flatten(style);

  return (
    <PlatformText
      {...passthrough}
      allowFontScaling={allowFontScaling}
      textBreakStrategy="simple"
      className={className}
      style={{ fontFamily: textFontOf(flatStyle.fontWeight), ...flatStyle }}
    >
      {children}
    </PlatformText>
  );
}
