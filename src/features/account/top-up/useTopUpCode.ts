/*
 * Fits the PayNow code hook to account top-ups by telling it how to request a code, how to ask for
 * its payment and what to do at the end. The amount given to `requestCode` comes back in `onPaid`
 * as the price shown. Success and failure both replace the current screen with the result page, so
 * going back does not return to a code that is finished with.
 */
import { routeHome } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { useLoadingToast, useLocalization, useRequestToast } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchTopUpPayment, requestAccountCode } from '@/money/pay-now/payNowAccountCalls';
import type { PayNowQrOrder } from '@/money/pay-now/payNowCode';
import { usePayNowCode } from '@/money/pay-now/usePayNowCode';
import { useAccountRecord } from '../useAccountRecord';

export type TopUpCode = {
  /**
   * Undefined while there is no code to show; the screen then draws its waiting view.
   */
  order: PayNowQrOrder | undefined;
  isMaking: boolean;
  refresh: () => void;
};

/** The code of a top-up of the current currency's account, until it is paid. */
export function useTopUpCode(navigation: RouteScreenProps<'ReceivePage'>['navigation']) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { post } = useRequestToast();
  const showLoading = useLoadingToast();
  const findAccount = useAccountRecord();

  // Run by the button of the result page. A screen opened directly, with nothing beneath it, has
  // nowhere to go back to, so that case ends at home.
  const leave = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else routeHome();
  };

  return usePayNowCode<number>({
    requestCode: (amount) =>
      showLoading(async () => {
        // The currency is read from the store when the request starts, not when the hook last
        // rendered, so a switch made in between counts. The loading toast spans the account lookup
        // as well as the request. Where no account is found, the card number is passed on as
        // undefined.
        const account = await findAccount(appStore.getState().global.defaultCurrency);
        return requestAccountCode(post, account?.cardNumber, amount);
      }),
    fetchPayment: (id) => fetchTopUpPayment(post, id),
    onPaid: (order, amount, payment) => {
      // Fields of the payment win over fields of the same name in the order, because they are
      // spread last.
      const { paynowQrId, repaymentDisplayCardNo, qrRequestTime } = { ...order, ...payment };
      navigation.replace('ResultPage', {
        status: 'success',
        title: t('reseive_payment_success'),
        price: amount,
        desc: [
          { label: t('pay_details_no'), value: paynowQrId, showCopy: true },
          { label: t('beneficiary_account'), value: repaymentDisplayCardNo },
          {
            label: t('transaction_time'),
            value: writeDate(qrRequestTime, 'DD MMM YYYY HH:mm:ss', language),
          },
        ],
        btnText: t('common_confirm'),
        btnFun: leave,
      });
    },
    onFailed: () =>
      navigation.replace('ResultPage', {
        status: 'error',
        title: t('reseive_payment_failed'),
        desc: t('reseive_payment_failed_desc'),
        btnText: t('common_back'),
        btnFun: leave,
      }),
    afterRefusal: 'stop',
    isShared: true,
  });
}
