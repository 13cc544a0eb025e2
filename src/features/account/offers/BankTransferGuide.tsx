import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { Container } from '@/kit';
import { TransactionDelay } from '@/money/TransactionDelay';
import { LocalTransferGuide, OverseasTransferGuide } from '../transfer-guide/TransferGuides';
import { VaLimitBlur } from './VaLimitBlur';

type BankTransferGuideProps = {
  kind: 'local' | 'overseas';
  isVaLimit?: boolean;
  /** Says above it when transactions are delayed. */
  delayNotice?: boolean;
};

/** How to top up the account of the current currency from a bank account. */
export function BankTransferGuide({
  kind,
  isVaLimit = false,
  delayNotice = false,
}: BankTransferGuideProps) {
  return (
    <VaLimitBlur isVisible={isVaLimit}>
      <Container scroll style={styles.ground} contentContainerStyle={styles.page}>
        {delayNotice && <TransactionDelay />}
        {kind === 'local' ? <LocalTransferGuide /> : <OverseasTransferGuide />}
      </Container>
    </VaLimitBlur>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.background.white },
  page: { gap: 12, paddingVertical: 16 },
});
