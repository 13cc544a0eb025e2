import type { ServerAmount } from '@/engine/store/records/currency';
import type { ResultDescRow } from '@/forms/results/ResultRows';
import type { Translate } from '@/i18n/translate';
import { networkPaymentRows } from '../networkPaymentRows';
import { PAY_TYPE, type QRData } from '../qrData';
import { isUnionPayFamily, type PayMethod } from './payMethods';

type PaidPayment = {
  QRData: QRData;
  methodSelect: PayMethod;
  amount: number;
  /** With the fee, where there is one. */
  totalAmount?: ServerAmount;
  /** As it is shown. */
  time: string;
  t: Translate;
};

/** The facts of a payment on its result page. */
export function buildResultPageDesc(payment: PaidPayment): ResultDescRow[] {
  const { QRData, methodSelect, amount, totalAmount, time, t } = payment;
  const { accountName: payee, payType } = QRData;
  if (isUnionPayFamily(QRData)) {
    const channel = payType === PAY_TYPE.cardOrder ? 'VELK QR' : 'UPI QR';
    return networkPaymentRows({ payee, payer: methodSelect.title, channel, time }, t);
  }
  const paid = methodSelect.isTessary ? amount : (totalAmount ?? amount);
  return [
    { label: t('pay_recipient'), value: payee },
    { label: t('pay_account'), value: paid, isAmount: true },
    { label: t('pay_transaction_time'), value: time },
  ];
}
