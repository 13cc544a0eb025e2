/*
 * Works out an icon's side in points from its props and its view box. A given length beats a named
 * step, and the view box decides only when neither is there.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { type ColorText, resolveColor } from '../colors';

export const ICON_SIZE_PX = {
  '2xs': 8,
  xs: 12,
  sm: 16,
  md: 20,
  lg: 24,
  xl: 28,
  '2xl': 32,
  '3xl': 36,
  '4xl': 40,
  '5xl': 48,
  '6xl': 64,
} as const;

export type IconProps = {
  size?: keyof typeof ICON_SIZE_PX;
  width?: number;
  height?: number;
  color?: ColorText;
  /** Places and sizes the view around the drawing, never the drawing. */
  style?: StyleProp<ViewStyle>;
};

const FALLBACK_BOX = { width: 24, height: 24 };

export function viewBoxSize(viewBox: string) {
  // A missing, zero or non-numeric length fails the comparison below, so the 24 by 24 fallback
  // replaces both lengths together.
  const [, , width = 0, height = 0] = viewBox
    .trim()
    .split(/[\s,]+/)
    .map(Number);
  return width > 0 && height > 0 ? { width, height } : FALLBACK_BOX;
}

export function sizeStep({ size }: IconProps): number | undefined {
  return size && ICON_SIZE_PX[size];
}

/** The side of an icon that is always square. */
export function resolveIconPx(props: IconProps, viewBox: string) {
  // Nullish steps let a width of 0 count as given.
  return props.width ?? props.height ?? sizeStep(props) ?? viewBoxSize(viewBox).width;
}

export const resolveIconColor = resolveColor;
