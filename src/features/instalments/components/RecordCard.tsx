/*
 * Sums up one instalment application in a card that can be pressed: its kind and term, the masked
 * or plain card number as it came, amount, fee, time and status. The kind follows from
 * `installType`, while the label of the time and the look of the status both follow from `status`.
 * What a press does is left to the parent.
 */
import { StyleSheet } from 'react-native';
import type { ColorText } from '@/design/colors';
import { ChevronRightIcon } from '@/design/icons/genericIcons';
import type { Currency } from '@/engine/store/records/currency';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Box, Divider, HStack, Pressable, Text } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { TextTime } from '@/kit/display/TextTime';
import type { InstalmentRecord } from '../api';

/**
 * The record's status may be undefined, which has no look of its own and is taken out here.
 */
type RecordStatus = NonNullable<InstalmentRecord['status']>;

/**
 * Being a full Record, it stops compiling when a status is added to the reader without a look
 * here.
 */
const statusLooks: Record<RecordStatus, { text: MessageKey; color: ColorText }> = {
  1: { text: 'Partivo_result_status1', color: '#FF8E40' },
  2: { text: 'Partivo_result_status2', color: 'text-link' },
  3: { text: 'Partivo_result_status3', color: 'text-sec' },
  4: { text: 'Partivo_result_status4', color: 'text-sec' },
};

type RecordCardProps = {
  record: InstalmentRecord;
  currency: Currency | undefined;
  onPress: () => void;
};

/** One application in short. */
export function RecordCard({ record, currency, onPress }: RecordCardProps) {
  const { t } = useLocalization();
  // The empty defaults keep the word "undefined" out of the texts joined below. An 'AR' record
  // with term 6 reads "Single Instalment, 6Months".
  const { installType, installTerm = '', cardNumber = '', status } = record;
  // Whatever isn't 'AR', a missing type included, is shown as the instalment of a statement.
  const isSingle = installType === 'AR';
  const kind = t(isSingle ? 'Partivo_record_single_installmen' : 'Partivo_record_bill_installment');
  // Chooses only the label: '2' and '4' read as the time of application, '1', '3' and a missing
  // status as the instalment period. The value beside it is `applyDateTime` in either case.
  const isDecided = status === '2' || status === '4';
  const time = t(isDecided ? 'Partivo_application_time' : 'Partivo_installment_time');
  // Stays undefined without a status, and then no status text is drawn.
  const look = status && statusLooks[status];
  return (
    <Pressable onPress={onPress}>
      <Box card style={styles.card}>
        <HStack style={styles.row}>
          <Text variant="subtitle-sm" style={styles.left}>
            {`${kind}, ${installTerm}${t('Partivo_months')}`}
          </Text>
          <Text variant="body-sm" color="text-sec">
            {t('Partivo_card_no') + cardNumber}
          </Text>
        </HStack>
        <HStack style={styles.row}>
          <Text variant="body-md" color="text-sec" style={styles.left}>
            {t('Partivo_transaction_amount')}
          </Text>
          <KnownAmount value={record.installAmount} currency={currency} variant="heading-sm" />
        </HStack>
        <HStack style={styles.row}>
          <Text variant="body-md" color="text-sec" style={styles.left}>
            {t('Partivo_processing_fee')}
          </Text>
          <KnownAmount
            value={record.installTotalFee}
            currency={currency}
            variant="body-sm"
            color="text-sec"
            fontWeight="400"
          />
        </HStack>
        <Divider style={styles.divider} />
        <HStack style={styles.row}>
          <TextTime
            value={record.applyDateTime}
            leftText={time + t('common_label_sep')}
            variant="body-sm"
            color="text-sec"
            style={styles.left}
          />
          {look && (
            <Text variant="body-sm" color={look.color}>
              {t(look.text)}
            </Text>
          )}
          <ChevronRightIcon width={16} color="icon-default" style={styles.chevron} />
        </HStack>
      </Box>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, paddingVertical: 16 },
  row: { alignItems: 'center', gap: 8 },
  left: { flex: 1 },
  divider: { backgroundColor: '#57579920' },
  chevron: { marginLeft: -4 },
});
