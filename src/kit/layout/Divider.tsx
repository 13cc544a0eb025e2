/*
 * Draws a thin coloured line that fills its parent's width, or its height when vertical, and tells
 * assistive technology that it is a separator.
 */
import { View, type ViewProps } from 'react-native';
import { colors } from '@/design/colors';

export interface DividerProps extends Pick<ViewProps, 'style' | 'className'> {
  orientation?: 'horizontal' | 'vertical';
  /** In pixels; a text holds a decimal number. */
  thickness?: number | string;
}

function pixels(thickness: number | string | undefined) {
  const length = typeof thickness === 'string' ? Number.parseFloat(thickness) : thickness;
  // Text without a leading number falls back to 1, as a missing thickness does; "2.5" gives 2.5,
  // and 0 stays 0.
  return length === undefined || Number.isNaN(length) ? 1 : length;
}

export function Divider({ orientation = 'horizontal', thickness, style, className }: DividerProps) {
  const length = pixels(thickness);
  const size =
    orientation === 'vertical'
      ? { width: length, height: '100%' as const }
      : { width: '100%' as const, height: length };

  return (
    <View
      role="separator"
      aria-orientation={orientation}
      className={className}
      style={[{ backgroundColor: colors.borderDivider.subdued }, size, style]}
    />
  );
}
