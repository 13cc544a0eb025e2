import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { BioErrorCode, useLocalAuth, useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { useToast } from '@/kit';
import type { ThreeDSCallResult } from '../callResults';
import { getCurrentUserId } from '../credential/enrollRules';
import { THREEDS_TOKEN } from '../credential/localCredential';

type KeepOptions = {
  /** Has the server forget a credential that this device can't keep: it is of no use to anybody. */
  unsign: () => Promise<ThreeDSCallResult>;
  /** What the customer is told where there is no better word. */
  failureText: MessageKey;
};

/** The customer has seen these in the prompt. */
const SILENT_FAILURES: readonly string[] = [
  BioErrorCode.USER_CANCELED,
  'user_cancel',
  'system_cancel',
  'app_cancel',
  'lockout',
  'not_enrolled',
];

/**
 * Keeps the token of a new credential behind the device's biometrics, and marks its owner. Resolves
 * with whether that succeeded; if not, the customer has been told.
 */
export function useKeepCredential({ unsign, failureText }: KeepOptions) {
  const { encryptData } = useLocalAuth();
  const dispatch = useAppDispatch();
  const toast = useToast();
  const { t } = useLocalization();

  return async (token: string): Promise<boolean> => {
    // Whoever may be signed in once the prompt has been answered, it was made for this customer.
    const userId = getCurrentUserId();
    try {
      await encryptData(THREEDS_TOKEN, token);
    } catch (failure) {
      void unsign();
      const code = String(Object(failure).error ?? failure);
      const isTooWeak = code === BioErrorCode.GENERATE_KEY_FAILED;
      if (!SILENT_FAILURES.includes(code)) {
        toast.show({ title: t(isTooWeak ? 'biometric_not_secure_enough' : failureText) });
      }
      return false;
    }
    if (userId) dispatch(globalSlice.actions.setThreeDSBioEnrolledFor(userId));
    return true;
  };
}
