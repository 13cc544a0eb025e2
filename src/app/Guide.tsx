/*
 * Shows three pictures side by side, each as large as the window, and moves through them by taps
 * or by swiping. The first two taps only scroll; the last one clears the first-launch flag in the
 * store and replaces the whole navigation state.
 */
import { useRef } from 'react';
import { type ImageSourcePropType, Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { changeScene } from '@/engine/navigation/secondTap';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/i18n/useLocalization';
import { Image } from '@/kit/display/Image';
import { ScrollView } from '@/kit/layout/ScrollView';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { homeRoute } from './firstRoute';

const pages = {
  cards: require('../../assets/guide/cards.webp'),
  pay: require('../../assets/guide/pay.webp'),
  security: require('../../assets/guide/security.webp'),
};

/** On squatter windows a page is cut too much to stand alone. */
const PAGED_FROM_RATIO = 1.5;

/** The introduction of the first launch. A tap leads on, and from its last page out of it for good. */
export function Guide({ navigation }: RouteScreenProps<'Guide'>) {
  const { width, height } = useWindowDimensions();
  const { t } = useLocalization();
  const dispatch = useAppDispatch();
  const nextRoute = useAppSelector(homeRoute);
  const pager = useRef<ScrollView>(null);

  // Pages are exactly one window wide, so the offset is a plain product: at a width of 390, page 2
  // starts at 780.
  const show = (page: number) => {
    pager.current?.scrollTo({ x: page * width });
    changeScene();
  };

  // `nextRoute` comes from the last render, so clearing the flag here doesn't change the name that
  // the reset uses a line later.
  const complete = () => {
    dispatch(globalSlice.actions.setIsFirstTimeOpenApp(false));
    // A link may have opened it above the tabs, which stand only once.
    navigation.reset({ index: 0, routes: [{ name: nextRoute }] });
  };

  // A window of 400 by 800 has the ratio 2 and snaps to whole pages; one of 768 by 1024 has about
  // 1.33 and scrolls freely.
  return (
    <ScrollView
      ref={pager}
      horizontal
      pagingEnabled={height / width >= PAGED_FROM_RATIO}
      showsHorizontalScrollIndicator={false}
      bounces={false}
      overScrollMode="never"
      style={styles.pager}
    >
      <Page picture={pages.cards} label={t('common_next')} onPress={() => show(1)} />
      <Page picture={pages.pay} label={t('common_next')} onPress={() => show(2)} />
      <Page picture={pages.security} label={t('common_continue')} onPress={complete} />
    </ScrollView>
  );
}

type PageProps = { picture: ImageSourcePropType; label: string; onPress: () => void };

/**
 * Takes its size from the same window measure as the scrolling in `Guide`; another width here
 * would make `show` stop between two pages.
 */
function Page({ picture, label, onPress }: PageProps) {
  const { width, height } = useWindowDimensions();
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
      <Image source={picture} resizeMode="cover" style={{ width, height }} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ pager: { flex: 1 } });
