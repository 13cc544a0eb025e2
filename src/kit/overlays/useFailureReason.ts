import { NavigationContext } from '@react-navigation/native';
import { useContext, useLayoutEffect, useState } from 'react';
import { failedLoads } from '@/engine/http/failedLoads';
import { ToastContext } from './useToast';

/**
 * For whatever stands in place of data that couldn't be loaded: it tells of the failure itself, so no
 * toast about that stays on top of it, nor one about anything else that the page fails to load. Gives
 * the reason, where the server gave one.
 */
export function useFailureReason(): string | undefined {
  const host = useContext(ToastContext);
  const navigation = useContext(NavigationContext);
  const [reason, setReason] = useState<string>();
  useLayoutEffect(() => {
    const takeBack = () => host?.takeBack(({ failure }) => failedLoads.has(failure));
    const toast = takeBack();
    if (typeof toast?.title === 'string' && !toast.givesWay) setReason(toast.title);
    // What a page in front fails to load is none of a page behind it.
    return failedLoads.subscribe(() => {
      if (navigation?.isFocused() !== false) takeBack();
    });
  }, [host, navigation]);
  return reason;
}
