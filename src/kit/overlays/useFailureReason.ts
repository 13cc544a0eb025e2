import { NavigationContext } from '@react-navigation/native';
import { useContext, useLayoutEffect, useState } from 'react';
import { failedLoads } from '@/engine/http/failedLoads';
import { ToastContext, type ToastHost } from './useToast';

const takeBack = (host: ToastHost | null) =>
  host?.takeBack(({ failure }) => failedLoads.has(failure));

/**
 * For whatever stands in place of data that couldn't be loaded: it tells of the failure itself, so no
 * toast about that stays on top of it, nor one about anything else that the page fails to load. Gives
 * the reason, where the server gave one.
 */
export function useFailureReason(): string | undefined {
  const host = useContext(ToastContext);
  const navigation = useContext(NavigationContext);
  const reason = useRefusalReason();
  useLayoutEffect(
    // What a page in front fails to load is none of a page behind it.
    () =>
      failedLoads.subscribe(() => {
        if (navigation?.isFocused() !== false) takeBack(host);
      }),
    [host, navigation],
  );
  return reason;
}

/**
 * The reason for one refused attempt, such as a wrong password, in place of the toast that tells it. It is
 * read as the component comes up, so give the component another `key` for each attempt.
 */
export function useRefusalReason(): string | undefined {
  const host = useContext(ToastContext);
  const [reason, setReason] = useState<string>();
  useLayoutEffect(() => {
    const toast = takeBack(host);
    if (typeof toast?.title === 'string' && !toast.givesWay) setReason(toast.title);
  }, [host]);
  return reason;
}
