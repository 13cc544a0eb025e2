import type { ReactNode } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { useCardOfScreen } from '../useCardOfScreen';

/** A page about the card that was selected before; a link can come while there is none. */
export function OfSelectedCard({ children }: { children: (card: CreditCardRecord) => ReactNode }) {
  const card = useCardOfScreen();
  return card ? children(card) : <EmptyStatusPage type="no-card" />;
}
