/*
 * Holds the overlay's position in shared values and gives its parts what they need to drag,
 * reshape and press it. `resting` is the place where it belongs, `x` and `y` are where it is
 * drawn. During a drag the drawn position follows the finger, and afterwards it springs to
 * `resting`. The arithmetic is left to the functions in `hudPlace`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  BALL_SIZE,
  firstPlace,
  type HudWindow,
  type Place,
  panelWidth,
  placeDropped,
  placeReshaped,
  sideX,
} from './hudPlace';
import { setTrackHudWidthMode, type TrackHudSettings, WIDTH_MODES } from './trackHudStore';

/**
 * Until the finger has moved this far in one direction, the touch can still be a press.
 */
const DRAG_SLOP = 5;
const PRESS_AFTER_DRAG_MS = 100;

/** Keeps the overlay's place, and moves it by the finger and with its shape. */
export function useHudPlace({ collapsed, widthMode }: TrackHudSettings) {
  const { width: windowWidth, height } = useWindowDimensions();
  const { top: topInset, bottom: bottomInset } = useSafeAreaInsets();
  const window: HudWindow = { width: windowWidth, height, topInset, bottomInset };
  const width = panelWidth(widthMode, windowWidth);

  // Worked out on the first render only; later changes of the window go through `settle`.
  const [first] = useState(() => firstPlace(window));
  const resting = useSharedValue(first);
  const x = useSharedValue(first.x);
  const y = useSharedValue(first.y);
  const grip = useSharedValue({ x: 0, y: 0 });
  const draggedUntil = useSharedValue(0);

  // Sets the goal at once and lets the drawn position follow, so a further move can reckon with
  // the final place while the spring still runs.
  const moveTo = (place: Place) => {
    resting.set(place);
    x.set(withSpring(place.x));
    y.set(withSpring(place.y));
  };
  const relayout = (willBeCollapsed: boolean) =>
    moveTo(placeReshaped(resting.get(), willBeCollapsed, width, window));

  // An effect event sees the latest `collapsed` and window without making them reasons to run.
  // Whoever changes the shape has to call `relayout` itself.
  const settle = useEffectEvent(() => relayout(collapsed));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another size may leave it outside
  useEffect(settle, [width, windowWidth, height]);

  const cycleWidth = () => {
    // Goes round: after "full" at index 2 comes 3 % 3 = 0, "default".
    const next = WIDTH_MODES[(WIDTH_MODES.indexOf(widthMode) + 1) % WIDTH_MODES.length];
    if (!next) return;
    setTrackHudWidthMode(next);
    const place = resting.get();
    const size = panelWidth(next, windowWidth);
    moveTo({ x: sideX(place.x + size / 2, size, windowWidth), y: place.y });
  };

  /** Each part of the overlay by which it can be dragged takes a gesture of its own. */
  const createDrag = () =>
    Gesture.Pan()
      .runOnJS(true)
      .activeOffsetX([-DRAG_SLOP, DRAG_SLOP])
      .activeOffsetY([-DRAG_SLOP, DRAG_SLOP])
      .onBegin(({ absoluteX, absoluteY }) => {
        // Remembers where the finger holds the overlay, so that it does not jump to the finger.
        // Held at 110 with a place of 89, the grip is 21, and a finger at 150 draws it at 129.
        grip.set({ x: absoluteX - resting.get().x, y: absoluteY - resting.get().y });
      })
      .onUpdate(({ absoluteX, absoluteY }) => {
        x.set(absoluteX - grip.get().x);
        y.set(absoluteY - grip.get().y);
      })
      .onEnd(({ absoluteX, absoluteY }) => {
        draggedUntil.set(Date.now());
        const dropped = { x: absoluteX - grip.get().x, y: absoluteY - grip.get().y };
        // Sets only the goal; `onFinalize` comes after this and starts the spring. A touch that
        // never became a drag leaves `resting` as it was.
        resting.set(placeDropped(dropped, collapsed ? BALL_SIZE : width, window));
      })
      // Also after a drag that the system has broken off.
      .onFinalize(() => moveTo(resting.get()));

  // Reads the shared values in a worklet, so movement needs no React render.
  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }],
  }));
  /** A browser takes the end of a drag for a press as well. */
  const unlessDragged = (press: () => void) => () => {
    // `draggedUntil` starts at 0, so presses pass before the first drag. After one, they are
    // dropped for 100 ms.
    if (Date.now() - draggedUntil.get() >= PRESS_AFTER_DRAG_MS) press();
  };

  return { width, style, createDrag, relayout, cycleWidth, unlessDragged };
}

export type HudPlace = ReturnType<typeof useHudPlace>;
