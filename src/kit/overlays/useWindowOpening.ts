import { useEffect, useState, useSyncExternalStore } from 'react';
import { isNativeModalDismissing, subscribeNativeModalGate } from './nativeDismissCounter';

/**
 * Whether a window that its caller asks for may be open. It opens one render after it is asked for,
 * and not while another window is being dismissed; it closes in the same render.
 */
export function useWindowOpening(isAskedFor: boolean): boolean {
  const isDismissing = useSyncExternalStore(subscribeNativeModalGate, isNativeModalDismissing);
  const [hasTurn, setHasTurn] = useState(false);

  useEffect(() => {
    setHasTurn((hadTurn) => isAskedFor && (hadTurn || !isDismissing));
  }, [isAskedFor, isDismissing]);

  return isAskedFor && hasTurn;
}
