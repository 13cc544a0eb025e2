import { useRef } from 'react';
import type { View } from 'react-native';

/** In window coordinates. */
export type WindowRect = Readonly<{ x: number; y: number; width: number; height: number }>;

/** For a view that takes `ref` and `onLayout`: tells its place whenever it has been laid out. */
export function useWindowRect(onRect: ((rect: WindowRect) => void) | undefined) {
  const ref = useRef<View>(null);
  const onLayout = () =>
    ref.current?.measureInWindow((x, y, width, height) => onRect?.({ x, y, width, height }));
  return { ref, onLayout: onRect && onLayout };
}
