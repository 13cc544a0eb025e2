/*
 * Draws the top row of a sheet: a title of up to two lines and a close button on the right. An
 * empty box as wide as the close icon stands on the left, so that the title is centred in the
 * whole row.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CloseBoxIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/i18n/useLocalization';
import { DimmingPressable } from '../layout/DimmingPressable';
import { HStack } from '../layout/HStack';
import { Text } from '../text/Text';

export type BottomSheetHeaderProps = {
  title?: string;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * Without a title the empty text still fills the middle and keeps the icon at the right edge. In a
 * row of 320 the title gets 320 - 32 - 48 - 16 = 224.
 */
export function BottomSheetHeader({ title = '', onClose, style }: BottomSheetHeaderProps) {
  const { t } = useLocalization();
  return (
    <HStack style={[styles.row, style]}>
      <View style={styles.closeButtonCounterpart} />
      <Text
        variant="heading-xs"
        color="text-default"
        numberOfLines={2}
        textAlign="center"
        style={styles.title}
      >
        {title}
      </Text>
      <DimmingPressable accessibilityLabel={t('common_close')} hitSlop={10} onPress={onClose}>
        <CloseBoxIcon width={24} height={24} color="icon-default" />
      </DimmingPressable>
    </HStack>
  );
}

/**
 * The counterpart's 24 must follow the size of the close icon, or the title moves off centre.
 */
const styles = StyleSheet.create({
  row: { width: '100%', alignItems: 'center', padding: 16, gap: 8 },
  closeButtonCounterpart: { width: 24, height: 24 },
  title: { flex: 1 },
});
