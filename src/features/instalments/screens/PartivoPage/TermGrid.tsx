/*
 * Lays the terms out as a radio group and reports which one was pressed. TermGrid cuts the options
 * into rows, and Term draws one cell with its rates, check mark and promotion tag. The choice
 * itself is held by the parent: the selected option comes in, and an index into options goes out.
 * Options are compared by identity, so selected has to be one of the very objects in the list, not
 * a copy.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { HStack, Text, VStack } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import type { InstalmentTermOption } from '../../api';
import { BadgeFold, CheckCorner20 } from '../../icons';
import { effectiveRate, formatRate, isDiscounted, promotionTagText } from '../../offerRules';

/** Of a row. */
const places = ['left', 'middle', 'right'];
/**
 * The width of a row follows from the list of places, whose names also serve as keys of the empty
 * cells and so must differ.
 */
const PER_ROW = places.length;

type TermGridProps = {
  options: readonly InstalmentTermOption[];
  selected: InstalmentTermOption;
  onSelect: (index: number) => void;
};

/** The terms, three to a row; a single row shares the width. */
export function TermGrid({ options, selected, onSelect }: TermGridProps) {
  // Seven options give ceil(7 / 3) = 3 rows, cut at 0-3, 3-6 and 6-9; slice stops at the end, so
  // the last row holds one. No options give no rows.
  const rows = Array.from({ length: Math.ceil(options.length / PER_ROW) }, (_, row) =>
    options.slice(row * PER_ROW, (row + 1) * PER_ROW),
  );
  // With several rows, a short one is filled up with empty cells so that its terms stay as wide as
  // those above: after one term, places.slice(1) adds two. A single row gets none, so two terms
  // take half the width each. Rows are never empty, so the fallback to selected in the key just
  // satisfies the types.
  return (
    <VStack role="radiogroup" style={styles.grid}>
      {rows.map((row) => (
        <HStack key={options.indexOf(row[0] ?? selected)} style={styles.row}>
          {row.map((option) => (
            <Term
              key={options.indexOf(option)}
              option={option}
              isSelected={option === selected}
              onPress={() => onSelect(options.indexOf(option))}
            />
          ))}
          {rows.length > 1 &&
            places
              .slice(row.length)
              .map((place) => <View key={place} style={[styles.cell, styles.empty]} />)}
        </HStack>
      ))}
    </VStack>
  );
}

type TermProps = { option: InstalmentTermOption; isSelected: boolean; onPress: () => void };

function Term({ option, isSelected, onPress }: TermProps) {
  const { t } = useLocalization();
  // The tag is written in the language of the messages; an empty text means that there is none,
  // and neither the tag nor its fold is drawn.
  const tag = promotionTagText(option, useMessageLanguage());
  // A discounted term shows its feeRate struck through and then the effective rate in the link
  // colour. Without a discount the effective rate stands alone.
  return (
    <DimmingPressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.cell, isSelected && styles.selected]}
    >
      <Text variant="subtitle-sm" numberOfLines={1}>
        {`${option.term ?? ''} ${t('Partivo_months')}`}
      </Text>
      <HStack style={styles.rates}>
        {isDiscounted(option) && (
          <Text variant="body-sm" color="text-disabled" textDecorationLine="line-through">
            {formatRate(option.feeRate)}
          </Text>
        )}
        <Text variant="body-sm" color={isDiscounted(option) ? 'text-link' : 'text-ter'}>
          {formatRate(effectiveRate(option))}
        </Text>
      </HStack>
      {isSelected && <CheckCorner20 style={styles.check} />}
      {tag !== '' && (
        <View style={styles.tag}>
          <Text
            variant="caption-sm-500"
            color="text-on-primary"
            numberOfLines={1}
            style={styles.tagText}
          >
            {tag}
          </Text>
          <BadgeFold />
        </View>
      )}
    </DimmingPressable>
  );
}

/**
 * Selecting changes the border's colour and not its width, so nothing moves. Empty cells keep a
 * transparent border for the same reason. The check mark's offsets of -1 lay it over the border,
 * and the tag sticks out 9 above its cell, into the gap of 16 between rows.
 */
const styles = StyleSheet.create({
  grid: { gap: 16 },
  row: { gap: 8 },
  cell: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 4,
    paddingVertical: 12,
    borderWidth: 1,
    borderColor: colors.borderDivider.strong,
    borderRadius: radius.xxs,
  },
  empty: { borderColor: 'transparent' },
  selected: { borderColor: colors.borderDivider.primary },
  rates: { gap: 4 },
  check: { position: 'absolute', right: -1, bottom: -1 },
  tag: { position: 'absolute', top: -9, left: -5, maxWidth: '100%' },
  tagText: {
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: radius.xxxxs,
    borderBottomLeftRadius: 0,
    backgroundColor: colors.brand.blue,
  },
});
