import { appStore } from '@/engine/store/appStore';
import type { Currency } from '@/engine/store/records/currency';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { homeCurrencyFor } from './homeCurrencyRules';

export type CurrencySettling = ReturnType<typeof settleCurrency>;

/**
 * Settles the home's currency by the answers of one refresh: the customer's own currency and the cards
 * come in either order, and each may change it. What the customer chooses meanwhile is newer than both,
 * until the next refresh: a home that stayed without their cards would offer them a first one.
 */
export function settleCurrency(isUnchosen: () => boolean, onChange: (currency: Currency) => void) {
  const present = () => appStore.getState().global.homeCurrency;
  let own = present();
  let settled = own;
  const isStillAsked = () => isUnchosen() && present() === settled;

  const settle = () => {
    if (!isStillAsked()) return;
    const currency = homeCurrencyFor(own, appStore.getState().creditCard.creditCardList);
    if (currency === settled) return;
    settled = currency;
    appStore.dispatch(globalSlice.actions.settleHomeCurrency(currency));
    onChange(currency);
  };

  return {
    settle,
    /** The server has said which one the customer chose last. */
    takeOwn: (currency: Currency | undefined) => {
      own = currency ?? own;
      settle();
    },
    /** All has come. The server hears of it where it has another one. */
    finish: (tell: (currency: Currency) => void) => {
      if (isStillAsked() && settled !== own) tell(settled);
    },
  };
}
