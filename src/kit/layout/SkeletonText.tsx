import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { mergeClasses } from '../mergeClasses';
import { Placeholder, type PlaceholderLook } from './Placeholder';

export interface SkeletonTextProps extends PlaceholderLook {
  lines?: number;
  /** Between the lines, in steps of 4 pixels. */
  gap?: 1 | 2 | 3 | 4;
  isLoaded?: boolean;
  /** Classes of each line. */
  className?: string;
  style?: StyleProp<ViewStyle>;
  /** Shown once loaded. */
  children?: ReactNode;
}

/** Stands in for a paragraph while it loads. */
export function SkeletonText({
  lines = 3,
  gap = 2,
  isLoaded = false,
  className,
  style,
  children,
  ...look
}: SkeletonTextProps) {
  if (isLoaded) return <View style={style}>{children}</View>;

  const lineClasses = mergeClasses('h-12 rounded-radius-xxxxs', className);
  return (
    <View style={[{ gap: gap * 4 }, style]}>
      {Array.from({ length: Math.max(lines, 1) }, (_, line) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines are all alike
        <Placeholder key={line} {...look} className={lineClasses} />
      ))}
    </View>
  );
}
