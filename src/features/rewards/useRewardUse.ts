import { useSyncExternalStore } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { createObservable } from '@/engine/utilities/createObservable';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { isRefusal } from '@/services/requests/errorPolicy';
import type { Post } from '@/services/requests/post';
import { postQuietly } from '@/services/requests/postQuietly';

/** What isn't known of a card's balance since something was used of it. */
type Doubt = {
  /** Of a use that got no answer: the balance before it. */
  unansweredAt?: number;
};

/** By card. They outlive the screens: leaving one and coming again settles nothing. */
const doubts = createObservable<Readonly<Record<number, Doubt | undefined>>>({});

function setDoubt({ customerCardInfoId }: CreditCardRecord, doubt: Doubt | undefined): void {
  doubts.set({ ...doubts.get(), [customerCardInfoId]: doubt });
}

type RewardUse = {
  card: CreditCardRecord;
  /** Asks the server to use up miles or credits. */
  send: () => Promise<unknown>;
  loadBalance: (post: Post) => Promise<void>;
  /** The balance as it was loaded last. */
  readBalance: () => number;
  /** The server has done it. */
  onDone: () => void;
};

/**
 * Uses up miles or credits, once. A call that gets no answer may have been carried out all the same:
 * nothing more is sent before the balance after it is known, which also tells whether it was.
 */
export function useRewardUse({ card, send, loadBalance, readBalance, onDone }: RewardUse) {
  const { t } = useLocalization();
  const toast = useToast();
  const { post } = useRequestToast();
  const doubt = useSyncExternalStore(doubts.subscribe, () => doubts.get()[card.customerCardInfoId]);

  /** Loads the balance, and tells whether a use without an answer has been carried out. */
  async function settle(by: Post, unansweredAt?: number): Promise<boolean> {
    await loadBalance(by);
    setDoubt(card, undefined);
    return unansweredAt !== undefined && readBalance() < unansweredAt;
  }

  async function settleUnanswered(unansweredAt: number): Promise<void> {
    const wasDone = await settle(postQuietly, unansweredAt).catch(() => false);
    if (wasDone) onDone();
    else toast.show({ title: t('rewards_use_unconfirmed') });
  }

  const checking = useSubmit(async (by: Post) => {
    if (doubt?.unansweredAt === undefined) await settle(by);
    else await settleUnanswered(doubt.unansweredAt);
  });

  const using = useSubmit(async () => {
    if (doubt?.unansweredAt !== undefined) return settleUnanswered(doubt.unansweredAt);
    if (doubt) await settle(post);
    const balanceBefore = readBalance();
    try {
      await send();
    } catch (failure) {
      if (isRefusal(failure)) throw failure;
      setDoubt(card, { unansweredAt: balanceBefore });
      return settleUnanswered(balanceBefore);
    }
    setDoubt(card, {});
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
