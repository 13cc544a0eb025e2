/*
 * Draws an amount of emissions on one line, the figure first and its unit after it, or a dash for
 * an amount that isn't known. The size picks one row of measures for both texts, while the weight
 * applies to the figure alone.
 */
import { StyleSheet } from 'react-native';
import type { ColorText } from '@/design/colors';
import { HStack, Text } from '@/kit';
import { isKnownAmount } from '@/kit/display/KnownAmount';

/**
 * The keys are the values that the size prop accepts, and lineHeight belongs to the figure only.
 */
const sizes = {
  md: { figure: 12, unit: 10, subscript: 8, lineHeight: 15, gap: 8 },
  lg: { figure: 28, unit: 14, subscript: 10, lineHeight: 34, gap: 16 },
};

const weights = { bold: '700', normal: '400' } as const;

type CarbonEmissionsProps = {
  /** In kilograms of CO2 equivalent. */
  value: number | string | undefined;
  size: keyof typeof sizes;
  color: ColorText;
  valueWeight?: keyof typeof weights;
};

export function CarbonEmissions({
  value,
  size,
  color,
  valueWeight = 'bold',
}: CarbonEmissionsProps) {
  const { figure, unit, subscript, lineHeight, gap } = sizes[size];
  return (
    <HStack style={[styles.baseline, { gap }]}>
      <Text
        color={color}
        fontSize={figure}
        lineHeight={lineHeight}
        fontWeight={weights[valueWeight]}
      >
        {isKnownAmount(value) ? value : '-'}
      </Text>
      <Text color={color} fontSize={unit}>
        Kg CO
        <Text color={color} fontSize={subscript}>
          2
        </Text>
        e
      </Text>
    </HStack>
  );
}

/**
 * Lets the figure and its smaller unit, 28 and 14 in the large size, stand on the same line of
 * writing.
 */
const styles = StyleSheet.create({ baseline: { alignItems: 'baseline' } });
