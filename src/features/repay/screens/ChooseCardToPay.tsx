/*
 * Lists the cards of one currency with their dues and hands the pressed one on to the repayment
 * screen. The store holds the cards and the totals, while the screen keeps only the chosen tab.
 * Loading fills the store rather than returning data, so the list is drawn from the selector and
 * the load serves just for its progress and failure. A press selects the card in the store before
 * it navigates, since the next screen gets no parameters.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { appStore } from '@/engine/store/appStore';
import { type CreditCardRecord, currencyOf, isIssued } from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { CardListHeader } from '@/features/cards/offers/CardListHeader';
import { CurrencySwitchTab } from '@/features/cards/offers/CurrencySwitchTab';
import { cardsToShow } from '@/features/cards/offers/cardsToShow';
import { useLoad, useLocalization, useRefreshOperations } from '@/hooks';
import { Box, Divider, HStack, kPagepad, RefreshControl, ScrollView, Text, VStack } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { TextTime } from '@/kit/display/TextTime';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { repaymentInfoOf } from '@/services/shared-data/cardData';
import { readAmount } from '../repaymentRules';

/** The customer's cards with what is due on each, to choose the one to repay. */
export function ChooseCardToPay({ navigation }: RouteScreenProps<'ChooseCardToPay'>) {
  const { setCreditCardDetail } = useRefreshOperations();
  const cardList = useAppSelector(({ creditCard }) => creditCard.creditCardList);
  // The default currency is read once, for the first tab. Following the store instead could move
  // the customer to another tab when the cards are renewed.
  const [currency, setCurrency] = useState(() => appStore.getState().global.defaultCurrency);
  const cards = cardsToShow(cardList, currency);

  const load = useCards();
  // Navigation doesn't wait for the promise, so slow or failed totals don't hold the customer
  // here.
  const repay = (card: CreditCardRecord) => {
    // The card is selected at once; the request tells of its totals if they fail.
    setCreditCardDetail(card).catch(() => {});
    navigation.navigate('Repayment');
  };

  // The summary takes the first card just for its currency; its figures cover more than that card.
  return (
    <>
      <CurrencySwitchTab onCurrencyChange={setCurrency} style={styles.tabs} />
      <ScrollView
        refreshControl={<RefreshControl refreshing={load.isRefreshing} onRefresh={load.refresh} />}
        safeAreaBottom
        contentContainerStyle={styles.page}
      >
        <LoadedPage load={load}>
          {() =>
            cards[0] ? (
              <>
                <Summary card={cards[0]} />
                {cards.map((card) => (
                  <CardDue key={card.customerCardInfoId} card={card} onPress={() => repay(card)} />
                ))}
              </>
            ) : (
              <EmptyStatusPage type="no-card" intlKey="card_no_credit_card_yet" />
            )
          }
        </LoadedPage>
      </ScrollView>
    </>
  );
}

/** The cards that are known show at once; only a refresh asks for them again. */
function useCards() {
  const { renewCardList } = useRefreshOperations();
  // A ref outlasts renders without causing one, which suits a flag that only the next load reads.
  const isRefresh = useRef(false);
  // With three cards in the store the first load sends nothing and sets the flag, so the next pull
  // asks the server. If a request throws, the flag stays as it was, and an empty list still leads
  // to a new request.
  return useLoad(async () => {
    // Read from the store at the time of the call, so a later load doesn't judge by the list of an
    // earlier render.
    const isKnown = appStore.getState().creditCard.creditCardList.length > 0;
    if (isRefresh.current || !isKnown) await renewCardList();
    isRefresh.current = true;
  });
}

/** What is due on all cards of the currency that is shown. */
function Summary({ card }: { card: CreditCardRecord }) {
  const { t } = useLocalization();
  const currency = currencyOf(card);
  // Totals may be missing for a currency. Then readAmount gives 0 and the date stays away, as it
  // does for 0.00 and for a text that can't be read, since NaN is not above 0.
  const due = useAppSelector(({ creditCard }) =>
    repaymentInfoOf(creditCard.allRovuvData, currency),
  );
  return (
    <Box card style={styles.box}>
      <HStack style={styles.figures}>
        <Figure
          label={t('repayment_total_balance_due')}
          value={due?.balanceDueCount}
          currency={currency}
        />
        {readAmount(due?.balanceDueCount) > 0 && (
          <TextTime
            value={due?.paymentDueDate}
            leftText={`${t('statement_date')} `}
            variant="body-sm"
            color="text-sec"
            textAlign="right"
            style={styles.date}
          />
        )}
      </HStack>
      <Divider />
      <Figure
        label={t('repayment_total_minimmum_due')}
        value={due?.miniumumPaymentDueCount}
        currency={currency}
      />
    </Box>
  );
}

/**
 * A card that isn't issued is still listed with its figures but can't be pressed. The two amounts
 * are those that amountOptionsOf offers as duePay and miniPay.
 */
function CardDue({ card, onPress }: { card: CreditCardRecord; onPress: () => void }) {
  const { t } = useLocalization();
  const currency = currencyOf(card);
  return (
    <DimmingPressable disabled={!isIssued(card)} onPress={onPress}>
      <Box card style={styles.box}>
        <CardListHeader card={card} />
        <Divider />
        <HStack style={styles.figures}>
          <Figure
            label={t('card_balance_due')}
            value={card.statementDueAmount}
            currency={currency}
          />
          <Figure label={t('repayment_mini_due')} value={card.totalDueAmount} currency={currency} />
        </HStack>
      </Box>
    </DimmingPressable>
  );
}

type FigureProps = { label: string; value: ServerAmount | undefined; currency: string };

function Figure({ label, value, currency }: FigureProps) {
  return (
    <VStack style={styles.figure}>
      <Text variant="body-sm" color="text-sec">
        {label}
      </Text>
      <KnownAmount value={value} currency={currency} variant="subtitle-md" />
    </VStack>
  );
}

/**
 * The content grows to the height of the scroll view, which gives the empty page room to fill.
 */
const styles = StyleSheet.create({
  tabs: { backgroundColor: colors.background.white },
  page: { flexGrow: 1, gap: 12, paddingHorizontal: kPagepad, paddingVertical: 16 },
  box: { gap: 12, paddingVertical: 16 },
  figures: { alignItems: 'flex-start', gap: 12 },
  figure: { flex: 1, gap: 4 },
  date: { flexShrink: 1 },
});
