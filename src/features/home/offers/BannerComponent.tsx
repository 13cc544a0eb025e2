/*
 * Draws the banners of one configuration entry as a carousel and follows the one that is pressed.
 * shownBanners makes the items out of the entry, the language and the currency flag, and Carousel
 * hands the pressed item with its index back to opFun, which reports the press before it opens
 * anything. Carousel measures itself before it draws its pages. Its width, current page and touch
 * state go to useAutoAdvance together with the scroller.
 */
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { BannerItem } from '@/engine/configuration/appConfig';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { openNamedRoute, routePush } from '@/engine/navigation/navigationRef';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { CarouselIndicator, Image, Pressable, type ScrollView } from '@/kit';
import { ANALYTICS_EVENTS } from '@/tracking/analyticsEvents';
import { reportFun } from '@/tracking/reportFun';
import { BannerPreview } from '../banners/BannerPreview';
import {
  bannerIdFromUrl,
  bannerType,
  clickAction,
  secondsPerBanner,
  shownBanners,
  targetPage,
} from '../banners/bannerRules';
import { useAutoAdvance } from '../banners/useAutoAdvance';
import { trackHome } from '../offers/trackHome';
import { PagedScroller } from '../PagedScroller';

const HOME_BANNERS = 'indexBannerData';
/**
 * Width to height, used for the frame and for each page alike so that a picture fills both: at a
 * width of 360 they are about 107 high.
 */
const ASPECT_RATIO = 1036 / 309;

type BannerComponentProps = {
  /** The configuration entry that holds the banners. */
  type?: string;
};

/** The pictures that the server advertises with; nothing at all while there are none. */
export function BannerComponent({ type = HOME_BANNERS }: BannerComponentProps) {
  // The key comes in as a prop, so the entry is read as unknown, and shownBanners and
  // secondsPerBanner have to make sense of it.
  const entry = useAppConfig((config): unknown => Reflect.get(config, type));
  const lang = useMessageLanguage();
  const onlyUSDCurrency = useAppSelector(({ global }) => global.onlyUSDCurrency);
  const [isPreviewOpen, setPreviewOpen] = useState(false);
  const [previewUrl, setPreviewUrl] = useState<string>();
  const items = shownBanners(entry, lang, onlyUSDCurrency);

  // At most one target opens, and the order decides: appPath before previewUrl before outLinkUrl.
  // A banner with both appPath and outLinkUrl opens the named route, although the report carries
  // both. With none of the three, the press is only reported.
  const opFun = (item: BannerItem, index: number) => {
    const { appPath, outLinkUrl } = item;
    reportFun('logEvent', {
      name: ANALYTICS_EVENTS.BANNER_CLICK,
      params: {
        banner_type: bannerType(type),
        banner_url: item.bannerImageUrl,
        click_action: clickAction(item),
        target_page: appPath ?? '',
        external_url: outLinkUrl ?? '',
        language: lang,
        banner_index: index,
        banner_total_count: items.length,
      },
    });
    // Only the home's own entry is tracked here as well. The position counts from 1 while
    // banner_index above counts from 0, so the third banner is 3 here and 2 there.
    if (type === HOME_BANNERS) {
      trackHome('bannerClick', {
        banner_id: bannerIdFromUrl(item.bannerImageUrl),
        position: index + 1,
        target_page: targetPage(item),
      });
    }
    // Of a double tap, the second finds the screen open.
    if (appPath) openNamedRoute(appPath, undefined, 'navigate');
    else if (item.previewUrl) {
      // Closing the preview only resets isPreviewOpen. The address stays until another preview
      // replaces it, so the preview still has it while it closes.
      setPreviewUrl(item.previewUrl);
      setPreviewOpen(true);
    } else if (outLinkUrl) routePush('WebviewPage', { url: outLinkUrl });
  };

  // Must stay below the hooks, which have to run in the same order on every render, with or
  // without banners.
  if (items.length === 0) return null;
  return (
    <View style={styles.box}>
      <Carousel items={items} seconds={secondsPerBanner(entry)} onPress={opFun} />
      <BannerPreview
        isOpen={isPreviewOpen}
        url={previewUrl}
        onClose={() => setPreviewOpen(false)}
      />
    </View>
  );
}

type CarouselProps = {
  items: readonly BannerItem[];
  seconds: number;
  onPress: (item: BannerItem, index: number) => void;
};

function Carousel({ items, seconds, onPress }: CarouselProps) {
  const { t } = useLocalization();
  const scroller = useRef<ScrollView>(null);
  // Zero means not measured yet. The frame gets its height from the aspect ratio, so it keeps its
  // place while the pages wait for a width.
  const [width, setWidth] = useState(0);
  const [currentPage, setCurrentPage] = useState(0);
  // True from touch start to touch end, which lets useAutoAdvance know that a finger is on the
  // banners.
  const [isHeld, setHeld] = useState(false);
  useAutoAdvance({
    scroller,
    pageWidth: width,
    pageCount: items.length,
    currentPage,
    seconds,
    isHeld,
  });

  /** A browser tells of no width while another page covers the home. */
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A width of zero is ignored and the last real one kept. Taking it over would unmount the
    // scroller, and with it the place it had scrolled to.
    if (layout.width > 0) setWidth(layout.width);
  };

  return (
    <View style={styles.frame} onLayout={measure}>
      {width > 0 && (
        <PagedScroller
          ref={scroller}
          pageWidth={width}
          onPageChange={setCurrentPage}
          onTouchStart={() => setHeld(true)}
          onTouchEnd={() => setHeld(false)}
        >
          {items.map((item, index) => (
            <Pressable
              // biome-ignore lint/suspicious/noArrayIndexKey: a banner is its place
              key={index}
              accessibilityLabel={t('home_banner', { number: index + 1, count: items.length })}
              style={styles.page}
              onPress={() => onPress(item, index)}
            >
              <Image
                source={{ uri: item.bannerImageUrl }}
                resizeMode="cover"
                placeholderContent={null}
                style={styles.picture}
              />
            </Pressable>
          ))}
        </PagedScroller>
      )}
      <CarouselIndicator
        inverse
        count={items.length}
        activeIndex={currentPage}
        style={styles.indicator}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', maxWidth: 480, alignSelf: 'center' },
  frame: {
    width: '100%',
    aspectRatio: ASPECT_RATIO,
    overflow: 'hidden',
    borderRadius: radius.xs,
    backgroundColor: colors.background.form,
  },
  page: { width: '100%', aspectRatio: ASPECT_RATIO },
  picture: { width: '100%', height: '100%' },
  indicator: { position: 'absolute', bottom: 12, alignSelf: 'center' },
});
