import { useRef } from 'react';
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import type { MessageKey } from '@/i18n/locales';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { printOf } from '@/services/requests/doubts';
import { isOutcomeUnclear, mayStillCome } from '@/services/requests/errorPolicy';
import { isUntold, noteTold } from '@/services/requests/toldFailures';

type Change<Answer> = {
  send: () => Promise<Answer>;
  /** Asks the server whether the change is there, and brings up to date what the screen shows of it. */
  isMade: () => Promise<boolean>;
  /** Of what is added rather than set: all that the customer has entered. Something else is another. */
  entries?: unknown;
  /** What the customer reads when it turns out not to be there. */
  failed?: MessageKey;
  /** What they read when nobody can tell. */
  unclear?: MessageKey;
};

/** Tells the customer how something has ended where its request alone leaves that open. */
export function useOutcome() {
  const { t } = useLocalization();
  const toast = useToast();
  /** The last change whose answer was lost, unless it was there by then. */
  const doubtful = useRef<Change<unknown>>(undefined);

  const tell = (failure: unknown, message: MessageKey) => {
    toast.show({ title: t(message) });
    noteTold(failure);
  };

  /** For a screen that goes on after a failure, or gives up what was entered. */
  const tellFailure = (failure: unknown, message: MessageKey = 'common_failed_try_again'): void => {
    if (isUntold(failure)) tell(failure, message);
  };

  /** Another screen may be asking the same just now. Gives nothing while the server can't tell. */
  const lookUp = ({ isMade }: Change<unknown>): Promise<boolean | undefined> =>
    pastDuplicates(isMade, () => true).catch(() => undefined);

  const endIn = (message: MessageKey): never => {
    const failure = {};
    tell(failure, message);
    throw failure;
  };

  /** Whether the change was made by an earlier attempt. Nothing is sent while nobody can tell. */
  const wasMade = async (change: Change<unknown>): Promise<boolean> => {
    const earlier = doubtful.current;
    if (!earlier) return false;
    const isSame = printOf(change.entries) === printOf(earlier.entries);
    const isThere = await lookUp(isSame ? change : earlier);
    if (isThere === undefined) return endIn(change.unclear ?? 'common_outcome_unclear');
    doubtful.current = undefined;
    return isThere && (isSame || endIn('common_earlier_attempt_done'));
  };

  /**
   * Makes a change on the server. A lost answer says nothing about it: then the server is asked how it
   * stands, if need be before the next attempt. Resolves when the change is made, with the answer if
   * there was one. Otherwise it rejects, and where the answer was lost the customer has been told that
   * it failed or that it isn't certain. The same goes for a change that differs from one which has
   * turned out to be made: they hear of that one, and decide anew.
   */
  const settle = async <Answer>(change: Change<Answer>): Promise<Answer | undefined> => {
    if (await wasMade(change)) return undefined;
    try {
      return await change.send();
    } catch (failure) {
      if (!isOutcomeUnclear(failure)) throw failure;
      const isThere = await lookUp(change);
      if (isThere) {
        // The request may have told of the lost connection.
        toast.closeAll();
        return undefined;
      }
      doubtful.current = change;
      const isOver = isThere === false && !mayStillCome(failure);
      if (isOver) tellFailure(failure, change.failed);
      else tell(failure, change.unclear ?? 'common_outcome_unclear');
      throw failure;
    }
  };

  return { tellFailure, settle };
}
