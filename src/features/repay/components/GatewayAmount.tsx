/*
 * Centres a label, a large amount and optional details in a box, and leaves it to the caller to
 * work out the amount.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Box, Text } from '@/kit';
import type { AmountValue } from '@/kit/display/currencyObj';
import { KnownAmount } from '@/kit/display/KnownAmount';

type GatewayAmountProps = {
  label: string;
  /**
   * FOMOPay passes undefined here while the total can't be told.
   */
  amount: AmountValue;
  currency: string;
  /** Stands below the amount. */
  children?: ReactNode;
};

/** What a gateway is about to take. */
export function GatewayAmount({ label, amount, currency, children }: GatewayAmountProps) {
  return (
    <Box card style={styles.box}>
      <Text color="text-sec">{label}</Text>
      <KnownAmount value={amount} currency={currency} variant="heading-xxl" />
      {children}
    </Box>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', gap: 12 } });
