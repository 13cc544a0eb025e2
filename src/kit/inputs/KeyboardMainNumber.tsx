import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { makeFrameIcon } from '@/design/icons/makeIcon';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/i18n/useLocalization';
import { type Finger, FingerArea, playTouchSound } from '@/platform/fingerArea';
import { usePressed } from '../layout/usePressed';
import { Text } from '../text/Text';

/** The keys in their order, three to a row. */
export const keyboardJSON = {
  numArr: ['1', '2', '3', '4', '5', '6', '7', '8', '9', 'dot', '0', 'delete'],
} as const;

type Key = (typeof keyboardJSON.numArr)[number];

const COLUMNS = 3;
const ROWS = keyboardJSON.numArr.length / COLUMNS;

/** The backspace key: a tag that points left, with a cross cut out of it. */
export const DeleteIcon = makeFrameIcon('DeleteIcon', { color: 'icon-default' }, [
  {
    d: 'M9.2 5h10.3a2.5 2.5 0 0 1 2.5 2.5v9a2.5 2.5 0 0 1-2.5 2.5h-10.3a2.5 2.5 0 0 1-1.82-.79l-4.9-5.24a1.42 1.42 0 0 1 0-1.94l4.9-5.24a2.5 2.5 0 0 1 1.82-.79zM12.24 8.74a.8 .8 0 0 0-1.13 1.13l2.13 2.13l-2.13 2.13a.8 .8 0 0 0 1.13 1.13l2.13-2.13l2.13 2.13a.8 .8 0 0 0 1.13-1.13l-2.13-2.13l2.13-2.13a.8 .8 0 0 0-1.13-1.13l-2.13 2.13z',
    fillRule: 'evenodd',
  },
]);

export type KeyboardMainNumberProps = {
  /** Called with a digit or ".". */
  setValue: (key: string) => void;
  deleteValue: () => void;
  /** Leaves the place of the point blank. */
  hideHot?: boolean;
  /** Spreads the keys over the width with even gaps; without it they stand close. */
  layout?: { keyHeight?: number; gap?: number };
};

const KEY_HEIGHT = 48;

/**
 * The application's own number keypad, so that amounts and passwords never pass through a keyboard
 * from elsewhere. It holds no value: its caller decides what a key does.
 */
export function KeyboardMainNumber({
  setValue,
  deleteValue,
  hideHot = false,
  layout,
}: KeyboardMainNumberProps) {
  const keyStyle = layout
    ? [styles.spreadKey, { height: layout.keyHeight ?? KEY_HEIGHT }]
    : styles.compactKey;

  const isOffered = (key: Key) => !(key === 'dot' && hideHot);
  const press = (key: Key) => {
    if (key === 'delete') deleteValue();
    else setValue(key === 'dot' ? '.' : key);
  };

  const { heldKey, fingerHandlers } = useFingers(isOffered, press);

  return (
    <FingerArea
      {...fingerHandlers}
      style={[styles.keys, layout ? { gap: layout.gap } : styles.compactKeys]}
    >
      {keyboardJSON.numArr.map((key) => (
        <View key={key} style={keyStyle}>
          {isOffered(key) && (
            <KeyFace name={key} isHeld={key === heldKey} onPress={() => press(key)} />
          )}
        </View>
      ))}
    </FingerArea>
  );
}

/**
 * Types with several fingers, of which one comes down before the last has left. A key counts once its
 * finger is lifted or the next one comes down, so that a touch that is cancelled types nothing.
 */
function useFingers(isOffered: (key: Key) => boolean, press: (key: Key) => void) {
  const held = useRef<{ key: Key; finger: Finger }>(undefined);
  const [heldKey, setHeldKey] = useState<Key>();

  const hold = (finger?: Finger) => {
    const key = finger && keyAt(finger);
    held.current = key && isOffered(key) ? { key, finger } : undefined;
    setHeldKey(held.current?.key);
  };
  const type = () => {
    if (!held.current) return;
    playTouchSound();
    press(held.current.key);
  };

  return {
    heldKey,
    fingerHandlers: {
      onFingerDown: (finger: Finger) => {
        type();
        hold(finger);
      },
      onFingerUp: (finger: Finger) => {
        if (held.current?.finger.id !== finger.id) return;
        if (isStill(held.current.finger, finger)) type();
        hold();
      },
      onFingersCancel: () => hold(),
    },
  };
}

function keyAt({ x, y }: Finger): Key | undefined {
  const column = Math.floor(x * COLUMNS);
  if (column < 0 || column >= COLUMNS) return undefined;
  return keyboardJSON.numArr[Math.floor(y * ROWS) * COLUMNS + column];
}

/** Whoever slides off a key takes it back; an unsteady finger doesn't get as far as the next one. */
const isStill = (from: Finger, to: Finger) =>
  Math.abs(to.x - from.x) * COLUMNS < 1 && Math.abs(to.y - from.y) * ROWS < 1;

type KeyFaceProps = { name: Key; isHeld: boolean; onPress: () => void };

function KeyFace({ name, isHeld, onPress }: KeyFaceProps) {
  const { t } = useLocalization();
  const { isPressed, pressHandlers } = usePressed();
  const isDigit = name !== 'dot' && name !== 'delete';

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name === 'delete' ? t('common_delete') : undefined}
      {...pressHandlers}
      onPress={onPress}
      style={[
        styles.face,
        isDigit && styles.digitFace,
        (isPressed || isHeld) && styles.pressedFace,
      ]}
    >
      {name === 'delete' ? (
        <DeleteIcon width={24} />
      ) : (
        <Text variant="heading-md">{name === 'dot' ? '.' : name}</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  keys: { flexDirection: 'row', flexWrap: 'wrap' },
  compactKeys: { justifyContent: 'space-between' },
  compactKey: { width: '32.5%', height: KEY_HEIGHT, marginBottom: 5 },
  spreadKey: { flexBasis: '30%', flexGrow: 1 },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: radius.xxs },
  digitFace: { backgroundColor: colors.background.white },
  pressedFace: { backgroundColor: '#c5d1f7' },
});
