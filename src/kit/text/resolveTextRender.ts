import type { ReactNode } from 'react';
import type { TextProps as PlatformTextProps, StyleProp, TextStyle } from 'react-native';
import { type ColorText, type ColorToken, resolveColor } from '@/design/colors';
import { resolveTextStyle, type TextVariant } from '@/design/typography';
import { mergeClasses } from '../mergeClasses';

type StyleOverride =
  | 'fontWeight'
  | 'lineHeight'
  | 'opacity'
  | 'textAlign'
  | 'textDecorationLine'
  | 'fontFamily'
  | 'letterSpacing'
  | 'fontStyle';

type PassedThrough =
  | 'nativeID'
  | 'numberOfLines'
  | 'ellipsizeMode'
  | 'selectable'
  | 'onPress'
  | 'onLayout'
  | 'onTextLayout'
  | 'accessibilityLabel'
  | 'aria-hidden'
  | 'role';

export interface TextRenderProps
  extends Pick<TextStyle, StyleOverride>,
    Pick<PlatformTextProps, PassedThrough> {
  /** "custom" leaves size, line height and weight to the other properties. */
  variant?: TextVariant | 'custom';
  color?: ColorText | null;
  /** In pixels. Without a `lineHeight` beside it, the text takes the natural one of its size. */
  fontSize?: number | string;
  className?: string;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

type TextRenderOptions = {
  defaultVariant: TextVariant;
  /** The utility class that colours the text when its properties don't. */
  colorClass: `text-${ColorToken}`;
};

const baseStyle: TextStyle = { includeFontPadding: false, textAlignVertical: 'center' };

function variantStyle(
  variant: TextVariant | 'custom',
  { fontSize, lineHeight }: TextStyle,
): TextStyle {
  if (variant === 'custom') return {};

  const { lineHeight: variantLineHeight, ...style } = resolveTextStyle(variant);
  const isResized = fontSize !== undefined && lineHeight === undefined;
  return isResized ? style : { ...style, lineHeight: variantLineHeight };
}

function withoutAbsent(style: TextStyle): TextStyle {
  return Object.fromEntries(Object.entries(style).filter(([, value]) => value != null));
}

/** Turns the properties that all texts share into what the platform's text view takes. */
export function resolveTextRender(props: TextRenderProps, options: TextRenderOptions) {
  const explicitStyle = withoutAbsent({
    color: resolveColor(props.color ?? undefined),
    fontSize: typeof props.fontSize === 'number' ? props.fontSize : undefined,
    fontWeight: props.fontWeight,
    lineHeight: props.lineHeight,
    opacity: props.opacity,
    textAlign: props.textAlign,
    textDecorationLine: props.textDecorationLine,
    fontFamily: props.fontFamily,
    letterSpacing: props.letterSpacing,
    fontStyle: props.fontStyle,
  });

  // Only a caller's classes may change the colour. Without any, a style is quicker to draw than a class.
  const defaultStyle: TextStyle | undefined = props.className
    ? undefined
    : { color: resolveColor(options.colorClass.slice('text-'.length)) };

  return {
    className: props.className && mergeClasses(options.colorClass, props.className),
    style: [
      baseStyle,
      defaultStyle,
      variantStyle(props.variant ?? options.defaultVariant, explicitStyle),
      explicitStyle,
      props.style,
    ],
    passthrough: {
      nativeID: props.nativeID,
      numberOfLines: props.numberOfLines,
      ellipsizeMode: props.ellipsizeMode,
      selectable: props.selectable,
      onPress: props.onPress,
      onLayout: props.onLayout,
      onTextLayout: props.onTextLayout,
      accessibilityLabel: props.accessibilityLabel,
      'aria-hidden': props['aria-hidden'],
      role: props.role,
      // Texts are no stops for the keys of a browser by themselves.
      tabIndex: props.role === 'link' ? 0 : undefined,
    },
    children: props.children,
  };
}
