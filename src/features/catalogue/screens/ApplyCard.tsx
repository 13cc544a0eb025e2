/*
 * Shows the cards on offer below a filter. A confirmed filter goes to `useProductList`, whose load
 * decides between placeholders and the catalogue. The catalogue is then drawn as one scrolling
 * list: featured cards form a grid in its header, the others are its rows. Both parts share the
 * same two actions and one running index.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { useHeaderBack, useLocalization } from '@/hooks';
import { FlatList, HStack, Skeleton, SkeletonText, Text } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { LoadedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { productFilterGroups } from '../products/filterGroups';
import { FeaturedCardCell, MoreCardRow } from '../products/ProductCells';
import {
  type Catalogue,
  type CatalogueItem,
  columnsFor,
  hasZentheTile,
  itemKey,
} from '../products/productList';
import { SelectionFilter } from '../products/SelectionFilter';
import { useProductActions } from '../products/useProductActions';
import { useProductList } from '../products/useProductList';

/** The cards that the customer can apply for. */
export function ApplyCard({ navigation }: RouteScreenProps<'ApplyCard'>) {
  const { t } = useLocalization();
  const { products, filter, filterBy } = useProductList();
  const showZenthe = useAppConfig((config) => config.showZenthe);

  // Where nothing lies beneath, as when this is the first route, going back is impossible. The
  // tabs then take the place of this screen, so it does not stay behind them.
  useHeaderBack(() => {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.replace('TabBar');
  });

  // The filter stands outside `LoadedPage`, so it remains in reach while a list loads, and after a
  // choice that leaves no cards.
  return (
    <View style={styles.page}>
      <SelectionFilter options={productFilterGroups(t)} onConfirm={filterBy} />
      <LoadedPage load={products} placeholder={<ProductPlaceholders />}>
        {(catalogue) => (
          <ProductList
            catalogue={catalogue}
            withZenthe={hasZentheTile(catalogue, filter, showZenthe)}
          />
        )}
      </LoadedPage>
    </View>
  );
}

type ProductListProps = { catalogue: Catalogue; withZenthe: boolean };

function ProductList({ catalogue: { featured, more }, withZenthe }: ProductListProps) {
  const { t } = useLocalization();
  const columns = columnsFor(useWindowDimensions().width);
  // The order here must match the indexes given to the cells below: featured cards count from 0,
  // the others go on from `featured.length`.
  const { learnMore, apply } = useProductActions([...featured, ...more]);

  // Shaped like a catalogue item so that the same row can draw it. It is not among the products
  // handed to `useProductActions`; its index is one past their end.
  const zenthe = {
    channelCardType: 'zenthe',
    channelCardName: t('card_apply_zenthe_card_name'),
    channelCardDescribe: t('card_apply_zenthe_card_desc'),
    appLink: EXTERNAL_URLS.thirdParty.velkCardSignup,
  } as const;
  // A new array is built, which leaves `more` of the catalogue unchanged. The tile comes last.
  const rows: CatalogueItem[] = withZenthe ? [...more, zenthe] : more;
  // Tests `rows` and not `more`, so the extra tile alone is enough to avoid the empty page. The
  // hooks stand above this return because they must run on every render.
  if (featured.length === 0 && rows.length === 0) {
    return (
      <EmptyStatusPage
        type="no-card"
        intlKey="apply_list_empty_title"
        subtitleKey="apply_list_empty_desc"
      />
    );
  }

  // Cuts the featured cards into rows. Five cards in two columns give ceil(5 / 2) = 3 rows, with
  // the slices 0–2, 2–4 and 4–6; the last holds one card. In the grid, row 1 and column 1 give the
  // index 1 * 2 + 1 = 3.
  const gridRows = Array.from({ length: Math.ceil(featured.length / columns) }, (_, row) =>
    featured.slice(row * columns, (row + 1) * columns),
  );
  return (
    <FlatList
      data={rows}
      keyExtractor={itemKey}
      renderItem={({ item, index }) => (
        <MoreCardRow
          item={item}
          index={featured.length + index}
          onItemPress={learnMore}
          onApplyPress={apply}
        />
      )}
      ListHeaderComponent={
        <View style={styles.header}>
          {featured.length > 0 && <Caption>{t('apply_list_featured')}</Caption>}
          {gridRows.map((cells, row) => (
            <HStack key={cells[0]?.channelCreditCardId} style={styles.gridRow}>
              {cells.map((item, column) => (
                <FeaturedCardCell
                  key={item.channelCreditCardId}
                  item={item}
                  index={row * columns + column}
                  onItemPress={learnMore}
                  onApplyPress={apply}
                />
              ))}
            </HStack>
          ))}
          {rows.length > 0 && <Caption>{t('apply_list_more')}</Caption>}
        </View>
      }
      contentContainerStyle={styles.list}
    />
  );
}

function Caption({ children }: { children: string }) {
  return <Text variant="heading-xs">{children}</Text>;
}

const PLACEHOLDERS = 8;

/**
 * Uses the list's own style, so that gaps and padding stay the same when the cards take over.
 */
function ProductPlaceholders() {
  return (
    <View style={styles.list}>
      {Array.from({ length: PLACEHOLDERS }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike
        <HStack key={row} style={styles.placeholder}>
          <Skeleton style={styles.placeholderFace} />
          <SkeletonText lines={3} style={styles.placeholderText} />
        </HStack>
      ))}
    </View>
  );
}

/**
 * `header` repeats the gap of `list`, because the list's gap does not reach between the children
 * inside its header.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { gap: 10, padding: 16 },
  header: { gap: 10 },
  gridRow: { alignItems: 'stretch', gap: 10 },
  placeholder: { alignItems: 'center', gap: 12, paddingVertical: 8 },
  placeholderFace: { width: 90, height: 57 },
  placeholderText: { flex: 1 },
});
