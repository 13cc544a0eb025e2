/*
 * Puts the currency pills into the home header, tells the page layout where they lie and passes a
 * new choice on. The currency isn't written here: the choice goes to onCurrencyChange, and the
 * selection is read from the store.
 */
import { StyleSheet, View } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useToast } from '@/kit';
import { useWindowRect } from '@/kit/layout/useWindowRect';
import type { SetLayout } from '../homeLayout';
import { useIsVip } from '../vipFlagContext';
import { CurrencyPills } from './CurrencyPills';

const LOADING_TOAST_MS = 2000;

type CurrencySwitchHomeProps = {
  onCurrencyChange: (currency: Currency) => void;
  setLayout: SetLayout;
};

/** Changes the currency of the whole home tab, also for the next login. */
export function CurrencySwitchHome({ onCurrencyChange, setLayout }: CurrencySwitchHomeProps) {
  const toast = useToast();
  const isVip = useIsVip();
  const selected = useAppSelector(({ global }) => global.homeCurrency);
  // Either condition is enough: a single card counted in pirelCardLength brings the switch even
  // without the flag.
  const isOffered = useAppSelector(
    ({ global }) => Boolean(global.multiCurrencyFlag) || global.pirelCardLength > 0,
  );
  const place = useWindowRect(({ y }) => setLayout({ currencySwitchY: y }));

  const select = (currency: Currency) => {
    // A tap on the currency that is already selected ends here, with neither a toast nor a change.
    if (currency === selected) return;
    if (!appStore.getState().user.totalInfo?.[selected]) {
      toast.show({ isLoading: true, duration: LOADING_TOAST_MS });
    }
    onCurrencyChange(currency);
  };

  return (
    <View
      {...place}
      // It keeps its room while it isn't offered, so that the page stays still when it comes.
      aria-hidden={!isOffered}
      style={!isOffered && styles.absent}
    >
      <CurrencyPills isDark={isVip} onSelect={select} />
    </View>
  );
}

/**
 * Opacity changes only the looks; pointerEvents is what keeps taps from the invisible pills.
 */
const styles = StyleSheet.create({ absent: { opacity: 0, pointerEvents: 'none' } });
