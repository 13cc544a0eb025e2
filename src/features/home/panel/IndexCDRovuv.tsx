/*
 * Fills the cards face with a total due and a scrolling list of rows, or with the ways to a first
 * card when the list is empty. The cards to show come from the parent, while the total and the
 * full list are read from the store. Names make a round trip: a row reports how its name was
 * broken into lines, and the name hook uses that report for the card.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import type { Currency, ServerAmount } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useOpenCard } from '@/features/cards/offers/useOpenCard';
import { useLocalization } from '@/hooks';
import { ScrollView, Text } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { repaymentInfoOf } from '@/services/shared-data/cardData';
import type { SetLayout } from '../homeLayout';
import { CD, homeContentWidth } from '../homeMetrics';
import { CardRow } from './CardRow';
import { NoCards } from './NoCards';
import { useFittedNames } from './useFittedNames';

type IndexCDRovuvProps = {
  /** The cards to show: one while the panel is collapsed. */
  cardList: readonly CreditCardRecord[];
  setLayout: SetLayout;
};

/** The cards of the home currency with what is due on them. */
export function IndexCDRovuv({ cardList, setLayout }: IndexCDRovuvProps) {
  const width = homeContentWidth(useWindowDimensions().width);
  const openCard = useOpenCard();
  // The full list, not cardList, goes to the name hook, so its input does not shrink when the
  // panel collapses to one card.
  const creditCardListHome = useAppSelector(({ creditCard }) => creditCard.creditCardListHome);
  // Other screens may have asked for the summary of the other currency.
  const due = useAppSelector(
    ({ creditCard, global }) =>
      repaymentInfoOf(creditCard.allRovuvData, global.homeCurrency)?.balanceDueCount,
  );
  const { nameOf, fitName } = useFittedNames(creditCardListHome, width);
  const [firstCard] = cardList;

  // An empty list leaves firstCard undefined. This return has to stay below the hooks, since React
  // needs them to run in the same order on every render.
  if (!firstCard) {
    return (
      <View style={styles.noCards}>
        <NoCards setLayout={setLayout} />
      </View>
    );
  }

  // The total takes its currency from the first card, which the check above guarantees. It stands
  // outside the ScrollView and so stays in place while the rows scroll.
  return (
    <>
      <CardsDue value={due} currency={currencyOf(firstCard)} />
      <ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false} style={styles.rows}>
        {cardList.map((card) => (
          <CardRow
            key={card.customerCardInfoId}
            card={card}
            name={nameOf(card)}
            onNameLines={(lines) => fitName(card, lines)}
            onPress={() => openCard(card)}
            width={width}
          />
        ))}
      </ScrollView>
    </>
  );
}

/**
 * The value is undefined while there is no repayment information for the home currency.
 */
type CardsDueProps = { value: ServerAmount | undefined; currency: Currency };

export function CardsDue({ value, currency }: CardsDueProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.summary}>
      <Text variant="caption-md-400" color="text-on-primary">
        {t('homestatement_amount')}
      </Text>
      <KnownAmount value={value} currency={currency} variant="heading-md" color="text-on-primary" />
    </View>
  );
}

/**
 * The rows get at most maxVisibleRovuv times the row height; cards beyond that are reached by
 * scrolling.
 */
const styles = StyleSheet.create({
  noCards: { paddingTop: CD.nocardY },
  summary: {
    height: 58,
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: 'rgba(255,255,255,0.3)',
  },
  rows: { maxHeight: CD.maxVisibleRovuv * CD.cardItemH },
});
