import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { RootState } from '@/engine/store/rootReducer';

type Cards = Pick<RootState, 'creditCard'>;

/** An empty list of cards says that there are none only once a list has come. */
export const areCardsKnown = ({ creditCard }: Cards) =>
  creditCard.isCardListKnown || creditCard.creditCardList.length > 0;

/** Whether it is certain that the customer has no card of this kind. */
export const lacksCard = (state: Cards, isOfKind: (card: CreditCardRecord) => boolean) =>
  areCardsKnown(state) && !state.creditCard.creditCardList.some(isOfKind);
