import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { onReturn } from '@/platform/applicationState';

/** From then on a return counts as another visit. */
export const VISIT_AFTER_MS = 60_000;

/**
 * Acts when the customer comes back to the application and this screen is in front. Each prompt of the
 * phone counts as leaving, too: what only reads the phone acts at every return, and what asks the server
 * after `VISIT_AFTER_MS` away.
 */
export function useReturn(act: () => unknown, afterMs = 0): void {
  const navigation = useContext(NavigationContext);
  const comeBack = useEffectEvent((awayMs: number) => {
    if (awayMs >= afterMs && navigation?.isFocused() !== false) act();
  });
  useEffect(() => onReturn((awayMs) => comeBack(awayMs)), []);
}
