import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useHeaderBack, useLatest, useLocalization } from '@/hooks';
import { useDialog } from '@/kit';
import type { DialogOptions } from '@/kit/overlays/createDialogHost';

/** The header's back button reminds the customer that nothing has been paid yet, while that is sure. */
export function useAskBeforeReturn(isUnpaid = true): void {
  const { goBack } = useNavigation();
  const { t } = useLocalization();
  const question = {
    content: t('repayment_back_tip'),
    confirmText: t('repayment_stay'),
    cancelText: t('common_return'),
    onCancel: goBack,
  };
  useReturnQuestion(isUnpaid ? question : undefined);
}

/**
 * The header's back button asks first, while there is a question. It goes with its page: the payment may
 * end meanwhile, and its result takes the place of the page, or nobody knows it.
 */
export function useReturnQuestion(question: DialogOptions | undefined): void {
  const { goBack } = useNavigation();
  const { showDialog, closeDialog } = useDialog();
  const isAsking = useRef(false);
  const stopAsking = useLatest(() => {
    if (isAsking.current) closeDialog();
  });

  useHeaderBack(() => {
    if (!question) return goBack();
    showDialog({
      ...question,
      buttonLayout: 'column',
      onGone: () => {
        isAsking.current = false;
      },
    });
    isAsking.current = true;
  });

  const holds = question !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: what the question says holds no longer
  useEffect(() => () => stopAsking()(), [stopAsking, holds]);
}
