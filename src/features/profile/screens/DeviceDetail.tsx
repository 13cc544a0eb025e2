/*
 * Shows the name, model and last login of the device passed in the route params, without fetching
 * anything.
 */
import { useLocalization } from '@/hooks';
import { RowCard } from '@/kit/display/RowCard';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/** One device as it described itself. */
export function DeviceDetail({ route }: RouteScreenProps<'DeviceDetail'>) {
  const { t } = useLocalization();
  // The params are optional. Without them the three labels still appear, with undefined values.
  const { deviceName, deviceModel, lastLoginTime } = route.params?.item ?? {};
  return (
    <SettingsPage>
      <RowCard
        rows={[
          { label: t('deviceMgt_name'), value: deviceName },
          { label: t('deviceMgt_model'), value: deviceModel },
          { label: t('deviceMgt_login_time'), value: lastLoginTime },
        ]}
      />
    </SettingsPage>
  );
}
