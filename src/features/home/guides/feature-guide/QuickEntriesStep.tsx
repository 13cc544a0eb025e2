/*
 * Draws one step of a guide over the home page: the given shortcuts are drawn again in place, with
 * a speech bubble above them and a button level with their top. Both hang on one height, `line`,
 * taken from the topmost cell. The step keeps no state; pressing the button only calls `onNext`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLocalization } from '@/hooks';
import { Button, Text } from '@/kit';
import type { CellRect } from '../../homeLayout';
import { homeContentWidth } from '../../homeMetrics';
import { TAIL_HEIGHT } from '../bubbleShape';
import { GuideBubble } from '../GuideBubble';
import { LitCell } from '../LitCell';

/**
 * The height counts the bubble's tail, so `TAIL_HEIGHT` is taken off before it serves as the
 * bubble's least height.
 */
const SPEECH = { maxWidth: 355, height: 150 };

type QuickEntriesStepProps = {
  /** The shortcuts that it is about, as far as the customer has them. */
  cells: readonly CellRect[];
  quickEntryY: number | undefined;
  isLast: boolean;
  onNext: () => void;
};

export function QuickEntriesStep({
  cells,
  quickEntryY = 0,
  isLast,
  onNext,
}: QuickEntriesStepProps) {
  const { t } = useLocalization();
  const window = useWindowDimensions();
  // Sorts a copy, as `cells` is read-only. With no cells `highest` is undefined: the height then
  // comes from `quickEntryY` and the tail points from the bubble's middle.
  const [highest] = [...cells].sort((one, other) => one.y - other.y);
  const line = highest?.y ?? quickEntryY;
  const width = Math.min(SPEECH.maxWidth, homeContentWidth(window.width));
  // The tail is measured from this edge, not from the window's. In a window of 375 with a bubble
  // of 335, `left` is 20, and a cell centred at 60 puts the tail at 40.
  const left = (window.width - width) / 2;
  const bold = (text: string) => (
    <Text variant="heading-xxxs" color="text-on-primary">
      {text}
    </Text>
  );

  return (
    <>
      {cells.map((cell) => (
        <LitCell key={cell.item.appPath} {...cell} />
      ))}
      <View style={[styles.speech, { left, bottom: window.height - line + 20 }]}>
        <GuideBubble
          width={width}
          minHeight={SPEECH.height - TAIL_HEIGHT}
          tailX={highest ? highest.x + highest.width / 2 - left : width / 2}
        >
          <View style={styles.texts}>
            <Text variant="caption-md-400" color="text-on-primary">
              {t('home_guide_featrue3', { bold: bold(t('home_guide_featrue4')) })}
            </Text>
            <Text variant="caption-md-400" color="text-on-primary">
              {t('home_guide_featrue5', { bold: bold(t('home_guide_featrue6')) })}
            </Text>
          </View>
        </GuideBubble>
      </View>
      <View style={[styles.button, { top: line }]}>
        <Button variant="primary" size="lg" onPress={onNext}>
          {t(isLast ? 'common_got_it2' : 'common_next')}
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  speech: { position: 'absolute' },
  texts: { gap: 8, paddingLeft: 4 },
  button: { position: 'absolute', right: 20 },
});
