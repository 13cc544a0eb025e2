/*
 * Fetches the statement periods of one card and puts them into the store, behind a hook that ties
 * the load to the card's id.
 */
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { useLoad } from '@/hooks';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post } from '@/services/requests/post';
import { fetchStatementPeriods } from './api';

/** Loads a card's statements into the store, which keeps those of the selected card alone. */
async function loadStatementPeriods(post: Post, cardId: number): Promise<void> {
  const periods = await forSameCustomer(fetchStatementPeriods(post, cardId));
  const { selCardDetail } = appStore.getState().creditCard;
  // The selection is read after the await, so an answer that arrives once another card is
  // selected, or none, is dropped.
  if (selCardDetail?.customerCardInfoId !== cardId) return;
  appStore.dispatch(creditCardSlice.actions.setLastPeriodList(periods));
}

export function useStatementPeriods(cardId: number) {
  return useLoad((post) => loadStatementPeriods(post, cardId), { key: cardId });
}
