import * as LocalAuthentication from 'expo-local-authentication';

/** The errors that callers tell apart are `lockout` and `not_enrolled`. */
export type AuthenticationResult = { success: true } | { success: false; error: string };

/** What the phone can do with biometrics, apart from any stored value. */
export type BiometricProbe = {
  hasHardware(): Promise<boolean>;
  isEnrolled(): Promise<boolean>;
  /** Asks for a biometric, or for the screen lock in its place. */
  authenticate(): Promise<AuthenticationResult>;
};

export const biometricProbe: BiometricProbe = {
  hasHardware: () => LocalAuthentication.hasHardwareAsync(),
  isEnrolled: () => LocalAuthentication.isEnrolledAsync(),
  authenticate: () =>
    LocalAuthentication.authenticateAsync({ disableDeviceFallback: false, fallbackLabel: '' }),
};
