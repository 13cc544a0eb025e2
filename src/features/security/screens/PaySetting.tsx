/*
 * Shows whether there is a payment password and whether biometrics stand in for it, and leads to
 * the screens that change either. Both facts live in the store, not in this component, and are
 * loaded again whenever the screen gains focus, so a return from the pad brings a fresh query.
 * Biometric payment is switched on by way of the pad but switched off right here, after a dialog.
 */
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import {
  useBiometricSettingsDialog,
  useLoad,
  useLocalAuth,
  useLocalization,
  useRefreshOperations,
  useRequestToast,
} from '@/hooks';
import { Spinner, Switch, useDialog, useToast } from '@/kit';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import { RowCard } from '@/kit/display/RowCard';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { endBiometricPay } from '../api';

/** How the customer proves payments: the payment password, and biometrics in place of it. */
export function PaySetting({ navigation }: RouteScreenProps<'PaySetting'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { getPaySettingFun } = useRefreshOperations();
  const { showDialog } = useDialog();
  const offerSettings = useBiometricSettingsDialog();
  const { isBiometricAvailable } = useLocalAuth();
  const toast = useToast();
  const dispatch = useAppDispatch();
  // false covers both no password and not known yet, which is why isRunning and hasFailed are
  // looked at before anything is concluded from it.
  const hasPassword = useAppSelector(({ global }) => Boolean(global.payPwdFlag));
  const hasBiometricPay = useAppSelector(({ global }) => global.hasOpenBiometricPay);
  const { hasFailed, isRunning, refresh } = useLoad(getPaySettingFun, { on: 'focus' });

  const openPassword = () => {
    // The row can be pressed while it shows the spinner. Without this line a customer whose
    // password is not known of yet would be led to set a first one.
    if (isRunning) return;
    if (hasPassword) navigation.navigate('PwdChange');
    else navigation.navigate('PwdVerify', { type: 'set' });
  };

  // The flag falls at once and the request is not waited for, so a slow or refusing server does
  // not keep biometric payment on in the app.
  const switchOff = () => {
    toast.show({ title: t('pay_verify_bio_fail') });
    dispatch(globalSlice.actions.setHasOpenBiometricPay(false));
    void endBiometricPay(post);
  };

  // A missing password comes first, as biometrics can only take the place of one. With a password,
  // a request for on goes to the pad or to the phone's settings, and a request for off to the
  // dialog.
  const toggleBiometricPay = (isRequested: boolean) => {
    if (!hasPassword) {
      toast.show({ title: t('pay_verify_set_pwd'), id: 'pay_verify_set_pwd' });
    } else if (isRequested) {
      // Asked before the pad opens, so that the password is not typed in vain. Switching off has
      // no such condition and works without biometrics too.
      if (isBiometricAvailable) navigation.navigate('PwdVerify', { type: 'sign' });
      else offerSettings();
    } else {
      showDialog({ content: t('pay_page_close_bio'), onOk: switchOff });
    }
  };

  // A password once known of is there still. Without one, the customer may have one all the same.
  if (hasFailed && !hasPassword) return <LoadFailedPage onRetry={refresh} />;
  return (
    <SettingsPage>
      <RowCard
        rows={[
          {
            label: t('pay_qr_pwd'),
            value: isRunning ? (
              <Spinner />
            ) : (
              t(hasPassword ? 'common_change_pwd' : 'pay_page_no_setting')
            ),
            onPress: openPassword,
          },
        ]}
      />
      <RowCard
        rows={[
          {
            label: t('pay_qr_bio'),
            emphasis: 'left',
            value: isRunning ? (
              <Spinner />
            ) : (
              <Switch
                accessibilityLabel={t('pay_qr_bio')}
                isChecked={hasBiometricPay}
                onToggle={toggleBiometricPay}
              />
            ),
          },
        ]}
      />
    </SettingsPage>
  );
}
