import { useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import { currencyOf } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLoad, useRefreshOperations } from '@/hooks';
import { loadAll } from '@/services/requests/loadAll';
import { cardsToShow } from '../../offers/cardsToShow';

/**
 * The cards of the currency that the customer looks at, else those of the other one. Three currencies
 * meet here: the one chosen, the customer's default one, and that of the cards that are there to show.
 */
export function useCardList() {
  const { renewCardList, queryTotalInfo, joinVALimit } = useRefreshOperations();
  const cards = useAppSelector(({ creditCard }) => creditCard.creditCardList);
  const defaultCurrency = useAppSelector(({ global }) => global.defaultCurrency);
  const [chosen, setChosen] = useState(defaultCurrency);
  const shownCards = cardsToShow(cards, chosen);
  const currency = shownCards[0] ? currencyOf(shownCards[0]) : defaultCurrency;

  const load = useLoad(() => renewCardList(currency), { on: 'focus' });
  // Without cards nothing is shown of them, nor of their failure.
  const hasCards = shownCards.length > 0;
  const figures = useLoad(
    async () => {
      if (!hasCards) return;
      // Wanted as soon as the customer changes to it.
      const { defaultCurrency: other } = appStore.getState().global;
      if (other !== currency) void queryTotalInfo(other);
      await loadAll([queryTotalInfo(currency), joinVALimit()]);
    },
    { on: 'focus', key: hasCards ? currency : undefined },
  );

  return { load, figures, shownCards, currency, changeCurrency: setChosen };
}
