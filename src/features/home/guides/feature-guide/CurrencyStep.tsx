/*
 * Shows the currency switch again at its place on the page, with a speech bubble and a button
 * below it. It keeps no state: the caller gives the position and decides what the button does, and
 * isLast changes nothing but its label.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/hooks';
import { Button, Text } from '@/kit';
import { CurrencyPills } from '../../header/CurrencyPills';
import { HOME_GUTTER, homeContentWidth } from '../../homeMetrics';
import { TAIL_HEIGHT } from '../bubbleShape';
import { GuideBubble } from '../GuideBubble';

/**
 * Counts in the tail, which is why TAIL_HEIGHT is taken off for the bubble: 70 - 9.157 leaves a
 * least height of 60.843.
 */
const SPEECH_HEIGHT = 70;

/**
 * Without a measured switchY the column starts at 130.
 */
type CurrencyStepProps = { switchY: number | undefined; isLast: boolean; onNext: () => void };

export function CurrencyStep({ switchY, isLast, onNext }: CurrencyStepProps) {
  const { t } = useLocalization();
  // The bubble ends at the page's gutter like the switch, so a tail placed from its right edge
  // stays below the switch on a screen of any width: 343 - 60 = 283.
  const width = homeContentWidth(useWindowDimensions().width);
  return (
    <View style={[styles.column, { top: switchY ?? 130 }]}>
      <View style={styles.frame}>
        <CurrencyPills />
      </View>
      <GuideBubble
        width={width}
        minHeight={SPEECH_HEIGHT - TAIL_HEIGHT}
        tailX={width - 60}
        tailSide="top"
        style={styles.speech}
      >
        <Text variant="caption-md-500" color="text-on-primary" textAlign="center">
          {t('home_guide_featrue7')}
        </Text>
      </GuideBubble>
      <View style={styles.button}>
        <Button variant="primary" size="lg" onPress={onNext}>
          {t(isLast ? 'common_got_it2' : 'common_next')}
        </Button>
      </View>
    </View>
  );
}

/**
 * The frame's margin of -8 and its padding of 8 cancel out, so the pills begin exactly at the
 * column's top. At the side, the 4 taken from the gutter come back as padding.
 */
const styles = StyleSheet.create({
  column: { position: 'absolute', left: 0, right: 0, alignItems: 'flex-end' },
  // As much larger than the switch as keeps the switch itself in its place.
  frame: {
    marginTop: -8,
    marginRight: HOME_GUTTER - 4,
    paddingVertical: 8,
    paddingHorizontal: 4,
    borderRadius: radius.full,
    backgroundColor: colors.background.white,
    pointerEvents: 'none',
  },
  speech: { marginTop: 10, marginRight: HOME_GUTTER },
  button: { marginTop: 15, marginRight: 10 },
});
