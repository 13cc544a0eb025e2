import { useState } from 'react';
import { forgetIdentityCheck } from '@/engine/store/forgetIdentityCheck';
import { withPlusAreaCode } from '@/forms/form';
import { useRequestToast } from '@/hooks';
import { type CodeStep, loginByPassword, type PasswordValues } from './api';
import { rememberAccount } from './debugAccounts';
import { startLogin } from './startLogin';
import { failureParams, trackAuth } from './trackAuth';

type LoginValues = PasswordValues & CodeStep;

/** Signs in by password. The server may ask for a code by text message as a second step. */
export function usePasswordLogin() {
  const { post } = useRequestToast();
  const [isBusy, setBusy] = useState(false);
  /** Stays while the sheet slides out. */
  const [codeStep, setCodeStep] = useState<LoginValues>();
  const [isCodeSheetOpen, setCodeSheetOpen] = useState(false);

  /** Always resolves: the request has told the user of its failure. */
  const requestLogin = async (values: LoginValues): Promise<void> => {
    try {
      const answer = await loginByPassword(post, values);
      if (answer.isNeedSMSOTP === 1) {
        const { sessionId, otpPrefix } = answer;
        setCodeStep({ ...values, sessionId, otpPrefix });
        setCodeSheetOpen(true);
        return;
      }
      await startLogin('password', answer);
      rememberAccount(values);
    } catch (failure) {
      const { code, msg, message } = Object(failure);
      console.info('[login] failed', { code, msg: msg ?? message });
      trackAuth('authFormAuthFailed', {
        auth_method: 'password',
        journey_type: 'login',
        ...failureParams(failure),
      });
    }
  };

  const signIn = async (values: PasswordValues) => {
    forgetIdentityCheck();
    setBusy(true);
    await requestLogin(values);
    setBusy(false);
  };

  return {
    isBusy,
    signIn,
    codeSheetProps: {
      show: isCodeSheetOpen,
      phoneCode: withPlusAreaCode(codeStep?.areaCode),
      phoneNum: codeStep?.phoneNumber,
      optPrefix: codeStep?.otpPrefix,
      showResent: false,
      onSubmit: async (registerCode: string) => {
        if (codeStep) await requestLogin({ ...codeStep, registerCode });
      },
      onClose: () => setCodeSheetOpen(false),
    },
  };
}
