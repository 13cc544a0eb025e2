import { Text, type TextProps } from './Text';

/** A text that screen readers announce as a heading. */
export function Heading({ variant = 'heading-xxs', ...props }: TextProps) {
  return <Text {...props} variant={variant} role="heading" />;
}
