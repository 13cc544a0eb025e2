/*
 * Shows the minutes and seconds that are left to answer, worked out anew at each tick from the
 * anchor and the current time. The banner keeps no count of its own, so a late or missed tick
 * can't make it drift.
 */
import { StyleSheet } from 'react-native';
import { colors, resolveColor } from '@/design/colors';
import { Ionicons } from '@/design/icons/iconFonts';
import type { RemainingAnchor } from '@/engine/store/records/challengeRecords';
import { useLocalization } from '@/hooks';
import { HStack, Text } from '@/kit';
import { secondsLeft } from '../../controller/remaining';
import { useNow } from '../../useNow';

/**
 * Two ticks a second, so that a new second shows about half a second late at most.
 */
const TICK_MS = 500;

/** How long there is to answer, by the server's count. */
export function CountdownBanner({ anchor }: { anchor: RemainingAnchor | null }) {
  const { t } = useLocalization();
  const left = secondsLeft(anchor, useNow(TICK_MS, anchor));
  // The figures are elements of their own within the translated sentence. Their digits are equally
  // wide, so the text does not shift as they change.
  const figure = (value: number) => (
    <Text variant="body-sm" color="text-link" style={styles.figure}>
      {value}
    </Text>
  );

  // With 125 seconds left, min is 2 and sec is 5.
  return (
    <HStack style={styles.banner}>
      <Ionicons name="time-outline" size={16} color={resolveColor('icon-default')} />
      <Text variant="body-sm" style={styles.text}>
        {t('threeds_countdown_banner', {
          min: figure(Math.floor(left / 60)),
          sec: figure(left % 60),
        })}
      </Text>
    </HStack>
  );
}

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: colors.background.infoSubdued,
  },
  text: { flexShrink: 1 },
  figure: { fontVariant: ['tabular-nums'] },
});
