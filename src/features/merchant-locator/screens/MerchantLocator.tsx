/*
 * Shows a bar of three segments above a list of merchants. The page owns the index of the selected
 * segment and hands it to SegmentedControl, which keeps no state and reports presses back. The bar
 * draws its own separators, leaving out those that would touch the highlighted segment.
 */
import { Fragment, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Box, Divider, FlatList, HStack, Text, View, VStack } from '@/kit';

/**
 * Each key is both the label to translate and the React key of its tab, so none may appear twice.
 * The position is what selected refers to.
 */
const segments: readonly MessageKey[] = ['full_payment', 'merchant_ipp', 'merchant_nearby'];

/** Holds the place of the merchants until there is a source for them. */
const merchants = [
  { name: 'Sample Merchant', address: '1 Example Street, Singapore', postalCode: '000001' },
];

export function MerchantLocator() {
  // An index into segments; the first one is selected at the start.
  const [selected, setSelected] = useState(0);
  return (
    <View style={styles.page}>
      <SegmentedControl selected={selected} onSelect={setSelected} />
      <FlatList
        data={merchants}
        keyExtractor={({ name }) => name}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <Box card style={styles.merchant}>
            <VStack style={styles.place}>
              <Text variant="subtitle-md">{item.name}</Text>
              <Text variant="body-md" color="text-sec">
                {item.address}
              </Text>
            </VStack>
            <Text variant="body-md">{item.postalCode}</Text>
          </Box>
        )}
      />
    </View>
  );
}

type SegmentedControlProps = { selected: number; onSelect: (index: number) => void };

function SegmentedControl({ selected, onSelect }: SegmentedControlProps) {
  const { t } = useLocalization();
  return (
    <HStack role="tablist" style={styles.segments}>
      {segments.map((key, index) => {
        const isSelected = index === selected;
        // A separator belongs to the segment on its right, so it has to go when that segment or
        // the one before it is selected. With the first selected, the separator before the second
        // is left out and the one before the third stays; with the middle one selected, both are
        // gone.
        const isBesideSelected = index === selected || index - 1 === selected;
        // The fragment carries the key and adds no view, so separators and tabs are direct
        // children of the row and the tabs share its width evenly.
        return (
          <Fragment key={key}>
            {index > 0 && !isBesideSelected && (
              <Divider orientation="vertical" style={styles.separator} />
            )}
            <Pressable
              role="tab"
              aria-selected={isSelected}
              style={[styles.segment, isSelected && styles.selected]}
              onPress={() => onSelect(index)}
            >
              <Text variant="body-md" color={isSelected ? 'text-on-primary' : 'text-default'}>
                {t(key)}
              </Text>
            </Pressable>
          </Fragment>
        );
      })}
    </HStack>
  );
}

/**
 * The bar clips its children to its rounded corners. Separators are 16 high in a bar of 34 and are
 * centred by alignItems, while the segments fill the full height so that the whole area can be
 * pressed.
 */
const styles = StyleSheet.create({
  page: { flex: 1, padding: 16 },
  segments: {
    height: 34,
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: radius.xs,
    backgroundColor: colors.background.white,
  },
  segment: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center' },
  selected: { borderRadius: radius.xs, backgroundColor: colors.brand.blue },
  separator: { height: 16, backgroundColor: colors.borderDivider.strong },
  list: { gap: 12, paddingTop: 16 },
  merchant: { minHeight: 100, flexDirection: 'row', alignItems: 'center', gap: 16 },
  place: { flex: 1, gap: 4 },
});
