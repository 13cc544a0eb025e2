import type { ResultDescRow } from '@/forms/results/ResultRows';
import type { Translate } from '@/i18n/translate';

type NetworkPayment = {
  payee: string | undefined;
  /** The card that pays. */
  payer: string;
  channel: 'UPI QR' | 'VELK QR';
  /** As it is shown. */
  time: string | undefined;
};

/** The facts of a payment that went through the card network. */
export const networkPaymentRows = (payment: NetworkPayment, t: Translate): ResultDescRow[] => [
  { label: t('pay_recipient'), value: payment.payee },
  { label: t('pay_qr_account'), value: payment.payer },
  { label: t('virtual_transactions_transaction_channel'), value: payment.channel },
  { label: t('virtual_transactions_transaction_type'), value: t('pay_kind') },
  { label: t('pay_transaction_time'), value: payment.time },
];
