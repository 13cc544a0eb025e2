import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { HStack } from '../layout/HStack';
import { useGlide } from '../useGlide';
import { GlidingBar } from './GlidingBar';
import { ScrollingStrip } from './ScrollingStrip';
import { barStyle, Tab, type TabLabel, type TabTone } from './Tab';
import { completeLengths, useMeasured } from './useMeasured';

const SIDE_PADDING = 16;
const GLIDE_MS = 200;

const gaps = { equal: 12, scroll: 24 } as const;

/** The tabs share the width, or each is as wide as its label and the strip scrolls. */
type Mode = keyof typeof gaps;

export type TabGroupProps = {
  tabs: readonly TabLabel[];
  /** A negative index marks none. */
  activeIndex: number;
  /** The strip changes once its owner passes the new `activeIndex`. */
  onTabPress: (index: number) => void;
  /** Without it the tabs share the width if their labels fit. */
  type?: Mode;
  /** The place of a pager in tabs, swipes included, for the bar to follow. */
  scrollX?: SharedValue<number>;
  tone?: TabTone;
  /** The ground's colour as "#RRGGBB": a scrolling strip fades into it where it goes on. */
  edgeFadeColor?: `#${string}`;
  style?: StyleProp<ViewStyle>;
};

/** With another signature the tabs are built and measured afresh. */
function signatureOf(tabs: readonly TabLabel[]) {
  const kinds = tabs.map((tab) => {
    if (typeof tab === 'string') return tab;
    return typeof tab === 'function' ? 'fn' : 'logo';
  });
  return kinds.join('\0');
}

function fittingMode(labelWidths: readonly number[], stripWidth: number): Mode {
  const count = labelWidths.length;
  const needed = count * Math.max(...labelWidths) + gaps.equal * (count - 1) + 2 * SIDE_PADDING;
  return needed <= stripWidth ? 'equal' : 'scroll';
}

export function TabGroup({
  tabs,
  activeIndex,
  onTabPress,
  type,
  scrollX,
  tone = 'default',
  edgeFadeColor,
  style,
}: TabGroupProps) {
  const signature = signatureOf(tabs);
  const [width, setWidth] = useState(0);
  const naturalWidths = useMeasured(signature);
  const allNaturalWidths = completeLengths(naturalWidths.lengths, tabs.length);
  const fitting = width > 0 && allNaturalWidths ? fittingMode(allNaturalWidths, width) : undefined;
  // Until the labels are measured they are laid out at their own widths, unseen.
  const mode = type ?? fitting ?? 'scroll';
  const isMeasuring = !type && !fitting;

  // A change of mode moves every tab, so what was measured before it is stale as well.
  const layout = `${mode}\0${signature}`;
  const centres = useMeasured(layout);
  const labelWidths = useMeasured(layout);
  const allCentres = completeLengths(centres.lengths, tabs.length);
  const allLabelWidths = completeLengths(labelWidths.lengths, tabs.length);
  const isBarGliding = tabs.length > 1 && Boolean(allCentres && allLabelWidths);

  const ownPosition = useGlide(activeIndex, { from: activeIndex, duration: GLIDE_MS });

  const row = (
    <HStack
      role="tablist"
      style={[styles.row, { gap: gaps[mode] }, isMeasuring && styles.measuring]}
    >
      {tabs.map((label, index) => (
        <Tab
          // biome-ignore lint/suspicious/noArrayIndexKey: two tabs may read the same
          key={`${layout}\0${index}`}
          label={label}
          selected={index === activeIndex}
          onPress={() => onTabPress(index)}
          tone={tone}
          fill={mode === 'equal'}
          singleLine={!type}
          staticIndicator={!isBarGliding}
          onLayout={({ nativeEvent: { layout: tab } }) => {
            centres.record(index, tab.x + tab.width / 2);
          }}
          onLabelLayout={({ nativeEvent: { layout: block } }) => {
            labelWidths.record(index, block.width);
            if (mode === 'scroll') naturalWidths.record(index, block.width);
          }}
        />
      ))}
      {isBarGliding && allCentres && allLabelWidths && activeIndex >= 0 && (
        <GlidingBar
          position={scrollX ?? ownPosition}
          centres={allCentres}
          widths={allLabelWidths}
          style={barStyle(tone)}
        />
      )}
    </HStack>
  );

  return (
    <View style={style}>
      <View onLayout={(event) => setWidth(event.nativeEvent.layout.width)}>
        {mode === 'equal' ? (
          row
        ) : (
          <ScrollingStrip
            width={width}
            centre={centres.lengths[activeIndex]}
            edgeFadeColor={edgeFadeColor}
          >
            {row}
          </ScrollingStrip>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-end', paddingHorizontal: SIDE_PADDING },
  measuring: { opacity: 0 },
});
