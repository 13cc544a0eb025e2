/*
 * Starts a biometric sign-in when it opens and offers the password as the other way in. The flag
 * in the store steers it: while the flag is on, signIn runs by itself and can be repeated with the
 * main button; when it goes off, as after a lost secret, Login replaces this screen. The stage
 * from useBiometricSignIn decides which buttons can be pressed meanwhile.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { type UserInfo, UserInfoService } from '@/engine/user/UserInfoService';
import { useLocalization } from '@/hooks';
import { Button, MainButton, Text, VStack } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { BiometricIcon } from '../components/BiometricIcon';
import { SignInPage } from '../components/SignInPage';
import { useBiometricSignIn } from '../useBiometricSignIn';

/** Signs in by the phone's biometrics, whose prompt opens by itself. */
export function QuickLogin({ navigation }: RouteScreenProps<'QuickLogin'>) {
  const { t } = useLocalization();
  const hasBiometricLogin = useAppSelector(({ user }) => user.hasOpenBiometricLogin);
  const { stage, signIn } = useBiometricSignIn();
  const phoneNumber = shownPhoneNumber(UserInfoService.getInstance().getUserInfo());

  // As an effect event it sees the current signIn and navigation without being a dependency. If
  // those were listed, a render that made them anew would open the prompt again.
  const followFlag = useEffectEvent((isOn: boolean) => {
    if (isOn) void signIn();
    else navigation.replace('Login');
  });
  // Runs once on opening and again when the flag changes, not after other renders.
  useEffect(() => followFlag(hasBiometricLogin), [hasBiometricLogin]);

  // Goes back if there is a screen beneath, such as the Login that opened this one, so that no
  // second Login is stacked. Otherwise Login takes this screen's place.
  const openPasswordLogin = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.replace('Login');
  };

  // The main button is busy in every stage but 'idle', whereas the other two are held back during
  // 'request' alone, so the customer can still turn to the password before the request is under
  // way.
  return (
    <SignInPage>
      <VStack style={styles.customer}>
        <BiometricIcon size={77} />
        {phoneNumber ? <Text variant="heading-sm">{phoneNumber}</Text> : null}
      </VStack>
      <VStack style={styles.actions}>
        <MainButton loading={stage !== 'idle'} onPress={signIn}>
          {t('login_setting_bioLogin')}
        </MainButton>
        <Button
          variant="secondary"
          size="lg"
          widthFull
          disabled={stage === 'request'}
          onPress={openPasswordLogin}
        >
          {t('login_setting_pwdLogin')}
        </Button>
        <Button variant="text" disabled={stage === 'request'} onPress={openPasswordLogin}>
          {t('login_setting_switchAccount')}
        </Button>
      </VStack>
    </SignInPage>
  );
}

/**
 * An empty area code counts as a missing one: '****4567' without a code is shown as '+65
 * ****4567'. Without a number the result is undefined, and the line is left out.
 */
function shownPhoneNumber(user: UserInfo | null): string | undefined {
  return user?.displayPhoneNumber
    ? `${user.areaCode || '+65'} ${user.displayPhoneNumber}`
    : undefined;
}

const styles = StyleSheet.create({
  customer: { alignItems: 'center', gap: 16, paddingVertical: 24 },
  actions: { gap: 16 },
});
