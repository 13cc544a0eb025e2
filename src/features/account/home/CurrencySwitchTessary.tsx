/*
 * Lets the customer pick a currency and makes it the default one, provided that an account in it
 * is open. Otherwise the choice leads to the agreement screen and the default stays as it was. The
 * selected pill follows the store, so it moves only after the check has passed.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { radius } from '@/design/spacing';
import { routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { Currency } from '@/engine/store/records/currency';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useSubmit } from '@/hooks';
import { useIsAccountOpen } from '@/money/useIsAccountOpen';
import { CurrencyRadios } from '../offers/CurrencyRadios';

/**
 * Called after the store has the new currency, so the callback can already read it there. It isn't
 * called for the currency that is selected already, nor when the agreement screen opens.
 */
type CurrencySwitchTessaryProps = { onCurrencyChange: (currency: Currency) => void };

/** Switches between the accounts of customers who hold both currencies, or opens the other one. */
export function CurrencySwitchTessary({ onCurrencyChange }: CurrencySwitchTessaryProps) {
  const navigation = useNavigation();
  const findIsOpen = useIsAccountOpen();
  const selected = useAppSelector(({ global }) => global.defaultCurrency);
  const isOffered = useAppSelector(({ global }) => Boolean(global.multiCurrencyFlag));
  const { submit: choose } = useSubmit(async (currency: Currency) => {
    // Pressing the selected pill ends here, before any account lookup.
    if (currency === selected) return;
    const hasAccount = await findIsOpen(currency);
    // The lookup takes time. If the customer has moved to another screen by then, neither a new
    // route nor a changed currency should surprise them there.
    if (!navigation.isFocused()) return;
    if (!hasAccount) {
      routePush('TessaryAgree', { currency, backType: 'back' });
      return;
    }
    appStore.dispatch(globalSlice.actions.setDefaultCurrency(currency));
    onCurrencyChange(currency);
  });
  // Stands below the hooks because React needs the same hooks in each render, even when the flag
  // changes.
  if (!isOffered) return null;

  return (
    <CurrencyRadios
      selected={selected}
      onSelect={choose}
      pillStyle={(isSelected, index) => [
        styles.pill,
        isSelected && styles.selected,
        index > 0 && styles.apart,
      ]}
      textProps={(isSelected) => ({
        variant: isSelected ? 'heading-xs' : 'body-md',
        color: isSelected ? 'text-link' : '#ffffff60',
      })}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', justifyContent: 'center', height: 36 },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 75,
    borderRadius: radius.full,
    backgroundColor: '#ffffff40',
  },
  selected: { backgroundColor: '#ffffff' },
  apart: { marginLeft: '30%' },
});
