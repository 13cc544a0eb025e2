/*
 * Draws its children and, while their channel is under maintenance, blurs them and lays a notice
 * with the start and end times on top. `look` is the key to both the text colours in `looks` and
 * the box in `styles`, so a new look needs an entry of the same name in each.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius, shadow } from '@/design/spacing';
import type { TradeChannel } from '@/engine/store/records/accountRecords';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Center, Image, Text } from '@/kit';
import { Blurred } from '@/kit/layout/Blurred';
import { isUnderMaintenance } from '@/services/shared-data/tradeChannels';

/** A white panel above what is closed, or a dark veil over all of it, as a code needs it. */
const looks = {
  panel: { color: 'text-default', timesColor: 'text-error' },
  veil: { color: 'text-on-primary', timesColor: '#FFD699' },
} as const;

/**
 * `HH` runs from 00 to 23, so the times need no mark for morning or afternoon.
 */
const TIME_FORMAT = 'DD MMM YYYY HH:mm';

type ChannelMaintenanceProps = {
  channel: TradeChannel | undefined;
  look?: keyof typeof looks;
  /** What can't be used during the maintenance. */
  children: ReactNode;
};

/** Closes a way to receive money while the server has it under maintenance, and says until when. */
export function ChannelMaintenance({ channel, look = 'panel', children }: ChannelMaintenanceProps) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  // One value drives both the blur and the notice, so they come and go together.
  const isClosed = isUnderMaintenance(channel);
  const { color, timesColor } = looks[look];
  // Start and end share one format and language. Either may be undefined, as may the channel
  // itself.
  const write = (time: string | undefined) => writeDate(time, TIME_FORMAT, language);

  // The notice is a sibling after `Blurred`, not a child of it: so it stays sharp and is drawn
  // above the content.
  return (
    <View style={styles.fill}>
      <Blurred isBlurred={isClosed} style={styles.fill}>
        {children}
      </Blurred>
      {isClosed && (
        <Center style={[styles.notice, styles[look]]}>
          <Image source={{ uri: '/weihu.png' }} alt="" style={styles.picture} />
          <Text variant="body-md" color={color} textAlign="center">
            {t('paynow_preserve_info1')}
          </Text>
          <Text variant="body-md" color={timesColor} textAlign="center">
            {t('receive_maintenance_times', {
              start: write(channel?.maintenanceStartDate),
              end: write(channel?.maintenanceEndDate),
            })}
          </Text>
          <Text variant="body-md" color={color} textAlign="center">
            {t('paynow_preserve_info2')}
          </Text>
        </Center>
      )}
    </View>
  );
}

/**
 * The notice is out of the flow, so showing it doesn't move the children. `panel` sets no bottom
 * and grows with its text; `veil` is pinned to all four sides.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  notice: { position: 'absolute', gap: 8 },
  panel: {
    top: 16,
    right: 16,
    left: 16,
    paddingHorizontal: 8,
    paddingVertical: 20,
    borderRadius: radius.s,
    backgroundColor: colors.background.white,
    boxShadow: shadow.md,
  },
  veil: {
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    padding: 24,
    backgroundColor: 'rgba(37,67,95,0.6)',
  },
  picture: { width: 195, height: 114 },
});
