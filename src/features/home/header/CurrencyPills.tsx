/*
 * Dresses the currency radios in the pills of the home page and fills the selected one to suit the
 * ground behind it. The selection is read from the store and a tap goes to the caller's handler;
 * nothing here writes the currency.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { CurrencyRadios } from '@/features/account/offers/CurrencyRadios';

type CurrencyPillsProps = {
  /** On the ground of the premium theme. */
  isDark?: boolean;
  /**
   * The choice isn't stored here, so whoever passes this has to bring the new currency into the
   * store.
   */
  onSelect?: (currency: Currency) => void;
};

/** The currencies with the home's own filled, also where a guide draws them again. */
export function CurrencyPills({ isDark = false, onSelect }: CurrencyPillsProps) {
  const selected = useAppSelector(({ global }) => global.homeCurrency);
  return (
    <CurrencyRadios
      selected={selected}
      onSelect={onSelect}
      pillStyle={(isSelected) => [
        styles.pill,
        isSelected && (isDark ? styles.lightPill : styles.bluePill),
      ]}
      textProps={(isSelected) => ({
        variant: 'caption-md-500',
        color: pillColor(isSelected, isDark),
        fontWeight: isSelected ? '600' : '500',
      })}
      style={[styles.track, isDark && styles.darkTrack]}
    />
  );
}

/**
 * Has to stay in step with the fill chosen in pillStyle: the selected pill is white on the dark
 * ground and blue on the light one, so the two need opposite text colours.
 */
function pillColor(isSelected: boolean, isDark: boolean) {
  if (isSelected) return isDark ? 'text-default' : 'text-on-primary';
  return isDark ? 'text-on-primary-subdued' : 'text-sec';
}

const styles = StyleSheet.create({
  track: {
    padding: 2,
    borderRadius: radius.full,
    backgroundColor: colors.background.white,
  },
  darkTrack: { backgroundColor: 'rgba(255,255,255,0.12)' },
  pill: { minWidth: 46, alignItems: 'center', paddingVertical: 5, borderRadius: radius.full },
  bluePill: { backgroundColor: colors.brand.blue },
  lightPill: { backgroundColor: colors.background.white },
});
