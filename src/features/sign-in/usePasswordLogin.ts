import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { forgetIdentityCheck } from '@/engine/store/forgetIdentityCheck';
import { withPlusAreaCode } from '@/forms/form';
import { useRequestToast, useSubmit } from '@/hooks';
import { type CodeStep, loginByPassword, type PasswordValues } from './api';
import { getAccountMemory } from './offers/accountMemory';
import { startLogin } from './startLogin';
import { failureParams, trackAuth } from './trackAuth';

type LoginValues = PasswordValues & CodeStep;

/** Signs in by password. The server may ask for a code by text message as a second step. */
export function usePasswordLogin() {
  const { post } = useRequestToast();
  const isGivenUp = useIsGivenUp();
  /** Stays while the sheet slides out. */
  const [codeStep, setCodeStep] = useState<LoginValues>();
  const [isCodeSheetOpen, setCodeSheetOpen] = useState(false);

  const requestLogin = async (values: LoginValues): Promise<void> => {
    try {
      const answer = await loginByPassword(post, values);
      // Whoever went back may have signed in as somebody else meanwhile.
      if (isGivenUp()) return;
      if (answer.isNeedSMSOTP === 1) {
        const { sessionId, otpPrefix } = answer;
        setCodeStep({ ...values, sessionId, otpPrefix });
        setCodeSheetOpen(true);
        return;
      }
      await startLogin('password', answer);
      getAccountMemory()?.rememberAccount(values);
    } catch (failure) {
      const { code, msg, message } = Object(failure);
      console.info('[login] failed', { code, msg: msg ?? message });
      trackAuth('authFormAuthFailed', {
        auth_method: 'password',
        journey_type: 'login',
        ...failureParams(failure),
      });
      throw failure;
    }
  };

  const { isBusy, submit } = useSubmit(requestLogin);
  const signIn = (values: PasswordValues) => {
    forgetIdentityCheck();
    return submit(values);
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
        if (codeStep) await submit({ ...codeStep, registerCode });
      },
      onClose: () => setCodeSheetOpen(false),
    },
  };
}

/** Tells whether the customer has gone back. Pages that the phone makes anew go without that. */
function useIsGivenUp(): () => boolean {
  const navigation = useNavigation();
  const isGivenUp = useRef(false);
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        isGivenUp.current = true;
      }),
    [navigation],
  );
  return () => isGivenUp.current;
}
