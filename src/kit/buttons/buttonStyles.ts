import type { ViewStyle } from 'react-native';
import { semanticColors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { TextVariant } from '@/design/typography';

export type ButtonVariant = 'primary' | 'secondary' | 'text';

export type ButtonSize = 'lg' | 'md' | 'sm';

interface Dimensions {
  height: number;
  paddingHorizontal: number;
  gap: number;
  labelVariant: TextVariant;
}

interface Look {
  shape: ViewStyle;
  normal: ViewStyle;
  pressed: ViewStyle;
  disabled: ViewStyle;
  label: string;
  disabledLabel: string;
  spinner: string;
}

const sizes: Readonly<Record<ButtonSize, Dimensions>> = {
  lg: { height: 44, paddingHorizontal: 24, gap: 4, labelVariant: 'subtitle-sm' },
  md: { height: 36, paddingHorizontal: 24, gap: 4, labelVariant: 'caption-md-500' },
  sm: { height: 26, paddingHorizontal: 12, gap: 4, labelVariant: 'caption-md-500' },
};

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
  return variant === 'text' ? textButton : sizes[sizesByVariant[variant][size]];
}

export const buttonLooks: Readonly<Record<ButtonVariant, Look>> = {
  primary: {
    // Unseen, it makes the button as wide as a secondary one that it shares a row with.
    shape: { borderRadius: radius.full, borderWidth: 1, borderColor: 'transparent' },
    normal: { backgroundColor: semanticColors['brand-blue'] },
    pressed: { backgroundColor: semanticColors['brand-blue-press'] },
    disabled: { backgroundColor: semanticColors['brand-blue-disabled'] },
    label: semanticColors['text-on-primary'],
    disabledLabel: semanticColors['text-on-primary-subdued'],
    spinner: semanticColors['text-on-primary'],
  },
  secondary: {
    shape: { borderRadius: radius.full, borderWidth: 1 },
    normal: { borderColor: semanticColors['brand-blue'] },
    pressed: {
      borderColor: semanticColors['brand-blue-press'],
      backgroundColor: semanticColors['brand-blue-sec-btn-full'],
    },
    disabled: { borderColor: semanticColors['brand-blue-disabled'] },
    label: semanticColors['text-link'],
    disabledLabel: semanticColors['text-primary-subdued'],
    spinner: semanticColors['brand-blue'],
  },
  text: {
    shape: { borderRadius: radius.xxxs },
    normal: {},
    pressed: { backgroundColor: semanticColors['brand-blue-sec-btn-full'] },
    disabled: {},
    label: semanticColors['text-link'],
    disabledLabel: semanticColors['text-primary-subdued'],
    spinner: semanticColors['brand-blue'],
  },
};
