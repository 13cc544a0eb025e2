import { type Read, record, text, textOrNumber } from '@/engine/http/readers';

/** The encrypted password as the pay endpoints take it; both empty when biometrics stand in for it. */
export type PayPwdCipher = { payPasswordV2: string; keyId: string | number };

export const payPwdKey = record({ keyId: textOrNumber, pubKeyStr: text });

type PayPwdKey = Read<typeof payPwdKey>;

type CipherSource = {
  fetchKey: () => Promise<PayPwdKey>;
  encrypt: (text: string, publicKey: string) => string;
};

/** Passed in place of a password when the payment is verified by biometrics. */
export const BIOLOGY_ID = 'BIOLOGY_ID';

export const PAY_PWD_PUBKEY_URL = '/velk-service-transaction/setting/pay/passwordPubkey';

/** The server no longer knows the key that a password was encrypted under. */
export const PAY_PWD_ERR_KEY_INVALID = 16060460;

const REFUSED_PROOF: readonly unknown[] = [PAY_PWD_ERR_KEY_INVALID, 16060410, 16060420, 16060430];

/** Whether the password or the biometrics alone were refused: the customer may try again. */
export const isProofRefused = (failure: unknown) => REFUSED_PROOF.includes(Object(failure).code);

export const EMPTY_PAY_PWD_CIPHER: Readonly<PayPwdCipher> = Object.freeze({
  payPasswordV2: '',
  keyId: '',
});

const unsent = new WeakSet<object>();

/** Whether a payment password was never sent, for want of a key to encrypt it under. */
export const isPasswordUnsent = (failure: unknown) => unsent.has(Object(failure));

/** Encrypts under the server's present key, asked for anew each time. Without one it fails. */
export async function encryptPayPwd(
  password: string | null | undefined,
  { fetchKey, encrypt }: CipherSource,
): Promise<PayPwdCipher> {
  if (!password || password === BIOLOGY_ID) return { ...EMPTY_PAY_PWD_CIPHER };
  try {
    const { keyId, pubKeyStr } = await fetchKey();
    if (!keyId || !pubKeyStr) throw new Error('payPasswordPubkey: malformed key');
    return { payPasswordV2: encrypt(password, pubKeyStr), keyId };
  } catch (failure) {
    unsent.add(Object(failure));
    throw failure;
  }
}
