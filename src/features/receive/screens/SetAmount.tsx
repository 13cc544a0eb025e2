/*
 * Lets the customer settle on an amount and keeps it in the receive slice. The suggestions and the
 * limit come from the app configuration, ReceivingAmount reports the confirmed amount, and the
 * screen then closes.
 */
import { StyleSheet } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { leaveScreen } from '@/engine/navigation/navigationRef';
import { receiveSlice } from '@/engine/store/slices/receiveSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { Box, Container } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { useCurrencyOfScreen } from '@/money/useCurrencyOfScreen';
import { ReceivingAmount } from '../channels/ReceivingAmount';

/** Fixes the amount that payers of the personal code send. */
export function SetAmount({ route }: RouteScreenProps<'SetAmount'>) {
  const dispatch = useAppDispatch();
  // Called for its effect alone; nothing here uses a return value.
  useCurrencyOfScreen();
  const quickAmounts = useAppConfig(({ recommendPrice }) => recommendPrice.velkpay);
  const limit = useAppConfig(({ priceLimit }) => priceLimit.velkpay);

  return (
    <Container scroll contentContainerStyle={styles.page}>
      <Box card style={styles.panel}>
        <ReceivingAmount
          quickAmounts={quickAmounts}
          limit={limit}
          onConfirm={(amount) => {
            // The amount is stored before the screen closes, so whatever is shown next can already
            // read it.
            dispatch(receiveSlice.actions.setVelkPayAmount(amount));
            // The route key names this very screen as the one to leave.
            leaveScreen(route.key);
          }}
        />
      </Box>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: 16 },
  panel: { gap: 8 },
});
