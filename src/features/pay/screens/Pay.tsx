/*
 * Shows one page for each stage that usePayStage reports, so the hook decides what comes next and
 * Pay holds no state of its own. The pages answer through the hook's callbacks: a retry or an
 * accepted agreement runs the check again, the scanner hands over what it read, and the amount
 * page reports the payment. Going back or closing from the pages built here leads home.
 */
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { routeHome } from '@/engine/navigation/navigationRef';
import { TessaryAgreeComponent } from '@/forms/agreements/TessaryAgreeComponent';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { NavBar, Spinner } from '@/kit';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import { CloseBar } from '@/kit/layout/CloseBar';
import { PayInput } from '../payment/PayInput';
import { PayScanCode } from '../scan/PayScanCode';
import { usePayStage } from './usePayStage';

/** Pays whoever shows a code: finds the payer, scans the code and takes the amount. */
export function Pay() {
  const isFocused = useIsFocused();
  const pay = usePayStage();
  const { stage } = pay;

  switch (stage.kind) {
    case 'none':
      return <View style={styles.waiting} />;
    case 'checking':
      return <Checking />;
    case 'unknown':
      return (
        <TitledPage title="routeName_pay">
          <LoadFailedPage onRetry={pay.checkAgain} />
        </TitledPage>
      );
    // The scanner is the one stage that is told about focus, so it can tell being in front from
    // lying under another screen.
    case 'scanner':
      return <PayScanCode readQRCode={pay.readQRCode} isFocused={isFocused} />;
    // Accepting doesn't open the scanner directly. It repeats the check, whose result picks the
    // next stage.
    case 'agreement':
      return (
        <TitledPage title="routeName_tessary">
          <TessaryAgreeComponent onConfirm={pay.checkAgain} />
        </TitledPage>
      );
    case 'amount':
      return (
        <PayInput
          QRData={stage.QRData}
          qrcodeCode={stage.qrcodeCode}
          replacePayScan={pay.replacePayScan}
          onPaid={pay.forgetGivenCode}
        />
      );
  }
}

/** A slow server may take its time, and nobody should have to wait for it. */
function Checking() {
  const { t } = useLocalization();
  return (
    <View style={styles.waiting}>
      <CloseBar title={t('routeName_pay')} onClose={routeHome} />
      <Spinner color="#FFFFFF" style={styles.page} />
    </View>
  );
}

/**
 * The title is a message key, translated here, so callers pass 'routeName_pay' and not the
 * finished text.
 */
function TitledPage({ title, children }: { title: MessageKey; children: ReactNode }) {
  const { t } = useLocalization();
  return (
    <View style={styles.page}>
      <View style={styles.top}>
        <NavBar title={t(title)} onBack={routeHome} colorMode="onPrimary" />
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
