import { useSyncExternalStore } from 'react';
import { number } from '@/engine/http/readers';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import { createObservable } from '@/engine/utilities/createObservable';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import type { Post } from '@/services/requests/post';
import { postQuietly } from '@/services/requests/postQuietly';
import { markCardsChanged } from '@/services/shared-data/cardFigures';

/**
 * What isn't known of a card's balance since something was used of it: what is left ("outdated"), or
 * even whether the server has done it ("unanswered").
 */
type Doubt = 'outdated' | 'unanswered';

/** By card. They outlive the screens: leaving one and coming again settles nothing. */
const doubts = createObservable<Readonly<Record<number, Doubt | undefined>>>({});

function doubtOf({ customerCardInfoId }: CreditCardRecord): Doubt | undefined {
  return doubts.get()[customerCardInfoId];
}

function setDoubt({ customerCardInfoId }: CreditCardRecord, doubt: Doubt | undefined): void {
  doubts.set({ ...doubts.get(), [customerCardInfoId]: doubt });
}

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
 * Uses up miles or credits, once. A call that gets no answer may have been carried out all the same:
 * before anything more is sent the balance is loaded, which tells whether it was.
 */
export function useRewardUse({ card, send, loadBalance, readBalance, onDone }: RewardUse) {
  const { t } = useLocalization();
  const toast = useToast();
  const { post } = useRequestToast();
  const doubt = useSyncExternalStore(doubts.subscribe, () => doubtOf(card));

  /** What became of a use without an answer, by the balance that the customer saw. */
  async function findOutcome(seenBalance: number): Promise<Outcome> {
    const balance = number(await loadBalance(postQuietly).catch(() => undefined));
    if (balance === undefined) return 'unknown';
    return balance < seenBalance ? 'done' : 'notDone';
  }

  /** The same for the last use, of which nothing was heard until now. */
  async function settleUnanswered(): Promise<Outcome> {
    const outcome = await findOutcome(readBalance());
    if (outcome !== 'unknown') setDoubt(card, undefined);
    return outcome;
  }

  async function updateBalance(by: Post): Promise<void> {
    await loadBalance(by);
    setDoubt(card, undefined);
  }

  function tell(outcome: Outcome): void {
    if (outcome === 'done') onDone();
    else toast.show({ title: t('rewards_use_unconfirmed') });
  }

  const checking = useSubmit(async (by: Post) => {
    if (doubtOf(card) === 'unanswered') tell(await settleUnanswered());
    else await updateBalance(by);
  });

  const using = useSubmit(async () => {
    if (doubtOf(card) === 'unanswered') {
      const outcome = await settleUnanswered();
      if (outcome !== 'notDone') return tell(outcome);
    } else if (doubtOf(card) === 'outdated') {
      await updateBalance(post);
    }

    const balanceBefore = readBalance();
    try {
      // The card is charged a fee for some.
      await send().finally(markCardsChanged);
    } catch (failure) {
      if (!isOutcomeUnclear(failure)) throw failure;
      setDoubt(card, 'unanswered');
      const outcome = await findOutcome(balanceBefore);
      // While nothing is gone from the balance, the server may still be at it.
      if (outcome === 'done') setDoubt(card, undefined);
      return tell(outcome);
    }
    setDoubt(card, 'outdated');
    onDone();
    void checking.submit(postQuietly);
  });

  return {
    isBusy: using.isBusy || checking.isBusy,
    /** The balance that is shown may be the one before. */
    isInDoubt: doubt !== undefined,
    check: () => checking.submit(post),
    use: using.submit,
  };
}
