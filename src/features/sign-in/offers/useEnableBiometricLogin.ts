import { replaceLoginSecret } from '@/engine/session/keptRecords';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { BioErrorCode, useLocalAuth, useLocalization, useRequestToast } from '@/hooks';
import { useToast } from '@/kit';
import { type BiometricSecretAnswer, requestBiometricSecret } from '../api';

/** Where the phone keeps the secret that signs in behind a biometric prompt. */
export const LOGIN_SECRET_TOKEN = 'LOGIN_SECRET_TOKEN';

/** The server's answer, with the login that it was asked in. */
export type BiometricSecret = { answer: BiometricSecretAnswer; login: number };

/**
 * Switches biometric login on, in two steps so that callers can end their busy state in between:
 * `requestSecret` asks the server and rejects when that fails, which the user has then been told;
 * `keepSecret` shows the prompt, tells the user of a failure itself and resolves with whether
 * biometric login is on.
 */
export function useEnableBiometricLogin() {
  const { post } = useRequestToast();
  const { encryptData, clearSensitiveData } = useLocalAuth();
  const toast = useToast();
  const { t } = useLocalization();

  const requestSecret = async (): Promise<BiometricSecret> => {
    const login = TokenService.getInstance().getLogin();
    return { answer: await requestBiometricSecret(post), login };
  };

  const keepSecret = async ({ answer, login }: BiometricSecret): Promise<boolean> => {
    const { secretToken } = answer;
    const hasLoginEnded = () => TokenService.getInstance().getLogin() !== login;
    if (!secretToken || hasLoginEnded()) return false;
    try {
      await replaceLoginSecret(() => encryptData(LOGIN_SECRET_TOKEN, secretToken));
    } catch (code) {
      const isTooWeak = code === BioErrorCode.GENERATE_KEY_FAILED;
      const text = isTooWeak ? 'biometric_not_secure_enough' : 'biometric_verification_failed';
      if (code !== BioErrorCode.USER_CANCELED) toast.show({ title: t(text) });
      return false;
    }
    // The prompt may outlive the login; what it then brings must not revive it.
    if (hasLoginEnded()) {
      await clearSensitiveData(LOGIN_SECRET_TOKEN).catch(() => {});
      return false;
    }
    if (answer.token) await TokenService.getInstance().setToken(answer.token);
    UserInfoService.getInstance().saveUserInfo(answer);
    appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(true));
    return true;
  };

  return { requestSecret, keepSecret };
}
