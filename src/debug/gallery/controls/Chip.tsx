import { Button } from '@/kit/buttons/Button';

type ChipProps = {
  label: string;
  /** What is in force, among those that exclude each other. */
  isChosen?: boolean;
  onPress: () => void;
};

/** Does one thing to what a gallery shows. */
export function Chip({ label, isChosen = false, onPress }: ChipProps) {
  return (
    <Button size="md" variant={isChosen ? 'primary' : 'secondary'} onPress={onPress}>
      {label}
    </Button>
  );
}
