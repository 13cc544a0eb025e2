/*
 * Brings together what the store and the device tell of biometrics, has the enrolment decision
 * made from it and hands that to the caller. Each settled decision is also reported to tracking,
 * which doesn't change what is returned.
 */
import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/engine/store/useAppSelector';
import {
  useDeviceBioLocked,
  useHomeEnrollDecision,
  useLocalThreeDSBio,
} from '@/features/three-ds/offers/homeEnrollment';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';

/** Whether the home invites to approve payments by biometrics; undefined until that is known. */
export function useThreeDSEnrollDecision(): boolean | undefined {
  const ready = useAppSelector(({ global }) => global.biometricChecked);
  const isBiometricAvailable = useAppSelector(({ global }) => global.isBiometricAvailable);
  const isLocked = useDeviceBioLocked();
  const bioAvailable = isBiometricAvailable || isLocked;
  const localEnrolled = useLocalThreeDSBio();
  const isInvited = useHomeEnrollDecision({ ready, bioAvailable, localEnrolled });

  // As an effect event it reads the biometric and enrolment values of the latest render, without a
  // change in them alone causing another report.
  const report = useEffectEvent(() => {
    if (isInvited === undefined) return;
    const serverSays = isInvited ? 'eligible' : 'server_declined';
    // The reasons have a rank: missing biometrics outweigh a local enrolment, which outweighs the
    // server. A declined customer who is enrolled on this device is thus reported as ineligible
    // with already_enrolled.
    const deviceSays = localEnrolled ? 'already_enrolled' : serverSays;
    trackThreeDSOob('enrollmentEntryEnrollmentEligibilityResult', {
      eligibility_result: isInvited ? 'eligible' : 'ineligible',
      reason: bioAvailable ? deviceSays : 'no_biometric',
    });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new decision is reported
  useEffect(() => report(), [isInvited]);

  return isInvited;
}
