import { View } from 'react-native';
import { colors } from '@/design/colors';
import { spacing } from '@/design/spacing';
import { HStack } from '@/kit/layout/HStack';
import { Text } from '@/kit/text/Text';

/** The steps of the spacing scale as bars of their length; the step without one still shows. */
export function SpacingRows() {
  return Object.entries(spacing).map(([step, length]) => (
    <HStack key={step} style={{ alignItems: 'center', gap: 12 }}>
      <Text style={{ width: 28 }}>{step}</Text>
      <View style={{ height: 8, width: Math.max(length, 1), backgroundColor: colors.brand.blue }} />
      <Text color="text-sec">{`${length}px`}</Text>
    </HStack>
  ));
}
