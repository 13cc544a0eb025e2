/*
 * Builds the rows of the profile tab's settings card, each with a translated label, an icon, a
 * press handler and perhaps a text at its end. Verification, cards, language, unread count and
 * configuration are read through hooks, so the list follows them from render to render. Where a
 * handler reports a click, it does so before it navigates. The opener of the customer's record is
 * a hook of its own, because the header of the tab uses it as well.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { ENV } from '@/engine/environment/env';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { useLocalization, useRefreshData } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { MineIcons, VersionIcon } from '@/kit';
import { RowSuffix } from './components/RowSuffix';
import { usePayeeListGate } from './offers/usePayeeListGate';
import { trackPersonalCenter } from './trackPersonalCenter';

/** Opens the customer's own record, from wherever on the tab. */
export function useOpenMyInformation(): () => void {
  const navigation = useNavigation();
  // A missing record and a status of 0 both count as unverified.
  const isVerified = Boolean(useUserInfo()?.authorizedStatus);

  return () => {
    trackPersonalCenter('myInfoClick', {
      verification_status: isVerified ? 'verified' : 'unverified',
    });
    navigation.navigate('MyInformation');
  };
}

/** The settings that the profile tab leads to, as far as this customer has them. */
export function useProfileRows() {
  const { t } = useLocalization();
  const navigation = useNavigation();
  const isVerified = Boolean(useUserInfo()?.authorizedStatus);
  const language = useMessageLanguage();
  // Sent along with the click on the notification row; the list itself doesn't show it.
  const unreadCount = useAppSelector(({ global }) => global.notificationCount);
  const paymentGuideUrl = useAppConfig((config) => config.paymentGuideUrl);
  const hasCards = useRefreshData().creditCardList.length > 0;
  const openMyInformation = useOpenMyInformation();
  const openPayeeList = usePayeeListGate();

  // A missing or empty `suffix` leaves `value` undefined, so the row gets no `RowSuffix`.
  const row = (
    labelKey: MessageKey,
    icon: ReactElement<{ width?: number; height?: number }>,
    onPress: () => void,
    suffix?: string,
  ) => ({
    label: t(labelKey),
    icon,
    onPress,
    value: suffix ? <RowSuffix text={suffix} /> : undefined,
  });

  // Two entries are conditional: without a `paymentGuideUrl` or without cards, the expression
  // yields the falsy value itself in place of a row. The filter at the end keeps objects and drops
  // such values, so the 11 rows become 9 when both conditions fail.
  return [
    row(
      'profile_my_information',
      <MineIcons.Profile color="icon-default" />,
      openMyInformation,
      t(isVerified ? 'user_authorized' : 'user_not_authorized'),
    ),
    row('profile_my_payee_list', <MineIcons.Payee color="icon-default" />, () => {
      trackPersonalCenter('payeeListClick');
      // The gate decides where this leads: to verification, the guide, the payees or just a toast.
      // The click has been reported whichever it is.
      openPayeeList();
    }),
    paymentGuideUrl &&
      row('profile_payment_guide', <MineIcons.PaymentTips color="icon-default" />, () => {
        trackPersonalCenter('paymentGuideClick');
        // The web page takes its title from the same message as the row's label.
        navigation.navigate('WebviewPage', {
          url: paymentGuideUrl,
          title: t('profile_payment_guide'),
        });
      }),
    row('profile_application_status', <MineIcons.ApplicationStatus color="icon-default" />, () => {
      trackPersonalCenter('applicationStatusClick');
      navigation.navigate('ApplicationStatus');
    }),
    row('profile_my_notification', <MineIcons.Notification color="icon-default" />, () => {
      trackPersonalCenter('notificationsClick', { unread_count: unreadCount });
      navigation.navigate('Notification');
    }),
    row('profile_login_setting', <MineIcons.LoginSettings color="icon-default" />, () => {
      trackPersonalCenter('loginSettingsClick');
      navigation.navigate('LoginSetting');
    }),
    hasCards &&
      row('profile_pay', <MineIcons.PaymentSettings color="icon-default" />, () =>
        navigation.navigate('PaySetting'),
      ),
    row('system_setting_title', <MineIcons.SystemSettings color="icon-default" />, () => {
      trackPersonalCenter('systemSettingsClick');
      navigation.navigate('SystemSetting');
    }),
    row('deviceMgt', <MineIcons.DeviceManagement color="icon-default" />, () => {
      trackPersonalCenter('deviceManagementClick');
      navigation.navigate('DeviceMgt');
    }),
    row('profile_device_version', <VersionIcon />, () => {
      // A missing build number, or one of 0, is reported as undefined; another value is turned
      // into text.
      trackPersonalCenter('versionClick', {
        app_version: ENV.version,
        build_number: ENV.buildNumber ? String(ENV.buildNumber) : undefined,
      });
      navigation.navigate('Version');
    }),
    row(
      'profile_device_language',
      <MineIcons.Language color="icon-default" />,
      () => {
        // Reports the language in use at the press, before the customer has picked another.
        trackPersonalCenter('languageClick', { current_language: language });
        navigation.navigate('Language');
      },
      t(`language_${language}`),
    ),
  ].filter((entry) => typeof entry === 'object');
}
