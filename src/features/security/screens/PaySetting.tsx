import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, useRefreshOperations, useRequestToast } from '@/hooks';
import { Spinner, Switch, useDialog, useToast } from '@/kit';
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
  const toast = useToast();
  const dispatch = useAppDispatch();
  const hasPassword = useAppSelector(({ global }) => Boolean(global.payPwdFlag));
  const hasBiometricPay = useAppSelector(({ global }) => global.hasOpenBiometricPay);
  const [isLoading, setLoading] = useState(true);

  // A new function would load again at each drawing.
  const load = useCallback(() => {
    setLoading(true);
    // The last known state stays; the request has told the user.
    getPaySettingFun()
      .catch(() => {})
      .finally(() => setLoading(false));
  }, [getPaySettingFun]);
  useFocusEffect(load);

  const openPassword = () => {
    if (isLoading) return;
    if (hasPassword) navigation.navigate('PwdChange');
    else navigation.navigate('PwdVerify', { type: 'set' });
  };

  const switchOff = () => {
    toast.show({ title: t('pay_verify_bio_fail') });
    dispatch(globalSlice.actions.setHasOpenBiometricPay(false));
    endBiometricPay(post).catch(() => {});
  };

  const toggleBiometricPay = (isRequested: boolean) => {
    if (!hasPassword) {
      toast.show({ title: t('pay_verify_set_pwd'), id: 'pay_verify_set_pwd' });
    } else if (isRequested) {
      navigation.navigate('PwdVerify', { type: 'sign' });
    } else {
      showDialog({ content: t('pay_page_close_bio'), onOk: switchOff });
    }
  };

  return (
    <SettingsPage>
      <RowCard
        rows={[
          {
            label: t('pay_qr_pwd'),
            value: isLoading ? (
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
            value: isLoading ? (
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
