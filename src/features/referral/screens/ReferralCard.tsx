/*
 * Shows the invite code, a QR picture and a download button once the picture's address has loaded.
 * The load makes sure that the account number is in the store, then asks the server for the code
 * of that account. While the screen is mounted, the hook also keeps the timers held in the global
 * slice cleared.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { useCopy, useLoad, useLocalization, useRefreshOperations } from '@/hooks';
import { Button, Center, Container, Image, MainButton, Pressable, Text } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchReferralQr } from '../api';

/** What a customer shows to a friend: an invite code, a QR code and the way to the application. */
export function ReferralCard({ navigation }: RouteScreenProps<'ReferralCard'>) {
  const { t } = useLocalization();
  const copy = useCopy();
  // Falls back to an empty string, since String(undefined) would show the word "undefined" as the
  // code.
  const inviteCode = String(useUserInfo()?.userId ?? '');
  const qr = useReferralQr();

  const placeholder = (
    <Center style={styles.page}>
      <Button variant="text" loading />
    </Center>
  );
  // The children are drawn with the address that the load returned. The download button replaces
  // this screen in the stack, so going back from the web page does not return here.
  return (
    <LoadedPage load={qr} placeholder={placeholder}>
      {(imageUrl) => (
        <Container scroll contentContainerStyle={[styles.page, styles.card]}>
          <Text variant="subtitle-md">{t('myInviteCode')}</Text>
          <Pressable onPress={() => copy(inviteCode)} hitSlop={15}>
            <Text fontSize={13} selectable>
              {inviteCode}
            </Text>
          </Pressable>
          <Image source={{ uri: imageUrl }} alt="" style={styles.qr} />
          <MainButton
            onPress={() =>
              navigation.replace('WebviewPage', { url: EXTERNAL_URLS.product.appDownload })
            }
          >
            {t('downloadApp')}
          </MainButton>
        </Container>
      )}
    </LoadedPage>
  );
}

/** No other code is renewed while this one is shown. */
function useReferralQr() {
  const { joinVACard } = useRefreshOperations();

  // Runs once on mount and once more on unmount, so timers that were started in between are
  // cleared too.
  useEffect(() => {
    stopRenewals();
    return stopRenewals;
  }, []);

  return useLoad(async (post) => {
    // A link may open the screen before anything else has asked for the account that the code is of.
    if (!getAccountNumber()) await joinVACard();
    // The number is read again after the wait. A value kept from before joinVACard would still be
    // undefined.
    const imageUrl = await fetchReferralQr(post, getAccountNumber());
    // An empty address fails the load, so the page doesn't try to draw a picture without a source.
    if (!imageUrl) throw new Error('The answer has no referral code');
    return imageUrl;
  });
}

/**
 * Reads the store at the moment of the call and not through a selector, so it is current even
 * after an await. It gives undefined when the default currency has no account record.
 */
function getAccountNumber() {
  const { user, global } = appStore.getState();
  return user.VACardInfo[global.defaultCurrency]?.cardNumber;
}

function stopRenewals(): void {
  appStore.dispatch(globalSlice.actions.clearTimers());
}

/**
 * The card style comes second in the list, so its flex of 0 overrides the 1 of the page and the
 * content takes its own height.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { gap: 16, flex: 0, paddingVertical: 24 },
  qr: { width: 240, height: 240 },
});
