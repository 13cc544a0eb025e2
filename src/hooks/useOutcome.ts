import { useRef } from 'react';
import type { MessageKey } from '@/i18n/locales';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import { isUntold, noteTold } from '@/services/requests/toldFailures';

type Change<Answer> = {
  send: () => Promise<Answer>;
  /** Asks the server whether the change is there, and brings up to date what the screen shows of it. */
  isMade: () => Promise<boolean>;
  /** What the customer reads when it turns out not to be there. */
  failed?: MessageKey;
  /** What they read when nobody can tell. */
  unclear?: MessageKey;
};

/** Tells the customer how something has ended where its request alone leaves that open. */
export function useOutcome() {
  const { t } = useLocalization();
  const toast = useToast();
  const isInDoubt = useRef(false);

  const tell = (failure: unknown, message: MessageKey) => {
    toast.show({ title: t(message) });
    noteTold(failure);
  };

  /** For a screen that goes on after a failure, or gives up what was entered. */
  const tellFailure = (failure: unknown, message: MessageKey = 'common_failed_try_again'): void => {
    if (isUntold(failure)) tell(failure, message);
  };

  /** The last attempt, of which nobody could tell, has been carried out. */
  const wasMade = async ({ isMade }: Change<unknown>): Promise<boolean> => {
    if (!isInDoubt.current) return false;
    const isThere = await isMade();
    isInDoubt.current = false;
    return isThere;
  };

  /**
   * Makes a change on the server. A lost answer says nothing about it: then the server is asked how it
   * stands, if need be before the next attempt. Resolves when the change is made, with the answer if
   * there was one. Otherwise it rejects, and where the answer was lost the customer has been told that
   * it failed or that it isn't certain.
   */
  const settle = async <Answer>(change: Change<Answer>): Promise<Answer | undefined> => {
    try {
      return (await wasMade(change)) ? undefined : await change.send();
    } catch (failure) {
      if (!isOutcomeUnclear(failure)) throw failure;
      const isThere = await change.isMade().catch(() => undefined);
      isInDoubt.current = isThere === undefined;
      if (isThere) {
        // The request may have told of the lost connection.
        toast.closeAll();
        return undefined;
      }
      if (isInDoubt.current) tell(failure, change.unclear ?? 'common_outcome_unclear');
      else tellFailure(failure, change.failed);
      throw failure;
    }
  };

  return { tellFailure, settle };
}
