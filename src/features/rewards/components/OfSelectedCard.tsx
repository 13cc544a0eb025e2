import type { ReactNode } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { NoCardSelected } from '@/features/cards/offers/NoCardSelected';
import { useCardRewards } from '../useCardRewards';

/** What a screen shows of the selected card. A link may open it before there is one. */
export function OfSelectedCard({ children }: { children: (card: CreditCardRecord) => ReactNode }) {
  const { card } = useCardRewards();
  return card ? children(card) : <NoCardSelected />;
}
