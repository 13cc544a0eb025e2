import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useHeaderBack, useLatest, useLocalization } from '@/hooks';
import { useDialog } from '@/kit';

/** The header's back button reminds the customer that nothing has been paid yet, while that is sure. */
export function useAskBeforeReturn(isUnpaid = true): void {
  const navigation = useNavigation();
  const { t } = useLocalization();
  const { showDialog, closeDialog } = useDialog();
  const isAsking = useRef(false);
  const stopAsking = useLatest(() => {
    if (isAsking.current) closeDialog();
  });

  useHeaderBack(() => {
    if (!isUnpaid) return navigation.goBack();
    showDialog({
      content: t('repayment_back_tip'),
      buttonLayout: 'column',
      confirmText: t('repayment_stay'),
      cancelText: t('common_return'),
      onCancel: navigation.goBack,
      onGone: () => {
        isAsking.current = false;
      },
    });
    isAsking.current = true;
  });

  // The payment may end meanwhile: its result takes the place of the page, or nobody knows it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: what the question says holds no longer
  useEffect(() => () => stopAsking()(), [stopAsking, isUnpaid]);
}
