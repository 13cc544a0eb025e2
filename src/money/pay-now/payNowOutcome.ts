import { CommonActions } from '@react-navigation/native';
import { navigationRef } from '@/engine/navigation/navigationRef';
import type { Translate } from '@/i18n/translate';

/** Nobody goes back from here to a code that has ended. */
function startAtHome(): void {
  const routes = [{ name: 'TabBar', params: { screen: 'Home' } }];
  navigationRef.dispatch(CommonActions.reset({ routes }));
}

/** For the "ResultPage": how the payment of a code has ended. */
export const payNowOutcome = (t: Translate, end: 'paid' | 'failed') =>
  end === 'paid'
    ? ({
        status: 'success',
        title: t('repayment_success'),
        desc: t('repayment_success_tip'),
        btnText: t('common_confirm'),
        btnFun: startAtHome,
      } as const)
    : ({
        status: 'error',
        title: t('repayment_failed'),
        desc: t('repayment_failed_tip'),
        btnText: t('repayment_back'),
        btnFun: startAtHome,
      } as const);
