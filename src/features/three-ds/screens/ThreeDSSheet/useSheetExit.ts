import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { dropScreens } from '@/engine/navigation/dropScreens';
import { resultViewOf } from '@/engine/store/reasonCodes';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { getThreeDSController } from '../../offers/getThreeDSController';

/** Leaves the sheet once the payment is settled, or nobody is there any more to answer it. */
export function useSheetExit(navigation: RouteScreenProps<'ThreeDSSheet'>['navigation']): void {
  const { status, reasonCode, challengeId, detail } = useAppSelector(({ threeDS }) => threeDS);
  const { key } = useRoute();
  const toast = useToast();
  const { t } = useLocalization();

  const leave = useEffectEvent((reason: NonNullable<typeof reasonCode>) => {
    const { page, titleKey } = resultViewOf(reason);
    if (page !== 'toast') {
      // Whoever leaves the new result would take one below it for the end of the same payment.
      navigation.dispatch(dropScreens('ThreeDSResult', key));
      return navigation.replace('ThreeDSResult', { kind: page });
    }
    toast.show({ title: detail?.display.title ?? t(titleKey) });
    if (navigation.canGoBack()) navigation.goBack();
  });
  // The store has a reason exactly when the payment is settled.
  useEffect(() => {
    if (reasonCode) leave(reasonCode);
  }, [reasonCode]);

  const isAbandoned = status === 'idle' && challengeId === null;
  useEffect(() => {
    if (isAbandoned) getThreeDSController().closeSheetForExternalFlow();
  }, [isAbandoned]);
}
