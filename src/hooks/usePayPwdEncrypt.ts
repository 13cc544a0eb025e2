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

/** Makes payment passwords fit to be sent. A failed key request has told the user already. */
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
