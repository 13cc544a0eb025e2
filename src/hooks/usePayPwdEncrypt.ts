import { useState } from 'react';
import { answerOf } from '@/engine/http/readers';
import { getRsaEncrypt } from '@/engine/utilities/getRsaEncrypt';
import {
  encryptPayPwd,
  PAY_PWD_PUBKEY_URL,
  type PayPwdCipher,
  payPwdKey,
} from '@/services/requests/payPassword';
import { useRequestToast } from './useRequestToast';

/** Makes payment passwords fit to be sent. Nothing is sent without a key: see `isPasswordUnsent`. */
export function usePayPwdEncrypt(): { encryptPwd: (password: string) => Promise<PayPwdCipher> } {
  const { post } = useRequestToast();
  const [encryption] = useState(() => ({
    encryptPwd: (password: string) =>
      encryptPayPwd(password, {
        fetchKey: () => post(PAY_PWD_PUBKEY_URL).then(answerOf(payPwdKey)),
        encrypt: getRsaEncrypt,
      }),
  }));
  return encryption;
}
