import { LinearGradient } from 'expo-linear-gradient';
import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react';
import {
  type AccessibilityActionEvent,
  type ColorValue,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { colors, withAlpha } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useControlledState } from '../inputs/useControlledState';
import { fillRatio, steppedValue, valueAt } from './sliderScale';

const sizes = {
  sm: { thumbSize: 16, thumbWidth: 16, trackHeight: 4 },
  md: { thumbSize: 20, thumbWidth: 20, trackHeight: 5 },
  lg: { thumbSize: 24, thumbWidth: 38, trackHeight: 6 },
} as const;

type SliderContents = {
  fillRatio: number;
  containerWidth: number;
  thumbSize: number;
  thumbWidth: number;
  trackHeight: number;
  isActive: boolean;
  showHalo: boolean;
};

const SliderContext = createContext<SliderContents | null>(null);

function useSlider() {
  const slider = use(SliderContext);
  if (!slider) throw new Error('Slider sub-component must be inside <Slider>');
  return slider;
}

export type SliderProps = {
  /** The value, when the caller holds it. */
  value?: number;
  /** A new one resets the slider's own value. */
  defaultValue?: number;
  minValue?: number;
  maxValue?: number;
  step?: number;
  size?: keyof typeof sizes;
  /** Called at a tap and at every move. */
  onChange?: (value: number) => void;
  onChangeEnd?: (value: number) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** A ring around the thumb while it is dragged. */
  showHalo?: boolean;
  accessibilityLabel?: string;
  /** What the value means, in words. */
  valueText?: string;
  /** The slider's parts, in drawing order. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A finger that has moved so far, in pixels, drags the slider or scrolls the page: it taps no more. */
const DRAG_DISTANCE = 8;

/** Picks a number in a range: the value follows the finger and snaps to whole steps. */
export function Slider({
  value: givenValue,
  defaultValue = 0,
  minValue = 0,
  maxValue = 100,
  step = 1,
  size = 'md',
  onChange,
  onChangeEnd,
  onLayout,
  showHalo = true,
  accessibilityLabel,
  valueText,
  children,
  style,
}: SliderProps) {
  const scale = { minValue, maxValue, step };
  const isControlled = givenValue !== undefined;
  const [value, setValue, keepValue] = useControlledState(givenValue, defaultValue, onChange);
  const [containerWidth, setContainerWidth] = useState(0);
  const [isActive, setActive] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only these two reset the value
  useEffect(() => {
    if (!isControlled) keepValue(defaultValue);
  }, [defaultValue, isControlled]);

  const drag = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-DRAG_DISTANCE, DRAG_DISTANCE])
    .failOffsetY([-DRAG_DISTANCE, DRAG_DISTANCE])
    .onStart(({ x }) => {
      setActive(true);
      setValue(valueAt(x, containerWidth, scale));
    })
    .onUpdate(({ x }) => setValue(valueAt(x, containerWidth, scale)))
    .onEnd(({ x }) => onChangeEnd?.(valueAt(x, containerWidth, scale)))
    .onFinalize(() => setActive(false));

  const tapHandlers = useTap((x) => {
    const next = valueAt(x, containerWidth, scale);
    setValue(next);
    onChangeEnd?.(next);
  });

  const stepOnce = ({ nativeEvent }: AccessibilityActionEvent) => {
    const direction = nativeEvent.actionName === 'increment' ? 1 : -1;
    const next = steppedValue(value, direction, scale);
    setValue(next);
    onChangeEnd?.(next);
  };

  return (
    <GestureDetector gesture={drag} touchAction="pan-y">
      <View
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={accessibilityLabel}
        aria-valuemin={minValue}
        aria-valuemax={maxValue}
        aria-valuenow={value}
        aria-valuetext={valueText}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={stepOnce}
        {...tapHandlers}
        onLayout={(event) => {
          setContainerWidth(event.nativeEvent.layout.width);
          onLayout?.(event);
        }}
        style={[styles.slider, style]}
      >
        <SliderContext
          value={{
            ...sizes[size],
            fillRatio: fillRatio(value, scale),
            containerWidth,
            isActive,
            showHalo,
          }}
        >
          {children}
        </SliderContext>
      </View>
    </GestureDetector>
  );
}

