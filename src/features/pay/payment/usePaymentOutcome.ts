import { serverNow } from '@/engine/http/serverClock';
import { singaporeClock } from '@/engine/utilities/singaporeClock';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { useDialog, useToast } from '@/kit';
import { postQuietly } from '@/services/requests/postQuietly';
import { type PayResult, selectLatestLine, type TransferFee } from '../api';
import { hasSymbol } from '../hasSymbol';
import { PAY_TYPE, type QRData } from '../qrData';
import { usePaymentEnd } from '../usePaymentEnd';
import { isUnionPayFamily, type PayMethod } from './payMethods';
import { buildResultPageDesc } from './resultRows';

/** What was on the sheet when the payer tapped "Pay". Nothing that changes later changes it. */
export type Payment = { method: PayMethod; amount: number; fee?: TransferFee };

/** Tells the payer what has become of the payment of a scanned code. */
export function usePaymentOutcome(QRData: QRData) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const toast = useToast();
  const { showDialog, closeDialog } = useDialog();
  const end = usePaymentEnd();
  const { currency, payType, txnId } = QRData;
  const isUpi = isUnionPayFamily(QRData);

  const showPaid = (payment: Payment, { transactionTime }: PayResult) => {
    const { method, amount, fee } = payment;
    closeDialog();
    toast.closeAll();
    if (!isUpi && method.customerCardInfoId !== undefined) {
      selectLatestLine(postQuietly, method.customerCardInfoId).catch(() => {});
    }
    end.showPaid({
      txnId: payType === PAY_TYPE.unionPayPage ? txnId : undefined,
      price: amount,
      currency,
      isUpi,
      showcurrencySymbol: isUpi && hasSymbol(currency),
      desc: buildResultPageDesc({
        QRData,
        methodSelect: method,
        amount,
        fee,
        time: writeDate(
          transactionTime ?? singaporeClock(serverNow()),
          'DD/MM/YYYY HH:mm:ss',
          language,
        ),
        t,
      }),
    });
  };

  /** Nothing was paid, and the server says why. */
  const showRefusal = (reason: string, onGone?: () => void) =>
    showDialog({ content: reason, hideCancelText: true, onGone });

  return { showPaid, showRefusal, showUnclear: end.showUnclear };
}
