import { BIOLOGY_ID, type PayPwdCipher } from '@/services/requests/payPassword';
import type { QRData } from '../offers/qrData';
import type { PayMethod } from './payMethods';

export type PaymentProof =
  { kind: 'none' } | { kind: 'password'; password: string } | { kind: 'biometrics'; token: string };

type PayloadSources = {
  QRData: QRData;
  /** Empty when another screen has read the code. */
  qrcodeCode: string;
  methodSelect: PayMethod;
  amount: number;
  gps: string | null;
  proof: PaymentProof;
  cipher: PayPwdCipher;
};

const authTypes = { none: undefined, password: 'PASSWORD', biometrics: BIOLOGY_ID } as const;

export type UnionPayPayload = ReturnType<typeof buildUnionPayPayload>;

/** What the card network needs to know of a payment. The amount is in major units. */
export function buildUnionPayPayload(sources: PayloadSources) {
  const { QRData, qrcodeCode, methodSelect, amount, gps, proof, cipher } = sources;
  return {
    amount,
    postscript: '',
    txnId: QRData.txnId,
    payerAccountNo: methodSelect.accountNo,
    mpqrcPayload: qrcodeCode || QRData.qrcodeCode,
    ...cipher,
    token: proof.kind === 'biometrics' ? proof.token : undefined,
    authType: authTypes[proof.kind],
    customerCardInfoId: methodSelect.customerCardInfoId,
    payOrderInfo: QRData.payOrderInfo,
    merchantNo: QRData.merchantNo,
    currency: QRData.currency,
    orderNo: QRData.orderNo,
    installmentPeriod: QRData.installmentPeriod,
    cardProductNo: methodSelect.cardProductNo,
    cardNoEncryptV2: methodSelect.cardNoEncryptV2,
    gps: gps ?? undefined,
  };
}
