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
import type { Advance } from './usePayPhase';

/** What was on the sheet when the payer tapped "Pay". Nothing that changes later changes it. */
export type Payment = { method: PayMethod; amount: number; fee?: TransferFee };

/** What a payment of a scanned code goes by, whichever kind of code it is. */
export type PaymentSetting = {
  QRData: QRData;
  /** Empty when another screen has read the code. */
  qrcodeCode: string;
  /** Back to the scanner; the code is of no use any more. */
  replacePayScan: () => void;
  /** The code is paid, and must not come back to be paid again. */
  onPaid: () => void;
  advance: Advance;
};

/** Takes the answer to the payment of a scanned code, and tells the payer what has become of it. */
export function usePaymentOutcome({ QRData, replacePayScan, onPaid, advance }: PaymentSetting) {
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

  const takeAnswer = (payment: Payment, result: PayResult): void => {
    const { transactionFlag, transactionMsg } = result;
    console.info('[payflow] result', {
      ok: transactionFlag === true,
      hasMsg: Boolean(transactionMsg),
    });
    if (transactionFlag) {
      advance('settle');
      onPaid();
      showPaid(payment, result);
    } else if (isUpi && transactionMsg) {
      showRefusal(transactionMsg, advance('settle') ? replacePayScan : undefined);
    } else {
      advance('giveUp') || advance('fail');
      showRefusal(transactionMsg || t('common_failed_try_again'));
    }
  };

  return { takeAnswer, showUnclear: end.showUnclear };
}
