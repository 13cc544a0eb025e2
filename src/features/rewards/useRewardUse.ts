import { useSyncExternalStore } from 'react';
import { number } from '@/engine/http/readers';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import { createObservable } from '@/engine/utilities/createObservable';
import { useLocalization, useRequestToast, useSoleSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import type { Post } from '@/services/requests/post';
import { postQuietly } from '@/services/requests/postQuietly';
import { markCardsChanged } from '@/services/shared-data/cardFigures';

/**
 * What isn't known of a card's balance since something was used of it: what is left ("outdated"), or
 * even whether the server has done it. The balance that the customer saw before tells that: another
 * may have been loaded since.
 */
type Doubt = 'outdated' | { balanceBefore: number };

/** By card. They outlive the screens: leaving one and coming again settles nothing. */
const doubts = createObservable<Readonly<Record<number, Doubt | undefined>>>({});

type Outcome = 'done' | 'notDone' | 'unknown';

type RewardUse = {
  card: CreditCardRecord;
  /** Asks the server to use up miles or credits. */
  send: () => Promise<unknown>;
  /** Brings the balance up to date, and gives what the server says is left. */
  loadBalance: (post: Post) => Promise<ServerAmount | undefined>;
  /** The balance that the customer sees. */
  readBalance: () => number;
  /** The server has done it. */
  onDone: () => void;
};

/**
 * Uses up miles or credits, once. While that runs no screen sends another for the card. A call that
 * gets no answer may have been carried out all the same: before anything more is sent the balance is
 * loaded, which tells whether it was.
 */
export function useRewardUse({ card, send, loadBalance, readBalance, onDone }: RewardUse) {
  const { t } = useLocalization();
  const toast = useToast();
  const { post } = useRequestToast();
  const { customerCardInfoId } = card;
  const readDoubt = () => doubts.get()[customerCardInfoId];
  const doubt = useSyncExternalStore(doubts.subscribe, readDoubt);

  const setDoubt = (next: Doubt | undefined) =>
    doubts.set({ ...doubts.get(), [customerCardInfoId]: next });

  async function updateBalance(by: Post): Promise<void> {
    await loadBalance(by);
    setDoubt(undefined);
  }

  /** What became of a use without an answer. */
  async function findOutcome(balanceBefore: number): Promise<Outcome> {
    const balance = number(await loadBalance(postQuietly).catch(() => undefined));
    if (balance === undefined) return 'unknown';
    return balance < balanceBefore ? 'done' : 'notDone';
  }

  function tell(outcome: Outcome): void {
    if (outcome === 'done') onDone();
    else toast.show({ title: t('rewards_use_unconfirmed') });
  }

  async function sendOnce(): Promise<void> {
    const balanceBefore = readBalance();
    try {
      // The card is charged a fee for some.
      await send().finally(markCardsChanged);
    } catch (failure) {
      if (!isOutcomeUnclear(failure)) throw failure;
      const outcome = await findOutcome(balanceBefore);
      // While nothing is gone from the balance, the server may still be at it.
      if (outcome !== 'done') setDoubt({ balanceBefore });
      return tell(outcome);
    }
    setDoubt('outdated');
    onDone();
    await updateBalance(postQuietly);
  }

  const { isBusy, submit } = useSoleSubmit(
    `rewards of ${customerCardInfoId}`,
    async (wish: 'check' | 'use') => {
      const present = readDoubt();
      if (present === 'outdated') await updateBalance(post);
      else if (present) {
        const outcome = await findOutcome(present.balanceBefore);
        if (outcome !== 'unknown') setDoubt(undefined);
        if (outcome !== 'notDone' || wish === 'check') return tell(outcome);
      }
      if (wish === 'use') await sendOnce();
    },
  );

  return {
    isBusy,
    /** The balance that is shown may be the one before. */
    isInDoubt: doubt !== undefined,
    check: () => submit('check'),
    use: () => submit('use'),
  };
}
