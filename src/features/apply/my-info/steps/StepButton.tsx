import { useLocalization } from '@/hooks';
import { Button } from '@/kit';

type StepButtonProps = {
  label?: 'common_next' | 'common_submit' | 'common_retry';
  isBusy: boolean;
  onPress: () => unknown;
};

export function StepButton({ label = 'common_next', isBusy, onPress }: StepButtonProps) {
  const { t } = useLocalization();
  return (
    <Button variant="primary" size="lg" widthFull loading={isBusy} onPress={onPress}>
      {t(label)}
    </Button>
  );
}
