import type { ResultDescRow } from '@/forms/results/ResultRows';
import type { Translate } from '@/i18n/translate';
import type { TransferFee } from '../api';
import { networkPaymentRows } from '../networkPaymentRows';
import { PAY_TYPE, type QRData } from '../qrData';
import { isUnionPayFamily, type PayMethod } from './payMethods';

type PaidPayment = {
  QRData: QRData;
  methodSelect: PayMethod;
  amount: number;
  /** Where there is one. */
  fee?: TransferFee;
  /** As it is shown. */
  time: string;
  t: Translate;
};

/** The facts of a payment on its result page. */
export function buildResultPageDesc(payment: PaidPayment): ResultDescRow[] {
  const { QRData, methodSelect, amount, fee, time, t } = payment;
  const { accountName: payee, payType } = QRData;
  if (isUnionPayFamily(QRData)) {
    const channel = payType === PAY_TYPE.cardOrder ? 'VELK QR' : 'UPI QR';
    return networkPaymentRows({ payee, payer: methodSelect.title, channel, time }, t);
  }
  const charged = fee?.totalAmount;
  // The total is what the card is charged; the amount is in the currency of the code.
  const paid =
    charged === undefined ? { value: amount } : { value: charged, currency: methodSelect.currency };
  return [
    { label: t('pay_recipient'), value: payee },
    { label: t('pay_account'), ...paid, isAmount: true },
    { label: t('pay_transaction_time'), value: time },
  ];
}
