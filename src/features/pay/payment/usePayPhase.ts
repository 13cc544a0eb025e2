import { usePresentState } from '@/hooks';
import { nextPhase, type PayEvent, type PayPhase } from './payPhases';

/** Takes what has happened, and tells whether it meant anything. */
export type Advance = (event: PayEvent) => boolean;

/** The phase as it is drawn and, for events that come before the next drawing, as it is. */
export function usePayPhase() {
  const [phase, setPhase, readPhase] = usePresentState<PayPhase>('amount');

  const advance: Advance = (event) => {
    const next = nextPhase(readPhase(), event);
    if (!next) return false;
    setPhase(next);
    return true;
  };
  return { phase, advance, readPhase };
}
