import { forSameCustomer } from './forSameCustomer';

/**
 * Has changes of the same thing sent one after another: a slow one, whose page may have been left, would
 * overtake what was chosen later.
 */
export function createTurns() {
  /** The end of the change that began last. Never rejects. */
  let last: Promise<unknown> = Promise.resolve();

  /** Resolves once none is on its way. Rejects when another customer has signed in by then. */
  const end = () => forSameCustomer(last);

  const take = <Answer>(send: () => Promise<Answer>): Promise<Answer> => {
    const sending = end().then(send);
    last = sending.catch(() => {});
    return sending;
  };
  return { end, take };
}
