/*
 * Puts a bottom sheet over its children while the shared wallet state says that a connection is
 * under way and the screen has focus. Opening the sheet mounts an offer, which loads a link
 * together with a promised outcome; the link can then be opened in a wallet, scanned or copied. A
 * failed load or a refusal shows a retry, and that loads another offer in place of the first.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useCopy, useLoad, useLocalization } from '@/hooks';
import { BottomSheet, Center, Link, MainButton, Spinner, Text, VStack } from '@/kit';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import { QrCode } from '@/kit/display/QrCode';
import {
  type ConnectOffer,
  closeConnectView,
  disconnectWallet,
  offerWallet,
  openWalletWith,
  useWallet,
} from '@/services/wallet/wallet';

const CODE_SIDE = 200;

/**
 * Stands around screens that connect an outside wallet: above them lies the view that does it, and a
 * connection ends with them.
 */
export function WalletConnectProvider({ children }: { children: ReactNode }) {
  const { t } = useLocalization();
  const isFocused = useIsFocused();
  // React Navigation keeps covered screens mounted, so without the focus a provider further down
  // the stack would open its own sheet as well.
  const isConnecting = useWallet().isConnecting && isFocused;
  useEffect(() => {
    // One that was left open elsewhere is none of this screen's.
    void disconnectWallet();
    // The empty dependency list ties this to unmounting: losing focus closes the sheet but leaves
    // the connection alone.
    return () => void disconnectWallet();
  }, []);
  return (
    <>
      {children}
      <BottomSheet isOpen={isConnecting} onClose={closeConnectView} title={t('wallet_connect')}>
        {isConnecting && <Offer />}
      </BottomSheet>
    </>
  );
}

/** An offer that was refused makes room for a new one. */
function Offer() {
  const { data: offer, hasFailed, isRunning, refresh } = useLoad(offerWallet);
  // An old failure doesn't count while a retry runs, so the spinner takes its place.
  if (hasFailed && !isRunning) return <LoadFailedPage onRetry={refresh} />;
  // While a new offer loads, the old link is hidden too, and nobody scans a code that is about to
  // be replaced.
  if (!offer || isRunning) {
    return (
      <Center style={styles.loading}>
        <Spinner />
      </Center>
    );
  }
  // A new link is a new key, so the refusal and the missing wallet noted for the last offer are
  // forgotten.
  return <WaysToConnect key={offer.link} offer={offer} onRetry={refresh} />;
}

type WaysToConnectProps = { offer: ConnectOffer; onRetry: () => void };

function WaysToConnect({ offer: { link, outcome }, onRetry }: WaysToConnectProps) {
  const { t } = useLocalization();
  const copy = useCopy();
  const [hasNoWallet, setHasNoWallet] = useState(false);
  const isDeclined = useIsDeclined(outcome);
  if (isDeclined) {
    return (
      <VStack style={styles.ways}>
        <Text textAlign="center">{t('wallet_connect_declined')}</Text>
        <MainButton onPress={onRetry}>{t('common_retry')}</MainButton>
      </VStack>
    );
  }
  return (
    <VStack style={styles.ways}>
      <MainButton onPress={() => openWalletWith(link).catch(() => setHasNoWallet(true))}>
        {t('wallet_connect_open')}
      </MainButton>
      {hasNoWallet && <Text color="text-error">{t('wallet_connect_missing')}</Text>}
      <Text color="text-sec" textAlign="center">
        {t('wallet_connect_code')}
      </Text>
      <QrCode value={link} size={CODE_SIDE} />
      <Link onPress={() => copy(link)}>{t('wallet_copy_link')}</Link>
    </VStack>
  );
}

/**
 * False while the promise is pending and after it gives true; only an outcome of false makes it
 * true.
 */
function useIsDeclined(outcome: Promise<boolean>): boolean {
  const [isDeclined, setDeclined] = useState(false);
  const note = useEffectEvent((isTaken: boolean) => setDeclined(!isTaken));
  // The cleanup keeps an outcome that arrives late, after the offer changed or the sheet closed,
  // from being noted.
  useEffect(() => {
    let isShown = true;
    void outcome.then((isTaken) => isShown && note(isTaken));
    return () => {
      isShown = false;
    };
  }, [outcome]);
  return isDeclined;
}

const styles = StyleSheet.create({
  loading: { height: 360 },
  ways: { alignItems: 'center', gap: 16, padding: 16, paddingTop: 0 },
});
