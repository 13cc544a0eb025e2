import { createContext, useContext, useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';
import type { Observable } from '@/engine/utilities/createObservable';

/** In window coordinates, which count the status bar in. */
export type WindowRect = Readonly<{ x: number; y: number; width: number; height: number }>;

/** Tells the views inside that they may have moved although they themselves are laid out as before. */
export const MovesContext = createContext<Observable<unknown>['subscribe'] | undefined>(undefined);

/** For a view that takes `ref` and `onLayout`: tells its place whenever it may have changed. */
export function useWindowRect(onRect: ((rect: WindowRect) => void) | undefined) {
  const ref = useRef<View>(null);
  const subscribeMoves = useContext(MovesContext);
  const measure = () =>
    ref.current?.measureInWindow((x, y, width, height) => onRect?.({ x, y, width, height }));
  const measureAgain = useEffectEvent(() => onRect && measure());

  useEffect(() => subscribeMoves?.(() => measureAgain()), [subscribeMoves]);
  return { ref, onLayout: onRect && measure };
}
