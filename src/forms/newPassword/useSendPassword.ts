import { useLocalization } from '@/hooks';
import { useDialog } from '@/kit';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';

/**
 * Sends a new login password, and resolves with whether it holds now. Where the answer was lost, only
 * the next sign-in can tell: the customer reads that, and then `onUnclear` leads there.
 */
export function useSendPassword() {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  return async (send: () => Promise<unknown>, onUnclear: () => void): Promise<boolean> => {
    try {
      await send();
      return true;
    } catch (failure) {
      if (!isOutcomeUnclear(failure)) throw failure;
      showDialog({
        content: t('pwd__update_unclear'),
        confirmText: t('common_understood'),
        hideCancelText: true,
        onGone: onUnclear,
      });
      return false;
    }
  };
}
