/*
 * Draws the account's home and ties its parts together: a tile asks the entry gate for a route,
 * and the gate either goes there or opens a sheet for terms or top-up methods. Accepted terms send
 * the same kind through the gate once more. The kind of the open sheet also serves as the key of
 * the data load, so the account is read anew when a sheet opens or closes. The scroll position
 * decides the look of header and status bar.
 */
import { useHeaderHeight } from '@react-navigation/elements';
import { useNavigation } from '@react-navigation/native';
import { type ComponentRef, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { type Load, useLoad, useRefreshOperations, useStatusBarTone } from '@/hooks';
import { HeaderBackButton, kPagepad, ScrollView, VStack } from '@/kit';
import { loadAll } from '@/services/requests/loadAll';
import { isGuideDue, NewUserGuid } from '../guide/NewUserGuid';
import { AccountBalance } from '../home/AccountBalance';
import { AgreementSheet } from '../home/AgreementSheet';
import { CurrencySwitchTessary } from '../home/CurrencySwitchTessary';
import { Features } from '../home/Features';
import { RecentTransactions } from '../home/RecentTransactions';
import { TopBackground } from '../home/TopBackground';
import { useEntryGate } from '../home/useEntryGate';
import { TopUpMethodSheet } from '../top-up/TopUpMethodSheet';

/** The home of the stored-value account: what it holds, and everything that it can do. */
export function TessaryIndex() {
  const headerHeight = useHeaderHeight();
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  // This ref and the next are handed to the tiles and to the newcomer's guide, so both must get
  // the same objects for the guide to find the rows.
  const topUpRow = useRef<View>(null);
  const repaymentRow = useRef<View>(null);
  // Offsets below 5 count as the top. The scroll to 1 after a change of currency therefore leaves
  // the header clear.
  const [isAtTop, setAtTop] = useState(true);
  const isGuideOpen = useAppSelector(({ global }) => isGuideDue(global));
  // The second argument of goToRoute is false when a tile is pressed and true when the sheet
  // reports its terms as accepted.
  const { goToRoute, sheetKind, closeSheet, methodSheetProps } = useEntryGate();
  useHeaderOver(isAtTop);
  const account = useFreshAccount(sheetKind);

  return (
    <View style={styles.page}>
      <ScrollView
        ref={scrollView}
        safeAreaBottom
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setAtTop(nativeEvent.contentOffset.y < 5)}
      >
        <VStack style={[styles.top, { paddingTop: headerHeight + 10 }]}>
          <TopBackground />
          <CurrencySwitchTessary
            onCurrencyChange={() => scrollView.current?.scrollTo({ y: 1, animated: true })}
          />
          <AccountBalance load={account} />
        </VStack>
        <VStack style={styles.sections}>
          <Features
            goToRoute={(kind, gateways) => goToRoute(kind, false, gateways)}
            topUpRowRef={topUpRow}
            repaymentRowRef={repaymentRow}
          />
          <RecentTransactions />
        </VStack>
      </ScrollView>
      <AgreementSheet
        kind={sheetKind}
        onClose={closeSheet}
        onAccepted={(kind) => goToRoute(kind, true)}
      />
      <TopUpMethodSheet {...methodSheetProps} />
      {isGuideOpen && <NewUserGuid open topUpRowRef={topUpRow} repaymentRowRef={repaymentRow} />}
    </View>
  );
}

/** The header lies over the page: clear on the dark sky, white over what is scrolled below it. */
function useHeaderOver(isAtTop: boolean): void {
  const navigation = useNavigation();
  useStatusBarTone(isAtTop);
  // A layout effect sets the options before the screen is painted, so the header does not show a
  // frame in the old colours.
  useLayoutEffect(() => {
    // When there is nothing to go back to, for instance if this is the first route, the tab bar is
    // opened instead.
    const goBack = () => {
      if (navigation.canGoBack()) navigation.goBack();
      else routeNavigate('TabBar');
    };
    navigation.setOptions({
      headerTransparent: true,
      headerStyle: { backgroundColor: isAtTop ? 'transparent' : colors.background.white },
      headerTintColor: isAtTop ? colors.text.onPrimary : '#000',
      headerLeft: () => (
        <HeaderBackButton color={isAtTop ? 'icon-on-primary' : undefined} onPress={goBack} />
      ),
    });
  }, [navigation, isAtTop]);
}

/** Loads what the account's home reads at every visit, and whenever terms were asked for. */
function useFreshAccount(sheetKind: number | undefined): Load<void> {
  const { refreshData, refreshVACard, refreshVALimit, joinData, joinVACard, joinVALimit } =
    useRefreshOperations();

  return useLoad(
    () => {
      // Read from the store when the load runs, not when the page renders, so the choice below
      // rests on the current state.
      const { SGD, USD } = appStore.getState().user.virtualAccountInfo;
      // Undefined means that nothing is known yet of that currency. One known currency is enough
      // for the refresh below; the joining branch needs both to be unknown.
      if (SGD === undefined && USD === undefined) {
        // Right after a sign-in the home is asking for all of it.
        return loadAll([
          joinData('tradeChannel'),
          joinData('userAgreement'),
          joinVACard(),
          joinVALimit(),
        ]);
      }
      return loadAll([
        refreshData('tradeChannel'),
        refreshData('userAgreement'),
        refreshVACard(),
        refreshVALimit(),
      ]);
    },
    { on: 'focus', key: sheetKind },
  );
}

/**
 * The header is transparent and takes no room of its own, so the top padding is missing here and
 * is added in the page from the header's height.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.default },
  top: { alignItems: 'center', gap: 8, paddingBottom: 16 },
  sections: { gap: 20, paddingHorizontal: kPagepad, paddingBottom: 24 },
});
