/*
 * Renders a text with the header role, its look resolved by the shared `resolveTextRender` from a
 * heading variant unless the caller names another.
 */
import { Text as PlatformText, StyleSheet } from 'react-native';
import { resolveTextRender } from '../text/resolveTextRender';
import type { TextProps } from '../text/Text';

/** A text that screen readers announce as a heading. */
export function Heading({ allowFontScaling = false, ...props }: TextProps) {
  const { className, style, passthrough, children } = resolveTextRender(props, {
    defaultVariant: 'heading-xxs',
    colorClass: 'text-text-default',
  });

  // `passthrough` is spread first, so the role and the settings after it win over whatever it
  // holds.
  return (
    <PlatformText
      {...passthrough}
      accessibilityRole="header"
      allowFontScaling={allowFontScaling}
      textBreakStrategy="simple"
      className={className}
      style={StyleSheet.flatten(style)}
    >
      {children}
    </PlatformText>
  );
}
