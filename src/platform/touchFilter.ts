import type { ViewProps } from 'react-native';

/** Where a finger came down, in points of the screen, and when, in milliseconds of the device. */
export type Touch = { x: number; y: number; at: number };

/**
 * Lets a touch go to nobody if `isUnmeant` says so. It takes the properties for the outermost view,
 * which hears of each touch before all others, also of those in the windows above it. What a screen
 * reader or a key sets off is no touch; neither are the system's own text fields kept from theirs.
 */
export function filterTouches(
  isUnmeant: (touch: Touch) => boolean,
): Pick<ViewProps, 'onStartShouldSetResponderCapture'> {
  return {
    onStartShouldSetResponderCapture: ({ nativeEvent: { pageX, pageY, timestamp } }) =>
      isUnmeant({ x: pageX, y: pageY, at: timestamp }),
  };
}
