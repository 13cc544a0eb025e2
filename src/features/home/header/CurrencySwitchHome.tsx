import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { appStore } from '@/engine/store/appStore';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useRequestToast } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Text, useToast } from '@/kit';
import { useWindowRect } from '@/kit/layout/useWindowRect';
import { updateDefaultCurrency } from '../api';
import type { SetLayout } from '../homeLayout';
import { useIsVip } from '../vipFlagContext';

const LOADING_TOAST_MS = 2000;

type CurrencySwitchHomeProps = {
  onCurrencyChange: (currency: Currency) => void;
  setLayout: SetLayout;
};

/** Changes the currency of the whole home tab, also for the next login. */
export function CurrencySwitchHome({ onCurrencyChange, setLayout }: CurrencySwitchHomeProps) {
  const { post } = useRequestToast();
  const toast = useToast();
  const isVip = useIsVip();
  const lang = useMessageLanguage();
  const options = useAppSelector(({ global }) => global.currencyOptions);
  const selected = useAppSelector(({ global }) => global.homeCurrency);
  const isOffered = useAppSelector(
    ({ global }) => Boolean(global.multiCurrencyFlag) || global.pirelCardLength > 0,
  );
  const place = useWindowRect(({ y }) => setLayout({ currencySwitchY: y }));

  const select = (currency: Currency) => {
    if (currency === selected) return;
    if (!appStore.getState().user.totalInfo?.[selected]) {
      toast.show({ isLoading: true, duration: LOADING_TOAST_MS });
    }
    onCurrencyChange(currency);
    // The home stays in the chosen currency even when the server can't be told.
    updateDefaultCurrency(post, currency).catch(() => {});
  };

  return (
    <View
      {...place}
      // It keeps its room while it isn't offered, so that the page stays still when it comes.
      aria-hidden={!isOffered}
      accessibilityRole="radiogroup"
      style={[styles.track, isVip && styles.darkTrack, !isOffered && styles.absent]}
    >
      {options.map((option) => {
        const isSelected = option.ocurrency === selected;
        return (
          <Pressable
            key={option.ocurrency}
            accessibilityRole="radio"
            aria-checked={isSelected}
            hitSlop={6}
            onPress={() => select(option.ocurrency)}
            style={[styles.pill, isSelected && (isVip ? styles.lightPill : styles.bluePill)]}
          >
            <Text
              variant="caption-md-500"
              color={pillColor(isSelected, isVip)}
              fontWeight={isSelected ? '600' : '500'}
            >
              {option[lang]}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

function pillColor(isSelected: boolean, isVip: boolean) {
  if (isSelected) return isVip ? 'text-default' : 'text-on-primary';
  return isVip ? 'text-on-primary-subdued' : 'text-sec';
}

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    padding: 2,
    borderRadius: radius.full,
    backgroundColor: colors.background.white,
  },
  darkTrack: { backgroundColor: 'rgba(255,255,255,0.12)' },
  absent: { opacity: 0, pointerEvents: 'none' },
  pill: { minWidth: 46, alignItems: 'center', paddingVertical: 5, borderRadius: radius.full },
  bluePill: { backgroundColor: colors.brand.blue },
  lightPill: { backgroundColor: colors.background.white },
});
