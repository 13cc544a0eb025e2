import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useRef } from 'react';
import { isApprovalRoute } from '@/engine/navigation/approvalRoutes';
import { navigationRef } from '@/engine/navigation/navigationRef';

type Visit = {
  enter?: () => void;
  /** Back from the approval of a card payment. */
  resume?: () => void;
  leave: () => void;
};

/**
 * Follows the visits to a screen on which somebody pays or is paid. One lasts from the moment at which
 * the screen comes to the front until another takes its place: the approval of a card payment may lie
 * above it in between.
 */
export function useVisit({ enter, resume, leave }: Visit): void {
  const isInterrupted = useRef(false);

  const comeToFront = useEffectEvent(() => {
    if (isInterrupted.current) resume?.();
    else enter?.();
  });
  const goBehind = useEffectEvent(() => {
    const inFront = navigationRef.getRootState()?.routes.at(-1);
    isInterrupted.current = inFront !== undefined && isApprovalRoute(inFront);
    if (!isInterrupted.current) leave();
  });
  useFocusEffect(
    useCallback(() => {
      comeToFront();
      return () => goBehind();
    }, []),
  );
}
