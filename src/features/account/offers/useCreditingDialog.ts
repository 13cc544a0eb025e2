import { useLocalization } from '@/hooks';
import { useDialog } from '@/kit';

/** Gives the function that explains when money from the card gateway arrives. */
export function useCreditingDialog(): () => void {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  return () =>
    showDialog({
      title: t('repayment_credited_real_time_title'),
      content: t('repayment_credited_real_time_tips'),
      confirmText: t('common_comfirm'),
      hideCancelText: true,
    });
}
