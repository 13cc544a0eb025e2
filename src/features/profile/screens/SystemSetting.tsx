/*
 * Shows three cards, for notifications, the camera and the payment alert amount, from what
 * `useSystemSettings` supplies. The cards appear once `permissions` is there, and pulling down
 * asks for everything again. The notification card leads to the phone's settings, as the camera
 * card does once its state is known. The alert card opens `PaymentAlertLimit` and passes
 * `setThresholdAmount` along, so that an amount saved there is put in place here.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import { Box, ChevronRightIcon, Container, HStack, Pressable, RefreshControl, Text } from '@/kit';
import { getCurrencySymbol } from '@/kit/display/currencyObj';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { openApplicationSettings } from '@/platform/links';
import { useSystemSettings } from '../useSystemSettings';

/** What the phone allows the application, and from which amount on a payment raises an alert. */
export function SystemSetting({ navigation }: RouteScreenProps<'SystemSetting'>) {
  const { t } = useLocalization();
  const { permissions, alertSettings, isRefreshing, refresh, askForCamera, setThresholdAmount } =
    useSystemSettings();

  // If the phone's settings can't be opened, the customer stays on this screen without a message.
  const openSettings = () => void openApplicationSettings().catch(() => {});
  const openAlertLimit = () => {
    // The card is also shown after the alert settings failed to load; there are then no options to
    // offer, and a press does nothing.
    if (!alertSettings) return;
    navigation.navigate('PaymentAlertLimit', {
      limit: alertSettings.thresholdAmount,
      currency: alertSettings.thresholdCurrency,
      options: alertSettings.availableThresholds,
      callback: setThresholdAmount,
    });
  };

  // A camera whose state is unknown is shown as denied, and a press asks for it; once the state is
  // known, granted or not, a press opens the phone's settings. The amount is compared with
  // undefined, so a threshold of 0 is shown too, while a missing one leaves the card without a
  // status.
  return (
    <Container
      scroll
      contentContainerStyle={styles.page}
      scrollProps={{
        refreshControl: <RefreshControl refreshing={isRefreshing} onRefresh={refresh} />,
      }}
    >
      {permissions && (
        <>
          <SettingCard
            title={t('permission_notification_title')}
            subtitle={t('permission_notification_subtitle')}
            status={<PermissionStatus isAllowed={permissions.areNotificationsAllowed} />}
            onPress={openSettings}
          />
          <SettingCard
            title={t('permission_camera_title')}
            subtitle={t('permission_camera_subtitle')}
            status={<PermissionStatus isAllowed={permissions.camera?.granted ?? false} />}
            onPress={permissions.camera ? openSettings : askForCamera}
          />
          <SettingCard
            title={t('system_setting_payment_alert_title')}
            subtitle={t('system_setting_payment_alert_subtitle')}
            status={
              alertSettings?.thresholdAmount !== undefined && (
                <Text variant="body-md" color="text-link">
                  {`${getCurrencySymbol(alertSettings.thresholdCurrency)} ${alertSettings.thresholdAmount}`}
                </Text>
              )
            }
            onPress={openAlertLimit}
          />
        </>
      )}
    </Container>
  );
}

/**
 * The link colour marks a permission that is still denied; an allowed one is drawn in the
 * secondary text colour.
 */
function PermissionStatus({ isAllowed }: { isAllowed: boolean }) {
  const { t } = useLocalization();
  return (
    <Text variant="body-md" color={isAllowed ? 'text-sec' : 'text-link'}>
      {t(isAllowed ? 'permission_allow' : 'permission_deny')}
    </Text>
  );
}

type SettingCardProps = {
  title: string;
  subtitle: string;
  /**
   * May be `false`, which React draws as nothing: the alert card passes that when settings are
   * loaded without an amount.
   */
  status: ReactNode;
  onPress: () => void;
};

/**
 * The whole card is one press target. The title takes the free width, which pushes the status and
 * the chevron to the far edge.
 */
function SettingCard({ title, subtitle, status, onPress }: SettingCardProps) {
  return (
    <Pressable onPress={onPress}>
      <Box card style={styles.card}>
        <HStack style={styles.firstLine}>
          <Text variant="subtitle-sm" style={styles.title}>
            {title}
          </Text>
          {status}
          <ChevronRightIcon width={20} color="icon-default" />
        </HStack>
        <Text variant="caption-md-400" color="text-ter">
          {subtitle}
        </Text>
      </Box>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingTop: 16 },
  card: { gap: 8, paddingVertical: 16 },
  firstLine: { alignItems: 'center', gap: 2 },
  title: { flex: 1 },
});
