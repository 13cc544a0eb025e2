/*
 * Offers the proofs that can replace a forgotten payment password: biometrics, if biometric
 * payment is on, and the identity document. Either way hands on the source this screen was given,
 * so the journey can still end where it began.
 */
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, useSubmit } from '@/hooks';
import { Text } from '@/kit';
import { RowCard } from '@/kit/display/RowCard';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { useBiometricPay } from '../offers/useBiometricPay';

/** The ways to a new payment password for those who forgot theirs. */
export function PwdForget({ navigation, route }: RouteScreenProps<'PwdForget'>) {
  const { t } = useLocalization();
  const hasBiometricPay = useAppSelector(({ global }) => global.hasOpenBiometricPay);
  const { readToken } = useBiometricPay();
  // The parameters are optional: PwdChange opens this route without them, and source is then
  // undefined.
  const source = route.params?.source;

  // Only the presence of the token counts here; it is not handed on. With none, the customer stays
  // on this screen and can choose the other way.
  const { submit: verifyByBiometrics } = useSubmit(async () => {
    if (await readToken()) navigation.navigate('PwdVerify', { type: 'bioModify', source });
  });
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
