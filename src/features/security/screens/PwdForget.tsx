import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { Container, Text } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { SettingCard } from '../components/SettingCard';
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
    label: t('pwd_change_list1').trim(),
    onPress: () => navigation.navigate('PwdIDRetrieval', { source }),
  };

  return (
    <Container scroll contentContainerStyle={styles.page}>
      <Text variant="body-md" color="text-sec">
        {t('pwd_change_type')}
      </Text>
      <SettingCard rows={hasBiometricPay ? [biometrics, identity] : [identity]} />
    </Container>
  );
}

const styles = StyleSheet.create({ page: { gap: 16, paddingTop: 16 } });
