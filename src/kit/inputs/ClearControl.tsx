import { CloseFilledIcon } from '@/design/icons/genericIcons';
import { DimmingPressable } from '../display/DimmingPressable';

interface ClearControlProps {
  accessibilityLabel?: string;
  onClear: () => void;
}

/** Acts when touched, before the field loses its focus; screen readers only send the press. */
export function ClearControl({ accessibilityLabel = 'Clear text', onClear }: ClearControlProps) {
  return (
    <DimmingPressable
      accessibilityLabel={accessibilityLabel}
      hitSlop={8}
      onPressIn={onClear}
      onPress={onClear}
    >
      <CloseFilledIcon width={20} color="icon-secondary" />
    </DimmingPressable>
  );
}
