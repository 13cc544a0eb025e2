/*
 * Joins the overlay's parts: settings from the store, the place on the screen and the state of the
 * tabs are read here and handed down to the ball or the panel. An opened record is laid over them
 * as a detail page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { INSPECTOR_ENABLED } from '../traffic';
import { HudBall } from './HudBall';
import { HudDetail } from './HudDetail';
import { HudPanel } from './HudPanel';
import { ALPHA_STEPS, type TrackHudSettings, useTrackHudSettings } from './trackHudStore';
import { type HudPlace, useHudPlace } from './useHudPlace';
import { type HudTabs, useHudTabs } from './useHudTabs';

/** Shows the newest traffic above every screen of a test build, once a developer asks for it. */
export function TrackHud() {
  // These hooks stay above the early return. React needs them in the same order on every render,
  // and place and tabs outlive the time in which the overlay is hidden.
  const settings = useTrackHudSettings();
  const place = useHudPlace(settings);
  const tabs = useHudTabs();

  if (!INSPECTOR_ENABLED || !settings.visible) return null;
  return <VisibleHud settings={settings} place={place} tabs={tabs} />;
}

type VisibleHudProps = { settings: TrackHudSettings; place: HudPlace; tabs: HudTabs };

function VisibleHud({ settings, place, tabs }: VisibleHudProps) {
  // Kept in this component and not in `TrackHud`, so that hiding the overlay also forgets the
  // opened record.
  const [openId, setOpenId] = useState<string | null>(null);
  // The alpha is put into the colour and not into an opacity style, which would fade the texts
  // too. Step 1 gives rgba(0, 0, 0, 0.55).
  const ground = `rgba(0, 0, 0, ${ALPHA_STEPS[settings.alphaIdx]})`;

  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.hud, place.style]}>
        {settings.collapsed ? (
          <HudBall ground={ground} place={place} tab={tabs.tab} />
        ) : (
          <HudPanel
            ground={ground}
            settings={settings}
            place={place}
            tabs={tabs}
            onOpen={setOpenId}
          />
        )}
      </Animated.View>
      {openId !== null && (
        <HudDetail
          id={openId}
          frozen={tabs.frozen[tabs.tab]?.records}
          onClose={() => setOpenId(null)}
        />
      )}
    </View>
  );
}

/**
 * With `box-none` the layer itself takes no touches, so the screen below stays usable around the
 * overlay. `hud` starts at the top left corner because `place.style` shifts it from there.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 55, elevation: 55, pointerEvents: 'box-none' },
  hud: { position: 'absolute', top: 0, left: 0 },
});
