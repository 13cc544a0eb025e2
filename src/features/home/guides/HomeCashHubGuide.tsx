/*
 * Explains the cash hub's shortcut on a dimmed window: the cell is drawn again in its place, with
 * a bubble above it and a button below. All positions derive from `rect`, which is in window
 * coordinates. The button and the system's back button share one way out, which sets the flag in
 * the store and then closes the guide through the parent.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useLocalization } from '@/hooks';
import { Button, Text } from '@/kit';
import type { CellRect } from '../homeLayout';
import { HOME_GUTTER, homeContentWidth } from '../homeMetrics';
import { GuideBubble } from './GuideBubble';
import { GuideOverlay } from './GuideOverlay';
import { LitCell } from './LitCell';

const { setHomeCashHubGuideFlag } = globalSlice.actions;

type HomeCashHubGuideProps = {
  /** The shortcut to the cash hub. */
  rect: CellRect | undefined;
  open: boolean;
  setOpen: (open: boolean) => void;
};

export function HomeCashHubGuide({ rect, open, setOpen }: HomeCashHubGuideProps) {
  // Without a cell there is nothing to point at. The guide then shows nothing and leaves the flag
  // alone.
  if (!rect) return null;
  const close = () => {
    appStore.dispatch(setHomeCashHubGuideFlag(1));
    setOpen(false);
  };
  return (
    <GuideOverlay open={open} onBack={close}>
      <CashHubIntroduction rect={rect} onClose={close} />
    </GuideOverlay>
  );
}

type CashHubIntroductionProps = { rect: CellRect; onClose: () => void };

/**
 * Being a component of its own, it can use hooks although its parent may return early.
 */
function CashHubIntroduction({ rect, onClose }: CashHubIntroductionProps) {
  const { t } = useLocalization();
  const window = useWindowDimensions();
  const centre = rect.x + rect.width / 2;
  // The bubble is placed by its lower edge, so longer texts make it grow upwards and the gap of 20
  // to the cell stays. In a window 800 high with the cell at 500, `bottom` is 320 and the edge
  // lies at 480. `tailX` counts from the bubble's left edge, so the gutter is taken off the
  // centre.
  return (
    <>
      <LitCell {...rect} />
      <View style={[styles.speech, { bottom: window.height - rect.y + 20 }]}>
        <GuideBubble
          width={homeContentWidth(window.width)}
          minHeight={91}
          tailX={centre - HOME_GUTTER}
        >
          <Text variant="subtitle-md" color="text-on-primary">
            {t('home_guide_cashhub_title')}
          </Text>
          <Text variant="body-md" color="text-on-primary" style={styles.description}>
            {t('home_guide_cashhub_desc')}
          </Text>
        </GuideBubble>
      </View>
      <CentredButton centre={centre} top={rect.y + rect.height + 20} onPress={onClose}>
        {t('common_got_it2')}
      </CentredButton>
    </>
  );
}

type CentredButtonProps = { centre: number; top: number; onPress: () => void; children: string };

/** Keeps clear of the window's edges; it appears once its size is known. */
function CentredButton({ centre, top, onPress, children }: CentredButtonProps) {
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // Stays undefined until the first layout, which tells an unmeasured button from a measured one.
  const [size, setSize] = useState<{ width: number; height: number }>();
  const { width, height } = size ?? { width: 0, height: 0 };
  const rightmost = window.width - HOME_GUTTER - width;
  // With a window of 375, a gutter of 15 and a button 120 wide, `rightmost` is 240: a centre of
  // 340 asks for 280 and gets 240. The left gutter is applied last and wins if the button is too
  // wide for both. Near the bottom the button moves up, to end 8 above the safe area.
  const place = {
    left: Math.max(HOME_GUTTER, Math.min(centre - width / 2, rightmost)),
    top: Math.min(top, window.height - bottom - 8 - height),
  };
  // Zero opacity keeps the button in the layout, so it can be measured before it is seen. Leaving
  // it out instead would mean that `onLayout` never ran.
  return (
    <View
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={[styles.button, place, !size && styles.unseen]}
    >
      <Button variant="primary" size="lg" onPress={onPress}>
        {children}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  speech: { position: 'absolute', left: HOME_GUTTER },
  description: { marginTop: 2 },
  button: { position: 'absolute' },
  unseen: { opacity: 0 },
});
