/*
 * Draws a pressable button whose measures and colours come from buttonStyles. The variant and size
 * choose the dimensions, and the disabled, loading and pressed states choose the look. Children
 * that are only text and numbers are joined into a styled label, while other content is placed as
 * it is, and the icons on both sides take over the label's colour unless they bring their own.
 */
import { cloneElement, isValidElement, type ReactNode, type Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type View,
  type ViewStyle,
} from 'react-native';
import { Spinner } from '../layout/Spinner';
import { touchMargin } from '../layout/touchMargin';
import { usePressed } from '../layout/usePressed';
import { isPlainText } from '../text/isPlainText';
import { Text } from '../text/Text';
import { type ButtonSize, type ButtonVariant, buttonDimensions, buttonLooks } from './buttonStyles';

export interface ButtonProps
  extends Pick<PressableProps, 'onPress' | 'onLayout' | 'testID' | 'hitSlop'> {
  ref?: Ref<View>;
  variant: ButtonVariant;
  /** The variant "text" has one size of its own. */
  size?: ButtonSize;
  disabled?: boolean;
  /** Shows a spinner and takes no presses. */
  loading?: boolean;
  /** Stands in for the label while loading. */
  isLoadingText?: string;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
  widthFull?: boolean;
  /**
   * Like textStyle, it applies only to a plain label and has no effect on other content.
   */
  numberOfLines?: number;
  /** Tells it from others of the same label, which it begins with. */
  accessibilityLabel?: string;
  /**
   * Applied between the base label style and the centring, so it can change the offset but not the
   * alignment.
   */
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Texts and numbers form the label; anything else is drawn as it is. */
  children?: ReactNode;
}

export function Button({
  ref,
  variant,
  size = 'md',
  disabled = false,
  loading = false,
  isLoadingText,
  leftIcon,
  rightIcon,
  widthFull = false,
  numberOfLines,
  accessibilityLabel,
  hitSlop,
  textStyle,
  style,
  onPress,
  onLayout,
  testID,
  children,
}: ButtonProps) {
  const { isPressed, pressHandlers } = usePressed();
  // The text variant is split off because the remaining measures go straight into the view's
  // style.
  const { labelVariant, ...dimensions } = buttonDimensions(variant, size);
  const look = buttonLooks[variant];
  // Widens the touch area beyond the drawn box. For the text variant, 28 high with 8 above and
  // below makes 44. A hitSlop from the caller replaces this margin.
  const usualMargin = variant === 'text' ? 8 : touchMargin(dimensions.height);
  // Loading counts as disabled, for presses as well as for the background and the label's colour;
  // only the spinner keeps a colour of its own.
  const isDisabled = disabled || loading;
  const labelColor = isDisabled ? look.disabledLabel : look.label;
  // Loading without a loading text leaves this undefined, so only the spinner and any icons are
  // drawn.
  const content = loading ? isLoadingText : children;

  // Later styles win: the state's look goes over the shape, and the caller's style comes last and
  // can override everything.
  return (
    <Pressable
      ref={ref}
      accessibilityRole="button"
      // A spinner alone has no name to announce.
      accessibilityLabel={
        accessibilityLabel ?? (loading && !isLoadingText ? labelText(children) : undefined)
      }
      aria-busy={loading}
      disabled={isDisabled}
      hitSlop={hitSlop ?? usualMargin}
      {...pressHandlers}
      onPress={onPress}
      onLayout={onLayout}
      testID={testID}
      style={[
        styles.box,
        dimensions,
        look.shape,
        isDisabled ? look.disabled : isPressed ? look.pressed : look.normal,
        widthFull && styles.fullWidth,
        style,
      ]}
    >
      <ButtonIcon icon={leftIcon} color={labelColor} />
      {loading && <Spinner color={look.spinner} />}
      {labelText(content) === undefined ? (
        content
      ) : (
        <Text
          variant={labelVariant}
          color={labelColor}
          numberOfLines={numberOfLines}
          style={[styles.label, textStyle, styles.centred]}
        >
          {content}
        </Text>
      )}
      <ButtonIcon icon={rightIcon} color={labelColor} />
    </Pressable>
  );
}

Button.displayName = 'Button';

/** The text of content that holds nothing else. */
function labelText(content: ReactNode) {
  // Compares with null and false instead of testing for truth, so a 0 stays part of the label.
  const parts = [content].flat().filter((part) => part != null && part !== false);
  // The length check is needed because every() is true for an empty list, which would produce an
  // empty label. As an example, 'Top up S$', false and 50 give 'Top up S$50'.
  return parts.length > 0 && parts.every(isPlainText) ? parts.join('') : undefined;
}

type IconElementProps = Partial<
  Record<'width' | 'height' | 'size' | 'fill' | 'color', string | number>
>;

/**
 * Fills in only what the icon lacks, on a copy, as elements must not be changed.
 */
function ButtonIcon({ icon, color }: { icon: ReactNode; color: string }) {
  // Null, a string or anything else that is no element has no props to complete and is returned as
  // it came.
  if (!isValidElement<IconElementProps>(icon)) return icon;

  const { width, height, size, fill, color: ownColor } = icon.props;
  // Any one of the three counts as a size, so an icon with only a width of 20 gets no height of 16
  // that could distort it.
  const isUnsized = (width ?? height ?? size) === undefined;
  const isUncoloured = (fill ?? ownColor) === undefined;
  return cloneElement(icon, {
    ...(isUnsized && { width: 16, height: 16 }),
    ...(isUncoloured && { color }),
  });
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  fullWidth: { width: '100%' },
  label: { top: -1, flexShrink: 1 },
  centred: { textAlign: 'center' },
});
