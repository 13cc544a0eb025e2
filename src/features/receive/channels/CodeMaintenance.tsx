import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TradeChannel } from '@/engine/store/records/accountRecords';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Center, Image, Text } from '@/kit';
import { Blurred } from '@/kit/layout/Blurred';
import { UNDER_MAINTENANCE } from './tradeChannels';

const TIME_FORMAT = 'DD MMM YYYY HH:mm';

type CodeMaintenanceProps = { channel: TradeChannel | undefined; children: ReactNode };

/** Keeps a code from being used while its channel is under maintenance, and says until when. */
export function CodeMaintenance({ channel, children }: CodeMaintenanceProps) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const isClosed = channel?.maintenanceType === UNDER_MAINTENANCE;
  const write = (time: string | undefined) => writeDate(time, TIME_FORMAT, language);

  return (
    <View style={styles.fill}>
      <Blurred isBlurred={isClosed} style={styles.fill}>
        {children}
      </Blurred>
      {isClosed && (
        <Center style={styles.layer}>
          <Image source={{ uri: '/weihu.png' }} alt="" style={styles.picture} />
          <Text variant="body-md" color="text-on-primary" textAlign="center">
            {t('paynow_preserve_info1')}
          </Text>
          <Text variant="body-md" color="#FFD699" textAlign="center">
            {t('receive_maintenance_times', {
              start: write(channel.maintenanceStartDate),
              end: write(channel.maintenanceEndDate),
            })}
          </Text>
          <Text variant="body-md" color="text-on-primary" textAlign="center">
            {t('paynow_preserve_info2')}
          </Text>
        </Center>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  layer: {
    ...StyleSheet.absoluteFill,
    gap: 8,
    padding: 24,
    backgroundColor: 'rgba(37,67,95,0.6)',
  },
  picture: { width: 195, height: 114 },
});
