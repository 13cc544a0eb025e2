import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { WarningFilledIcon } from '@/design/icons/genericIcons';
import { HStack } from '../layout/HStack';
import { Text } from '../text/Text';

type WarningHintProps = { text: string; style?: StyleProp<ViewStyle> };

/** A line to heed. Its icon alone is amber: small letters in that colour can't be read. */
export function WarningHint({ text, style }: WarningHintProps) {
  return (
    <HStack style={[styles.row, style]}>
      <WarningFilledIcon width={14} height={14} color="icon-warning" />
      <Text variant="body-sm" style={styles.text}>
        {text}
      </Text>
    </HStack>
  );
}

const styles = StyleSheet.create({
  row: { gap: 6 },
  text: { flexShrink: 1 },
});
