/*
 * Shows the carousel indicator in three layers: fixed specimens, one that can be stepped by hand,
 * and samples on the backgrounds it is used on. The specimens are plain data that SpecMatrix turns
 * into cells. Interactive holds the one piece of state, the active index, and feeds it to both the
 * caption and the dots.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { Button } from '@/kit/buttons/Button';
import { CarouselIndicator } from '@/kit/display/CarouselIndicator';
import { HStack } from '@/kit/layout/HStack';
import { VStack } from '@/kit/layout/VStack';
import { GalleryPage } from './frame/GalleryPage';
import { PreviewCells } from './frame/PreviewCells';

const COUNT = 5;

/**
 * The parts and styles used here stand further down; that works because they are read at render
 * time, after the whole module has loaded.
 */
export function DesignSystemCarouselIndicator() {
  return (
    <GalleryPage
      title="CarouselIndicator"
      note="当前项是 12 × 4 的 brand.blue 胶囊，其余是 4 × 4 的 10% 黑圆点（分割线强档色），间距 4；count ≤ 1 时不渲染。API：count / activeIndex / inverse / style。"
      blocks={[
        { heading: 'Layer 1 · 规格样张(对照设计稿组变体)', children: <SpecMatrix /> },
        { heading: 'Layer 2 · 交互步进', children: <Interactive /> },
        { heading: 'Layer 3 · 业务形态', children: <BusinessRecipes /> },
      ]}
    />
  );
}

/**
 * Seven specimens: one for each position of a five-dot indicator, then the two small counts. Apart
 * from the caption, the fields are passed on as indicator props, so their names must match them.
 * The index counts from 0, while the "Active" number in the caption counts from 1.
 */
const specimens = [
  ...Array.from({ length: COUNT }, (_, activeIndex) => ({
    caption: `count=${COUNT} · activeIndex=${activeIndex}(Active=${activeIndex + 1})`,
    count: COUNT,
    activeIndex,
  })),
  { caption: 'count=2 最小形态(RemittoGuide 实际用量)', count: 2, activeIndex: 0 },
  {
    caption: 'count=1 → 不渲染(与 swiper 内建行为一致,下方应为空)',
    count: 1,
    activeIndex: 0,
  },
];

function SpecMatrix() {
  return (
    <PreviewCells
      previews={specimens.map(({ caption, ...indicator }) => ({
        caption,
        element: <CarouselIndicator {...indicator} style={styles.atStart} />,
      }))}
    />
  );
}

function Interactive() {
  const [activeIndex, setActiveIndex] = useState(0);
  // Wraps around at both ends. COUNT is added first because % keeps the sign of a negative number:
  // from 0, a step of -1 gives (0 - 1 + 5) % 5 = 4, where -1 % 5 would stay -1. From 4, a step of
  // 1 gives 10 % 5 = 0. The updater form makes quick presses build on one another.
  const move = (steps: number) => setActiveIndex((index) => (index + steps + COUNT) % COUNT);

  return (
    <VStack style={styles.interactive}>
      <PreviewCells
        previews={[
          {
            caption: `activeIndex = ${activeIndex}`,
            element: (
              <CarouselIndicator count={COUNT} activeIndex={activeIndex} style={styles.atStart} />
            ),
          },
        ]}
      />
      <HStack style={styles.buttons}>
        <Button variant="text" onPress={() => move(-1)}>
          ← prev
        </Button>
        <Button variant="text" onPress={() => move(1)}>
          next →
        </Button>
      </HStack>
    </VStack>
  );
}

function BusinessRecipes() {
  return (
    <PreviewCells
      previews={[
        {
          caption: 'Banner / RemittoGuide:浅底默认档(brand.blue + 10% 黑)',
          element: (
            <View style={[styles.ground, styles.banner]}>
              <CarouselIndicator count={3} activeIndex={1} />
            </View>
          ),
        },
        {
          caption: 'IndexQuickEntry 深色 VIP 卡面:inverse(白 + 70% 白,设计稿尚未定稿)',
          element: (
            <View style={[styles.ground, styles.cardFace]}>
              <CarouselIndicator count={3} activeIndex={1} inverse />
            </View>
          ),
        },
      ]}
    />
  );
}

/**
 * The ground pushes its content to the bottom, so the paddingBottom of the banner (5) or the card
 * face (15) is the distance from the dots to the lower edge.
 */
const styles = StyleSheet.create({
  atStart: { alignSelf: 'flex-start' },
  interactive: { gap: 8 },
  // Its labels stand under the dots: the room around them is for the finger.
  buttons: { gap: 12, marginLeft: -12 },
  ground: { justifyContent: 'flex-end', height: 64, borderRadius: radius.xxs },
  banner: { paddingBottom: 5, backgroundColor: colors.background.highlight },
  cardFace: { paddingBottom: 15, backgroundColor: colors.gradient.cardEnd },
});
