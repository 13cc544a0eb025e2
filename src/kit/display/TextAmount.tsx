import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ColorText } from '@/design/colors';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { HStack } from '../layout/HStack';
import { Text, type TextProps } from '../text/Text';
import { type AmountOptions, amountPieces } from './amountPieces';
import { CountUpText } from './CountUpText';
import { findCurrency } from './currencyObj';

const NO_BREAK_SPACE = '\u00A0';

/** The properties of a text apply to every piece. */
export interface TextAmountProps extends Omit<AmountOptions, 'value'>, Omit<TextProps, 'children'> {
  /** One that may be unknown is for `KnownAmount`. */
  value: number | string;
  /** The alphabetic code; the user's default currency when empty. */
  currency?: string;
  /** Leaves no space between symbol and number. */
  deleteSpace?: boolean;
  hideValue?: boolean;
  leftText?: ReactNode;
  leftTextColor?: ColorText;
  /** The whole amount in one text, for places that take no row. */
  simpleStyles?: boolean;
  countUp?: boolean;
  showTextShadow?: boolean;
}

/** An amount of money: every one on the screens is drawn here. */
export function TextAmount({
  value,
  currency,
  isUpi,
  showcurrencySymbol,
  negSignBefore,
  signBit,
  large,
  currencySymbolHide,
  deleteSpace = false,
  hideValue = false,
  leftText,
  leftTextColor = 'text-default',
  simpleStyles = false,
  countUp = false,
  showTextShadow = false,
  variant,
  color,
  fontWeight = '700',
  style = showTextShadow && styles.shadow,
  ...otherTextProps
}: TextAmountProps) {
  const defaultCurrency = useAppSelector((state) => state.global.defaultCurrency);
  const shownCurrency = currency || defaultCurrency;
  const { symbol, number } = amountPieces(shownCurrency, {
    value,
    isUpi,
    showcurrencySymbol,
    negSignBefore,
    signBit,
    large,
    currencySymbolHide: currencySymbolHide && !simpleStyles,
  });
  const textProps = { ...otherTextProps, fontWeight, style: [styles.figures, style] };
  const pieceProps = {
    ...textProps,
    variant: variant ?? 'heading-sm',
    color: color ?? 'text-default',
  } as const;

  if (simpleStyles) return <Text {...pieceProps}>{symbol + NO_BREAK_SPACE + number}</Text>;

  // In two pieces for the eye, in one for the ear.
  const shownNumber = hideValue ? '****' : number;
  const accessibilityLabel = symbol === '' ? undefined : symbol + NO_BREAK_SPACE + shownNumber;

  return (
    <HStack style={styles.row}>
      {leftText ? (
        <Text {...pieceProps} color={color ?? leftTextColor}>
          {leftText}
          {NO_BREAK_SPACE}
        </Text>
      ) : null}
      {symbol !== '' && (
        <Text {...pieceProps} aria-hidden>
          {symbol + (deleteSpace ? '' : NO_BREAK_SPACE)}
        </Text>
      )}
      {countUp && !hideValue ? (
        <CountUpText
          {...textProps}
          accessibilityLabel={accessibilityLabel}
          variant={variant ?? 'heading-xxl'}
          color={color ?? 'text-on-primary'}
          end={Number(value) || 0}
          decimalPlaces={Math.max(findCurrency(shownCurrency)?.decimalPlaces ?? 0, 0)}
        />
      ) : (
        <Text {...pieceProps} accessibilityLabel={accessibilityLabel}>
          {shownNumber}
        </Text>
      )}
    </HStack>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center' },
  // Digits of one width keep amounts in line and still while they change.
  figures: { fontVariant: ['tabular-nums'] },
  shadow: {
    textShadowColor: '#CD7233',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
});
