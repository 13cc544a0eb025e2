/*
 * Joins the home's data, its measured layout and its guides into one scrolling page.
 * useHomeRefresh supplies the loading states and handlers that the header, panel and quick entries
 * receive as props, while useHomeStore keeps derived store values current. One layout object takes
 * in positions from those sections and is handed to the guide layer drawn over the scroll view.
 * The guides are worked out from the refresh result and that layout; their activeId then decides
 * whether the enroll dialog is open and whether a change of content size leads to measuring again.
 */
import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { HomeEnrollTip } from '@/features/three-ds/offers/HomeEnrollTip';
import { setHomeScrollY } from '@/features/three-ds/offers/homeBellAnchor';
import { useStatusBarTone } from '@/hooks';
import { RefreshControl, ScrollView } from '@/kit';
import { MovesContext, useWindowRect } from '@/kit/layout/useWindowRect';
import { useImpressionScope } from '@/tracking/useImpressionScope';
import { usePageView } from '@/tracking/usePageView';
import { CardCampaignBanner, PremiumBanner } from '../banners/CampaignBanners';
import { HomeGuideLayer } from '../guides/HomeGuideLayer';
import { soughtEntry } from '../guides/soughtEntry';
import { ThreeDSEnrollDialog } from '../guides/ThreeDSEnrollDialog';
import { useBioLoginInvitation } from '../guides/useBioLoginInvitation';
import { useHomeGuideInputs } from '../guides/useHomeGuideInputs';
import { useHomeGuides } from '../guides/useHomeGuides';
import { HelpBubble } from '../HelpBubble';
import { HomeBackdrop } from '../HomeBackdrop';
import { IndexHeader } from '../header/IndexHeader';
import { createHomeLayout } from '../homeLayout';
import { CD, HOME_GUTTER } from '../homeMetrics';
import { BannerComponent } from '../offers/BannerComponent';
import { trackHome } from '../offers/trackHome';
import { IndexCD } from '../panel/IndexCD';
import { IndexQuickEntry } from '../quick-entries/IndexQuickEntry';
import { useHomeRefresh } from '../useHomeRefresh';
import { useHomeStore } from '../useHomeStore';
import { useThreeDSEnrollment } from '../useThreeDSEnrollment';
import { vipFlagContext } from '../vipFlagContext';

const PREMIUM_GROUND = '#0F0E1C';

/** The tab that opens after every sign-in: what the customer has, owes and can do. */
export function HomePage() {
  const vipFlag = useAppSelector(({ creditCard }) => creditCard.vipFlag);
  const isVip = vipFlag !== '';
  // Throws outside a bottom tab navigator, so the page has to stay a tab screen. The height goes
  // into the bottom padding of the lower part: a bar of 50 gives 66, which lets the last banner
  // scroll clear of it.
  const tabBarHeight = useBottomTabBarHeight();
  const { refreshing, reqCardError, ...refresh } = useHomeRefresh();
  // The initializer is passed, not called, so that later renders keep the same layout object and
  // what has been measured in it.
  const [home] = useState(createHomeLayout);
  const { setLayout, onCellLayout } = home;
  const quickEntryPlace = useWindowRect(({ y }) => setLayout({ quickEntryY: y }));
  // Shared by the enroll tip, which gets it as its scope, and the scroll handler, which reports
  // movement to it.
  const impressions = useImpressionScope();
  // Turns true when the first card load ends, even in failure, and stays true through later
  // refreshes. reqCardError tells the guides which of the two it was.
  const { isVipFlagChecked } = refresh;
  const guideInputs = useHomeGuideInputs({ isVipFlagChecked, reqCardError }, home);
  const guides = useHomeGuides(guideInputs);
  // Enrollment moves the guides on through this callback, so the guides have to exist first.
  const enrollment = useThreeDSEnrollment(() => guides.advance('threeDSEnroll'));
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  // Does nothing until the scroll view is mounted, as the ref is still null.
  const scrollTo = (y: number, animated: boolean) => scrollView.current?.scrollTo({ y, animated });
  // Painted on the page and again on the lower part, so both change together with the VIP state.
  const ground = { backgroundColor: isVip ? PREMIUM_GROUND : colors.background.default };

  useHomeStore();
  // The invitation is due only while its guide is the active one; advancing by the same id hands
  // the turn on.
  useBioLoginInvitation(guides.activeId === 'bioLogin', () => guides.advance('bioLogin'));
  usePageView(trackHome, 'homePageView');
  useStatusBarTone(isVip);

  return (
    <vipFlagContext.Provider value={vipFlag}>
      <View testID="home" style={[styles.page, ground]}>
        <MovesContext value={home.subscribeMoves}>
          <ScrollView
            ref={scrollView}
            onContentSizeChange={guides.activeId ? home.measureAgain : undefined}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => {
              setHomeScrollY(nativeEvent.contentOffset.y);
              home.scrollY.set(nativeEvent.contentOffset.y);
              // Called by hand because the scroll view takes a single onScroll: spreading
              // scrollProps as well would let one handler replace the other.
              impressions.scrollProps.onScroll();
            }}
            refreshControl={
              <RefreshControl
                refreshing={refreshing}
                onRefresh={refresh.pullToRefresh}
                colors={[colors.brand.blue]}
              />
            }
          >
            {!isVip && <HomeBackdrop />}
            <View style={styles.upper}>
              <IndexHeader
                customerName={refresh.customerName}
                onCurrencyChange={refresh.changeCurrency}
                figuresLoading={refresh.figuresLoading || refresh.cardLoading}
                onRetry={refresh.retry}
                setLayout={setLayout}
              />
              <IndexCD
                cardLoading={refresh.cardLoading}
                figuresLoading={refresh.figuresLoading}
                vaLoading={refresh.vaLoading}
                onRetry={refresh.retry}
                setLayout={setLayout}
              />
            </View>
            <View style={{ height: isVip ? CD.blackLineH : CD.whiteLineH - CD.arcOverlap }} />
            <View style={[styles.lower, ground, { paddingBottom: tabBarHeight + 16 }]}>
              <HomeEnrollTip scope={impressions} onEnable={enrollment.onEnrollTipPress} />
              <View {...quickEntryPlace} collapsable={false}>
                <IndexQuickEntry
                  entries={refresh.quickEntries}
                  onRetry={refresh.retry}
                  tone={isVip ? 'dark' : 'light'}
                  onCellLayout={onCellLayout}
                  sought={soughtEntry(guides.activeId)}
                  onPageTurned={home.measureAgain}
                />
              </View>
              <PremiumBanner />
              <CardCampaignBanner />
              <BannerComponent type="indexBannerData" />
            </View>
          </ScrollView>
        </MovesContext>
        <HelpBubble />
        <HomeGuideLayer
          {...guides}
          home={home}
          kestraInvite={guideInputs.kestraInvite}
          scrollTo={scrollTo}
        />
        <ThreeDSEnrollDialog
          isOpen={guides.activeId === 'threeDSEnroll'}
          enrollment={enrollment}
          advance={() => guides.advance('threeDSEnroll')}
        />
      </View>
    </vipFlagContext.Provider>
  );
}

/**
 * Holds only what is the same for every customer and device; the ground colour and the bottom
 * padding are added inline during render.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  // The panel reaches over what follows.
  upper: { zIndex: 1 },
  lower: { gap: 20, paddingTop: 12, paddingHorizontal: HOME_GUTTER },
});
