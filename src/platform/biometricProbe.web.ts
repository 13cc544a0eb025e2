/*
 * Answers from the build alone: the sandbox build claims hardware and enrolment and asks with a
 * dialog, while every other build fails with `not_available` before showing one.
 */
import type { BiometricProbe } from './biometricProbe';
import { showBiometricPrompt } from './biometricStandIn';
import { isSandboxBuild } from './sandboxBuild';

export const biometricProbe: BiometricProbe = {
  hasHardware: async () => isSandboxBuild,
  isEnrolled: async () => isSandboxBuild,
  authenticate: async () => {
    if (!isSandboxBuild) return { success: false, error: 'not_available' };
    const confirmed = await showBiometricPrompt({ title: 'Authenticate' });
    return confirmed ? { success: true } : { success: false, error: 'user_cancel' };
  },
};
