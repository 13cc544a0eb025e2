import { useEffect, useState } from 'react';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { createSubmission } from '@/services/requests/submission';
import { useLatest } from './useLatest';

/**
 * Runs what a control sets off, once at a time: while it runs, `submit` does nothing, for every
 * control that shares it. An action may have its `submit` take what tells the controls apart.
 * `submit` stays the same for the life of the screen.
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
  const getAction = useLatest(action);
  const getText = useLatest(t('common_failed_try_again'));
  const [{ mount, submit }] = useState(() =>
    createSubmission(getAction, setBusy, () => void toast.show({ title: getText() })),
  );

  useEffect(mount, [mount]);
  return { isBusy, submit };
}
