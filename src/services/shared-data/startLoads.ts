import type { Post } from '@/services/requests/post';
import { postQuietly } from '@/services/requests/postQuietly';

/** `isLate`: the customer does something else by now. */
type StartLoad = (post: Post, isLate: boolean) => Promise<unknown>;

let missing = new Set<StartLoad>();

/**
 * What the application asks for once, at its start. Whatever fails then would be missing until the next
 * start: it is asked for again, without a word, whenever somebody calls `repeatMissing`.
 */
export const startLoads = {
  begin: (post: Post, loads: readonly StartLoad[]): void => {
    // All of it is asked for anew in another language.
    missing = new Set();
    for (const load of loads) void run(load, post, false);
  },

  repeatMissing: (): void => {
    for (const load of [...missing]) void run(load, postQuietly, true);
  },
};

async function run(load: StartLoad, ...given: Parameters<StartLoad>): Promise<void> {
  const ownStart = missing;
  ownStart.delete(load);
  try {
    await load(...given);
  } catch (failure) {
    console.warn('[start] a load failed', failure);
    ownStart.add(load);
  }
}
