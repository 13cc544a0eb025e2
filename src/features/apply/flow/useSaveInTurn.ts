import { CanceledError } from 'axios';
import { createTurns } from '@/services/requests/createTurns';
import { useHasGoneBack } from './useHasGoneBack';

const saves = createTurns();

/**
 * Resolves once nothing is being saved: what the server is asked for then has all that was entered. Rejects
 * when another customer has signed in by then.
 */
export const savesEnd = saves.end;

/**
 * Has a step save once the save before it has ended, so that the server keeps what was entered last. What
 * hasn't been sent by the time that the applicant goes back isn't sent any more: it is in the draft.
 */
export function useSaveInTurn<Values extends unknown[], Saved>(
  save: (...values: Values) => Promise<Saved>,
): (...values: Values) => Promise<Saved> {
  const hasGoneBack = useHasGoneBack();
  return (...values) =>
    saves.take(async () => {
      // Like a request that is called off, it is no failure to be told of.
      if (hasGoneBack()) throw new CanceledError('The step was left');
      return save(...values);
    });
}
