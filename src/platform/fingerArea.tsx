import { useRef } from 'react';
import {
  type GestureResponderEvent,
  type TurboModule,
  TurboModuleRegistry,
  View,
  type ViewProps,
} from 'react-native';

/** Where it is in the area: 0 at the left and at the top, 1 at the right and at the bottom. */
export type Finger = { id: string; x: number; y: number };

export type FingerAreaProps = ViewProps & {
  onFingerDown: (finger: Finger) => void;
  /** Also told of a finger that isn't on the area any more. */
  onFingerUp: (finger: Finger) => void;
  /** The touch of all fingers has become something else, such as the phone's gesture for going back. */
  onFingersCancel: () => void;
};

/**
 * Takes all touches from what lies inside, for areas that are used with several fingers at once. The
 * phone tells the view beneath the first finger of the others too, wherever they are. What a screen
 * reader or a key sets off still reaches the views inside.
 */
export function FingerArea({
  onFingerDown,
  onFingerUp,
  onFingersCancel,
  ...view
}: FingerAreaProps) {
  const area = useRef<View>(null);

  const find = ({ nativeEvent }: GestureResponderEvent, tell: (finger: Finger) => void) => {
    const { identifier, pageX, pageY } = nativeEvent;
    area.current?.measure((_x, _y, width, height, left, top) => {
      tell({ id: identifier, x: (pageX - left) / width, y: (pageY - top) / height });
    });
  };

  return (
    <View
      ref={area}
      {...view}
      onStartShouldSetResponderCapture={() => true}
      // The second finger would otherwise belong to the window around.
      onResponderTerminationRequest={() => false}
      onResponderStart={(event) => find(event, onFingerDown)}
      // Not as the responder, which this view is only until the first of several fingers has left.
      onTouchEnd={(event) => find(event, onFingerUp)}
      onTouchCancel={onFingersCancel}
    />
  );
}

type SoundManager = TurboModule & { playTouchSound: () => void };

const sounds = TurboModuleRegistry.get<SoundManager>('SoundManager');

/** What the phone's own press targets play, if its owner wants them to. */
export const playTouchSound = () => sounds?.playTouchSound();
