/*
 * Offers the currencies as radio pills and moves the selection just after a check, a confirmation
 * and the parent's consent. `choose` takes a lock, asks whether an account is open in that
 * currency and shows the dialog; `change` then calls the parent and frees the lock after a pause.
 * Ways out that never reach `change` have to free the lock themselves, or the switch would stay
 * dead.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { radius } from '@/design/spacing';
import { routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, useOutcome, useVisit } from '@/hooks';
import { useDialog } from '@/kit';
import { useIsAccountOpen } from '@/money/useIsAccountOpen';
import { CurrencyRadios } from '../offers/CurrencyRadios';

const BLUE = '#275DFF';
/** A second switch on the heels of the first could confuse where tokens on their way go. */
const REST_MS = 1500;

type CurrencySwitchSTAVELProps = {
  /** Resolves with whether the tokens go to the account of this currency now. */
  onCurrencyChange: (currency: Currency) => Promise<boolean>;
  style?: StyleProp<ViewStyle>;
};

/** Chooses the account that tokens go to, for customers who hold both currencies. */
export function CurrencySwitchSTAVEL({ onCurrencyChange, style }: CurrencySwitchSTAVELProps) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const { tellFailure } = useOutcome();
  const navigation = useNavigation();
  const findIsOpen = useIsAccountOpen();
  const isOffered = useAppSelector(({ global }) => Boolean(global.multiCurrencyFlag));
  // A copy taken from the store and not a subscription, so the pill does not move by itself when
  // the default currency changes. `useVisit` below takes it afresh on entering.
  const [selected, setSelected] = useState(() => appStore.getState().global.defaultCurrency);
  // A ref and not state, because a second tap can come before the next render and must already
  // find the lock set.
  const isBusy = useRef(false);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  useVisit({ enter: () => setSelected(appStore.getState().global.defaultCurrency) });
  // Stops a pause that is still running when the component goes away.
  useEffect(() => () => clearTimeout(rest.current), []);
  if (!isOffered) return null;

  // The selection moves just when the parent resolves with true. The pause begins when the call
  // settles, whether it succeeded, was declined or threw: a call of 400 ms keeps the switch locked
  // for 400 + 1500 = 1900 ms after the confirmation.
  const change = async (currency: Currency) => {
    try {
      if (await onCurrencyChange(currency)) setSelected(currency);
    } finally {
      rest.current = setTimeout(() => {
        isBusy.current = false;
      }, REST_MS);
    }
  };

  const choose = async (currency: Currency) => {
    if (isBusy.current || currency === selected) return;
    isBusy.current = true;
    // Three results are possible: true, false, or undefined when the check failed, since the catch
    // handler returns nothing.
    const hasAccount = await findIsOpen(currency).catch((failure) => {
      if (navigation.isFocused()) tellFailure(failure);
    });
    // The check takes time, and the customer may have left the screen meanwhile; a dialog would
    // then appear over another one.
    if (!hasAccount || !navigation.isFocused()) {
      isBusy.current = false;
      // The strict comparison keeps a failed check, already reported above, from being taken for a
      // missing account and leading to the agreement screen.
      if (hasAccount === false && navigation.isFocused())
        routePush('TessaryAgree', { currency, backType: 'back' });
      return;
    }
    // Tells `onGone` how the dialog ended. After a confirmation the lock must outlast the dialog,
    // because `change` is still running and frees it later; after a cancellation nothing else
    // would free it. This relies on `onOk` running before `onGone`.
    let isConfirmed = false;
    showDialog({
      content: t('stavel_second_confirm_tip', { currency }),
      onOk: () => {
        isConfirmed = true;
        void change(currency);
      },
      onGone: () => {
        if (!isConfirmed) isBusy.current = false;
      },
    });
  };

  return (
    <CurrencyRadios
      selected={selected}
      onSelect={choose}
      pillStyle={(isSelected) => [styles.pill, isSelected && styles.selected]}
      textProps={(isSelected) => ({
        variant: 'body-md',
        color: isSelected ? 'text-on-primary' : BLUE,
      })}
      style={[styles.row, style]}
    />
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'center', gap: 12 },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 72,
    height: 32,
    paddingHorizontal: 16,
    borderRadius: radius.full,
  },
  selected: { backgroundColor: BLUE },
});
