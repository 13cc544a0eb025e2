/*
 * Tells of a repayment through the crypto gateway, with the details of its order. The route gives
 * the order number; amount, currency, card and time are fetched by it and drawn once LoadedPage
 * has them.
 */
import { routeHome } from '@/engine/navigation/navigationRef';
import { useForgetOrderForm } from '@/features/account/offers/useForgetOrderForm';
import { ResultPage } from '@/forms/results';
import { useLoad, useLoadingToast, useLocalization } from '@/hooks';
import { writeDate } from '@/i18n/writeDate';
import { LoadedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchTripleAOrder } from '../api';

/** A payment through the crypto gateway has succeeded: the gateway itself led here. */
export function ResultPageTripleA({ route }: RouteScreenProps<'ResultPageTripleA'>) {
  const { t } = useLocalization();
  const showLoading = useLoadingToast();
  // Takes the form that made the order out of the stack, so that going back does not reopen it:
  // TabBar and the form below this page become TabBar alone.
  useForgetOrderForm();

  const load = useLoad((post) => showLoading(() => fetchTripleAOrder(post, route.params.orderNo)));

  // The time is written without leading zeros, so 2024-03-05 09:04:07 reads "5 Mar 2024 9:4:7". An
  // order without a time leaves that value empty instead of formatting nothing.
  return (
    <LoadedPage load={load} placeholder={null}>
      {({ repaymentAmount, currencyCode, orderNo, repaymentDisplayCardNo, createTime }) => (
        <ResultPage
          status="success"
          title={t('reseive_payment_success')}
          price={repaymentAmount}
          currency={currencyCode}
          desc={[
            { label: t('pay_details_no'), value: orderNo, showCopy: true },
            { label: t('beneficiary_account'), value: repaymentDisplayCardNo },
            {
              label: t('transaction_time'),
              value: createTime && writeDate(createTime, 'D MMM YYYY H:m:s', 'en'),
            },
          ]}
          btnText={t('common_completed')}
          btnFun={routeHome}
        />
      )}
    </LoadedPage>
  );
}
