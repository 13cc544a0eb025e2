import { routeHome, routeNavigate } from '@/engine/navigation/navigationRef';
import type { ResultPageProps } from '@/forms/results/ResultPage';
import { useLocalization } from '@/hooks';
import { useDialog, useToast } from '@/kit';
import { useVoice } from '@/kit/overlays/useVoice';
import { refreshBalances } from '@/services/shared-data/refreshBalances';
import { useBiometricPayOffer } from './useBiometricPayOffer';

type PaidPayment = Pick<
  ResultPageProps,
  'price' | 'currency' | 'isUpi' | 'showcurrencySymbol' | 'desc'
> & {
  /** Of a payment whose details the card network can tell. */
  txnId?: string;
};

/**
 * Tells the payer how a payment has ended, whoever scanned whose code, and brings up to date what it
 * has changed.
 */
export function usePaymentEnd() {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const toast = useToast();
  const isHeard = useVoice();
  const offerBiometricPay = useBiometricPayOffer();

  const showPaid = ({ txnId, ...payment }: PaidPayment): void => {
    if (!isHeard()) return;
    refreshBalances();
    if (payment.isUpi) offerBiometricPay();
    routeNavigate('ResultPage', {
      status: 'success',
      title: t('reseive_payment_success'),
      titleSub: t('pay_submitted_processing'),
      ...payment,
      btnText: t('common_back'),
      btnFun: routeHome,
      ...(txnId && {
        btnTextSub: t('pay_view_transactions'),
        btnFunSub: () => routeNavigate('PayDetails', { txnId }),
      }),
    });
  };

  /** The payment may have been made: the payer hears of it before it is offered again. */
  const showUnclear = (onGone?: () => void): void => {
    refreshBalances();
    // The request has told of the lost answer.
    toast.closeAll();
    showDialog({
      content: t('pay_outcome_unclear'),
      confirmText: t('common_understood'),
      hideCancelText: true,
      onGone,
    });
  };

  return { showPaid, showUnclear };
}
