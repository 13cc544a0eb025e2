import { CloseFilledIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/i18n/useLocalization';
import { DimmingPressable } from '../layout/DimmingPressable';

/**
 * Acts as soon as it is touched: a mouse takes the focus from the field, and with it this control,
 * before that counts as a press. Screen readers send nothing but the press.
 */
export function ClearControl({ onClear }: { onClear: () => void }) {
  const { t } = useLocalization();
  return (
    <DimmingPressable
      accessibilityLabel={t('common_clear')}
      hitSlop={8}
      // It goes as the focus leaves the field: the tab key would lead nowhere.
      tabIndex={-1}
      onPointerDown={onClear}
      onPressIn={onClear}
      onPress={onClear}
    >
      <CloseFilledIcon width={20} color="icon-secondary" />
    </DimmingPressable>
  );
}
