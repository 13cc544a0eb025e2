/*
 * Turns a reading of the device credential into an answer to the payment. `start` probes the
 * device and puts the view to 'bio' in the store; the effect sees that view and runs `approve`,
 * which reads the token and submits it. A failed probe, a failed reading or a credential that the
 * server finds wrong ends in `fallBack`, which goes over to the code. The payment's id is taken
 * before each wait and compared with the store after it, so a late result can't touch another
 * payment.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import { threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalAuth } from '@/hooks';
import { updateDeviceBio } from '../../credential/deviceBio';
import { invalidateLocalBio, THREEDS_TOKEN } from '../../credential/localCredential';
import { getMockDevice } from '../../offers/mockBackEnd';
import { type FallbackReason, probeFailures, readingFailure } from './approvalRules';
import { readCredential, startNewPrompt } from './readCredential';
import { trackChallenge } from './trackChallenge';
import type { Answer } from './useAnswer';

const { setView, suppressBio } = threeDSSlice.actions;

type BiometricApprovalOptions = {
  answer: Answer;
  canAnswer: (challengeId: string | null) => boolean;
  /** Asks for a code in the credential's place. */
  askForCode: () => void;
  isTimeUp: () => boolean;
};

/**
 * Approval by the credential on this device. Whatever the phone's prompt gives counts only for the
 * payment that it was opened for: by the time it closes, another one may be on the sheet.
 */
export function useBiometricApproval({
  answer,
  canAnswer,
  askForCode,
  isTimeUp,
}: BiometricApprovalOptions) {
  const dispatch = useAppDispatch();
  const { decryptData } = useLocalAuth();
  const status = useAppSelector(({ threeDS }) => threeDS.status);
  const view = useAppSelector(({ threeDS }) => threeDS.view);
  const isProbing = useRef(false);
  // A ref, since the effect must see at once that a prompt is up, without waiting for a render.
  const isRunning = useRef(false);
  const [finishedRuns, setFinishedRuns] = useState(0);

  // The view has to leave 'bio' here: a run that ended with it still set on a pending payment
  // would bring up the next prompt. Once the time is up the sheet only goes back to 'confirm', and
  // no code is asked for.
  const fallBack = (reason: FallbackReason) => {
    trackChallenge('biometricVerificationFallbackToOtp', { fallback_reason: reason });
    dispatch(suppressBio());
    dispatch(setView('confirm'));
    if (!isTimeUp()) askForCode();
  };

  const openPrompt = () => {
    startNewPrompt();
    dispatch(setView('bio'));
  };

  const start = async () => {
    if (getMockDevice()) return openPrompt();
    const { challengeId } = appStore.getState().threeDS;
    // The store doesn't change during the probe, so this flag is what keeps a second tap from
    // starting another one.
    isProbing.current = true;
    const failure = probeFailures[await updateDeviceBio()];
    isProbing.current = false;

    // Another payment, a sheet on its way out or time that ran out during the probe ends it here,
    // with neither prompt nor code.
    if (!canAnswer(challengeId)) return;
    if (failure) fallBack(failure);
    else openPrompt();
  };

  const approve = async () => {
    const { challengeId } = appStore.getState().threeDS;
    if (!challengeId) return;
    // Names the payment that the prompt was opened for, as the store may hold another by now.
    const report = (result: string) =>
      trackChallenge('biometricVerificationBiometricResult', {
        challenge_id: challengeId,
        result,
      });

    trackChallenge('biometricVerificationBiometricPromptView');
    // Both ends become a value, so a rejected reading is handled below like any other result and
    // `run` gets to clear its flag.
    const reading = await readCredential(challengeId, () => readToken(decryptData)).then(
      (token) => ({ token }),
      (code: unknown) => ({ failure: readingFailure(code) }),
    );
    if ('failure' in reading) {
      const { failure } = reading;
      report(failure);
      // Comes before the check of the payment: a credential that is no good stays so, whichever
      // payment is on the sheet.
      if (failure === 'invalid') invalidateLocalBio('credential');
      if (isReadingFor(challengeId)) fallBack(failure);
      return;
    }

    report('success');
    if (!isReadingFor(challengeId)) return;
    const outcome = await answer('FINGERPRINT', { token: reading.token });
    if (outcome.ok || !isReadingFor(challengeId)) return;
    // Only a credential that the server calls wrong, with a retry allowed, leads to the code.
    // After other failures biometrics aren't suppressed, and the user is back at 'confirm'.
    if (outcome.retry && outcome.bioWrong) fallBack('server_rejected');
    else dispatch(setView('confirm'));
  };

  const run = useEffectEvent(async () => {
    isRunning.current = true;
    await approve();
    isRunning.current = false;
    // The effect passes over a payment that asks for the prompt while an older run is under way.
    // Going from 0 to 1, say, makes it look again, and it starts a run if the view is still 'bio'.
    setFinishedRuns((runs) => runs + 1);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a run that has ended makes way for the next
  useEffect(() => {
    if (view === 'bio' && status === 'pending' && !isRunning.current) void run();
  }, [view, status, finishedRuns]);

  return { start, isProbing: () => isProbing.current };
}

/** The payment still waits for the prompt. Time that runs out under it ends that. */
function isReadingFor(challengeId: string): boolean {
  const { threeDS } = appStore.getState();
  return (
    threeDS.challengeId === challengeId && threeDS.status === 'pending' && threeDS.view === 'bio'
  );
}

async function readToken(decryptData: (alias: string) => Promise<string>): Promise<string> {
  const token = await (getMockDevice()?.readToken() ?? decryptData(THREEDS_TOKEN));
  // An empty token counts as a failed reading, and is never submitted.
  return token || Promise.reject('DATA_NOT_FOUND');
}
