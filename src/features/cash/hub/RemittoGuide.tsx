/*
 * Shows pictures to swipe through, with a button that leads on to the "Remitto" screen and a
 * checkbox whose state is stored under `remittoGuide`. The stored value is read once for the
 * checkbox and written back when the button is pressed. This screen doesn't skip itself when the
 * value is true.
 */
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { replaceScreen } from '@/engine/navigation/navigationRef';
import { LS } from '@/engine/utilities';
import { useLoad, useLocalization } from '@/hooks';
import { CarouselIndicator, CheckboxText, Image, MainButton, ScrollView } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/**
 * Each address is also the React key, so it may occur only once. The indicator takes its count
 * from here.
 */
const PICTURES = ['/remitto-step1.png', '/remitto-step2.png'];

const EDGE_DISTANCE = 64;

/** Introduces transfers, until the customer has seen enough of it. */
export function RemittoGuide({ navigation, route }: RouteScreenProps<'RemittoGuide'>) {
  const { t } = useLocalization();
  const { width } = useWindowDimensions();
  // Rounding switches the indicator halfway through a swipe: at a width of 400, an offset of 190
  // gives page 0 and 210 gives page 1.
  const [page, setPage] = useState(0);
  // Undefined until the checkbox is touched. From then on the choice wins over the stored value,
  // even when it is false.
  const [choice, setChoice] = useState<boolean>();
  const stored = useLoad(async () => (await LS.get('remittoGuide')) === true);
  const isHidden = choice ?? stored.data ?? false;

  // A layout effect sets the header before the first frame is painted.
  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: true, headerTransparent: true, title: '' });
  }, [navigation]);

  // Ticking the box alone stores nothing; leaving by the button does.
  const goOn = () => {
    LS.set('remittoGuide', isHidden);
    replaceScreen(route.key, 'Remitto');
  };

  return (
    <View style={styles.screen}>
      <ScrollView
        horizontal
        pagingEnabled
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
        style={styles.pages}
      >
        {PICTURES.map((uri) => (
          <Image
            key={uri}
            source={{ uri }}
            resizeMode="cover"
            style={[styles.picture, { width }]}
          />
        ))}
      </ScrollView>
      <View style={styles.controls}>
        <MainButton onPress={goOn}>{t('remitto_guide_continue')}</MainButton>
        <CheckboxText
          size={16}
          label={t('remitto_guide_tips')}
          selected={isHidden}
          onChange={setChoice}
        />
        <CarouselIndicator count={PICTURES.length} activeIndex={page} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  pages: { flex: 1 },
  picture: { height: '100%' },
  controls: {
    position: 'absolute',
    right: 24,
    bottom: EDGE_DISTANCE,
    left: 24,
    alignItems: 'center',
    gap: 16,
  },
});
