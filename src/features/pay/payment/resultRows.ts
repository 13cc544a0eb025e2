import type { ServerAmount } from '@/engine/store/records/currency';
import type { ResultDescRow } from '@/forms/results/ResultRows';
import type { Translate } from '@/i18n/translate';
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
  const recipient = { label: t('pay_recipient'), value: QRData.accountName };
  const paidAt = { label: t('pay_transaction_time'), value: time };
  if (!isUnionPayFamily(QRData)) {
    const paid = methodSelect.isTessary ? amount : (totalAmount ?? amount);
    return [recipient, { label: t('pay_account'), value: paid, isAmount: true }, paidAt];
  }
  const channel = QRData.payType === PAY_TYPE.cardOrder ? 'VELK QR' : 'UPI QR';
  return [
    recipient,
    { label: t('pay_qr_account'), value: methodSelect.title },
    { label: t('virtual_transactions_transaction_channel'), value: channel },
    { label: t('virtual_transactions_transaction_type'), value: 'Payment' },
    paidAt,
  ];
}
