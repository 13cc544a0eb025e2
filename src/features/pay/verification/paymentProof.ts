import { useBiometricPay } from '@/features/security/offers/useBiometricPay';
import { usePayPwdEncrypt } from '@/hooks';
import {
  BIOLOGY_ID,
  EMPTY_PAY_PWD_CIPHER,
  type PayPwdCipher,
} from '@/services/requests/payPassword';

/** What shows the card network that it is the cardholder who pays: the password, or a token. */
export type PaymentProof = {
  cipher: Readonly<PayPwdCipher>;
  /** Biometrics have given it. */
  token?: string;
};

/** The cardholder wasn't asked, or has called the payment off. */
export const NO_PROOF: PaymentProof = { cipher: EMPTY_PAY_PWD_CIPHER };

/** Gives the function that makes a proof of what `PaymentVerify` hands over. */
export function useReadProof(): (entered: string) => Promise<PaymentProof | undefined> {
  const { encryptPwd } = usePayPwdEncrypt();
  const { readTokenOrFail } = useBiometricPay();

  return async (entered) => {
    if (entered !== BIOLOGY_ID) return { cipher: await encryptPwd(entered) };
    const token = await readTokenOrFail();
    // The prompt was dismissed.
    return token ? { cipher: EMPTY_PAY_PWD_CIPHER, token } : undefined;
  };
}
