import { useAppSelector } from '@/engine/store/useAppSelector';
import { RowCard } from '@/features/profile/components/RowCard';
import { SettingsPage } from '@/features/profile/components/SettingsPage';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { useBiometricPay } from '../useBiometricPay';

/** The ways to a new payment password for those who forgot theirs. */
export function PwdForget({ navigation, route }: RouteScreenProps<'PwdForget'>) {
  const { t } = useLocalization();
  const hasBiometricPay = useAppSelector(({ global }) => global.hasOpenBiometricPay);
  const { readToken } = useBiometricPay();
  const source = route.params?.source;

  const verifyByBiometrics = async () => {
    if (await readToken()) navigation.navigate('PwdVerify', { type: 'bioModify', source });
  };
  const biometrics = { label: t('pwd_change_list'), onPress: verifyByBiometrics };
  const identity = {
    label: t('pwd_change_list1'),
    onPress: () => navigation.navigate('PwdIDRetrieval', { source }),
  };

  return (
    <SettingsPage>
      <Text variant="body-md" color="text-sec">
        {t('pwd_change_type')}
      </Text>
      <RowCard rows={hasBiometricPay ? [biometrics, identity] : [identity]} />
    </SettingsPage>
  );
}