/**
 * Hears taps, and how far from the left edge they are. The gesture library's own get lost in a browser.
 * Where the page has nothing to scroll, nobody takes a swipe away, which is no tap all the same.
 */
function useTap(onTap: (x: number) => void) {
  const start = useRef({ locationX: 0, pageX: 0, pageY: 0 });
  return {
    onStartShouldSetResponder: () => true,
    onResponderGrant: ({ nativeEvent }: GestureResponderEvent) => {
      const { locationX, pageX, pageY } = nativeEvent;
      start.current = { locationX, pageX, pageY };
    },
    onResponderRelease: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      if (Math.abs(pageY - start.current.pageY) >= DRAG_DISTANCE) return;
      // Where the finger leaves, its place may be told from the edge of another view.
      onTap(start.current.locationX + pageX - start.current.pageX);
    },
  };
}

type Point = [x: number, y: number];

export type SliderGradient = {
  colors: [ColorValue, ColorValue, ...ColorValue[]];
  /** From 0 to 1, one for each colour. */
  locations?: [number, number, ...number[]];
  /** As fractions of the track. */
  start?: Point;
  end?: Point;
};

type PartProps = Pick<ViewProps, 'children' | 'style' | 'onLayout'>;

export interface SliderTrackProps extends PartProps {
  backgroundColor?: ColorValue;
  gradient?: SliderGradient;
}

/** The rail; the filled track belongs inside it. */
export function SliderTrack({
  backgroundColor,
  gradient,
  children,
  style,
  onLayout,
}: SliderTrackProps) {
  const { trackHeight } = useSlider();
  const trackStyle = [styles.track, { height: trackHeight, backgroundColor }, style];

  if (!gradient) {
    return (
      <View style={trackStyle} onLayout={onLayout}>
        {children}
      </View>
    );
  }
  return (
    <LinearGradient {...gradient} style={trackStyle} onLayout={onLayout}>
      {children}
    </LinearGradient>
  );
}

/** The part of the rail left of the value. */
export function SliderFilledTrack({ style }: Pick<PartProps, 'style'>) {
  const { fillRatio } = useSlider();
  return <View style={[styles.filledTrack, { width: `${fillRatio * 100}%` }, style]} />;
}

const HALO_WIDTH = 8;

export function SliderThumb({ children, style, onLayout }: PartProps) {
  const { fillRatio, containerWidth, thumbSize, thumbWidth, isActive, showHalo } = useSlider();
  const travel = Math.max(containerWidth - thumbWidth, 0);
  const haloSize = thumbSize + 2 * HALO_WIDTH;

  return (
    <View
      onLayout={onLayout}
      style={[
        styles.thumb,
        {
          width: thumbWidth,
          height: thumbSize,
          transform: [{ translateX: fillRatio * travel }],
        },
        style,
      ]}
    >
      {isActive && showHalo ? (
        <View style={[styles.halo, { width: haloSize, height: haloSize }]} />
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  slider: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    minHeight: 24,
    // A touch tells its place from the edge of what it hits.
    pointerEvents: 'box-only',
  },
  track: { width: '100%', borderRadius: radius.full, overflow: 'hidden' },
  filledTrack: { position: 'absolute', left: 0, top: 0, bottom: 0 },
  thumb: {
    position: 'absolute',
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    pointerEvents: 'none',
  },
  halo: {
    position: 'absolute',
    left: -HALO_WIDTH,
    top: -HALO_WIDTH,
    borderWidth: HALO_WIDTH,
    borderRadius: radius.full,
    borderColor: withAlpha(colors.brand.blue, 0.2),
  },
});
