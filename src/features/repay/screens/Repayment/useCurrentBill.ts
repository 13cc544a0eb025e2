import { useSyncExternalStore } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { type Load, useLoad } from '@/hooks';
import { completeSelectedCard, selectCard } from '@/services/shared-data/cardData';
import {
  areFiguresOld,
  countCardChanges,
  subscribeCardChanges,
} from '@/services/shared-data/cardFigures';

/**
 * Has the page in front show what is due now. A repayment may end after its own page was left, and
 * who still read the old bill would pay it again.
 */
export function useCurrentBill(card: CreditCardRecord): Load<void> {
  const changes = useSyncExternalStore(subscribeCardChanges, countCardChanges);
  // Whoever chose the card has usually asked for its totals, which may still be under way.
  return useLoad(
    (post) => (areFiguresOld(card) ? selectCard(post, card) : completeSelectedCard(post)),
    { on: 'focus', key: `${card.customerCardInfoId} ${changes}` },
  );
}
