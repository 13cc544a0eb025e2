import { Text } from '@/kit';

const marks = {
  fomoPay: { name: 'FOMO Pay', color: '#0E7A4F' },
  tripleA: { name: 'Triple-A', color: '#275DFF' },
} as const;

/** The name of an outside gateway as its word mark. */
export function GatewayMark({ gateway }: { gateway: keyof typeof marks }) {
  const { name, color } = marks[gateway];
  return (
    <Text fontSize={18} lineHeight={24} fontWeight="700" color={color}>
      {name}
    </Text>
  );
}
