import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useLocalization } from '@/hooks';
import { useDialog } from '@/kit';

const { setHasOpenBiometricPayTip } = globalSlice.actions;

/** Offers to pay by biometrics from now on, after the first payment that could have been. */
export function useBiometricPayOffer(): () => void {
  const { t } = useLocalization();
  const { showDialog } = useDialog();

  return () => {
    const { hasOpenBiometricPay, hasOpenBiometricPayTip, isBiometricAvailable } =
      appStore.getState().global;
    if (hasOpenBiometricPay || hasOpenBiometricPayTip || !isBiometricAvailable) return;
    appStore.dispatch(setHasOpenBiometricPayTip(true));
    showDialog({
      // It stands above the outcome of the payment, which opens at the same time.
      owner: undefined,
      title: t('pay_verify_tips'),
      content: t('pay_verify_tips1'),
      onOk: () => routeNavigate('PaySetting'),
    });
  };
}
