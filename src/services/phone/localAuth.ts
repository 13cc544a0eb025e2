import type { MessageKey } from '@/i18n/locales';
import type { Translate } from '@/i18n/translate';
import type { Toast } from '@/kit/overlays/createToastHost';
import { type AuthenticationResult, biometricProbe } from '@/platform/biometricProbe';
import { biometricStore } from '@/platform/biometricStore';

/** Why a stored value could not be kept, read or removed; callers tell the outcomes apart by it. */
export const BioErrorCode = {
  USER_CANCELED: 'USER_CANCELED',
  GENERATE_KEY_FAILED: 'GENERATE_KEY_FAILED',
  KEY_INVALID: 'KEY_INVALID',
  DATA_NOT_FOUND: 'DATA_NOT_FOUND',
  AUTHENTICATION_FAILED: 'AUTHENTICATION_FAILED',
  CLEAR_FAILED: 'CLEAR_FAILED',
} as const;
export type BioErrorCode = keyof typeof BioErrorCode;

/** For values that are lost for good, so that the user has to switch their use on anew. */
export const lostValueTexts: Readonly<Record<string, MessageKey>> = {
  [BioErrorCode.KEY_INVALID]: 'biometric_invalid_by_enrollment',
  [BioErrorCode.DATA_NOT_FOUND]: 'biometric_secret_data_not_found',
};

export enum BiometricType {
  unknow = 0,
  face = 1,
  fingerprint = 2,
}

type Voice = { toast: Toast; t: Translate };
type StoreFailure = { code?: unknown; message?: unknown };
type KnownFailures = Partial<Record<BioErrorCode, string | null>>;

const KEY_INVALID = 'Biometric secret key invalid, perhaps biometric data changed.';

/** The failures that a caller hears of by name, each with its line for the log. */
const ENCRYPTION_FAILURES: KnownFailures = {
  USER_CANCELED: null,
  KEY_INVALID,
  GENERATE_KEY_FAILED:
    'Biometric secret key generation failed, probably no secure enough biometric enrolled.',
};
const DECRYPTION_FAILURES: KnownFailures = {
  USER_CANCELED: null,
  KEY_INVALID,
  DATA_NOT_FOUND: 'Biometric encrypted data not found.',
};

export async function canUseBiometricStore(): Promise<boolean> {
  try {
    return (await biometricStore.isAvailable()) === true;
  } catch (failure) {
    console.info('biometric unavailable', storeFailure(failure).code);
    return false;
  }
}

/** The phone's biometrics, with what the user is told about them. */
export function createLocalAuth({ toast, t }: Voice) {
  const promptTexts = () => ({
    title: t('biometric_prompt_title'),
    subtitle: t('biometric_prompt_subtitle'),
    negativeButtonText: t('common_cancel_upper'),
  });
  const askForPermission = () =>
    toast.show({ title: t('common_permission_face_id'), id: 'face_id' });

  return {
    /** Asks for a biometric or the screen lock, and resolves only when it was given. */
    authentication: async (): Promise<AuthenticationResult> => {
      if (!(await biometricProbe.hasHardware())) {
        askForPermission();
        return Promise.reject({});
      }
      const result = await biometricProbe.authenticate();
      console.info('生物识别result', result);
      if (result.success) return result;
      if (result.error === 'lockout') toast.show({ title: t('common_face_attempts_exceeded') });
      if (result.error === 'not_enrolled') askForPermission();
      return Promise.reject({ ...result });
    },

    /** Keeps a value that only a successful prompt gives back. */
    encryptData: (alias: string, value: string): Promise<void> =>
      biometricStore.encrypt(alias, value, promptTexts()).catch((failure) => {
        logFailure('Encryption failed:', failure);
        throw toBioErrorCode(failure, ENCRYPTION_FAILURES);
      }),

    decryptData: (alias: string): Promise<string> =>
      biometricStore.decrypt(alias, promptTexts()).catch((failure) => {
        logFailure('Decryption failed:', failure);
        throw toBioErrorCode(failure, DECRYPTION_FAILURES);
      }),

    /** Nothing to remove counts as removed. */
    clearSensitiveData: (alias: string): Promise<void> =>
      biometricStore.clear(alias).catch((failure) => {
        if (storeFailure(failure).code === BioErrorCode.DATA_NOT_FOUND) return;
        logFailure('Clearing data failed:', failure);
        throw BioErrorCode.CLEAR_FAILED;
      }),
  };
}

function storeFailure(failure: unknown): StoreFailure {
  return Object(failure);
}

function logFailure(title: string, failure: unknown): void {
  const { code, message } = storeFailure(failure);
  console.error(title, code, message);
}

function toBioErrorCode(failure: unknown, known: KnownFailures): BioErrorCode {
  const { code, message } = storeFailure(failure);
  const name = Object.values(BioErrorCode).find((one) => one === code && one in known);
  if (!name) {
    console.error('An unexpected error occurred:', message);
    return BioErrorCode.AUTHENTICATION_FAILED;
  }
  if (known[name]) console.error(known[name]);
  return name;
}
