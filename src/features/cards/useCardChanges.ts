import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { countCardChanges } from '@/services/shared-data/cardFigures';

/** Acts when the customer comes back to a screen and money has moved on a card since it opened. */
export function useCardChanges(onChanged: () => void): void {
  const isFocused = useIsFocused();
  const known = useRef(countCardChanges());
  const catchUp = useEffectEvent(() => {
    if (known.current === countCardChanges()) return;
    known.current = countCardChanges();
    onChanged();
  });
  useEffect(() => {
    if (isFocused) catchUp();
  }, [isFocused]);
}
