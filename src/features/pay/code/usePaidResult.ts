/*
 * Turns a paid order and its card into a call that shows the result. Number, amount and currency
 * pass straight on, while payee, card, channel and time become translated rows.
 */
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { getPaymentAccount } from '../getPaymentAccount';
import { networkPaymentRows } from '../networkPaymentRows';
import { usePaymentEnd } from '../usePaymentEnd';
import type { PaymentCodeOrder } from './paymentCodeOrder';

/** Shows what was paid with a code. */
export function usePaidResult() {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { showPaid } = usePaymentEnd();

  return (order: PaymentCodeOrder, card: CreditCardRecord): void => {
    const { txnId, merchantName, trxAmt, trxCurrency, paymentTime } = order;
    // A missing paymentTime skips writeDate and leaves the row without a value. Without "as
    // const", channel would widen to string, which networkPaymentRows doesn't accept.
    const payment = {
      payee: merchantName,
      payer: getPaymentAccount(card),
      channel: 'UPI QR',
      time: paymentTime && writeDate(paymentTime, 'DD MMM YYYY HH:mm:ss', language),
    } as const;
    showPaid({
      txnId,
      price: trxAmt,
      currency: trxCurrency,
      isUpi: true,
      desc: networkPaymentRows(payment, t),
    });
  };
}
