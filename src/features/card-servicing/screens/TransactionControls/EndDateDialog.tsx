/*
 * Offers an end date for a kind of transaction that is about to be switched on. The date starts 30
 * days ahead, can be changed in the platform's date picker, and goes to the caller when confirmed.
 * Skipping calls the same callback without a date, while dismissing calls the other one. All days
 * are counted from today in Singapore.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { today } from '@/engine/utilities/singaporeClock';
import { useLocalization } from '@/hooks';
import { writeDate } from '@/i18n/writeDate';
import { Dialog, Pressable, Text, VStack } from '@/kit';
import { WarningHint } from '@/kit/display/WarningHint';
import { pickDate } from '@/platform/datePicker';

const USUAL_DAYS = 30;
const LATEST_YEARS = 100;

/**
 * A function, so that the day is counted at the time of the call: on 2 March it gives 1 April.
 */
const usualEnd = () => today().add(USUAL_DAYS, 'day');

type EndDateDialogProps = {
  isOpen: boolean;
  /** Takes the day that was chosen, "YYYY-MM-DD", or nothing when there shall be none. */
  onChoose: (endDate?: string) => void;
  /** Dismissed: nothing is switched on. */
  onClose: () => void;
};

/** Asks until when a kind of transaction stays on. */
export function EndDateDialog({ isOpen, onChoose, onClose }: EndDateDialogProps) {
  const { t } = useLocalization();
  const [wasOpen, setWasOpen] = useState(false);
  const [endDate, setEndDate] = useState('');
  // Each opening offers a day anew: the page may have been open for long.
  if (wasOpen !== isOpen) {
    // Set during rendering, so React renders again at once. Recording the new value first makes
    // the condition false next time; without it the rendering would repeat endlessly.
    setWasOpen(isOpen);
    if (isOpen) setEndDate(usualEnd().format('YYYY-MM-DD'));
  }

  const choose = async () => {
    // The picker opens on the usual end, and tomorrow is the earliest day to choose, so an end
    // date can't be today.
    const picked = await pickDate({
      start: usualEnd().toDate(),
      earliest: today().add(1, 'day').toDate(),
      latest: today().add(LATEST_YEARS, 'year').toDate(),
      confirmLabel: t('common_comfirm'),
      cancelLabel: t('common_cancel_upper'),
    });
    // If nothing was picked, the date offered before stays.
    if (picked) setEndDate(dayjs(picked).format('YYYY-MM-DD'));
  };

  return (
    <Dialog
      isOpen={isOpen}
      onClose={onClose}
      showClose={false}
      title={t('select_date_title')}
      body={t('select_date_tip1')}
      primary={{ label: t('card_forbids_confirm'), onPress: () => onChoose(endDate) }}
      secondary={{ label: t('common_skip'), onPress: () => onChoose() }}
    >
      <VStack style={styles.choice}>
        <Pressable onPress={() => void choose()} style={styles.pill}>
          <Text variant="subtitle-sm">{writeDate(endDate, 'D MMMM YYYY', 'en')}</Text>
        </Pressable>
        <WarningHint text={`${t('select_date_tip3')}\n${t('select_date_tip4')}`} />
      </VStack>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  choice: { alignItems: 'center', gap: 12, paddingTop: 8 },
  pill: {
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderRadius: radius.full,
    backgroundColor: colors.background.form,
  },
});
