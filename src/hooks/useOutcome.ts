import type { MessageKey } from '@/i18n/locales';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import { isUntold, noteTold } from '@/services/requests/toldFailures';

type Change = {
  send: () => Promise<unknown>;
  /** Asks the server whether the change is there, and brings up to date what the screen shows of it. */
  isMade: () => Promise<boolean>;
  /** What the customer reads when nobody can tell. */
  unclear?: MessageKey;
};

/** Tells the customer how something has ended where its request alone leaves that open. */
export function useOutcome() {
  const { t } = useLocalization();
  const toast = useToast();

  const tell = (failure: unknown, message: MessageKey) => {
    toast.show({ title: t(message) });
    noteTold(failure);
  };

  /** For a screen that goes on after a failure, or gives up what was entered. */
  const tellFailure = (failure: unknown): void => {
    if (isUntold(failure)) tell(failure, 'common_failed_try_again');
  };

  /**
   * Makes a change on the server. A lost answer says nothing about it: then the server is asked how it
   * stands. Resolves when the change is made. Otherwise it rejects, and where the answer was lost the
   * customer has been told either that it failed or that it isn't certain.
   */
  const settle = async ({
    send,
    isMade,
    unclear = 'common_outcome_unclear',
  }: Change): Promise<void> => {
    try {
      await send();
    } catch (failure) {
      if (!isOutcomeUnclear(failure)) throw failure;
      const isThere = await isMade().catch(() => undefined);
      if (isThere) {
        // The request may have told of the lost connection.
        toast.closeAll();
        return;
      }
      if (isThere === undefined) tell(failure, unclear);
      else tellFailure(failure);
      throw failure;
    }
  };

  return { tellFailure, settle };
}
