import { CanceledError } from 'axios';
import { createTurns } from '@/services/requests/createTurns';
import { useHasGoneBack } from './useHasGoneBack';

const saves = createTurns();
let saveCount = 0;

/**
 * Waits until every save of an application's steps has ended. Call it before asking the server for the
 * application, or the answer may lack what was entered last. Rejects when another customer has signed in
 * meanwhile.
 */
export const savesEnd = saves.end;

/**
 * Counts how often the applicant has saved a step. A higher number than before means that they may have
 * corrected something since.
 */
export const countSaves = () => saveCount;

/**
 * Wraps the `save` of an application's step, so that saves are sent one after another: a slow one would
 * otherwise reach the server after a later one and overwrite it. If the applicant goes back to another
 * step before a save was sent, it isn't sent any more: what they entered is in the draft.
 */
export function useSaveInTurn<Values extends unknown[], Saved>(
  save: (...values: Values) => Promise<Saved>,
): (...values: Values) => Promise<Saved> {
  const hasGoneBack = useHasGoneBack();
  return (...values) => {
    saveCount += 1;
    return saves.take(async () => {
      // Callers treat this like a cancelled request, and show no error.
      if (hasGoneBack()) throw new CanceledError('The step was left');
      return save(...values);
    });
  };
}
