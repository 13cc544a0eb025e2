/*
 * Places a sheet's panel by moving it down from the top of its container, far enough to leave just
 * the visible height in view. Two variants find that height: one measures the panel itself, the
 * other measures the children and computes with the keyboard's height. Both hand their bounds to
 * `SlidingPanel`, which animates the move and reads the open state from the surrounding SheetRoot.
 */
import { type ReactNode, useContext, useState } from 'react';
import {
  Dimensions,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useGlide } from '../useGlide';
import { useSheetFrame } from './SheetRoot';
import {
  keyboardSheetBounds,
  type SheetBounds,
  type SheetHeight,
  type SheetRoom,
  sheetBounds,
} from './sheetLayout';
import { useKeyboardHeight } from './useKeyboardHeight';

export type SheetContentProps = {
  sheetHeight?: SheetHeight;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
};

/** The panel of a sheet: slides up to its place and gives way to the keyboard when asked to. */
export function SheetContent({
  aboveKeyboard = false,
  ...props
}: SheetContentProps & { aboveKeyboard?: boolean }) {
  // The two are different component types, so changing `aboveKeyboard` while the sheet is open
  // mounts the panel anew and loses its measurements.
  const Content = aboveKeyboard ? KeyboardSheetContent : PlainSheetContent;
  return <Content {...props} />;
}

function PlainSheetContent({ sheetHeight, onLayout, ...panel }: SheetContentProps) {
  const bounds = sheetBounds(useSheetRoom(), sheetHeight);
  // Until the first layout the height is 0, which puts the panel's target at the container's lower
  // edge, out of view.
  const [height, setHeight] = useState(0);

  const measure = (event: LayoutChangeEvent) => {
    setHeight(event.nativeEvent.layout.height);
    onLayout?.(event);
  };
  return <SlidingPanel {...panel} bounds={bounds} visibleHeight={height} onLayout={measure} />;
}

function KeyboardSheetContent({ sheetHeight, children, ...panel }: SheetContentProps) {
  const room = useSheetRoom();
  const keyboardHeight = useKeyboardHeight();
  // The first height is kept beside the current one, so that the bounds can be computed from both.
  const [inner, setInner] = useState({ firstHeight: 0, height: 0 });
  const [lastHeight, setLastHeight] = useState(0);

  const bounds = keyboardSheetBounds(room, sheetHeight, {
    keyboardHeight,
    innerHeight: inner.height,
    firstInnerHeight: inner.firstHeight,
    height: lastHeight,
  });
  // The result goes back in as `height` on the next pass, set during render. This ends only once
  // `keyboardSheetBounds` returns the height it was given.
  if (bounds.height !== lastHeight) setLastHeight(bounds.height);

  const measureInner = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    // `||` skips a first layout of 0: heights of 0, 300 and 350 leave `firstHeight` at 300 and
    // `height` at 350.
    setInner(({ firstHeight }) => ({ firstHeight: firstHeight || height, height }));
  };
  return (
    <SlidingPanel
      {...panel}
      bounds={bounds}
      visibleHeight={inner.firstHeight > 0 ? bounds.height : undefined}
    >
      <View
        onLayout={measureInner}
        style={[styles.inner, { maxHeight: bounds.maxHeight - bounds.paddingBottom }]}
      >
        {children}
      </View>
    </SlidingPanel>
  );
}

function useSheetRoom(): SheetRoom {
  const { containerHeight } = useSheetFrame();
  // Without a provider above, the context is null; the metrics from the start of the application
  // stand in, and after them 0.
  const insets = useContext(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets;
  return {
    containerHeight,
    screenHeight: useScreenHeight(),
    topInset: insets?.top ?? 0,
    bottomInset: insets?.bottom ?? 0,
  };
}

/** Of the whole screen, system bars included. */
function useScreenHeight() {
  // Renders again when the screen turns.
  useWindowDimensions();
  return Dimensions.get('screen').height;
}

const slide = { duration: 200, easing: Easing.out(Easing.quad) };

interface SlidingPanelProps extends Omit<SheetContentProps, 'sheetHeight'> {
  bounds: SheetBounds;
  /** How far the panel comes up; it waits below the screen until this is known. */
  visibleHeight: number | undefined;
}

function SlidingPanel({ bounds, visibleHeight, style, onLayout, children }: SlidingPanelProps) {
  const { isOpen, containerHeight } = useSheetFrame();
  const screenHeight = useScreenHeight();
  const isAway = !isOpen || visibleHeight === undefined;
  // In a container 800 high a visible height of 300 gives a top of 500. A closed or unmeasured
  // panel goes to the full height of the screen, beyond the container's end.
  const top = useGlide(isAway ? screenHeight : containerHeight - visibleHeight, {
    from: screenHeight,
    ...slide,
  });
  const position = useAnimatedStyle(() => ({ transform: [{ translateY: top.get() }] }));
  // Flattened so that a background colour from the caller's `style` also reaches the strip beneath
  // the panel.
  const { backgroundColor } = StyleSheet.flatten([styles.panel, style]);

  // `bounds` follows `style`, so the computed sizes win over the caller's.
  return (
    <Animated.View onLayout={onLayout} style={[styles.panel, style, bounds, position]}>
      {children}
      {/* Closes the gap beneath a sheet that has become lower and is still on its way down. */}
      <View style={[styles.underside, { backgroundColor, height: screenHeight }]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    width: '100%',
    alignItems: 'center',
    padding: 8,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: '#FAFAFA',
  },
  underside: { position: 'absolute', top: '100%', left: 0, right: 0 },
  inner: { width: '100%' },
});
