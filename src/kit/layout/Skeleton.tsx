/*
 * Shows a pulsing `Placeholder` in a clipping frame until `isLoaded` is set, then the children
 * instead.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { mergeClasses } from '../mergeClasses';
import { Placeholder, type PlaceholderLook } from './Placeholder';

export interface SkeletonProps extends PlaceholderLook {
  variant?: keyof typeof corners;
  isLoaded?: boolean;
  /** Classes of the block. */
  className?: string;
  /** Size, place and exact corners. */
  style?: StyleProp<ViewStyle>;
  /** Shown in its place once loaded. */
  children?: ReactNode;
}

const corners = {
  rounded: 'rounded-radius-xxs',
  sharp: 'rounded-radius-none',
  circular: 'rounded-radius-full',
} as const;

/** Stands in for content while it loads. */
export function Skeleton({
  variant = 'rounded',
  isLoaded = false,
  className,
  style,
  children,
  ...look
}: SkeletonProps) {
  // The frame goes too, so `style` and `className` have no effect on the loaded content.
  if (isLoaded) return children;

  // `style` shapes the frame and the block fills it; as the frame clips, exact corners given there
  // cut the block as well.
  return (
    <View style={[styles.frame, style]}>
      <Placeholder
        {...look}
        className={mergeClasses('h-full', corners[variant], className)}
        style={styles.fill}
      />
    </View>
  );
}

/**
 * The height of 12 holds until `style` sets another.
 */
const styles = StyleSheet.create({
  frame: { height: 12, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
});
