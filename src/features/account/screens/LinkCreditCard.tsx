/*
 * Lists the cards that can be linked to the account in the screen's currency, and links the one
 * that the customer confirms. The cards are read from the store, while a load started by the
 * screen renews them. Confirming sends the request and settles its outcome; only after that are
 * the account and card figures renewed, the screen left and the success told.
 */
import { StyleSheet } from 'react-native';
import { isUnblocked } from '@/engine/configuration/cardBlockFlag';
import { leaveScreen } from '@/engine/navigation/navigationRef';
import { type CreditCardRecord, isIssued } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { CardListHeader } from '@/features/cards/offers/CardListHeader';
import {
  useLoad,
  useLocalization,
  useOutcome,
  useRefreshOperations,
  useRenewedCard,
  useRequestToast,
} from '@/hooks';
import {
  Box,
  Button,
  Center,
  ChevronRightIcon,
  Container,
  FlatList,
  HStack,
  Text,
  useDialog,
  useToast,
} from '@/kit';
import { EmptyStatusPage, LoadingSkeleton } from '@/kit/display/EmptyStatus';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { useCurrencyOfScreen } from '@/money/useCurrencyOfScreen';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { linkCreditCard } from '../api';
import { LinkPicture } from '../home/featurePictures';

/**
 * All three must hold. The flag has to be the number 1, so a card that lacks it is left out.
 */
const isLinkable = (card: CreditCardRecord) =>
  isIssued(card) && card.canLinkVA === 1 && isUnblocked(card.cardBlockFlag);

/** Lets a card spend the balance of the account too. */
export function LinkCreditCard({ route }: RouteScreenProps<'LinkCreditCard'>) {
  const { t } = useLocalization();
  const { renewCardList } = useRefreshOperations();
  const currency = useCurrencyOfScreen();
  // The route's key names this very instance of the screen, which is the one to leave after
  // linking.
  const confirmLink = useLinkDialog(route.key, currency);
  // The filter stands outside the selector because it makes a new array each time; inside, every
  // change in the store would look like a change of the cards.
  const cards = useAppSelector(({ creditCard }) => creditCard.creditCardList).filter(
    (card) => card.currency === currency && isLinkable(card),
  );
  // What is known already shows meanwhile.
  const { isLoading, hasFailed, refresh } = useLoad(() => renewCardList());

  // Drawn only when the filter leaves no card. A renewal that fails behind a list with cards in it
  // therefore shows no error here.
  const renderEmpty = () => {
    // Loading is asked about first, so that nobody is told they have no card before the answer is
    // in.
    if (isLoading) return <LoadingSkeleton lines={6} />;
    return hasFailed ? <LoadFailedPage onRetry={refresh} /> : <EmptyStatusPage type="no-card" />;
  };

  return (
    <Container style={styles.page} gutter={false}>
      <FlatList
        data={cards}
        keyExtractor={({ customerCardInfoId }) => String(customerCardInfoId)}
        renderItem={({ item }) => (
          <Box card style={styles.card}>
            <HStack style={styles.row}>
              <CardListHeader card={item} style={styles.fill} />
              <Button
                variant="primary"
                size="sm"
                rightIcon={<ChevronRightIcon width={12} color="icon-on-primary" />}
                accessibilityLabel={`${t('link_card_link')}, ${item.cardProductName}`}
                onPress={() => confirmLink(item)}
              >
                {t('link_card_link')}
              </Button>
            </HStack>
          </Box>
        )}
        ListHeaderComponent={
          <Box card style={styles.card}>
            <HStack style={styles.row}>
              <Text variant="body-md" style={styles.fill}>
                {t('virtual_choose_credit_tips')}
              </Text>
              <Center style={styles.picture}>
                <LinkPicture />
              </Center>
            </HStack>
          </Box>
        }
        ListEmptyComponent={renderEmpty()}
        contentContainerStyle={styles.list}
      />
    </Container>
  );
}

/** Asks before a card is linked: it can't be undone here. */
function useLinkDialog(screenKey: string, currency: Currency) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const toast = useToast();
  const { settle } = useOutcome();
  const { refreshVACard } = useRefreshOperations();
  const renewCard = useRenewedCard();

  // Whatever `settle` throws skips the steps below, so the screen stays open and no success is
  // shown.
  const link = async (card: CreditCardRecord) => {
    // `isMade` judges by the renewed card and not by the request. A card that can't be found gives
    // undefined, which counts as not linked.
    await settle({
      send: () => linkCreditCard(post, card.cardNo, currency),
      isMade: async () => Boolean((await renewCard(card.customerCardInfoId))?.vaBinding),
    });
    // Not awaited, and its failure is dropped: the link is made by now, and a slow or failed
    // refresh must not hold back the success.
    refreshVACard().catch(() => {});
    markCardsChanged();
    leaveScreen(screenKey);
    toast.show({ description: t('link_card_success') });
  };

  // The customer sees the display number, while `link` sends the `cardNo` of the same record.
  // Since the card is held by this call, what is confirmed is what gets linked.
  return (card: CreditCardRecord) =>
    showDialog({
      title: t('va_link_confirm'),
      content: (
        <>
          <Text variant="heading-md" textAlign="center">
            {card.dispalyCardNo2}
          </Text>
          <Text variant="body-md" color="text-sec" textAlign="center">
            {t('va_apply_now_tips')}
          </Text>
        </>
      ),
      showCloseButton: true,
      buttonLayout: 'column',
      cancelVariant: 'text',
      // The request tells of its failure, and the dialog closes then too.
      onOk: () => link(card).catch(() => {}),
    });
}

/**
 * `fill` lets the card's header, or the tip, take the width that the button or the picture leaves
 * over.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { gap: 12, padding: 16 },
  card: { paddingVertical: 16 },
  row: { alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  picture: { width: 57, height: 57 },
});
