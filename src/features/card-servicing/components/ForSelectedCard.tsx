import { Fragment, type ReactNode, useEffect } from 'react';
import { routeReplace } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';

type ForSelectedCardProps = { children: (card: CreditCardRecord) => ReactNode };

/**
 * Draws a page about the selected card. A link may open one before any card is selected: the
 * customer then finds their cards in its place.
 */
export function ForSelectedCard({ children }: ForSelectedCardProps) {
  const card = useAppSelector(({ creditCard }) => creditCard.selCardDetail);
  useEffect(() => {
    if (!appStore.getState().creditCard.selCardDetail) routeReplace('Credit');
  }, []);
  // Nothing of one card, no open sheet and no late answer, may reach another.
  return card ? <Fragment key={card.customerCardInfoId}>{children(card)}</Fragment> : null;
}
