import { Button } from '@/kit/buttons/Button';

type ChipProps = { label: string; onPress: () => void };

/** Does one thing to what a gallery shows. */
export function Chip({ label, onPress }: ChipProps) {
  return (
    <Button size="md" variant="secondary" onPress={onPress}>
      {label}
    </Button>
  );
}
