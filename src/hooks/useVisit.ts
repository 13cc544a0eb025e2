import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { isApprovalRoute } from '@/engine/navigation/approvalRoutes';
import { navigationRef } from '@/engine/navigation/navigationRef';

type Visit = {
  enter?: () => void;
  /** Back from the approval of a card payment. */
  resume?: () => void;
  leave?: () => void;
};

/**
 * Follows the visits to a screen on which somebody pays or is paid. One lasts from the moment at which
 * the screen comes to the front until another takes its place: the approval of a card payment may lie
 * above it in between.
 */
export function useVisit({ enter, resume, leave }: Visit): void {
  const navigation = useNavigation();
  const isInterrupted = useRef(false);

  const comeToFront = useEffectEvent(() => {
    const isBack = isInterrupted.current;
    isInterrupted.current = false;
    if (isBack) resume?.();
    else enter?.();
  });
  const goBehind = useEffectEvent(() => {
    isInterrupted.current = isApprovalInFront();
    if (!isInterrupted.current) leave?.();
  });
  /** Something else may open while the approval is there, such as the result of a payment. */
  const endInterruption = useEffectEvent(() => {
    if (!isInterrupted.current || isApprovalInFront() || navigation.isFocused()) return;
    isInterrupted.current = false;
    leave?.();
  });
  useEffect(() => navigationRef.addListener('state', () => endInterruption()), []);
  useFocusEffect(
    useCallback(() => {
      comeToFront();
      return () => goBehind();
    }, []),
  );
}

function isApprovalInFront(): boolean {
  const inFront = navigationRef.getRootState()?.routes.at(-1);
  return inFront !== undefined && isApprovalRoute(inFront);
}
