/*
 * Shows the amount to be paid and, beneath it, either the PayNow code or the waiting view. The
 * state comes ready-made in `code`, so this component requests nothing itself and just hands
 * `refresh` on to whichever view is up. Editing the amount is left to the parent through `onEdit`.
 */
import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import { Box, Button, Container, Text } from '@/kit';
import { TextAmount } from '@/kit/display/TextAmount';
import { PayNowPicture } from '@/money/pay-now/PayNowPicture';
import { PayNowWaiting } from '@/money/pay-now/PayNowWaiting';
import { TransactionDelay } from '@/money/TransactionDelay';
import type { TopUpCode } from './useTopUpCode';

type ReceivePaynowQRProps = { code: TopUpCode; amount: number; onEdit: () => void };

/** The code that tops up the account when a bank pays it. */
export function ReceivePaynowQR({ code, amount, onEdit }: ReceivePaynowQRProps) {
  const { t } = useLocalization();
  // `order` picks the view and `isMaking` refines it. With an order, `isMaking` tells the picture
  // that it is being replaced; without one, it tells the waiting view that a code is on its way.
  // `refresh` therefore serves as a refresh in the first case and as a retry in the second.
  const { order, isMaking, refresh } = code;
  return (
    <Container scroll contentContainerStyle={styles.page}>
      <TransactionDelay />
      <Box card style={styles.box}>
        <Text variant="body-md" color="text-sec">
          {t('receive_amount')}
        </Text>
        <TextAmount value={amount} variant="heading-xxl" />
        <Button variant="text" onPress={onEdit}>
          {t('reseive_edit_amount')}
        </Button>
        {order ? (
          <>
            <Text variant="body-md" textAlign="center">
              {t('receive_scan_qr_below')}
            </Text>
            <PayNowPicture order={order} isReplaced={isMaking} onRefresh={refresh} />
            <Text variant="body-sm" color="text-sec" textAlign="center">
              {t('receive_modifying_amont_tip')}
            </Text>
          </>
        ) : (
          <PayNowWaiting isMaking={isMaking} onRetry={refresh} />
        )}
      </Box>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: 16 },
  box: { alignItems: 'center', gap: 12 },
});
