/*
 * Passes its children through Blurred and, while isUnderMaintenance holds for the channel, lays a
 * panel with the start and end of the closure over them. The panel is added to the children and
 * doesn't replace them, so they are rendered in both states.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius, shadow } from '@/design/spacing';
import type { TradeChannel } from '@/engine/store/records/accountRecords';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Blurred } from '@/kit/layout/Blurred';
import { isUnderMaintenance } from '@/services/shared-data/tradeChannels';
import { MaintenanceTexts } from './MaintenanceTexts';

const TIME_FORMAT = 'DD MMM YYYY HH:mm';

type PayNowMaintenanceProps = {
  /**
   * Undefined leaves both times undefined as well; they still go through writeDate.
   */
  channel: TradeChannel | undefined;
  /** What can't be used during the maintenance. */
  children: ReactNode;
};

/** Closes PayNow while the server has the channel under maintenance, and says until when. */
export function PayNowMaintenance({ channel, children }: PayNowMaintenanceProps) {
  const language = useMessageLanguage();
  const isClosed = isUnderMaintenance(channel);
  // The no-break space before the hyphen keeps it on the line of the start time, so a narrow panel
  // can break the text only after the hyphen.
  const times = [channel?.maintenanceStartDate, channel?.maintenanceEndDate]
    .map((time) => writeDate(time, TIME_FORMAT, language))
    .join('\u00A0- ');

  return (
    <View style={styles.fill}>
      <Blurred isBlurred={isClosed} style={styles.fill}>
        {children}
      </Blurred>
      {isClosed && (
        <View style={styles.panel}>
          <MaintenanceTexts times={times} timesColor="text-error" />
        </View>
      )}
    </View>
  );
}

/**
 * The panel is positioned absolutely, so it covers the children without pushing them down.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  panel: {
    position: 'absolute',
    top: 16,
    right: 16,
    left: 16,
    alignItems: 'center',
    gap: 8,
    padding: 20,
    borderRadius: radius.s,
    backgroundColor: colors.background.white,
    boxShadow: shadow.md,
  },
});
