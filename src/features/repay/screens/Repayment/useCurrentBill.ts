import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useRefreshOperations } from '@/hooks';
import {
  areFiguresOld,
  countCardChanges,
  subscribeCardChanges,
} from '@/services/shared-data/cardFigures';

/**
 * Has the page in front show what is due now. A repayment may end after its own page was left, and
 * who still read the old bill would pay it again.
 */
export function useCurrentBill(card: CreditCardRecord): void {
  const { setCreditCardDetail } = useRefreshOperations();
  const isFocused = useIsFocused();
  const changes = useSyncExternalStore(subscribeCardChanges, countCardChanges);
  const update = useEffectEvent(() => {
    // The request tells of a failure.
    if (areFiguresOld(card)) setCreditCardDetail(card).catch(() => {});
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change may be a repayment
  useEffect(() => {
    if (isFocused) update();
  }, [isFocused, changes]);
}
