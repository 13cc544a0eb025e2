import { useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';

type Start = object;

const latest = createObservable<Start | undefined>(undefined);
const drawn = createObservable<Start | undefined>(undefined);

/**
 * Whether this start of the application may draw its pages. For another font size or language, Android
 * starts it anew in the same process and ends the old start only afterwards. Both would share what the
 * process has once, navigation above all. So the old pages go, and then the new ones come.
 */
export function useLatestStart(): boolean {
  const [start] = useState<Start>(() => ({}));
  const latestStart = useSyncExternalStore(latest.subscribe, latest.get);
  const drawnStart = useSyncExternalStore(drawn.subscribe, drawn.get);
  const mayDraw = latestStart === start && (!drawnStart || drawnStart === start);

  useLayoutEffect(() => latest.set(start), [start]);
  useEffect(() => {
    if (!mayDraw) return;
    drawn.set(start);
    return () => drawn.set(undefined);
  }, [mayDraw, start]);

  return mayDraw;
}
