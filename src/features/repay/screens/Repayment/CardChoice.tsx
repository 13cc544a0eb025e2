/*
 * Shows the card being repaid and, if there is more than one repayable card, lets the customer
 * pick another from a sheet. The sheet works with string values, so a picked value is turned back
 * into a card record before it goes to `onChoose`. The parent owns the choice; the state here says
 * just whether the sheet is open.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { CardListHeader } from '@/features/cards/offers/CardListHeader';
import { cardOption } from '@/features/cards/offers/cardOption';
import { useLocalization } from '@/hooks';
import { ArrowDownIcon, CheckIcon, HStack, SelectSheet } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { CardBox } from '../../components/CardBox';
import { isRepayable } from '../../repaymentRules';

type CardChoiceProps = { card: CreditCardRecord; onChoose: (card: CreditCardRecord) => void };

/**
 * Given both to the sheet as `rowHeight` and to the style of a row; the two must agree, or the
 * list reckons with another height than the one drawn.
 */
const ROW_HEIGHT = 97;

/** The card that is repaid, and the others that could be. */
export function CardChoice({ card, onChoose }: CardChoiceProps) {
  const { t } = useLocalization();
  const cardList = useAppSelector(({ creditCard }) => creditCard.creditCardList);
  const [isChoosing, setChoosing] = useState(false);
  const cards = cardList.filter(isRepayable);
  // Gives undefined for a value that matches no repayable card, for instance when the list in the
  // store has changed meanwhile. `choose` then does nothing and `renderItem` draws no row.
  const find = (value: string) => cards.find((one) => idOf(one) === value);
  const choose = (value: string) => {
    const chosen = find(value);
    if (chosen) onChoose(chosen);
  };

  // Counts the repayable cards, not the whole list: with three cards of which one is repayable
  // there is no arrow and no sheet. The current card is shown either way.
  if (cards.length <= 1) return <CardBox card={card} />;
  return (
    <>
      <CardBox card={card} onPress={() => setChoosing(true)}>
        <ArrowDownIcon width={16} color="icon-default" />
      </CardBox>
      <SelectSheet
        isOpen={isChoosing}
        onClose={() => setChoosing(false)}
        title={t('remitto_cash_sel_pay_card')}
        options={cards.map(cardOption)}
        searchPlaceholder={t('card_search')}
        value={idOf(card)}
        onChange={choose}
        rowHeight={ROW_HEIGHT}
        renderItem={({ value }, isPicked, onPress) => {
          const shown = find(value);
          return shown && <CardOption card={shown} isPicked={isPicked} onPress={onPress} />;
        }}
      />
    </>
  );
}

/**
 * `find` compares this string with the values of the options, so `cardOption` has to build its
 * value from the same id in the same form.
 */
const idOf = ({ customerCardInfoId }: CreditCardRecord) => String(customerCardInfoId);

type CardOptionProps = { card: CreditCardRecord; isPicked: boolean; onPress: () => void };

function CardOption({ card, isPicked, onPress }: CardOptionProps) {
  return (
    <DimmingPressable
      accessibilityRole="radio"
      aria-checked={isPicked}
      onPress={onPress}
      style={styles.option}
    >
      <HStack style={styles.row}>
        <CardListHeader card={card} style={styles.card} />
        {isPicked && <CheckIcon width={20} color="icon-brand" />}
      </HStack>
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  option: { justifyContent: 'center', height: ROW_HEIGHT, paddingHorizontal: 12 },
  row: { alignItems: 'center', gap: 8 },
  card: { flex: 1 },
});
