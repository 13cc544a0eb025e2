/*
 * Draws a round tick box beside a caption and turns a press into a call with the opposite of
 * `selected`. It keeps no state, so the tick moves only when the caller passes the new value back.
 * Plain captions get their text style here, while other content is placed as it comes and brings
 * its own look.
 */
import type { ReactNode, Ref } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { touchMargin } from '../layout/touchMargin';
import { isPlainText } from '../text/isPlainText';
import { Text } from '../text/Text';
import { CheckboxMarker } from './CheckboxMarker';

export type CheckboxTextProps = {
  ref?: Ref<View>;
  selected?: boolean;
  onChange?: (selected: boolean) => void;
  /** Shows the state and takes no presses. */
  readOnly?: boolean;
  label?: ReactNode;
  /** Of the tick box, in pixels. */
  size?: number;
  style?: StyleProp<ViewStyle>;
};

/**
 * Also the side of the marker's box and the base of the touch margin, so a larger `size` changes
 * the drawing but neither the row's layout nor that margin.
 */
const LINE = 16;

/** A small tick box with a caption, as agreements and dialogs use it. Its caller keeps the state. */
export function CheckboxText({
  ref,
  selected = false,
  onChange,
  readOnly = false,
  label,
  size = LINE,
  style,
}: CheckboxTextProps) {
  return (
    <Pressable
      ref={ref}
      accessibilityRole="checkbox"
      aria-checked={selected}
      disabled={readOnly}
      hitSlop={{ ...touchMargin(LINE), left: 8, right: 8 }}
      onPress={() => onChange?.(!selected)}
      style={[styles.row, style]}
    >
      <View style={styles.marker}>
        <CheckboxMarker selected={selected} sizePx={size} shape="circle" />
      </View>
      <View style={styles.label}>
        {isPlainText(label) ? (
          <Text variant="caption-md-400" color="text-sec">
            {label}
          </Text>
        ) : (
          label
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  marker: { width: LINE, height: LINE, top: 1, alignItems: 'center', justifyContent: 'center' },
  label: { flexGrow: 1, flexShrink: 1 },
});
