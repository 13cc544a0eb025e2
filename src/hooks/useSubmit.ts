import { useEffect, useRef, useState } from 'react';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { isRequestFailure } from '@/services/requests/isRequestFailure';

/**
 * Runs what a control sets off, once at a time: while it runs, `submit` does nothing, for every
 * control that shares it. An action may have its `submit` take what tells the controls apart.
 *
 * `submit` never rejects. A server call that fails ends the action, and that is all: the request has
 * told the user. An action that wants to go on after such a failure catches it itself. Any other
 * failure is a fault of the application: it is logged, and the user told that it didn't work.
 */
export function useSubmit<Values extends unknown[]>(
  action: (...values: Values) => Promise<unknown>,
): { isBusy: boolean; submit: (...values: Values) => Promise<void> } {
  const { t } = useLocalization();
  const toast = useToast();
  const [isBusy, setBusy] = useState(false);
  // The state follows only with the next drawing, which a second tap may come before.
  const isRunning = useRef(false);
  const isOpen = useRef(false);

  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const submit = async (...values: Values): Promise<void> => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    try {
      await action(...values);
    } catch (failure) {
      if (!isRequestFailure(failure)) {
        console.error('[submit] failed', failure);
        if (isOpen.current) toast.show({ title: t('common_failed_try_again') });
      }
    }
    isRunning.current = false;
    if (isOpen.current) setBusy(false);
  };

  return { isBusy, submit };
}
