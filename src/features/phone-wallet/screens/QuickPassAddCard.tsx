/*
 * Draws one card at full width with its product name and number, and under them either a notice
 * that it has been added or the button that adds it. The card arrives whole in the route params,
 * put there by the list, so this screen fetches no card data for itself. `cardItem.added` decides
 * which of the two is mounted, and only the button calls the provisioning hook.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/hooks';
import { Container, Divider, HStack, Image, Text, VStack } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import type { WalletCardItem } from '../walletCards';
import { useWalletProvisioning } from './useWalletProvisioning';

/** One card, and the way into the phone's wallet. */
export function QuickPassAddCard({ route }: RouteScreenProps<'QuickPassAddCard'>) {
  const { cardItem } = route.params;
  // The picture is as wide as the window and two thirds as high: a window 390 wide gives a box of
  // 390 by 260, and `contain` fits the whole image inside it.
  const { width } = useWindowDimensions();
  return (
    <Container scroll gutter={false} contentContainerStyle={styles.page}>
      <Image
        source={{ uri: cardItem.cardImage }}
        resizeMode="contain"
        style={{ width, height: (width * 2) / 3 }}
      />
      <VStack style={styles.texts}>
        <Text variant="heading-xs" textAlign="center">
          {cardItem.cardProductName}
        </Text>
        <Text color="text-sec" textAlign="center">
          {cardItem.dispalyCardNo2}
        </Text>
      </VStack>
      {cardItem.added ? <AddedRow /> : <AddButton card={cardItem} />}
    </Container>
  );
}

function AddedRow() {
  const { t } = useLocalization();
  return (
    <HStack style={styles.added}>
      <Text variant="subtitle-md">{t('quick_pass_google_pay')}</Text>
      <Divider orientation="vertical" style={styles.divider} />
      <Text color="text-sec">{t('quick_pass_add_card_btn_gpay_already_added')}</Text>
    </HStack>
  );
}

function AddButton({ card }: { card: WalletCardItem }) {
  const { t } = useLocalization();
  // Called here and not in the screen because a hook may not be called conditionally: leaving this
  // component unmounted is what keeps a card that was already added from being prepared.
  const add = useWalletProvisioning(card);
  return (
    <DimmingPressable accessibilityRole="button" onPress={add} style={styles.button}>
      <Text color="#FFFFFF">{t('quick_pass_add_card_btn_gpay').trim()}</Text>
      <Text variant="subtitle-md" color="#FFFFFF">
        {t('quick_pass_google_pay')}
      </Text>
    </DimmingPressable>
  );
}

/**
 * The button's radius is half its height, 24 of 48, which makes its ends fully round.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 24, paddingBottom: 24 },
  texts: { gap: 4, paddingHorizontal: 16 },
  added: { alignItems: 'center', gap: 12 },
  divider: { height: 16 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 48,
    paddingHorizontal: 32,
    borderRadius: 24,
    backgroundColor: colors.text.default,
  },
});
