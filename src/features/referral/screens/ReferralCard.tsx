import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { useLocalization, useRequestToast } from '@/hooks';
import { Button, Center, Container, Image, Pressable, Text, useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { copyText } from '@/platform/clipboard';
import { fetchReferralQr } from '../api';

/** What a customer shows to a friend: an invite code, a QR code and the way to the application. */
export function ReferralCard({ navigation }: RouteScreenProps<'ReferralCard'>) {
  const { t } = useLocalization();
  const toast = useToast();
  const inviteCode = String(useUserInfo()?.userId ?? '');
  const imageUrl = useReferralQr();

  if (!imageUrl) {
    return (
      <Center style={styles.page}>
        <Button variant="text" loading />
      </Center>
    );
  }

  const copyCode = () => {
    const tell = () => void toast.show({ description: t('card_copy_succeeded') });
    copyText(inviteCode).then(tell, () => {});
  };
  return (
    <Container scroll contentContainerStyle={[styles.page, styles.card]}>
      <Text variant="subtitle-md">{t('myInviteCode')}</Text>
      <Pressable onPress={copyCode} hitSlop={12}>
        <Text fontSize={13} selectable>
          {inviteCode}
        </Text>
      </Pressable>
      <Image source={{ uri: imageUrl }} alt="" style={styles.qr} />
      <Button
        variant="primary"
        size="lg"
        widthFull
        onPress={() =>
          navigation.replace('WebviewPage', { url: EXTERNAL_URLS.product.appDownload })
        }
      >
        {t('downloadApp')}
      </Button>
    </Container>
  );
}

/** No other code is renewed while this one is shown. */
function useReferralQr(): string | undefined {
  const { post } = useRequestToast();
  const [imageUrl, setImageUrl] = useState<string>();

  useEffect(() => {
    stopRenewals();
    // The request has told the user of a failure.
    fetchReferralQr(post).then(setImageUrl, () => {});
    return stopRenewals;
  }, [post]);

  return imageUrl;
}

function stopRenewals(): void {
  appStore.dispatch(globalSlice.actions.clearTimers());
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { gap: 16, flex: 0, paddingVertical: 24 },
  qr: { width: 240, height: 240 },
});
