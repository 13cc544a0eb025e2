import { type DimensionValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context';

export type SafeAreaFlags = {
  /** Keeps all four sides clear of status bar, notch and gesture bar. */
  safeArea?: boolean;
  safeAreaTop?: boolean;
  safeAreaBottom?: boolean;
};

type Side = 'top' | 'bottom' | 'left' | 'right';

type SafeAreaPadding = Partial<
  Record<'paddingTop' | 'paddingBottom' | 'paddingLeft' | 'paddingRight', number>
>;

function ownPadding(style: ViewStyle, side: Side) {
  const padding: Readonly<Record<Side, unknown>> = {
    top: style.paddingTop ?? style.paddingVertical,
    bottom: style.paddingBottom ?? style.paddingVertical,
    left: style.paddingLeft ?? style.paddingHorizontal,
    right: style.paddingRight ?? style.paddingHorizontal,
  };
  return pixels(padding[side] ?? style.padding);
}

function pixels(length: unknown | DimensionValue) {
  return typeof length === 'number' ? length : 0;
}

function safeAreaPadding(
  { safeArea, safeAreaTop, safeAreaBottom }: SafeAreaFlags,
  style: ViewStyle,
  insets: EdgeInsets,
): SafeAreaPadding | undefined {
  if (!safeArea && !safeAreaTop && !safeAreaBottom) return undefined;

  const padding = (side: Side) => insets[side] + ownPadding(style, side);
  return {
    ...((safeArea || safeAreaTop) && { paddingTop: padding('top') }),
    ...((safeArea || safeAreaBottom) && { paddingBottom: padding('bottom') }),
    ...(safeArea && { paddingLeft: padding('left'), paddingRight: padding('right') }),
  };
}

/**
 * The paddings that keep content clear of the device's edges, added to the component's own. They
 * replace those of `style`, so place the result after it.
 */
export function useSafeAreaStyle(flags: SafeAreaFlags, style: StyleProp<ViewStyle>) {
  const insets = useSafeAreaInsets();
  return safeAreaPadding(flags, StyleSheet.flatten(style) ?? {}, insets);
}
