import type { RootState } from '@/engine/store/rootReducer';

/** An empty list of cards says that there are none only once a list has come. */
export const areCardsKnown = ({ creditCard }: Pick<RootState, 'creditCard'>) =>
  creditCard.isCardListKnown || creditCard.creditCardList.length > 0;
