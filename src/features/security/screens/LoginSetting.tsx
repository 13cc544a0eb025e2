/*
 * Shows a row that begins a change of the login password and a row with the switch for biometric
 * login. The first asks for a code, has it checked in the sheet and carries the credentials it
 * gets to the next screen as a route parameter. The second is run by a hook of its own, which
 * joins the flag in the store with what the phone can do at the moment.
 */
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useUserInfo } from '@/engine/user/useUserInfo';
import {
  LOGIN_SECRET_TOKEN,
  useEnableBiometricLogin,
} from '@/features/sign-in/offers/useEnableBiometricLogin';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import {
  useBiometricSettingsDialog,
  useLoadingToast,
  useLocalAuth,
  useLocalization,
  useOtpSession,
  useRequestToast,
  useSubmit,
} from '@/hooks';
import { Spinner, Switch, useDialog } from '@/kit';
import { RowCard } from '@/kit/display/RowCard';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { checkLoginPasswordCode, sendLoginPasswordCode } from '../api';

/** How the customer signs in: the password, and biometrics in place of it. */
export function LoginSetting({ navigation }: RouteScreenProps<'LoginSetting'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const user = useUserInfo();
  const showLoading = useLoadingToast();
  const { isBusy, isOn, onBioSwitchChange } = useBiometricLoginSwitch();
  // The key holds the user's id, so a code sent for one account is not resumed under another. For
  // the id 42 it is change_password:42.
  const { session, start, reset, panelProps } = useOtpSession(() => sendLoginPasswordCode(post), {
    resumeKey: `change_password:${user?.userId ?? ''}`,
  });

  return (
    <SettingsPage>
      <RowCard
        rows={[
          {
            label: t('setting_modify_pwd'),
            // The request has told the user of a failure.
            onPress: () => void showLoading(start).catch(() => {}),
          },
          {
            label: t('setting_bio_login'),
            emphasis: 'left',
            value: isBusy ? (
              <Spinner />
            ) : (
              <Switch
                accessibilityLabel={t('setting_bio_login')}
                isChecked={isOn}
                onToggle={onBioSwitchChange}
              />
            ),
          },
        ]}
      />
      <OTPInputPanel
        {...panelProps}
        onSubmit={async (code) => session && checkLoginPasswordCode(post, session, code)}
        onOk={(checkCredentials) => {
          // Without a session onSubmit sends nothing and yields a falsy value, which ends here.
          if (!checkCredentials) return;
          // Stands before the focus check because the code is used up even if the customer has
          // left; otherwise the next visit would resume a spent one.
          reset();
          // The customer may have left while the code was checked.
          if (!navigation.isFocused()) return;
          navigation.navigate('ModifyLoginPassword', { checkCredentials });
        }}
      />
    </SettingsPage>
  );
}

/**
 * The switch follows the store and not the press, so it turns only when the flag changes.
 * Switching on asks the server for a secret and hands it to the phone; switching off goes through
 * a dialog.
 */
function useBiometricLoginSwitch() {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const offerSettings = useBiometricSettingsDialog();
  const { isBiometricAvailable, clearSensitiveData } = useLocalAuth();
  const { requestSecret, keepSecret } = useEnableBiometricLogin();
  const isSwitchedOn = useAppSelector(({ user }) => user.hasOpenBiometricLogin);

  const { isBusy, submit: switchOn } = useSubmit(async () => {
    const secret = await requestSecret();
    // The switch stands there again while the prompt is open.
    void keepSecret(secret);
  });

  // The order matters: if clearing rejects, the dispatch is not reached, and the flag stays on as
  // long as the secret may still be on the phone.
  const switchOff = async () => {
    await clearSensitiveData(LOGIN_SECRET_TOKEN);
    appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(false));
  };

  // Availability is looked at first, whatever was requested, since without it neither a secret nor
  // the closing dialog is of use.
  const onBioSwitchChange = (isRequested: boolean) => {
    if (!isBiometricAvailable) offerSettings();
    else if (isRequested) void switchOn();
    else showDialog({ content: t('setting_close_tip'), onOk: switchOff });
  };

  // With the flag on and biometrics unavailable the switch shows off, yet the flag itself is
  // untouched and counts again once they are back.
  return { isBusy, isOn: isSwitchedOn && isBiometricAvailable, onBioSwitchChange };
}
