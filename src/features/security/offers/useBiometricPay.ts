import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { BioErrorCode, useLocalAuth, useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { useToast } from '@/kit';
import { lostValueTexts } from '@/services/phone/localAuth';

/** Where the phone keeps the token that pays behind a biometric prompt. */
export const PAY_TOKEN = 'PAY_TOKEN';

const { setHasOpenBiometricPay } = globalSlice.actions;

/** The phone's side of biometric payment. The user is told of every failure but a prompt dismissed. */
export function useBiometricPay() {
  const { encryptData, decryptData, clearSensitiveData } = useLocalAuth();
  const toast = useToast();
  const { t } = useLocalization();

  const tellFailure = (text: MessageKey = 'biometric_verification_pay_failed') => {
    toast.show({ title: t(text) });
  };

  /** Resolves with whether biometric payment is on. */
  const keepToken = async (token: string | null | undefined): Promise<boolean> => {
    if (!token) {
      tellFailure();
      return false;
    }
    try {
      await encryptData(PAY_TOKEN, token);
    } catch (code) {
      if (code !== BioErrorCode.USER_CANCELED) tellFailure();
      return false;
    }
    appStore.dispatch(setHasOpenBiometricPay(true));
    toast.show({ title: t('pay_verify_bio_succeed'), isSuccess: true });
    return true;
  };

  /** Resolves without a token when the user dismisses the prompt. */
  const readTokenOrFail = async (): Promise<string | undefined> => {
    try {
      return await decryptData(PAY_TOKEN);
    } catch (code) {
      if (code === BioErrorCode.USER_CANCELED) return undefined;
      tellReadFailure(String(code));
      throw code;
    }
  };
  const readToken = () => readTokenOrFail().catch(() => undefined);

  const tellReadFailure = (code: string) => {
    const lostText = lostValueTexts[code];
    tellFailure(lostText);
    if (!lostText) return;
    appStore.dispatch(setHasOpenBiometricPay(false));
    clearSensitiveData(PAY_TOKEN).catch(() => {});
  };

  return { keepToken, readToken, readTokenOrFail };
}
