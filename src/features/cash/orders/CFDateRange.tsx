/*
 * Shows two chips, one for each end of a range of days, and opens a date picker when one is
 * pressed. The chosen range is kept here to draw the chips and to check their order. The parent
 * hears only of the end that changed, after the check has passed, and has to combine both ends
 * itself.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { today } from '@/engine/utilities/singaporeClock';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { ArrowDownIcon, HStack, Pressable, Text, useToast } from '@/kit';
import { pickDate } from '@/platform/datePicker';

/** Written "YYYY-MM-DD". */
export type DateRange = { startTime?: string; endTime?: string };

/**
 * Gives the order of the chips. `end` is the React key, the key into the range and what the parent
 * is told.
 */
const ends = [
  { end: 'startTime', placeholder: 'Start Time' },
  { end: 'endTime', placeholder: 'End Time' },
] as const;

const FARTHEST_YEARS = 100;

type CFDateRangeProps = {
  /**
   * `day` is written "YYYY-MM-DD". Not called when picking is cancelled or the day is refused.
   */
  onChangeRawDate: (day: string, end: keyof DateRange) => void;
  /** Of both chips. */
  flexStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
};

/** Narrows a list down to the days between two, of which each may be left open. */
export function CFDateRange({ onChangeRawDate, flexStyle, disabled = false }: CFDateRangeProps) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const toast = useToast();
  const [range, setRange] = useState<DateRange>({});

  const choose = async (end: keyof DateRange) => {
    // The picker starts at today's date, even if this end already has a day, and reaches 100 years
    // either way.
    const picked = await pickDate({
      start: today().toDate(),
      earliest: today().subtract(FARTHEST_YEARS, 'year').toDate(),
      latest: today().add(FARTHEST_YEARS, 'year').toDate(),
      confirmLabel: t('common_comfirm'),
      cancelLabel: t('common_cancel_upper'),
    });
    if (!picked) return;

    // Formats in the device's time zone, which is what dayjs uses by default.
    const day = dayjs(picked).format('YYYY-MM-DD');
    const next = { ...range, [end]: day };
    // Year, month and day are padded and in this order, so comparing the texts compares the dates:
    // "2024-02-01" is greater than "2024-01-31". Equal days pass as a range of one day, and an
    // open end skips the check.
    if (next.startTime && next.endTime && next.startTime > next.endTime) {
      toast.show({ title: t('common_time_per_rule') });
      return;
    }
    // Set only after the check, so a refused day leaves both the chip and the parent's value as
    // they were.
    setRange(next);
    onChangeRawDate(day, end);
  };

  return (
    <HStack style={styles.chips}>
      {ends.map(({ end, placeholder }) => (
        <Pressable
          key={end}
          disabled={disabled}
          hitSlop={{ top: 6, bottom: 6 }}
          onPress={() => void choose(end)}
          style={[styles.chip, flexStyle]}
        >
          <Text
            variant="body-sm"
            color={range[end] ? 'text-default' : 'text-ter'}
            numberOfLines={1}
            style={styles.day}
          >
            {range[end] ? writeDate(range[end], 'DD MMM YYYY', language) : placeholder}
          </Text>
          <ArrowDownIcon width={12} color="icon-default" />
        </Pressable>
      ))}
    </HStack>
  );
}

const styles = StyleSheet.create({
  chips: { gap: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 8,
    borderRadius: radius.xxs,
    backgroundColor: colors.background.form,
  },
  day: { flexShrink: 1 },
});
