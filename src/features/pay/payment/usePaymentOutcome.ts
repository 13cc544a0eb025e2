import { routeHome, routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { useDialog, useToast } from '@/kit';
import { postQuietly } from '@/services/requests/postQuietly';
import { loadCardList } from '@/services/shared-data/cardData';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { loadAccountLimits } from '@/services/shared-data/customerAccount';
import { type PayResult, selectLatestLine, type TransferFee } from '../api';
import { hasSymbol } from '../hasSymbol';
import { PAY_TYPE, type QRData } from '../qrData';
import { useBiometricPayOffer } from '../useBiometricPayOffer';
import { isUnionPayFamily, type PayMethod } from './payMethods';
import { buildResultPageDesc } from './resultRows';

/** What was on the sheet when the payer tapped "Pay". Nothing that changes later changes it. */
export type Payment = { method: PayMethod; amount: number; fee?: TransferFee };

/** Tells the payer how a payment has ended, and brings up to date what it has changed. */
export function usePaymentOutcome(QRData: QRData) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const toast = useToast();
  const { showDialog, closeDialog } = useDialog();
  const offerBiometricPay = useBiometricPayOffer();
  const { currency } = QRData;
  const isUpi = isUnionPayFamily(QRData);

  const showPaid = (payment: Payment, { transactionTime }: PayResult) => {
    const { method, amount, fee } = payment;
    closeDialog();
    toast.closeAll();
    refreshBalances();
    if (isUpi) offerBiometricPay();
    else if (method.customerCardInfoId !== undefined) {
      selectLatestLine(postQuietly, method.customerCardInfoId).catch(() => {});
    }
    const txnId = QRData.payType === PAY_TYPE.unionPayPage ? QRData.txnId : undefined;
    routeNavigate('ResultPage', {
      status: 'success',
      title: t('reseive_payment_success'),
      titleSub: t('pay_submitted_processing'),
      price: amount,
      currency,
      ...(isUpi && { isUpi, showcurrencySymbol: hasSymbol(currency) }),
      desc: buildResultPageDesc({
        QRData,
        methodSelect: method,
        amount,
        totalAmount: fee?.totalAmount,
        time: writeDate(transactionTime ?? new Date(), 'DD/MM/YYYY HH:mm:ss', language),
        t,
      }),
      btnText: t('common_back'),
      btnFun: routeHome,
      ...(txnId && {
        btnTextSub: t('pay_view_transactions'),
        btnFunSub: () => routeNavigate('PayDetails', { txnId }),
      }),
    });
  };

  /** Nothing was paid, and the server says why. */
  const showRefusal = (reason: string, onClose: () => void = () => {}) =>
    showDialog({ content: reason, hideCancelText: true, onOk: () => {}, onClose });

  /** The payment may have been made: the payer hears of it before it is offered again. */
  const showUnclear = (onClose: () => void = () => {}) => {
    refreshBalances();
    showDialog({
      content: t('pay_outcome_unclear'),
      confirmText: t('common_understood'),
      hideCancelText: true,
      onOk: () => {},
      onClose,
    });
  };

  return { showPaid, showRefusal, showUnclear };
}

/** What was paid with has less now, and the next payment goes by it. */
function refreshBalances(): void {
  const { defaultCurrency } = appStore.getState().global;
  markCardsChanged();
  loadAccountLimits(postQuietly).catch(() => {});
  loadCardList(postQuietly, () => defaultCurrency).catch(() => {});
}
