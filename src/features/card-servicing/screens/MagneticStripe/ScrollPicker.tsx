import { useEffect, useEffectEvent, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { useLatest, useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { HStack, ScrollView, Text } from '@/kit';
import { type Column, columnsAt, settleOn } from './wheelColumns';

const ROW_HEIGHT = 40;
/** Two rows above the selected one and two below it. */
const SIDE_HEIGHT = 2 * ROW_HEIGHT;
/** A wheel has settled when it has stood still for so long. */
const SETTLING_MS = 200;

type ScrollPickerProps = {
  /** The moment that is selected, in epoch milliseconds: the wheels turn to it. */
  defaultTime: number;
  /** The years on offer begin with its own. */
  earliest: number;
  /** Called with the moment that the wheels have settled on. */
  onChangeFun: (moment: number) => void;
};

/** Four wheels for the year, the month, the day and the hour in Singapore. */
export function ScrollPicker({ defaultTime, earliest, onChangeFun }: ScrollPickerProps) {
  const language = useMessageLanguage();
  return (
    <HStack style={styles.picker}>
      {columnsAt(defaultTime, earliest, language).map((column) => (
        <Wheel
          key={column.unit}
          column={column}
          onSettle={(row) => onChangeFun(settleOn(defaultTime, column.unit, column.first + row))}
        />
      ))}
      <View style={styles.lines} />
    </HStack>
  );
}

type WheelProps = { column: Column; onSettle: (row: number) => void };

function Wheel({ column: { unit, labels, selected }, onSettle }: WheelProps) {
  const { t } = useLocalization();
  const { wheel, turnTo, handlers } = useWheel(selected, labels.length, onSettle);
  const step = (by: number) => {
    const row = selected + by;
    if (row >= 0 && row < labels.length) onSettle(row);
  };
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={t(`picker_${unit}`)}
      accessibilityValue={{ text: labels[selected] }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        step(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      style={styles.wheel}
    >
      <ScrollView
        ref={wheel}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW_HEIGHT}
        scrollEventThrottle={16}
        contentContainerStyle={styles.rows}
        onContentSizeChange={() => turnTo(selected, false)}
        {...handlers}
      >
        {labels.map((label, row) => (
          <Text
            key={label}
            variant="body-md"
            textAlign="center"
            style={[styles.row, row === selected && styles.selected]}
          >
            {label}
          </Text>
        ))}
      </ScrollView>
    </View>
  );
}

/** Turns a wheel to its selected row, and tells where the customer has left it. */
function useWheel(selected: number, count: number, onSettle: (row: number) => void) {
  const wheel = useRef<ScrollView>(null);
  const offset = useRef(selected * ROW_HEIGHT);
  const isHeld = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const turnTo = (row: number, animated: boolean) =>
    wheel.current?.scrollTo({ y: row * ROW_HEIGHT, animated });
  const settle = () => {
    clearTimeout(timer.current);
    const row = Math.min(Math.max(Math.round(offset.current / ROW_HEIGHT), 0), count - 1);
    if (offset.current !== row * ROW_HEIGHT) turnTo(row, true);
    if (row !== selected) onSettle(row);
  };
  // Another wheel may have changed what is selected while this one was still turning.
  const getSettle = useLatest(settle);
  const wait = () => {
    clearTimeout(timer.current);
    if (!isHeld.current) timer.current = setTimeout(() => getSettle()(), SETTLING_MS);
  };
  const follow = useEffectEvent(() => {
    clearTimeout(timer.current);
    turnTo(selected, true);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the wheel turns to what is selected.
  useEffect(() => follow(), [selected]);
  useEffect(() => () => clearTimeout(timer.current), []);

  const note = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  };
  return {
    wheel,
    turnTo,
    handlers: {
      onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
        note(event);
        wait();
      },
      onScrollBeginDrag: () => {
        isHeld.current = true;
        clearTimeout(timer.current);
      },
      onScrollEndDrag: () => {
        isHeld.current = false;
        wait();
      },
      onMomentumScrollEnd: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
        note(event);
        settle();
      },
    },
  };
}

const styles = StyleSheet.create({
  picker: { height: ROW_HEIGHT + 2 * SIDE_HEIGHT },
  wheel: { flex: 1 },
  rows: { paddingVertical: SIDE_HEIGHT },
  row: { height: ROW_HEIGHT, lineHeight: ROW_HEIGHT, color: '#8c8c8c' },
  selected: { color: '#000' },
  lines: {
    position: 'absolute',
    pointerEvents: 'none',
    top: SIDE_HEIGHT,
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.borderDivider.default,
  },
});
