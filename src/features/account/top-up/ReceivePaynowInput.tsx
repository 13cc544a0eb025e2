/*
 * Shows the transfer delay and a card with the amount field. The suggested amounts and the limits
 * come from the app configuration, and a confirmed amount goes up to the parent through
 * `setAmount`. The keypad is closed through the global store, so a press on the page around the
 * field dispatches an action instead of calling the field.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { appStore } from '@/engine/store/appStore';
import type { TradeChannel } from '@/engine/store/records/accountRecords';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { FormPriceInput, useKeypadRoom } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { Box, kPagepad, ScrollView, Text } from '@/kit';
import { TransactionDelay } from '@/money/TransactionDelay';
import { useAmountLimits } from '@/money/useAmountLimits';
import { isInService } from '@/services/shared-data/tradeChannels';

type ReceivePaynowInputProps = {
  setAmount: (amount: number) => void;
  /**
   * Decides just whether the field takes focus by itself; typing and confirming are not blocked
   * here.
   */
  maintenance: TradeChannel | undefined;
};

/** Takes the amount of a top-up by PayNow. */
export function ReceivePaynowInput({ setAmount, maintenance }: ReceivePaynowInputProps) {
  const { t } = useLocalization();
  const quickAmounts = useAppConfig(({ recommendPrice }) => recommendPrice.Lomary);
  // The inner hook picks the PayNow limits and the outer one turns them into the check that the
  // field runs.
  const checkInput = useAmountLimits(useAppConfig(({ priceLimit }) => priceLimit.paynow));
  const page = useRef<ScrollView>(null);
  const amount = useRef<View>(null);
  // The hook gets both the scroll view and the field by ref, and its result becomes the bottom
  // padding of the scrolled content, so both refs must stay attached.
  const paddingBottom = useKeypadRoom(page, amount);
  const closeKeypad = () => {
    appStore.dispatch(globalSlice.actions.setCustomKeyboardAction(false));
  };

  // `accessible={false}` keeps the page-wide pressable from being read as one element, which would
  // hide the field inside it from a screen reader.
  return (
    <ScrollView ref={page} contentContainerStyle={[styles.content, { paddingBottom }]}>
      <Pressable accessible={false} onPress={closeKeypad} style={styles.page}>
        <TransactionDelay />
        <Box card style={styles.box}>
          <Text variant="subtitle-md">{t('reseive_top_up_amount')}</Text>
          <FormPriceInput
            ref={amount}
            recommendPrice={quickAmounts}
            placeholder={t('receive_input_placeholder')}
            checkInput={checkInput}
            autoFocus={isInService(maintenance)}
            onConfirm={(confirmed) => {
              // A confirmed 0 is dropped, so the parent keeps the amount it had; 50 is passed on
              // as 50.
              if (confirmed !== 0) setAmount(confirmed);
            }}
          />
        </Box>
      </Pressable>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  page: { flexGrow: 1, paddingHorizontal: kPagepad, paddingVertical: 16 },
  box: { gap: 8 },
});
