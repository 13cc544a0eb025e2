/*
 * Draws a row of tabs from the store's currency options and keeps the chosen currency in its own
 * state, so the store's default stays as it is. A press on another tab moves the choice, asks for
 * the card list of that currency and tells the parent at once, without waiting for the request.
 * Unless the flag is on and the cards span more than one currency, nothing is drawn.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import { currencyOf } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useRefreshOperations } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { TabGroup, useToast } from '@/kit';

const LOADING_TOAST_MS = 1000;

type CurrencySwitchTabProps = {
  /** "on-primary" is for a dark ground. */
  tone?: 'default' | 'on-primary';
  style?: StyleProp<ViewStyle>;
  onCurrencyChange?: (currency: Currency) => void;
};

/**
 * Chooses whose currency's cards a list shows, for customers with cards in several. The home's
 * currency is another matter: nothing is changed on the server.
 */
export function CurrencySwitchTab({ tone, style, onCurrencyChange }: CurrencySwitchTabProps) {
  const toast = useToast();
  const language = useMessageLanguage();
  const { refreshData } = useRefreshOperations();
  const options = useAppSelector(({ global }) => global.currencyOptions);
  // Counts different currencies, not cards: SGD, SGD and USD give 2 and show the tabs, while two
  // SGD cards give 1 and don't.
  const isOffered = useAppSelector(
    ({ global, creditCard: { creditCardList } }) =>
      Boolean(global.multiCurrencyFlag) && new Set(creditCardList.map(currencyOf)).size > 1,
  );
  // Read once, on mount: a default that changes later doesn't move the tab.
  const [selected, setSelected] = useState(() => appStore.getState().global.defaultCurrency);
  if (!isOffered) return null;

  const select = (index: number) => {
    const currency = options[index]?.ocurrency;
    if (!currency || currency === selected) return;
    if (!appStore.getState().user.totalInfo?.[selected]) {
      toast.show({ isLoading: true, duration: LOADING_TOAST_MS });
    }
    setSelected(currency);
    void refreshData('filterCardList', currency);
    onCurrencyChange?.(currency);
  };

  // A chosen currency that isn't among the options is found at -1, which becomes 0, so the first
  // tab is marked.
  return (
    <TabGroup
      type="equal"
      tone={tone}
      tabs={options.map((option) => option[language])}
      activeIndex={Math.max(
        options.findIndex(({ ocurrency }) => ocurrency === selected),
        0,
      )}
      onTabPress={select}
      style={style}
    />
  );
}
