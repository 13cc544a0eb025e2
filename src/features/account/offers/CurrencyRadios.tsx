import type { StyleProp, ViewStyle } from 'react-native';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { HStack, Text } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import type { TextProps } from '@/kit/text/Text';

type CurrencyRadiosProps = {
  selected: Currency;
  onSelect?: (currency: Currency) => void;
  /** How one of them looks, which differs with the ground that they stand on. */
  pillStyle: (isSelected: boolean, index: number) => StyleProp<ViewStyle>;
  textProps: (isSelected: boolean) => Pick<TextProps, 'variant' | 'color' | 'fontWeight'>;
  style?: StyleProp<ViewStyle>;
};

/** The currencies side by side, by their names in the customer's language. */
export function CurrencyRadios({
  selected,
  onSelect,
  pillStyle,
  textProps,
  style,
}: CurrencyRadiosProps) {
  const language = useMessageLanguage();
  const options = useAppSelector(({ global }) => global.currencyOptions);
  return (
    <HStack accessibilityRole="radiogroup" style={style}>
      {options.map((option, index) => {
        const isSelected = option.ocurrency === selected;
        return (
          <DimmingPressable
            key={option.ocurrency}
            accessibilityRole="radio"
            aria-checked={isSelected}
            // Not to the sides, where the other one is.
            hitSlop={{ top: 10, bottom: 10 }}
            onPress={() => onSelect?.(option.ocurrency)}
            style={pillStyle(isSelected, index)}
          >
            <Text {...textProps(isSelected)}>{option[language]}</Text>
          </DimmingPressable>
        );
      })}
    </HStack>
  );
}
