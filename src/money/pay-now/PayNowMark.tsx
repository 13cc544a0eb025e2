import { Text } from '@/kit';

/** The name of the scheme as its word mark. */
export function PayNowMark() {
  return (
    <Text fontSize={16} lineHeight={20} fontWeight="700" color="#7C1A78">
      PayNow
    </Text>
  );
}
