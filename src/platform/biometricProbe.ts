import * as LocalAuthentication from 'expo-local-authentication';
import { canUseBiometricAuthentication } from 'expo-secure-store';

/** The errors that callers tell apart are `lockout` and `not_enrolled`. */
export type AuthenticationResult = { success: true } | { success: false; error: string };

/** What the phone can do with biometrics, apart from any stored value. */
export type BiometricProbe = {
  hasHardware(): Promise<boolean>;
  /** Whether something is enrolled that can keep values; a weak face unlock can't. */
  isEnrolled(): Promise<boolean>;
  /** Asks for a biometric, or for the screen lock in its place. */
  authenticate(): Promise<AuthenticationResult>;
};

export const biometricProbe: BiometricProbe = {
  hasHardware: () => LocalAuthentication.hasHardwareAsync(),
  isEnrolled: async () => canUseBiometricAuthentication(),
  authenticate: () =>
    LocalAuthentication.authenticateAsync({ disableDeviceFallback: false, fallbackLabel: '' }),
};
