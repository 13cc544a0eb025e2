import { useRef, useState } from 'react';
import { nextPhase, type PayEvent, type PayPhase } from './payPhases';

/** The phase as it is drawn and, for events that come before the next drawing, as it is. */
export function usePayPhase() {
  const [phase, setPhase] = useState<PayPhase>('amount');
  const present = useRef(phase);

  /** Tells whether the event meant anything. */
  const advance = (event: PayEvent): boolean => {
    const next = nextPhase(present.current, event);
    if (!next) return false;
    present.current = next;
    setPhase(next);
    return true;
  };
  return { phase, advance, readPhase: () => present.current };
}
