import { usePendingTask } from '../usePendingTask';
import { ChallengeOtpFlow } from './ChallengeOtpFlow';
import type { ChallengeRequest, ChallengeResult } from './runWithChallenge';

/** Shows the server's challenges: `element` has its place above the page that set them off. */
export function useChallengeOtp() {
  const { request, start, finish } = usePendingTask<ChallengeRequest, ChallengeResult>();
  return { show: start, element: <ChallengeOtpFlow request={request} onDone={finish} /> };
}
