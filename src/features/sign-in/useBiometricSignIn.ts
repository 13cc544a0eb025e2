/*
 * Signs a customer in with a secret that the phone hands out after its biometric prompt. signIn
 * reads the secret, sends it to the server and passes the answer to startLogin. After each wait
 * isOpen is asked again, because the customer may have left the page meanwhile. Failures of both
 * steps are tracked as the same event, and the returned stage tells the page which wait is going
 * on.
 */
import { useState } from 'react';
import { isUnexpected } from '@/engine/session/keptRecords';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { singleFlight } from '@/engine/utilities/singleFlight';
import {
  BioErrorCode,
  useLocalAuth,
  useLocalization,
  useRequestToast,
  useStaysOpen,
  useSubmit,
} from '@/hooks';
import { useToast } from '@/kit';
import { lostValueTexts } from '@/services/phone/localAuth';
import { loginBySecret } from './api';
import { LOGIN_SECRET_TOKEN } from './offers/useEnableBiometricLogin';
import { startLogin } from './startLogin';
import { failureParams, trackAuth } from './trackAuth';

/** The phone's own prompt comes first, then the request with the secret that it gave out. */
type Stage = 'idle' | 'prompt' | 'request';

/** The phone shows one prompt at a time: a start page that is made anew under it takes it over. */
const shareSecret = singleFlight((decryptData: (alias: string) => Promise<string>) =>
  decryptData(LOGIN_SECRET_TOKEN),
);

export function useBiometricSignIn() {
  const { post } = useRequestToast();
  const { decryptData, clearSensitiveData } = useLocalAuth();
  const toast = useToast();
  const { t } = useLocalization();
  const [isRequesting, setIsRequesting] = useState(false);
  const isOpen = useStaysOpen();

  const readSecret = async (): Promise<string | undefined> => {
    try {
      return await shareSecret(decryptData);
    } catch (code) {
      // A failed read comes out as undefined, which makes signIn stop. Nothing is told or tracked
      // when the customer cancelled the prompt or the page is gone.
      if (isOpen() && code !== BioErrorCode.USER_CANCELED) tellReadFailure(String(code));
      return undefined;
    }
  };

  const tellReadFailure = (code: string) => {
    trackFailure({ error_code: code });
    const lostText = lostValueTexts[code];
    toast.show({ title: t(lostText ?? 'biometric_verification_failed') });
    // A code without a text in lostValueTexts keeps the secret, so another try is possible. With
    // one, biometric login is switched off and the secret is cleared.
    if (!lostText) return;
    // The screen follows the flag.
    appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(false));
    clearSensitiveData(LOGIN_SECRET_TOKEN).catch(() => {});
  };

  const login = async (secret: string) => {
    try {
      const answer = await loginBySecret(post, secret);
      // Whoever went back may have signed in as somebody else meanwhile.
      if (!isOpen()) return;
      // An unexpected answer is handled like a secret that the phone couldn't find, and startLogin
      // isn't reached.
      if (isUnexpected(answer)) return tellReadFailure(BioErrorCode.DATA_NOT_FOUND);
      toast.show({ title: t('biometric_verification_success') });
      await startLogin('biometric', answer);
    } catch (failure) {
      trackFailure(failureParams(failure));
      // Tracking doesn't settle the failure, so it goes on to useSubmit.
      throw failure;
    }
  };

  const { isBusy, submit: signIn } = useSubmit(async () => {
    // Nothing resets this flag when an attempt ends. Without this line, a second attempt would
    // show 'request' while the prompt is still up.
    setIsRequesting(false);
    const secret = await readSecret();
    if (secret === undefined || !isOpen()) return;
    setIsRequesting(true);
    await login(secret);
  });
  const stage: Stage = isBusy ? (isRequesting ? 'request' : 'prompt') : 'idle';

  return { stage, signIn };
}

function trackFailure(params: { error_code: string; http_status?: number }): void {
  trackAuth('authFormAuthFailed', {
    auth_method: 'biometric',
    journey_type: 'login',
    ...params,
  });
}
