/*
 * Lists the customer's eligible cards and opens the add screen for the one that is tapped. A load
 * fetches the cards from the server, then the tokens from the phone's wallet, and
 * `listWalletCards` joins the two and drops the cards that the app configuration hides. The joined
 * item is passed on whole as the route param, so the next screen shows the same `added` state as
 * the row.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { CardListHeader } from '@/features/cards/offers/CardListHeader';
import { useLoad, useLoadingToast, useLocalization, useRequestToast } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { ChevronRightIcon, FlatList, Text } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { cardSurface } from '@/kit/layout/cardSurface';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchWalletCards } from '../api';
import { useGPayMethods } from '../offers/useGPayMethods';
import { listWalletCards, type WalletCardItem } from '../walletCards';

/** The cards that may go into the phone's wallet. */
export function QuickPassRovuvList({ navigation }: RouteScreenProps<'QuickPass'>) {
  const { post } = useRequestToast();
  const showLoading = useLoadingToast();
  const language = useMessageLanguage();
  const { listTokens } = useGPayMethods();
  const { notDisplay } = useAppConfig((config) => config.mdesCardControl);

  // Logs a failure and throws it again, so that the load fails too. Swallowing it would hand
  // `undefined` to `listWalletCards`, which maps over the cards.
  const fetchCards = async () => {
    try {
      // The `await` matters: without it the promise would leave the `try` before it settles, and a
      // rejection would skip the log.
      return await showLoading(() => fetchWalletCards(post, language));
    } catch (failure) {
      console.error('[quickpass-mdesList]', failure);
      throw failure;
    }
  };
  // Tied to focus, so that coming back from the add screen can show a card as added.
  const cards = useLoad(
    async () => {
      const eligible = await fetchCards();
      // A wallet that can't list its tokens counts as an empty one: the cards still appear, each
      // as not yet added, and those with a hidden code are left out.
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

/**
 * An added card trades its chevron for a caption but can still be pressed; the add screen then
 * shows its notice instead of the button.
 */
function CardRow({ card, onPress }: { card: WalletCardItem; onPress: () => void }) {
  const { t } = useLocalization();
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.row}>
      <CardListHeader card={card} style={styles.card}>
        {card.added && (
          <Text variant="caption-md-500" color="text-link">
            {t('quick_pass_add_card_btn_gpay_already_added')}
          </Text>
        )}
      </CardListHeader>
      {!card.added && <ChevronRightIcon width={20} color="icon-default" />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, padding: 16 },
  row: { ...cardSurface, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  card: { flex: 1 },
});
