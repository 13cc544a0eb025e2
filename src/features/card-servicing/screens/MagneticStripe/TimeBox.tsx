/*
 * Draws one end of a time window as a pressable box, written in Singapore time and in the form of
 * the message language. Without a time, the name of the end stands in its place in a fainter
 * colour.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { singaporeClock } from '@/engine/utilities/singaporeClock';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Pressable, Text } from '@/kit';

/** Windows begin and end on the hour. */
const hourFormats = { en: 'DD MMM YYYY HH:00', zh: 'YYYY-MM-DD HH:00' };

type TimeBoxProps = {
  /** What the time is; stands in for one that isn't there. */
  name: string;
  /** In epoch milliseconds. */
  time: number | undefined;
  active?: boolean;
  timeError?: boolean;
  isDisabled?: boolean;
  onPress: () => void;
};

/** The start or the end of a window. */
export function TimeBox({ name, time, active, timeError, isDisabled, onPress }: TimeBoxProps) {
  const language = useMessageLanguage();
  // Compared with undefined, so that a time of 0 would still be written. The minutes are fixed in
  // the format: 10:25 reads as 10:00.
  const written =
    time === undefined ? '' : writeDate(singaporeClock(time), hourFormats[language], language);
  // The style for a wrong time comes last, so its border wins when the box is active as well.
  return (
    <Pressable
      accessibilityLabel={`${name} ${written}`.trim()}
      disabled={isDisabled}
      hitSlop={8}
      onPress={onPress}
      style={[styles.box, active && styles.active, timeError && styles.wrong]}
    >
      <Text variant="body-sm" color={written ? 'text-default' : 'text-sec'} numberOfLines={1}>
        {written || name}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: '#48576b',
    borderRadius: radius.xxs,
  },
  active: { borderColor: colors.borderDivider.primary },
  wrong: { borderColor: '#e94848' },
});
