import type { ReactNode } from 'react';
import { type CreditCardRecord, isIssued } from '@/engine/store/records/cardRecords';
import { NoCardSelected } from './NoCardSelected';
import { useCardOfScreen } from './useCardOfScreen';

/**
 * A page about the selected card, which its calls name by its number. Whoever comes by a link or a push
 * may have to choose one first.
 */
export function OfSelectedCard({ children }: { children: (card: CreditCardRecord) => ReactNode }) {
  const card = useCardOfScreen();
  return card && isIssued(card) ? children(card) : <NoCardSelected />;
}
