import type { ActivationRequest, ActivationResult } from '../bridge/activateCardHandler';
import { usePendingTask } from '../usePendingTask';
import { CardActivationFlow } from './CardActivationFlow';

/** Activates virtual cards for a page: `element` has its place above it. */
export function useCardActivation() {
  const { request, start, finish } = usePendingTask<ActivationRequest, ActivationResult>();
  return { start, element: <CardActivationFlow request={request} onDone={finish} /> };
}
