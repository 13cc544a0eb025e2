/*
 * Lays a maintenance notice over a receiving code. The channel's record decides whether the cover
 * shows, and its start and end dates, written in the message language, fill the text. The children
 * stay inside the same wrapper in both cases, so closing a channel blurs and covers them instead
 * of taking them out of the tree.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TradeChannel } from '@/engine/store/records/accountRecords';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Center } from '@/kit';
import { Blurred } from '@/kit/layout/Blurred';
import { isUnderMaintenance } from '@/services/shared-data/tradeChannels';
import { MaintenanceTexts } from '../offers/MaintenanceTexts';

const TIME_FORMAT = 'DD MMM YYYY HH:mm';

type CodeMaintenanceProps = { channel: TradeChannel | undefined; children: ReactNode };

/** Keeps a code from being used while its channel is under maintenance, and says until when. */
export function CodeMaintenance({ channel, children }: CodeMaintenanceProps) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const isClosed = isUnderMaintenance(channel);
  // Takes undefined because the dates are read through an optional channel.
  const write = (time: string | undefined) => writeDate(time, TIME_FORMAT, language);

  return (
    <View style={styles.fill}>
      <Blurred isBlurred={isClosed} style={styles.fill}>
        {children}
      </Blurred>
      {isClosed && (
        <Center style={styles.layer}>
          <MaintenanceTexts
            times={t('receive_maintenance_times', {
              start: write(channel?.maintenanceStartDate),
              end: write(channel?.maintenanceEndDate),
            })}
            color="text-on-primary"
            timesColor="#FFD699"
          />
        </Center>
      )}
    </View>
  );
}

/**
 * The layer comes after the blurred content and fills its parent, so it lies on top and takes the
 * touches meant for the code.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  layer: {
    ...StyleSheet.absoluteFill,
    gap: 8,
    padding: 24,
    backgroundColor: 'rgba(37,67,95,0.6)',
  },
});
