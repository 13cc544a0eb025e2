/*
 * Draws one card as a checkbox row with its face and name. It keeps no state: the parent says what
 * is ticked and changes that in onPress.
 */
import { Pressable, StyleSheet } from 'react-native';
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { CardFaceImage, CheckboxMarker, Text } from '@/kit';

type AddOnRowProps = {
  product: ApplyCardProduct;
  isChosen: boolean;
  /** Is applied for in any case. */
  isFixed?: boolean;
  isDisabled?: boolean;
  onPress?: () => void;
};

export function AddOnRow({
  product,
  isChosen,
  isFixed = false,
  isDisabled = false,
  onPress,
}: AddOnRowProps) {
  // A fixed row can't be pressed and is announced as disabled, like an excluded one, but it isn't
  // dimmed: only isDisabled fades the row and its marker.
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={isChosen}
      aria-disabled={isDisabled || isFixed}
      disabled={isDisabled || isFixed}
      onPress={onPress}
      style={[styles.row, isDisabled && styles.disabled]}
    >
      <CheckboxMarker selected={isChosen} disabled={isDisabled} sizePx={20} />
      <CardFaceImage source={{ uri: product.channelCardShowImage }} />
      <Text variant="subtitle-sm" style={styles.name}>
        {product.channelCardName}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  disabled: { opacity: 0.5 },
  name: { flex: 1 },
});
