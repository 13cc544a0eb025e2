/*
 * Shows the installed version, a row about the newest one, and rows to upload or delete the logs.
 * Two sources feed the update row: `fetchAppVersionInfo` gives the address to open and decides on
 * the chevron, while the text comes from the application's configuration through `LatestVersion`.
 */
import { StyleSheet } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { ENV } from '@/engine/environment/env';
import { deleteLogsFile } from '@/engine/logging/fileLogger';
import { useLoad, useLocalization, useSubmit } from '@/hooks';
import { Image, Spinner, Text, useToast, VStack } from '@/kit';
import { RowCard } from '@/kit/display/RowCard';
import { SettingsPage } from '@/kit/layout/SettingsPage';
import { openUpdate } from '@/web/openUpdate';
import { fetchAppVersionInfo } from '../api';
import { RowSuffix } from '../components/RowSuffix';
import { useLogUpload } from '../offers/useLogUpload';

const appIcon = require('../../../../assets/icon.png');

/** The installed version, the way to a newer one, and what the application has logged. */
export function Version() {
  const { t } = useLocalization();
  const release = useLoad(fetchAppVersionInfo);
  // As long as there is no data, both are undefined: the row then has its chevron, but a press
  // does nothing.
  const { appVersion, appUrl } = release.data ?? {};

  // The chevron goes away when the fetched version contains the installed one, as `V2.3.0`
  // contains `2.3.0`.
  return (
    <SettingsPage>
      <VStack style={styles.heading}>
        <Image source={appIcon} alt="" style={styles.icon} />
        <Text variant="heading-sm">Velk Rovuv</Text>
        <Text
          variant="body-md"
          color="text-sec"
        >{`${t('profile_device_version')} ${ENV.version}`}</Text>
      </VStack>
      <RowCard
        rows={[
          {
            label: t('version_update'),
            value: <LatestVersion />,
            trailing: appVersion?.includes(ENV.version) ? 'none' : 'chevron',
            onPress: () => {
              // A phone without a store and a browser has nowhere to go.
              if (appUrl) openUpdate(appUrl).catch(() => {});
            },
          },
        ]}
      />
      <LogCards />
    </SettingsPage>
  );
}

function LatestVersion() {
  const { t } = useLocalization();
  const latestVersion = useAppConfig((config) => config.latestVersion);
  // The spinner stays for as long as the configuration names no version.
  if (!latestVersion) return <Spinner />;

  // `V2.3.0` becomes `2.3.0` before the comparison; if that is the installed version, the word for
  // updating is left out.
  const isInstalled = latestVersion.replace('V', '') === ENV.version;
  return <RowSuffix text={`${latestVersion} ${isInstalled ? '' : t('common_update')}`} />;
}

function LogCards() {
  const { t } = useLocalization();
  const toast = useToast();
  const uploadLogsFun = useLogUpload();

  // Success is told after the deletion has finished; if deleting throws, the toast is not reached.
  const { submit: delLogFun } = useSubmit(async () => {
    await deleteLogsFile();
    toast.show({ description: t('common_succeed') });
  });

  return (
    <>
      <RowCard rows={[{ label: t('version_upload_log'), onPress: uploadLogsFun }]} />
      <RowCard rows={[{ label: t('version_del_log'), onPress: delLogFun }]} />
    </>
  );
}

const styles = StyleSheet.create({
  heading: { alignItems: 'center', gap: 8, paddingVertical: 16 },
  icon: { width: 64, height: 64, borderRadius: 12 },
});
