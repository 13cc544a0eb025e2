/*
 * Wraps the price input with its heading, quick amounts and limits, and passes on what is
 * confirmed, except 0. The ref goes through to the input so that the page can keep that line clear
 * of the keypad.
 */
import type { Ref } from 'react';
import type { View } from 'react-native';
import type { AmountLimit, QuickAmounts } from '@/engine/configuration/appConfig';
import { FormPriceInput } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';
import { useAmountLimits } from '@/money/useAmountLimits';

type ReceivingAmountProps = {
  /** The line of the amount. */
  ref?: Ref<View>;
  quickAmounts: QuickAmounts | undefined;
  /**
   * Handed to `useAmountLimits`, whose result checks the input.
   */
  limit: AmountLimit | undefined;
  /** In major units, never 0. */
  onConfirm: (amount: number) => void;
};

/** Takes the amount that a code is made for. */
export function ReceivingAmount({ ref, quickAmounts, limit, onConfirm }: ReceivingAmountProps) {
  const { t } = useLocalization();
  return (
    <>
      <Text variant="heading-xs">{t('receive_paynow_receiving')}</Text>
      <FormPriceInput
        ref={ref}
        autoFocus={false}
        placeholder={t('receive_paynow_receiving_input')}
        recommendPrice={quickAmounts}
        checkInput={useAmountLimits(limit)}
        onConfirm={(amount) => {
          // Confirming 0 is silently ignored; callers rely on this when they treat an amount as
          // present by its truth value.
          if (amount !== 0) onConfirm(amount);
        }}
      />
    </>
  );
}
