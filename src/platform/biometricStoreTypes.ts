export type BiometricPromptTexts = {
  title: string;
  subtitle: string;
  negativeButtonText: string;
};

export type BiometricStoreErrorCode =
  | 'USER_CANCELED'
  /** No key could be made: no biometric of sufficient strength is enrolled. */
  | 'GENERATE_KEY_FAILED'
  /** The enrolled biometrics changed since the value was stored, or the phone refuses its key. */
  | 'KEY_INVALID'
  | 'DATA_NOT_FOUND'
  | 'FAILED';

export class BiometricStoreError extends Error {
  constructor(
    readonly code: BiometricStoreErrorCode,
    message: string,
  ) {
    super(message);
    this.name = 'BiometricStoreError';
  }
}

/**
 * One value per alias, under a key that only a successful biometric prompt unlocks. Every failure is
 * a `BiometricStoreError`.
 */
export type BiometricStore = {
  isAvailable(): Promise<boolean>;
  encrypt(alias: string, value: string, prompt: BiometricPromptTexts): Promise<void>;
  decrypt(alias: string, prompt: BiometricPromptTexts): Promise<string>;
  /** Removes the value without a prompt; fails with DATA_NOT_FOUND when there was none. */
  clear(alias: string): Promise<void>;
  /** Whether the value can still be read, as far as that can be told without a prompt. */
  probe(alias: string): Promise<'intact' | 'broken' | 'unknown'>;
};
