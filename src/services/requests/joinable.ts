import { pastDuplicates } from '@/engine/http/pastDuplicates';
import { presentCustomer } from './forSameCustomer';

/**
 * Lets a load of shared data be joined. Whoever needs any answer, and not a newer one, waits for the
 * load under way: another request would take its place, and the server would begin anew. A load that
 * another customer has left behind brings nothing.
 */
export function joinable<Given extends unknown[], Answer>(
  load: (...given: Given) => Promise<Answer>,
) {
  /** By whose they are, the oldest first. */
  const pending = new Map<Promise<Answer>, string>();

  const start = (...given: Given): Promise<Answer> => {
    const running = load(...given);
    const forget = () => void pending.delete(running);
    pending.set(running, presentCustomer());
    running.then(forget, forget);
    return running;
  };
  const underWay = (): Promise<Answer> | undefined =>
    [...pending].find(([, customer]) => customer === presentCustomer())?.[0];

  return Object.assign(start, { underWay });
}

/**
 * Waits for the load under way, or begins one. A newer load that takes its place, as when somebody pulls
 * the page down, is waited for in turn.
 */
export const join = <Answer>(
  load: { underWay: () => Promise<Answer> | undefined },
  begin: () => Promise<Answer>,
): Promise<Answer> =>
  pastDuplicates(
    () => load.underWay() ?? begin(),
    () => true,
  );
