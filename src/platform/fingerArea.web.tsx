import { View } from 'react-native';
import type { FingerAreaProps } from './fingerArea';

/** A browser tells each view of its own fingers, and clicks what they tap: nothing is taken here. */
export function FingerArea({
  onFingerDown: _down,
  onFingerUp: _up,
  onFingersCancel: _cancel,
  ...view
}: FingerAreaProps) {
  return <View {...view} />;
}

export const playTouchSound = () => {};
