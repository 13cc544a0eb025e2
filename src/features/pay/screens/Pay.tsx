import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { routeHome } from '@/engine/navigation/navigationRef';
import { useLocalization } from '@/hooks';
import { NavBar } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import { PayScanCode } from '../scan/PayScanCode';
import { usePayStage } from './usePayStage';

/** Pays whoever shows a code: finds the payer, scans the code and takes the amount. */
export function Pay() {
  const isFocused = useIsFocused();
  const { stage, readQRCode, checkAgain } = usePayStage();

  switch (stage.kind) {
    case 'none':
    case 'checking':
      return <View style={styles.waiting} />;
    case 'unknown':
      return (
        <TitledPage>
          <LoadFailedPage onRetry={checkAgain} />
        </TitledPage>
      );
    case 'scanner':
      return <PayScanCode readQRCode={readQRCode} isFocused={isFocused} />;
    case 'agreement':
    case 'amount':
      return (
        <TitledPage>
          <EmptyStatusPage intlKey="cash_centre_empty_title" />
        </TitledPage>
      );
  }
}

function TitledPage({ children }: { children: React.ReactNode }) {
  const { t } = useLocalization();
  return (
    <View style={styles.page}>
      <View style={styles.top}>
        <NavBar title={t('routeName_pay')} onBack={routeHome} colorMode="onPrimary" />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, backgroundColor: '#000000' },
  page: { flex: 1 },
  top: { backgroundColor: colors.brand.blue },
});
