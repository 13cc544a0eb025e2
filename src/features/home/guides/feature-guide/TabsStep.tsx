/*
 * Draws the guide step that lights two tabs of the tab bar: a white pill, the tabs' icons and
 * labels over it, and a heading, button and speech bubble above. `usePill` turns the measured
 * icons and `bottom` into one centre, top and width, and the pill, the speech and the bubble's
 * tail are all placed from these. The pill has a fallback place while measurements are missing,
 * but the tabs are drawn only once `bottom` is known.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, OPAQUE_SCRIM } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/hooks';
import { Button, Image, Text } from '@/kit';
import type { WindowRect } from '@/kit/layout/useWindowRect';
import { useTabItemRects } from '@/kit/navigation/tabItemRects';
import { TAB_ACTIVE_COLOR, TAB_LABEL_KEYS, tabIcons } from '@/kit/navigation/tabs';
import { HOME_GUTTER, homeContentWidth } from '../../homeMetrics';
import { TAIL_HEIGHT } from '../bubbleShape';
import { GuideBubble } from '../GuideBubble';
import { NewStar } from '../guidePictures';

const PILL_HEIGHT = 65;
const SPEECH_HEIGHT = 96;
const LONGEST_SPEECH = 400;
/**
 * `usePill` counts on the first of these lying to the left of the second; the other way round its
 * width would be negative.
 */
const LIT_TABS = ['Pay', 'Receive'] as const;

const centreOf = ({ x, width }: WindowRect) => x + width / 2;

type TabsStepProps = {
  /** The lower edge of what the tab bar holds. */
  bottom: number | undefined;
  onNext: () => void;
};

export function TabsStep({ bottom, onNext }: TabsStepProps) {
  const { t } = useLocalization();
  const window = useWindowDimensions();
  const pill = usePill(bottom);
  const width = Math.min(homeContentWidth(window.width), LONGEST_SPEECH);
  const rightmost = window.width - HOME_GUTTER - width;
  // Centres the speech on the pill but keeps it inside the gutters; the left gutter wins if both
  // can't be kept. With a gutter of 20, a window of 800, a width of 400 and the pill centred at
  // 700, 500 is cut to 380, and the tail moves to 320 to stay on the pill.
  const left = Math.max(HOME_GUTTER, Math.min(pill.centre - width / 2, rightmost));

  return (
    <>
      <View
        style={[
          styles.pill,
          { left: pill.centre - pill.width / 2, top: pill.top, width: pill.width },
        ]}
      />
      {bottom !== undefined && <LitTabs />}
      <View style={[styles.speech, { left, width, bottom: window.height - pill.top + 15 }]}>
        <View style={styles.header}>
          <View>
            <Text variant="heading-md" color="text-on-primary">
              {t('home_guide_featrue1')}
            </Text>
            <NewStar style={styles.star} />
          </View>
          <Button variant="primary" size="lg" onPress={onNext}>
            {t('common_next')}
          </Button>
        </View>
        <GuideBubble
          width={width}
          minHeight={SPEECH_HEIGHT - TAIL_HEIGHT}
          tailX={pill.centre - left}
        >
          <Text variant="caption-md-500" color="text-on-primary" textAlign="center">
            {t('home_guide_featrue2')}
          </Text>
        </GuideBubble>
      </View>
    </>
  );
}

/** Where the two tabs are lit; in the middle of the window's lower edge if nobody knows. */
function usePill(bottom: number | undefined) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const { Pay, Receive } = useTabItemRects();
  // An inset of 34 gives 24, while an inset of 0 stays 0 instead of becoming -10, which would push
  // the pill below the window.
  const fallback = insets.bottom && insets.bottom - 10;
  const lowerEdge = bottom === undefined ? window.height - fallback : bottom + 16;
  const place = { top: lowerEdge - PILL_HEIGHT };
  // Both icons are needed for a centre and a width, so a single measured one is not used.
  if (!Pay?.icon || !Receive?.icon) {
    return { ...place, centre: window.width / 2, width: window.width / 2 };
  }
  const pay = centreOf(Pay.icon);
  const receive = centreOf(Receive.icon);
  // Twice the distance between the icons' centres leaves half that distance outside each. Centres
  // at 100 and 180 give a centre of 140 and a width of 160, so the pill runs from 60 to 220.
  return { ...place, centre: (pay + receive) / 2, width: 2 * (receive - pay) };
}

/** The tabs drawn again where they lie. */
function LitTabs() {
  const { t } = useLocalization();
  const rects = useTabItemRects();
  return LIT_TABS.map((tab) => {
    // A tab that has not been measured yields neither icon nor label, and its layer stays empty.
    const { icon, label } = rects[tab] ?? {};
    return (
      <View key={tab} style={[StyleSheet.absoluteFill, styles.tab]}>
        {icon && (
          <Image
            source={tabIcons[tab].active}
            resizeMode="contain"
            placeholderContent={null}
            style={[
              styles.placed,
              { left: icon.x, top: icon.y, width: icon.width, height: icon.height },
            ]}
          />
        )}
        {label && (
          <Text
            variant="caption-sm-400"
            color={TAB_ACTIVE_COLOR}
            style={[styles.placed, { left: label.x, top: label.y }]}
          >
            {t(TAB_LABEL_KEYS[tab])}
          </Text>
        )}
      </View>
    );
  });
}

/**
 * The `tab` layers fill their whole parent, so they must let touches through. The star begins at
 * the heading's right edge, with its foot at half the heading's height.
 */
const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    height: PILL_HEIGHT,
    borderRadius: PILL_HEIGHT / 2,
    backgroundColor: colors.background.white,
  },
  tab: { pointerEvents: 'none' },
  placed: { position: 'absolute' },
  speech: { position: 'absolute', gap: 12 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 16,
    borderRadius: radius.full,
    backgroundColor: OPAQUE_SCRIM,
  },
  star: { position: 'absolute', left: '100%', bottom: '50%' },
});
