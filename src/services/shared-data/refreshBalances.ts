import { appStore } from '@/engine/store/appStore';
import { postQuietly } from '@/services/requests/postQuietly';
import { loadCardList, loadCardTotals } from './cardData';
import { markCardsChanged } from './cardFigures';
import { loadAccountLimits } from './customerAccount';

/**
 * Brings up to date what a payment has changed, where no page is going to: the home shows it, and the
 * next payment goes by it.
 */
export function refreshBalances(): void {
  const { homeCurrency } = appStore.getState().global;
  markCardsChanged();
  loadAccountLimits(postQuietly).catch(() => {});
  loadCardList(postQuietly, () => homeCurrency).catch(() => {});
  void loadCardTotals(postQuietly, homeCurrency);
}
