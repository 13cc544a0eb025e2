import { routeHome, routeNavigate } from '@/engine/navigation/navigationRef';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { getPaymentAccount } from '../getPaymentAccount';
import { useBiometricPayOffer } from '../useBiometricPayOffer';
import type { PaymentCodeOrder } from './paymentCodeOrder';

/** Shows what was paid with a code. */
export function usePaidResult() {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const offerBiometricPay = useBiometricPayOffer();

  return (order: PaymentCodeOrder, card: CreditCardRecord): void => {
    const { txnId, merchantName, trxAmt, trxCurrency, paymentTime } = order;
    markCardsChanged();
    offerBiometricPay();
    routeNavigate('ResultPage', {
      status: 'success',
      title: t('reseive_payment_success'),
      titleSub: t('pay_submitted_processing'),
      price: trxAmt,
      currency: trxCurrency,
      isUpi: true,
      desc: [
        { label: t('pay_recipient'), value: merchantName },
        { label: t('pay_qr_account'), value: getPaymentAccount(card) },
        { label: t('virtual_transactions_transaction_channel'), value: 'UPI QR' },
        { label: t('virtual_transactions_transaction_type'), value: 'Payment' },
        {
          label: t('pay_transaction_time'),
          value: paymentTime && writeDate(paymentTime, 'DD MMM YYYY HH:mm:ss', language),
        },
      ],
      btnText: t('common_back'),
      btnFun: routeHome,
      btnTextSub: t('pay_view_transactions'),
      btnFunSub: () => routeNavigate('PayDetails', { txnId }),
    });
  };
}
