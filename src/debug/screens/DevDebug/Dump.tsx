import { Text } from '@/kit/text/Text';

/** A record as it is written, to read and to copy from. */
export function Dump({ text }: { text: string }) {
  return (
    <Text variant="body-sm" color="text-sec" fontFamily="monospace" selectable>
      {text}
    </Text>
  );
}
