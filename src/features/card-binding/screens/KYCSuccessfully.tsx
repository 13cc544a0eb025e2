/*
 * Picks one of three result pages by the origin in the route's parameters: enrolled, on the way to
 * something else, or plain success when there is no origin. Whichever it is, the user's
 * information is renewed once on mount. The enrolled page also refreshes the card list and tracks
 * its views and its button.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { routeHome } from '@/engine/navigation/navigationRef';
import { ResultPage } from '@/forms/results';
import { useLocalization, useRefreshOperations } from '@/hooks';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { postQuietly } from '@/services/requests/postQuietly';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import { renewUserInfo } from '../api';
import { BoundOnTheWay } from './BoundOnTheWay';

/** Tells that the card is linked, and leads on to what the customer was about to do. */
export function KYCSuccessfully({ route }: RouteScreenProps<'KYCSuccessfully'>) {
  const { from, product, cardNo } = route.params ?? {};
  const { t } = useLocalization();

  useEffect(() => {
    // The card is linked by now, so a failed renewal is swallowed and leaves the result page as it
    // is.
    renewUserInfo(postQuietly).catch(() => {});
  }, []);

  // This test has to come first: it narrows the origin to the two that BoundOnTheWay accepts.
  if (from === 'threeds') return <BoundAndEnrolled />;
  if (from) return <BoundOnTheWay from={from} product={product} cardNo={cardNo} />;
  return (
    <ResultPage
      banner={null}
      title={t('kyc_success')}
      titleSub={t('kyc_success_tips')}
      btnText={t('kyc_success_btn')}
      btnFun={routeHome}
    />
  );
}

/**
 * Being defined outside the component, it is the same function at every render, so useFocusEffect
 * doesn't run it again without a new focus.
 */
const trackPageView = () =>
  trackThreeDSOob('biometricSetupSuccessPageView', { enroll_source: 'add_card' });

function BoundAndEnrolled() {
  const { t } = useLocalization();
  const { refreshData } = useRefreshOperations();
  const refreshCards = useEffectEvent(() => void refreshData('creditCardList').catch(() => {}));
  useEffect(() => refreshCards(), []);
  useFocusEffect(trackPageView);

  const finish = () => {
    trackThreeDSOob('biometricSetupClickDone', {
      enroll_source: 'add_card',
      result_type: 'enrolled',
    });
    routeHome();
  };
  return (
    <ResultPage
      banner={null}
      title={t('threeds_enroll_card_success_title')}
      titleSub={t('threeds_enroll_card_success_desc')}
      btnText={t('common_done')}
      btnFun={finish}
    />
  );
}
