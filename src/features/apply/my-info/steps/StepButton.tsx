/*
 * Draws the main button under a step, labelled as the way on unless told otherwise, and shows it
 * loading while busy.
 */
import { useLocalization } from '@/hooks';
import { MainButton } from '@/kit';

type StepButtonProps = {
  label?: 'common_next' | 'common_submit' | 'common_retry';
  isBusy: boolean;
  onPress: () => unknown;
};

export function StepButton({ label = 'common_next', isBusy, onPress }: StepButtonProps) {
  const { t } = useLocalization();
  return (
    <MainButton loading={isBusy} onPress={onPress}>
      {t(label)}
    </MainButton>
  );
}
