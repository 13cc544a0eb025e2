import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { countCardChanges, subscribeCardChanges } from '@/services/shared-data/cardFigures';

/**
 * Acts once money has moved on a card since the screen opened: when the customer comes back to it, or
 * at once where it is in front, as after a payment that ends late.
 */
export function useCardChanges(onChanged: () => void): void {
  const isFocused = useIsFocused();
  const changes = useSyncExternalStore(subscribeCardChanges, countCardChanges);
  const known = useRef(changes);
  const catchUp = useEffectEvent((present: number) => {
    if (known.current === present) return;
    known.current = present;
    onChanged();
  });
  useEffect(() => {
    if (isFocused) catchUp(changes);
  }, [isFocused, changes]);
}
