import { useContext, useLayoutEffect, useState } from 'react';
import { failedLoads } from '@/engine/http/failedLoads';
import { ToastContext } from './useToast';

/**
 * For whatever stands in place of data that couldn't be loaded: it tells of the failure itself, so no
 * toast about that stays on top of it. Gives the reason, where the server gave one.
 */
export function useFailureReason(): string | undefined {
  const host = useContext(ToastContext);
  const [reason, setReason] = useState<string>();
  useLayoutEffect(() => {
    const toast = host?.takeBack(({ failure }) => failedLoads.has(failure));
    if (typeof toast?.title === 'string' && !toast.givesWay) setReason(toast.title);
  }, [host]);
  return reason;
}
