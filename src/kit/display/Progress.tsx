/*
 * Turns a value within a range into a share from 0 to 1 and draws that share as a filled bar. The
 * outer track works out the share and hands it down with the orientation through context, so a
 * filled part placed among custom children still knows its length. The sized variant only adds a
 * thickness and full length to the track.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { mergeClasses } from '../mergeClasses';

const thicknesses = { xs: 4, sm: 8, md: 12, lg: 16, xl: 20, '2xl': 24 } as const;

type Orientation = 'horizontal' | 'vertical';

/**
 * A filled part outside a track gets this default and has no length.
 */
const TrackContext = createContext<{ share: number; orientation: Orientation }>({
  share: 0,
  orientation: 'horizontal',
});

export type UIProgressProps = {
  value?: number;
  min?: number;
  max?: number;
  orientation?: Orientation;
  className?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * One element serves every track, since what differs between them comes from the context.
 */
const filledTrack = <ProgressFilledTrack />;

/** The track without a size of its own. */
export function UIProgress({
  value = 0,
  min = 0,
  max = 100,
  orientation = 'horizontal',
  className,
  style,
  children = filledTrack,
}: UIProgressProps) {
  const length = max - min;
  // With min 20, max 70 and value 45 this is 25 / 50 = 0.5. Values outside the range end at 0 or
  // 1, and an empty or reversed range gives 0 instead of dividing by zero.
  const share = length > 0 ? Math.min(Math.max((value - min) / length, 0), 1) : 0;

  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      className={mergeClasses('overflow-hidden rounded-radius-full bg-background-300', className)}
      style={[orientation === 'vertical' && styles.filledFromBottom, style]}
    >
      <TrackContext value={{ share, orientation }}>{children}</TrackContext>
    </View>
  );
}

export interface ProgressProps extends UIProgressProps {
  size?: keyof typeof thicknesses;
}

export function Progress({ size = 'md', style, ...props }: ProgressProps) {
  const thickness = thicknesses[size];
  const sizeStyle: ViewStyle =
    props.orientation === 'vertical'
      ? { width: thickness, height: '100%' }
      : { width: '100%', height: thickness };
  // The caller's style comes last, so it can override the thickness or length.
  return <UIProgress {...props} style={[sizeStyle, style]} />;
}

/** The part that is done. */
export function ProgressFilledTrack({ className, style, ...props }: ViewProps) {
  const { share, orientation } = useContext(TrackContext);
  const length = `${share * 100}%` as const;
  const sizeStyle: ViewStyle =
    orientation === 'vertical'
      ? { width: '100%', height: length }
      : { width: length, height: '100%' };

  return (
    <View
      {...props}
      className={mergeClasses('overflow-hidden rounded-radius-full bg-primary-500', className)}
      style={[sizeStyle, style]}
    />
  );
}

/**
 * Children start at the top by default; this makes a vertical bar grow upwards.
 */
const styles = StyleSheet.create({ filledFromBottom: { justifyContent: 'flex-end' } });
