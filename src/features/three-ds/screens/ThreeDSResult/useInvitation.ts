/*
 * Times the invitation to use biometrics, reports how it is answered and leaves the decision
 * whether to show it to useThreeDSBioEnroll. Once isDue holds, a timer asks for the prompt, and
 * the view is reported when the prompt becomes visible. Accepting or skipping is reported before
 * it is carried out.
 */
import { useEffect, useEffectEvent } from 'react';
import type { TrackParams } from '@/tracking/defineTracker';
import type { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import { useThreeDSBioEnroll } from '../../enrollment/useThreeDSBioEnroll';

const INVITATION_DELAY_MS = 500;

type InvitationOptions = {
  isDue: boolean;
  challengeId: string | null;
  track: (key: Parameters<typeof trackThreeDSOob>[0], params?: TrackParams) => void;
};

/** Offers to approve the next payments by biometrics, a moment after the page has shown. */
export function useInvitation({ isDue, challengeId, track }: InvitationOptions) {
  const { promptIfNeeded, enrollVisible, acceptEnroll, dismissEnroll } = useThreeDSBioEnroll();
  const source = { enroll_source: 'post_transaction' };

  // As an effect event it reads the latest challengeId when the timer fires, without that value
  // restarting the timer.
  const invite = useEffectEvent(() => promptIfNeeded(challengeId));
  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(invite, INVITATION_DELAY_MS);
    // A page that closes within the half second asks for no prompt.
    return () => clearTimeout(timer);
  }, [isDue]);

  // track is a new function on each render. Reading it through an effect event keeps the report to
  // one for each time the prompt appears.
  const reportView = useEffectEvent(() => track('biometricEnrollmentPromptView', source));
  useEffect(() => {
    if (enrollVisible) reportView();
  }, [enrollVisible]);

  return {
    isOpen: enrollVisible,
    accept: () => {
      track('biometricEnrollmentClickEnable', source);
      acceptEnroll();
    },
    skip: (action: 'close' | 'cancel') => {
      track('biometricEnrollmentClickSkip', { ...source, action });
      dismissEnroll();
    },
  };
}
