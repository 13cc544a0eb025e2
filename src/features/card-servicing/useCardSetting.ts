import { useReducer } from 'react';
import { useLoad, useOutcome } from '@/hooks';

type Change<Setting> = {
  send: () => Promise<unknown>;
  /** Whether the change is there, in what the server has. */
  isIn: (present: Setting) => boolean;
  /** The setting with the change in it. */
  make: (known: Setting) => Setting;
};

/** A setting of a card, which is shown as the server has it, also where the answer to a change was lost. */
export function useCardSetting<Setting>(load: () => Promise<Setting>) {
  const { settle } = useOutcome();
  const [question, forget] = useReducer((count: number) => count + 1, 0);
  const setting = useLoad(load, { on: 'mount', key: question });

  const change = async ({ send, isIn, make }: Change<Setting>): Promise<void> => {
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
  return { setting, change };
}
