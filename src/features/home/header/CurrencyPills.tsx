import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Text } from '@/kit';

type CurrencyPillsProps = {
  /** On the ground of the premium theme. */
  isDark?: boolean;
  onSelect?: (currency: Currency) => void;
};

/** The currencies with the home's own filled, also where a guide draws them again. */
export function CurrencyPills({ isDark = false, onSelect }: CurrencyPillsProps) {
  const lang = useMessageLanguage();
  const options = useAppSelector(({ global }) => global.currencyOptions);
  const selected = useAppSelector(({ global }) => global.homeCurrency);
  return (
    <View accessibilityRole="radiogroup" style={[styles.track, isDark && styles.darkTrack]}>
      {options.map((option) => {
        const isSelected = option.ocurrency === selected;
        return (
          <Pressable
            key={option.ocurrency}
            accessibilityRole="radio"
            aria-checked={isSelected}
            hitSlop={6}
            onPress={() => onSelect?.(option.ocurrency)}
            style={[styles.pill, isSelected && (isDark ? styles.lightPill : styles.bluePill)]}
          >
            <Text
              variant="caption-md-500"
              color={pillColor(isSelected, isDark)}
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

function pillColor(isSelected: boolean, isDark: boolean) {
  if (isSelected) return isDark ? 'text-default' : 'text-on-primary';
  return isDark ? 'text-on-primary-subdued' : 'text-sec';
}

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    padding: 2,
    borderRadius: radius.full,
    backgroundColor: colors.background.white,
  },
  darkTrack: { backgroundColor: 'rgba(255,255,255,0.12)' },
  pill: { minWidth: 46, alignItems: 'center', paddingVertical: 5, borderRadius: radius.full },
  bluePill: { backgroundColor: colors.brand.blue },
  lightPill: { backgroundColor: colors.background.white },
});
