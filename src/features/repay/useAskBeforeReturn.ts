import { useNavigation } from '@react-navigation/native';
import { useHeaderBack, useLocalization } from '@/hooks';
import { useDialog } from '@/kit';

/** The header's back button reminds the customer that nothing has been paid yet. */
export function useAskBeforeReturn(): void {
  const navigation = useNavigation();
  const { t } = useLocalization();
  const { showDialog } = useDialog();

  useHeaderBack(() =>
    showDialog({
      content: t('repayment_back_tip'),
      buttonLayout: 'column',
      confirmText: t('repayment_stay'),
      cancelText: t('common_return'),
      onCancel: navigation.goBack,
    }),
  );
}
