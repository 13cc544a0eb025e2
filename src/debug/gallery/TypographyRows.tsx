import { type TextVariant, typography } from '@/design/typography';
import { HStack } from '@/kit/layout/HStack';
import { Text } from '@/kit/text/Text';

const variants = Object.keys(typography) as TextVariant[];

/** Every typography variant in its own look, beside its size, line height and weight. */
export function TypographyRows() {
  return variants.map((variant) => (
    <HStack key={variant} style={{ alignItems: 'center', gap: 8 }}>
      <Text variant={variant} numberOfLines={1} style={{ flex: 1 }}>
        {variant} — Aa 中文 123
      </Text>
      <Text variant="caption-sm-400" color="text-sec">
        {Object.values(typography[variant]).join('/')}
      </Text>
    </HStack>
  ));
}
