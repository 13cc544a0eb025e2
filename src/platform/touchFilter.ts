import type { GestureResponderEvent, ViewProps } from 'react-native';

/** Where a finger came down or left, in points of the screen, and when, in milliseconds of the device. */
export type Touch = { x: number; y: number; at: number };

/**
 * Lets a touch go to nobody if `isUnmeant` says so. It takes the properties for the outermost view,
 * which hears of each touch before all others, also of those in the windows above it. What a screen
 * reader or a key sets off is no touch; neither are the system's own text fields kept from theirs.
 * `onEnd` is told of the end of each touch that was let through.
 */
export function filterTouches(
  isUnmeant: (touch: Touch) => boolean,
  onEnd: (touch: Touch) => void,
): Pick<ViewProps, 'onStartShouldSetResponderCapture' | 'onTouchEnd'> {
  let isHeldBack = false;
  return {
    onStartShouldSetResponderCapture: (event) => {
      isHeldBack = isUnmeant(touchOf(event));
      return isHeldBack;
    },
    onTouchEnd: (event) => {
      if (!isHeldBack) onEnd(touchOf(event));
    },
  };
}

const touchOf = ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent): Touch => ({
  x: pageX,
  y: pageY,
  at: timestamp,
});
