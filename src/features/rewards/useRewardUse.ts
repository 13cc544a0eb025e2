import { useSyncExternalStore } from 'react';
import { number } from '@/engine/http/readers';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import type { Doubt } from '@/engine/store/slices/globalSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { createObservable } from '@/engine/utilities/createObservable';
import { useLocalization, useRequestToast, useSoleSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { useVoice } from '@/kit/overlays/useVoice';
import {
  doubtsAbout,
  endWhenRead,
  findOutcome,
  isInDoubt,
  isOver,
  type Outcome,
  printOf,
  sendOnce,
} from '@/services/requests/doubts';
import type { Post } from '@/services/requests/post';
import { postQuietly } from '@/services/requests/postQuietly';
import { markCardsChanged } from '@/services/shared-data/cardFigures';

/** Something was used of one of a card's balances without the customer learning whether it was. */
const REWARD_USE = 'reward use';

/** The balances that haven't been loaded since something was used of them. */
const outdated = createObservable<readonly string[]>([]);

type RewardUse = {
  card: CreditCardRecord;
  /** What is used up. A card that earns credits now may still have miles. */
  kind: 'miles' | 'credits';
  /** Asks the server to use up miles or credits. */
  send: () => Promise<unknown>;
  /** What the customer has chosen and entered for it. */
  entries?: unknown;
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
export function useRewardUse({
  card,
  kind,
  send,
  entries,
  loadBalance,
  readBalance,
  onDone,
}: RewardUse) {
  const { t } = useLocalization();
  const toast = useToast();
  const isHeard = useVoice();
  const { post } = useRequestToast();
  const { customerCardInfoId } = card;
  const reference = `${kind} of ${customerCardInfoId}`;
  const isOutdated = () => outdated.get().includes(reference);
  const hasOldBalance = useSyncExternalStore(outdated.subscribe, isOutdated);
  const hasDoubt = useAppSelector(() => isInDoubt(REWARD_USE, reference));

  async function updateBalance(by: Post): Promise<void> {
    await loadBalance(by);
    outdated.set(outdated.get().filter((other) => other !== reference));
  }

  /** What became of a use without an answer. The customer saw another balance before. */
  const findUse = (doubt: Doubt) =>
    findOutcome(doubt, async () => {
      const balance = number(await loadBalance(postQuietly));
      return balance === undefined ? undefined : balance < Number(doubt.before);
    });

  /** Somebody else may be here by now, whom nothing is told. */
  const endTold = (doubt: Doubt) => isHeard() && endWhenRead(doubt);

  function tell(outcome: Outcome): void {
    if (outcome === 'done') onDone();
    else toast.show({ title: t('rewards_use_unconfirmed') });
  }

  async function spend(): Promise<void> {
    const { attempt, isLost } = await sendOnce(
      { matter: REWARD_USE, reference, entries, before: readBalance() },
      // The card is charged a fee for some.
      () => send().finally(markCardsChanged),
    );
    if (isLost) {
      const outcome = await findUse(attempt);
      if (outcome === 'done') endTold(attempt);
      return tell(outcome);
    }
    endTold(attempt);
    outdated.set([...outdated.get(), reference]);
    onDone();
    await updateBalance(postQuietly).catch(() => {});
  }

  /** Tells of a use in doubt, and gives whether there is nothing left to tell. */
  async function tellEarlier(doubt: Doubt, wish: 'check' | 'use'): Promise<boolean> {
    // Whoever sees already that the balance has shrunk wants to use up more of it.
    const isOther = doubt.print !== printOf(entries) || readBalance() < Number(doubt.before);
    const outcome = await findUse(doubt);
    if (wish === 'use' && (outcome === 'notDone' || isOver(doubt))) return true;
    if (outcome === 'done') endTold(doubt);
    if (outcome === 'done' && wish === 'use' && isOther)
      toast.show({ title: t('common_earlier_attempt_done') });
    else tell(outcome);
    return false;
  }

  const { isBusy, submit } = useSoleSubmit(
    `rewards of ${customerCardInfoId}`,
    async (wish: 'check' | 'use') => {
      const [doubt] = doubtsAbout(REWARD_USE, reference);
      if (doubt && !(await tellEarlier(doubt, wish))) return;
      if (isOutdated()) await updateBalance(post);
      if (wish === 'use') await spend();
    },
  );

  return {
    isBusy,
    /** The balance that is shown may be the one before. */
    isInDoubt: hasOldBalance || hasDoubt,
    check: () => submit('check'),
    use: () => submit('use'),
  };
}
