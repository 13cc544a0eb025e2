import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import type { Currency } from '@/engine/store/records/currency';
import { globalSlice } from '@/engine/store/slices/globalSlice';

/**
 * The currency that the customer worked in when the screen opened. Another screen, such as one that a push
 * brings, may change to the other one; once this one is in front again, so is its currency.
 */
export function useCurrencyOfScreen(): Currency {
  const [currency] = useState(() => appStore.getState().global.defaultCurrency);
  useCurrencyInFront(currency);
  return currency;
}

/** Before the screen is painted, so that no figure on it stands in another currency. */
export function useCurrencyInFront(currency: Currency): void {
  const isFocused = useIsFocused();
  useLayoutEffect(() => {
    if (isFocused) appStore.dispatch(globalSlice.actions.setDefaultCurrency(currency));
  }, [isFocused, currency]);
}
