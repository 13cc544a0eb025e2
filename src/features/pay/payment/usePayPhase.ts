import { usePresentState } from '@/hooks';
import { nextPhase, type PayEvent, type PayPhase } from './payPhases';

/** The phase as it is drawn and, for events that come before the next drawing, as it is. */
export function usePayPhase() {
  const [phase, setPhase, readPhase] = usePresentState<PayPhase>('amount');

  /** Tells whether the event meant anything. */
  const advance = (event: PayEvent): boolean => {
    const next = nextPhase(readPhase(), event);
    if (!next) return false;
    setPhase(next);
    return true;
  };
  return { phase, advance, readPhase };
}
