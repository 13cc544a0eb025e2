import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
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

/** The introduction of the first launch. A tap on its last page ends it for good. */
export function Guide({ navigation }: RouteScreenProps<'Guide'>) {
  const { width, height } = useWindowDimensions();
  const { t } = useLocalization();
  const dispatch = useAppDispatch();
  const nextRoute = useAppSelector(homeRoute);
  const pageSize = { width, height };

  const complete = () => {
    dispatch(globalSlice.actions.setIsFirstTimeOpenApp(false));
    // A link may have opened it above the tabs, which stand only once.
    navigation.reset({ index: 0, routes: [{ name: nextRoute }] });
  };

  return (
    <ScrollView
      horizontal
      pagingEnabled={height / width >= PAGED_FROM_RATIO}
      showsHorizontalScrollIndicator={false}
      bounces={false}
      overScrollMode="never"
      style={styles.pager}
    >
      <Image source={pages.cards} resizeMode="cover" style={pageSize} />
      <Image source={pages.pay} resizeMode="cover" style={pageSize} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('common_continue')}
        onPress={complete}
      >
        <Image source={pages.security} resizeMode="cover" style={pageSize} />
      </Pressable>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ pager: { flex: 1 } });
