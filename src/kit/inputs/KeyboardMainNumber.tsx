import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { makeFrameIcon } from '@/design/icons/makeIcon';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/i18n/useLocalization';
import { usePressed } from '../layout/usePressed';
import { Text } from '../text/Text';

/** The keys in their order, three to a row. */
export const keyboardJSON = {
  numArr: ['1', '2', '3', '4', '5', '6', '7', '8', '9', 'dot', '0', 'delete'],
} as const;

type Key = (typeof keyboardJSON.numArr)[number];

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

  const press = (key: Key) => {
    if (key === 'delete') deleteValue();
    else setValue(key === 'dot' ? '.' : key);
  };

  return (
    <View style={[styles.keys, layout ? { gap: layout.gap } : styles.compactKeys]}>
      {keyboardJSON.numArr.map((key) => (
        <View key={key} style={keyStyle}>
          {key === 'dot' && hideHot ? null : <KeyFace name={key} onPress={() => press(key)} />}
        </View>
      ))}
    </View>
  );
}

function KeyFace({ name, onPress }: { name: Key; onPress: () => void }) {
  const { t } = useLocalization();
  const { isPressed, pressHandlers } = usePressed();
  const isDigit = name !== 'dot' && name !== 'delete';

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name === 'delete' ? t('common_delete') : undefined}
      {...pressHandlers}
      onPress={onPress}
      style={[styles.face, isDigit && styles.digitFace, isPressed && styles.pressedFace]}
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
