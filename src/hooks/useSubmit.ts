import { useRef, useState } from 'react';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { isRequestFailure } from '@/services/requests/isRequestFailure';
import { isSilentTimeout } from '@/services/requests/toldFailures';
import { useLatest } from './useLatest';
import { useStaysOpen } from './useStaysOpen';

/**
 * Runs what a control sets off, once at a time: while it runs, `submit` does nothing, for every
 * control that shares it. An action may have its `submit` take what tells the controls apart.
 * `submit` stays the same for the life of the screen.
 *
 * The action reads the screen's state as the last touch before the tap has left it, drawn or not; what
 * is passed to `submit` is read at the tap.
 *
 * `submit` never rejects. A server call that fails ends the action, and that is all: the request has
 * told the user, unless it was a time-out, which is told here. An action that wants to go on after such a
 * failure catches it itself, and so does one that has succeeded and only brings the screen up to date. Any
 * other failure is a fault of the application: it is logged, and the user told that it didn't work.
 */
export function useSubmit<Values extends unknown[]>(
  action: (...values: Values) => Promise<unknown>,
): { isBusy: boolean; submit: (...values: Values) => Promise<void> } {
  const { t } = useLocalization();
  const toast = useToast();
  const [isBusy, setBusy] = useState(false);
  // What is drawn follows later than a second tap may come.
  const isRunning = useRef(false);
  const isOpen = useStaysOpen();
  const getAction = useLatest(action);
  const getText = useLatest(t('common_failed_try_again'));

  const [submit] = useState(() => async (...values: Values): Promise<void> => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    // By then, what was chosen right before the tap is drawn, and the action reads it.
    await null;
    try {
      await getAction()(...values);
    } catch (failure) {
      const isFault = !isRequestFailure(failure);
      if (isFault) console.error('[submit] failed', failure);
      if (isOpen() && (isFault || isSilentTimeout(failure))) {
        toast.show({ title: getText(), failure });
      }
    }
    isRunning.current = false;
    if (isOpen()) setBusy(false);
  });
  return { isBusy, submit };
}
