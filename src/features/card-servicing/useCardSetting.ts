import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import { useLoad, useOutcome } from '@/hooks';

type Change<Setting> = {
  send: () => Promise<unknown>;
  /** Whether the change is there, in what the server has. */
  isIn: (present: Setting) => boolean;
  /** The setting with the change in it. */
  make: (known: Setting) => Setting;
};

/** So many changes have ended, on whichever page they were begun. */
const endedChanges = createObservable(0);

/** A setting of a card, which is shown as the server has it, also where the answer to a change was lost. */
export function useCardSetting<Setting>(load: () => Promise<Setting>) {
  const { settle } = useOutcome();
  const [question, forget] = useReducer((count: number) => count + 1, 0);
  const setting = useLoad(load, { key: question });

  // The page may have been left during a change and opened again before the server had made it.
  const isChanging = useRef(false);
  const catchUp = useEffectEvent(() => {
    if (!isChanging.current) setting.refresh();
  });
  useEffect(() => endedChanges.subscribe(() => catchUp()), []);

  const save = async ({ send, isIn, make }: Change<Setting>): Promise<void> => {
    const isMade = async () => {
      try {
        const present = await load();
        setting.setData(() => present);
        return isIn(present);
      } catch (failure) {
        // What the page shows may no longer be true.
        forget();
        throw failure;
      }
    };
    await settle({ send, isMade });
    // What was saved holds, even if the server can't be asked again.
    const present = await load().catch(() => undefined);
    setting.setData((known) => present ?? make(known));
  };

  const change = async (wanted: Change<Setting>): Promise<void> => {
    isChanging.current = true;
    try {
      await save(wanted);
    } finally {
      endedChanges.set(endedChanges.get() + 1);
      isChanging.current = false;
    }
  };
  return { setting, change };
}
