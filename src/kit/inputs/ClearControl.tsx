import { CloseFilledIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/i18n/useLocalization';
import { outsideTabOrder } from '@/platform/focus';
import { DimmingPressable } from '../layout/DimmingPressable';

type ClearControlProps = {
  label?: 'common_clear_text' | 'common_clear_search';
  onClear: () => void;
};

/**
 * Acts as soon as it is touched: a mouse takes the focus from the field, and with it this control,
 * before that counts as a press. Screen readers send nothing but the press.
 */
export function ClearControl({ label = 'common_clear_text', onClear }: ClearControlProps) {
  const { t } = useLocalization();
  return (
    <DimmingPressable
      accessibilityLabel={t(label)}
      hitSlop={8}
      // It goes as the focus leaves the field: the tab key would lead nowhere.
      {...outsideTabOrder}
      onPointerDown={onClear}
      onPressIn={onClear}
      onPress={onClear}
    >
      <CloseFilledIcon width={20} color="icon-secondary" />
    </DimmingPressable>
  );
}
