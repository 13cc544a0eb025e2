/*
 * Ties the code sheet to the challenge of the current request. An effect begins the challenge,
 * whose view changes are merged into state and drawn by the panel, and the panel's submit, close
 * and resend go back to that challenge. Its outcome reaches the parent through `onDone`.
 */
import { useEffect, useState } from 'react';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { useLatest, useOutcome, useRequestToast } from '@/hooks';
import { beginChallenge, type Challenge, type ChallengeView } from './beginChallenge';
import type { ChallengeRequest, ChallengeResult } from './runWithChallenge';

type ChallengeOtpFlowProps = {
  request?: ChallengeRequest;
  onDone: (result: ChallengeResult) => void;
};

/** The code sheet of the server's challenges. Each new request begins one. */
export function ChallengeOtpFlow({ request, onDone }: ChallengeOtpFlowProps) {
  const { post } = useRequestToast();
  const getTellFailure = useLatest(useOutcome().tellFailure);
  const getOnDone = useLatest(onDone);
  /** Whatever the sheet reports late is for the challenge that it was drawn for. */
  const [challenge, setChallenge] = useState<Challenge>();
  const [view, setView] = useState<ChallengeView>({ show: false });

  useEffect(() => {
    if (!request) return;
    const current = beginChallenge(request, {
      post,
      tellFailure: (failure) => getTellFailure()(failure),
      // Changes are partial: { show: false } hides the sheet but keeps its prefix and number,
      // which the next challenge clears as it begins.
      onView: (changes) => setView((previous) => ({ ...previous, ...changes })),
      onDone: (result) => getOnDone()(result),
    });
    setChallenge(current);
    // On a new request or an unmount the old challenge stops its timer and never calls `onDone`.
    return current.abandon;
  }, [request, post, getTellFailure, getOnDone]);

  return (
    <OTPInputPanel
      {...view}
      onSubmit={async (code) => challenge?.verify(code)}
      onClose={() => challenge?.cancel()}
      onResent={(onSent, onFailed) => void challenge?.resend(onSent, onFailed)}
    />
  );
}
