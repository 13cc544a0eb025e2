import { useEffect } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import { useOverlayShown } from '@/kit/overlays/useOverlayShown';

/**
 * So many keypads of amount fields are in sight. One that is open isn't while another page covers its
 * own, nor after the application was closed with it.
 */
export const shownKeypads = createObservable(0);

export function useCountedKeypad(isOpen: boolean): void {
  const isShown = useOverlayShown(isOpen);
  useEffect(() => {
    if (!isShown) return;
    shownKeypads.set(shownKeypads.get() + 1);
    return () => shownKeypads.set(shownKeypads.get() - 1);
  }, [isShown]);
}
