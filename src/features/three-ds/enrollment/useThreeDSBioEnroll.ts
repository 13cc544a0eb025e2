/*
 * Invites the customer to set up biometric approval after a payment and, if accepted, gets a token
 * from the server and has the device keep it. The payment's id links the steps: `promptIfNeeded`
 * stores it, the invitation is visible while it is stored, and accepting hands it to the
 * enrolment. The outcome reaches the customer as a toast, and success leads on to the prompt for
 * push messages.
 */
import { useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import { useLocalization } from '@/hooks';
import { useToast } from '@/kit';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import { getThreeDSApi } from '../api';
import {
  bioEnrollInputsUnderMock,
  canPromptBioEnroll,
  getCurrentUserId,
  isThreeDSBioEnrolled,
  markBioEnrollPrompted,
  shouldPromptBioEnroll,
} from '../credential/enrollRules';
import { useLocalThreeDSBio } from '../credential/useLocalThreeDSBio';
import { getMockDevice } from '../offers/mockBackEnd';
import { promptThreeDSPushIfOff, setThreeDSPushPrompt } from '../offers/pushPrompt';
import { useKeepCredential } from './useKeepCredential';

const MOCK_ENROLL_MS = 400;

/**
 * Invites a customer who has just approved a payment to approve the next ones by biometrics: once in
 * each login. What was accepted runs to its end, also when the screen has been left.
 */
export function useThreeDSBioEnroll() {
  const [invitedFor, setInvitedFor] = useState<string | null>(null);
  const isLocalOwner = useLocalThreeDSBio();
  const enroll = useEnrollment();

  // Reads the store at the moment of asking instead of subscribing to it, so a change there
  // doesn't render the page again. Without a loaded detail, the server's word on enrolment is
  // passed on as null.
  const canInvite = () => {
    const { global, threeDS } = appStore.getState();
    const enrolled = isThreeDSBioEnrolled(threeDS.detail?.biometricEnrolled ?? null, isLocalOwner);
    const { isBiometricAvailable } = global;
    return canPromptBioEnroll(
      bioEnrollInputsUnderMock(getMockDevice(), { isBiometricAvailable, enrolled }),
    );
  };

  return {
    promptIfNeeded: (challengeId: string | null) => {
      if (!challengeId || !shouldPromptBioEnroll() || !canInvite()) return;
      // Set when the invitation is shown, not when it is answered, so a dismissed one counts too.
      // A call that returned above leaves this login's invitation unused.
      markBioEnrollPrompted();
      setInvitedFor(challengeId);
    },
    enrollVisible: invitedFor !== null,
    acceptEnroll: () => {
      // Hides the invitation at once. `invitedFor` still holds the id below, since setting state
      // doesn't change the value this render has captured.
      setInvitedFor(null);
      if (invitedFor) void enroll(invitedFor);
    },
    dismissEnroll: () => setInvitedFor(null),
  };
}

function useEnrollment() {
  const keepCredential = useKeepCredential({
    unsign: () => getThreeDSApi().unsignBiometric(),
    failureText: 'biometric_verification_failed',
  });
  const toast = useToast();
  const { t } = useLocalization();

  return async (challengeId: string): Promise<void> => {
    // With a mock device, success is only acted out after a short wait: no token is requested and
    // nothing is encrypted.
    if (getMockDevice()) {
      await new Promise((resolve) => setTimeout(resolve, MOCK_ENROLL_MS));
      toast.show({ title: t('threeds_bio_enroll_succeed_txn') });
      setThreeDSPushPrompt();
      return;
    }

    // Taken before the request, because the comparison after it needs the customer who accepted.
    const userId = getCurrentUserId();
    trackThreeDSOob('biometricSetupEnrollmentAttempt', { enroll_source: 'post_transaction' });
    const signed = await getThreeDSApi().signBiometric({ challengeId });
    // A credential is for the customer who has approved, whoever is signed in by now.
    if (userId !== getCurrentUserId()) return;
    if (!signed.ok) {
      // A failure of kind 'auth' ends the enrolment without a toast from here.
      if (signed.kind !== 'auth') toast.show({ title: t('threeds_bio_enroll_failed') });
      return;
    }

    // On false, `keepCredential` has already dealt with the failure, so nothing is added here.
    // Success is announced only after the device has taken the token.
    if (!(await keepCredential(signed.data.token))) return;
    toast.show({ title: t('threeds_bio_enroll_succeed_txn') });
    await promptThreeDSPushIfOff();
  };
}
