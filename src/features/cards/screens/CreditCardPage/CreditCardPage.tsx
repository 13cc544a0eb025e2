/*
 * Lays out the credit page: currency tabs over a blue band, then either the spendable amount with
 * the card tiles or the reason why there are none. `useCardList` supplies separate loads for the
 * cards and for the figures, along with the shown currency and its cards. Choosing a tab leaves
 * the stored default currency alone; it is written when the customer goes on to a card or to the
 * payment guide.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useDarkHeader, useLocalization } from '@/hooks';
import {
  Box,
  HeaderButton,
  kPagepad,
  RefreshControl,
  ScrollView,
  Skeleton,
  SkeletonText,
} from '@/kit';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { CurrencySwitchTab } from '../../offers/CurrencySwitchTab';
import { useOpenCard } from '../../offers/useOpenCard';
import { Card } from './Card';
import { CreditRepayment } from './CreditRepayment';
import { EmptyCard } from './EmptyCard';
import { useCardList } from './useCardList';

/** The blue of the header goes on so far below the tabs, behind the first card. */
const BAND_BELOW_TABS = 66;

/** The customer's cards of one currency, with what can still be spent in it. */
export function CreditCardPage({ navigation }: RouteScreenProps<'Credit'>) {
  const dispatch = useAppDispatch();
  const openCard = useOpenCard();
  const { load, figures, shownCards, currency, changeCurrency } = useCardList();
  // Zero until the tabs are laid out, so the band begins 66 high and then grows with them: tabs of
  // 44 make it 110.
  const [tabsHeight, setTabsHeight] = useState(0);

  /** From here on the customer stays with the currency that is shown. */
  const keepCurrency = () => dispatch(globalSlice.actions.setDefaultCurrency(currency));
  usePaymentTips(navigation, keepCurrency);

  // Pulling down restarts both loads, but the spinner follows the cards alone, so it can stop
  // while the figures are still loading.
  const refresh = () => {
    load.refresh();
    figures.refresh();
  };

  const open = (card: CreditCardRecord) => {
    // `openCard` tells whether the card was opened. A press that only brings up a message, as on a
    // card waiting for activation, leaves the default currency as it is.
    if (openCard(card)) keepCurrency();
  };

  return (
    <ScrollView
      safeAreaBottom
      refreshControl={<RefreshControl refreshing={load.isRefreshing} onRefresh={refresh} />}
      contentContainerStyle={styles.page}
    >
      <View style={[styles.band, { height: tabsHeight + BAND_BELOW_TABS }]} />
      <View onLayout={({ nativeEvent }) => setTabsHeight(nativeEvent.layout.height)}>
        <CurrencySwitchTab tone="on-primary" onCurrencyChange={changeCurrency} />
      </View>
      <View style={styles.cards}>
        {shownCards.length > 0 ? (
          <>
            <CreditRepayment currency={currency} figures={figures} />
            {shownCards.map((card) => (
              <Card key={card.customerCardInfoId} cardInfo={card} onClick={open} showDueDate />
            ))}
          </>
        ) : (
          <NoCards load={load} navigation={navigation} />
        )}
      </View>
    </ScrollView>
  );
}

type NoCardsProps = Pick<RouteScreenProps<'Credit'>, 'navigation'> & {
  load: ReturnType<typeof useCardList>['load'];
};

/** Why there is nothing in the list. */
function NoCards({ load, navigation }: NoCardsProps) {
  // The placeholder is for a load with no earlier data. When a list known to be empty loads again,
  // `EmptyCard` stays in place instead of flickering.
  if (load.isRunning && !load.data) return <LoadingCard />;
  // Only a load that hasn't failed may be read as having no cards; otherwise a failed request
  // would tell a card holder to apply for one.
  if (!load.hasFailed) return <EmptyCard navigation={navigation} />;
  return (
    <Box card>
      <LoadFailedPage onRetry={load.refresh} />
    </Box>
  );
}

function LoadingCard() {
  return (
    <Box card style={styles.loading}>
      <Skeleton style={styles.loadingFace} />
      <SkeletonText lines={4} />
    </Box>
  );
}

/** The way to the page that explains how to pay, where the issuer has one. */
function usePaymentTips(navigation: NoCardsProps['navigation'], onOpen: () => void): void {
  const { t } = useLocalization();
  const url = useAppConfig(({ paymentGuideUrl }) => paymentGuideUrl);
  const title = t('profile_payment_guide');
  // Without a guide address the header has no button but keeps its blue background.
  useDarkHeader({
    backgroundColor: colors.brand.blue,
    right: url ? (
      <HeaderButton
        side="right"
        label={title}
        color="text-on-primary"
        onPress={() => {
          navigation.navigate('WebviewPage', { url, title });
          onOpen();
        }}
      />
    ) : undefined,
  });
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: 32 },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: colors.brand.blue,
  },
  cards: { gap: 12, paddingHorizontal: kPagepad, paddingTop: 12 },
  loading: { gap: 16 },
  loadingFace: { height: 80 },
});
