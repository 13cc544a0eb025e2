import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { useDialog, useToast } from '@/kit';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';

/**
 * Sends a new password, and resolves with whether it holds now. Where the answer was lost, only its
 * next use can tell: the customer reads that, and then `onUnclear` leads on.
 */
export function useSendPassword(unclear: MessageKey = 'pwd__update_unclear') {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const toast = useToast();
  return async (send: () => Promise<unknown>, onUnclear: () => void): Promise<boolean> => {
    try {
      await send();
      return true;
    } catch (failure) {
      if (!isOutcomeUnclear(failure)) throw failure;
      // The request may have told of the lost connection.
      toast.closeAll();
      showDialog({
        content: t(unclear),
        confirmText: t('common_understood'),
        hideCancelText: true,
        onGone: onUnclear,
      });
      return false;
    }
  };
}
