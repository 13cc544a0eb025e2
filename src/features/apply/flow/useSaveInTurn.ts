import { CanceledError } from 'axios';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { useHasGoneBack } from './useHasGoneBack';

/** The end of the save that began last. Never rejects. */
let lastSave: Promise<unknown> = Promise.resolve();

/**
 * Resolves once nothing is being saved: what the server is asked for then has all that was entered. Rejects
 * when another customer has signed in by then.
 */
export const savesEnd = () => forSameCustomer(lastSave);

function inTurn<Saved>(save: () => Promise<Saved>): Promise<Saved> {
  const saving = savesEnd().then(save);
  lastSave = saving.catch(() => {});
  return saving;
}

/**
 * Has a step save once the save before it has ended, so that the server keeps what was entered last. What
 * hasn't been sent by the time that the applicant goes back isn't sent any more: it is in the draft.
 */
export function useSaveInTurn<Values extends unknown[], Saved>(
  save: (...values: Values) => Promise<Saved>,
): (...values: Values) => Promise<Saved> {
  const hasGoneBack = useHasGoneBack();
  return (...values) =>
    inTurn(async () => {
      // Like a request that is called off, it is no failure to be told of.
      if (hasGoneBack()) throw new CanceledError('The step was left');
      return save(...values);
    });
}
