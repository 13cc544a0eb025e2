import { BIOLOGY_ID } from '@/services/requests/payPassword';
import type { QRData } from '../qrData';
import type { PaymentProof } from '../verification/paymentProof';
import type { PayMethod } from './payMethods';

type PayloadSources = {
  QRData: QRData;
  /** Empty when another screen has read the code. */
  qrcodeCode: string;
  methodSelect: PayMethod;
  amount: number;
  gps: string | null;
  proof: PaymentProof;
};

export type UnionPayPayload = ReturnType<typeof buildUnionPayPayload>;

/** What the card network needs to know of a payment. The amount is in major units. */
export function buildUnionPayPayload(sources: PayloadSources) {
  const { QRData, qrcodeCode, methodSelect, amount, gps, proof } = sources;
  return {
    amount,
    postscript: '',
    txnId: QRData.txnId,
    payerAccountNo: methodSelect.accountNo,
    mpqrcPayload: qrcodeCode || QRData.qrcodeCode,
    ...proof.cipher,
    token: proof.token,
    authType: authTypeOf(proof),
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

/** Nothing where the payer wasn't asked for a proof. */
function authTypeOf({ cipher, token }: PaymentProof) {
  if (cipher.payPasswordV2) return 'PASSWORD';
  return token ? BIOLOGY_ID : undefined;
}
