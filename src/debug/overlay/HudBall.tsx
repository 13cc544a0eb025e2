/*
 * Draws the overlay in its collapsed form: a round button with the label of the current tab and
 * its number of records. Drags and presses both go through the shared `place`, so letting go after
 * a drag does not expand it.
 */
import { StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { Text } from '@/kit/text/Text';
import { useInspectorRecordsByKind } from '../traffic';
import { BALL_SIZE } from './hudPlace';
import { type CaptureKind, setTrackHudCollapsed } from './trackHudStore';
import type { HudPlace } from './useHudPlace';
import { TAB_LABELS } from './useHudTabs';

type HudBallProps = { ground: string; place: HudPlace; tab: CaptureKind };

export function HudBall({ ground, place, tab }: HudBallProps) {
  // The live records, so the number goes on growing while the tab is paused, and muted requests
  // are counted too.
  const count = useInspectorRecordsByKind(tab).length;
  const expand = () => {
    setTrackHudCollapsed(false);
    // Needed because the effect in `useHudPlace` runs for a changed width or window, not for a
    // changed shape. The argument is the shape to come.
    place.relayout(false);
  };

  return (
    <GestureDetector gesture={place.createDrag()}>
      <DimmingPressable
        onPress={place.unlessDragged(expand)}
        style={[styles.ball, { backgroundColor: ground }]}
      >
        <Text variant="caption-sm-400" color="text-on-primary">
          {TAB_LABELS[tab]}
        </Text>
        <Text variant="caption-md-500" color="text-on-primary">
          {count > 99 ? '99+' : count}
        </Text>
      </DimmingPressable>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  ball: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BALL_SIZE,
    height: BALL_SIZE,
    borderRadius: BALL_SIZE / 2,
  },
});
