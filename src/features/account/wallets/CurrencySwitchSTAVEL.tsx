import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { radius } from '@/design/spacing';
import { routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, useRefreshOperations } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { HStack, Text, useDialog } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';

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
  const language = useMessageLanguage();
  const { showDialog } = useDialog();
  const { refreshVALimit } = useRefreshOperations();
  const options = useAppSelector(({ global }) => global.currencyOptions);
  const isOffered = useAppSelector(({ global }) => Boolean(global.multiCurrencyFlag));
  const [selected, setSelected] = useState(() => appStore.getState().global.defaultCurrency);
  const isBusy = useRef(false);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  useFocusEffect(useCallback(() => setSelected(appStore.getState().global.defaultCurrency), []));
  useEffect(() => () => clearTimeout(rest.current), []);
  if (!isOffered) return null;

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
    const isOpened = () => appStore.getState().user.isUserOpenVA[currency];
    // A link leads here past the screens that ask which accounts there are.
    if (!isOpened()) await refreshVALimit().catch(() => {});
    if (!isOpened()) {
      isBusy.current = false;
      routePush('TessaryAgree', { currency, backType: 'back' });
      return;
    }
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
    <HStack accessibilityRole="radiogroup" style={[styles.row, style]}>
      {options.map((option) => {
        const isSelected = option.ocurrency === selected;
        return (
          <DimmingPressable
            key={option.ocurrency}
            accessibilityRole="radio"
            aria-checked={isSelected}
            hitSlop={8}
            onPress={() => choose(option.ocurrency)}
            style={[styles.pill, isSelected && styles.selected]}
          >
            <Text variant="body-md" color={isSelected ? 'text-on-primary' : BLUE}>
              {option[language]}
            </Text>
          </DimmingPressable>
        );
      })}
    </HStack>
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
