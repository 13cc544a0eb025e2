import { PAY_TYPE, type QRData } from '../qrData';
import { isPersonalTransfer, isUnionPayFamily, type PayMethod } from './payMethods';

/** What the payer's "Pay" leads to. */
export type PaymentStep =
  | { kind: 'remindOfTerms' }
  | { kind: 'nothing' }
  | { kind: 'refuse'; message: string }
  /** Pays at once: the amount is small enough. */
  | { kind: 'pay' }
  /** By the payment password or biometrics. */
  | { kind: 'verify' }
  /** By a code in a text message. */
  | { kind: 'sendCode' }
  | { kind: 'confirm' };

type PaymentInHand = {
  QRData: QRData;
  amount: number;
  method: Pick<PayMethod, 'isTessary'> | undefined;
  haveAgreeTerms: boolean;
  /** What the amount rule says of it. */
  objection: string;
  unionPayCVMQuota: number | undefined;
  remittoQRCQuota: number | undefined;
};

/** In major units of the code's currency, whichever that is. */
const CODE_FROM = 200;

/** The first that applies counts: their order is part of the rule. */
export function choosePaymentStep(payment: PaymentInHand): PaymentStep {
  const { QRData, amount, method, haveAgreeTerms, objection } = payment;
  const isOrder = QRData.payType === PAY_TYPE.cardOrder;
  if (isOrder && !haveAgreeTerms) return { kind: 'remindOfTerms' };
  if (amount === 0) return { kind: 'nothing' };
  if (objection) return { kind: 'refuse', message: objection };

  if (isUnionPayFamily(QRData)) {
    const quota = isOrder ? payment.remittoQRCQuota : payment.unionPayCVMQuota;
    const isWithin = quota !== undefined && QRData.currency === 'SGD' && amount <= quota;
    return { kind: isWithin ? 'pay' : 'verify' };
  }
  const isTransferByCard = isPersonalTransfer(QRData) && method?.isTessary === false;
  return { kind: isTransferByCard || amount >= CODE_FROM ? 'sendCode' : 'confirm' };
}
