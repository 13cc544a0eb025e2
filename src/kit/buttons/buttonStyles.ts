/*
 * Holds the measures and colours that Button draws with. A variant and a size lead to one set of
 * dimensions, by way of a fallback table for sizes that a variant lacks, and the variant alone
 * leads to a look with one style for each state.
 */
import type { ViewStyle } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { TextVariant } from '@/design/typography';

export type ButtonVariant = 'primary' | 'secondary' | 'text';

export type ButtonSize = 'lg' | 'md' | 'sm';

/**
 * Everything except labelVariant is used directly as a view style, so a new field here must be a
 * valid style property or be split off in Button.
 */
type Dimensions = {
  height: number;
  paddingHorizontal: number;
  gap: number;
  labelVariant: TextVariant;
};

type Look = {
  /**
   * Applies in every state; exactly one of the next three is laid over it.
   */
  shape: ViewStyle;
  normal: ViewStyle;
  pressed: ViewStyle;
  disabled: ViewStyle;
  /**
   * The label and spinner colours are plain strings because they are passed on as props, to icons
   * as well, and not as styles.
   */
  label: string;
  disabledLabel: string;
  spinner: string;
};

const sizes: Readonly<Record<ButtonSize, Dimensions>> = {
  lg: { height: 44, paddingHorizontal: 24, gap: 4, labelVariant: 'subtitle-sm' },
  md: { height: 36, paddingHorizontal: 24, gap: 4, labelVariant: 'caption-md-500' },
  sm: { height: 26, paddingHorizontal: 12, gap: 4, labelVariant: 'caption-md-500' },
};

/**
 * Stands apart from the sizes above because the text variant ignores the requested size.
 */
const textButton: Dimensions = {
  height: 28,
  paddingHorizontal: 12,
  gap: 10,
  labelVariant: 'subtitle-sm',
};

/** A size that a variant lacks gives way to the next larger one. */
const sizesByVariant: Readonly<
  Record<Exclude<ButtonVariant, 'text'>, Readonly<Record<ButtonSize, ButtonSize>>>
> = {
  primary: { lg: 'lg', md: 'md', sm: 'sm' },
  secondary: { lg: 'lg', md: 'md', sm: 'md' },
};

export function buttonDimensions(variant: ButtonVariant, size: ButtonSize) {
  // For example, secondary with 'sm' is first mapped to 'md' and so gets a height of 36 and a
  // padding of 24, while primary with 'sm' keeps 26 and 12.
  return variant === 'text' ? textButton : sizes[sizesByVariant[variant][size]];
}

/**
 * Where a shape sets a border width, the colour comes from the shape or from each state. A new
 * state for secondary therefore needs its own borderColor, or the border falls back to the
 * platform's default.
 */
export const buttonLooks: Readonly<Record<ButtonVariant, Look>> = {
  primary: {
    // Unseen, it makes the button as wide as a secondary one that it shares a row with.
    shape: { borderRadius: radius.full, borderWidth: 1, borderColor: 'transparent' },
    normal: { backgroundColor: colors.brand.blue },
    pressed: { backgroundColor: colors.brand.bluePress },
    disabled: { backgroundColor: colors.brand.blueDisabled },
    label: colors.text.onPrimary,
    disabledLabel: colors.text.onPrimarySubdued,
    spinner: colors.text.onPrimary,
  },
  secondary: {
    shape: { borderRadius: radius.full, borderWidth: 1 },
    normal: { borderColor: colors.brand.blue },
    pressed: {
      borderColor: colors.brand.bluePress,
      backgroundColor: colors.brand.blueSecBtnFull,
    },
    disabled: { borderColor: colors.brand.blueDisabled },
    label: colors.text.link,
    disabledLabel: colors.text.primarySubdued,
    spinner: colors.brand.blue,
  },
  text: {
    shape: { borderRadius: radius.xxxs },
    normal: {},
    pressed: { backgroundColor: colors.brand.blueSecBtnFull },
    disabled: {},
    label: colors.text.link,
    disabledLabel: colors.text.primarySubdued,
    spinner: colors.brand.blue,
  },
};
