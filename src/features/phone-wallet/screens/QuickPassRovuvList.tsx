import { FlatList, Pressable, StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useLoad, useLocalization, useRequestToast } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { CardFaceImage, ChevronRightIcon, Text, useToast, VStack } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { LoadedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchWalletCards } from '../api';
import { useGPayMethods } from '../offers/useGPayMethods';
import { listWalletCards, type WalletCardItem } from '../walletCards';

const LOADING_MS = 10_000;

/** The toast of the load under way: all screens of this kind share it. */
let loadingToast: string | undefined;

/** The cards that may go into the phone's wallet. */
export function QuickPassRovuvList({ navigation }: RouteScreenProps<'QuickPass'>) {
  const { post } = useRequestToast();
  const toast = useToast();
  const language = useMessageLanguage();
  const { listTokens } = useGPayMethods();
  const { notDisplay } = useAppConfig((config) => config.mdesCardControl);

  const fetchCards = async () => {
    loadingToast ??= toast.show({ isLoading: true, duration: LOADING_MS });
    const shown = loadingToast;
    try {
      return await fetchWalletCards(post, language);
    } catch (failure) {
      console.error('[quickpass-mdesList]', failure);
      throw failure;
    } finally {
      toast.close(shown);
      if (loadingToast === shown) loadingToast = undefined;
    }
  };
  const cards = useLoad(
    async () => {
      const eligible = await fetchCards();
      return listWalletCards(eligible, await listTokens().catch(() => []), notDisplay);
    },
    { on: 'focus' },
  );

  return (
    <LoadedPage load={cards} placeholder={null}>
      {(list) =>
        list.length === 0 ? (
          <EmptyStatusPage type="no-card" intlKey="quick_pass_empty_hint" />
        ) : (
          <FlatList
            data={list}
            keyExtractor={(card) => card.cardNoEncryptV2}
            contentContainerStyle={styles.list}
            renderItem={({ item }) => (
              <CardRow
                card={item}
                onPress={() => navigation.navigate('QuickPassAddCard', { cardItem: item })}
              />
            )}
          />
        )
      }
    </LoadedPage>
  );
}

function CardRow({ card, onPress }: { card: WalletCardItem; onPress: () => void }) {
  const { t } = useLocalization();
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.row}>
      <CardFaceImage source={card.cardImage} />
      <VStack style={styles.texts}>
        <Text variant="subtitle-md" numberOfLines={2}>
          {card.cardProductName}
        </Text>
        <Text color="text-sec">{card.dispalyCardNo2}</Text>
        {card.added && (
          <Text variant="caption-md-500" color="text-link">
            {t('quick_pass_add_card_btn_gpay_already_added')}
          </Text>
        )}
      </VStack>
      {!card.added && <ChevronRightIcon width={16} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, padding: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    backgroundColor: colors.background.white,
    borderRadius: radius.xxs,
  },
  texts: { flex: 1, gap: 4 },
});
