import { useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import { useSubmit } from './useSubmit';

/** The names of what runs now. It goes on when its screen is left. */
const running = createObservable<readonly string[]>([]);

/**
 * `useSubmit` for what mustn't run twice at a time, whichever screen asks for it. The name says what
 * it uses up, such as an account: all that share it are busy until it has ended.
 */
export function useSoleSubmit<Values extends unknown[]>(
  name: string,
  action: (...values: Values) => Promise<unknown>,
): ReturnType<typeof useSubmit<Values>> {
  const isBusy = useSyncExternalStore(running.subscribe, () => running.get().includes(name));
  const { submit } = useSubmit(async (...values: Values) => {
    if (running.get().includes(name)) return;
    running.set([...running.get(), name]);
    try {
      await action(...values);
    } finally {
      running.set(running.get().filter((other) => other !== name));
    }
  });
  return { isBusy, submit };
}
