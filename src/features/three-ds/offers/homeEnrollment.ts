import { useEffect, useState } from 'react';
import { randomUuid } from '@/platform/random';
import { fetchGuideDecision, reportGuideExposure } from '../api';
import { getHomeEnrollMockOn, useHomeEnrollMockKey } from './enrollMock';

export { probeDeviceBio, useDeviceBioLocked } from '../credential/deviceBio';
export { useLocalThreeDSBio } from '../credential/useLocalThreeDSBio';

type DecisionInputs = {
  /** What the device can do has been found out. */
  ready: boolean;
  bioAvailable: boolean;
  /** The signed-in customer approves by biometrics on this device. */
  localEnrolled: boolean;
};

/** Whether the home page invites to approve by biometrics; undefined until that is known. */
export function useHomeEnrollDecision(inputs: DecisionInputs): boolean | undefined {
  const { ready, bioAvailable, localEnrolled } = inputs;
  const isMocked = useHomeEnrollMockKey() !== null;
  const canEnroll = bioAvailable && !localEnrolled;
  const asksServer = ready && canEnroll && !isMocked;
  const [answer, setAnswer] = useState<boolean>();

  useEffect(() => {
    if (!asksServer) return undefined;
    let isAwaited = true;
    fetchGuideDecision(false).then((decision) => {
      if (isAwaited) setAnswer(decision.ok && decision.data);
    });
    return () => {
      isAwaited = false;
      setAnswer(undefined);
    };
  }, [asksServer]);

  if (!ready) return undefined;
  if (!canEnroll) return false;
  return isMocked || answer;
}

/** Tells the server that the customer has seen the invitation. */
export function reportHomeEnrollExposure(): void {
  if (getHomeEnrollMockOn()) return;
  void reportGuideExposure(randomUuid()).then((answer) => {
    if (answer.ok) return;
    console.warn('[3ds] guide exposure failed', { kind: answer.kind, code: answer.code });
  });
}
