/*
 * Previews loading placeholders in three groups: the shape variants, the sizes that real screens
 * use, and multi-line text with a switch to loaded content. Layout reaches a placeholder through
 * style throughout, so the samples differ mainly in width, height and radius. The last group alone
 * has state, a flag that decides whether a placeholder or its child is seen.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { radius } from '@/design/spacing';
import { Button } from '@/kit/buttons/Button';
import { HStack } from '@/kit/layout/HStack';
import { Skeleton } from '@/kit/layout/Skeleton';
import { SkeletonText } from '@/kit/layout/SkeletonText';
import { VStack } from '@/kit/layout/VStack';
import { Text } from '@/kit/text/Text';
import { GalleryPage } from './frame/GalleryPage';
import { PreviewCells } from './frame/PreviewCells';

export function DesignSystemSkeleton() {
  return (
    <GalleryPage
      title="Skeleton"
      note="API：variant（rounded / sharp / circular）、startColor、isLoaded、speed、style。布局一律通过 style；精确圆角写在 style 的 borderRadius，由骨架的外层裁切；不给高度时为 12。"
      blocks={[
        { heading: 'Layer 1 · variant 与默认高度', children: <VariantMatrix /> },
        { heading: 'Layer 2 · 业务在用形态(迁移样本)', children: <BusinessRecipes /> },
        {
          heading: 'Layer 3 · SkeletonText 与 isLoaded 交互',
          children: <SkeletonTextInteractive />,
        },
      ]}
    />
  );
}

/**
 * Height is held at 24 for rounded and sharp, so that the corners are the one difference between
 * them. The circle needs equal sides as well as the large radius: 48 × 48 with 9999 is round,
 * since a radius beyond half the side has no further effect. The last sample leaves style out to
 * show the fallback height.
 */
function VariantMatrix() {
  return (
    <PreviewCells
      previews={[
        { caption: 'rounded (default) · height 24', element: <Skeleton style={{ height: 24 }} /> },
        {
          caption: 'variant="sharp" · height 24',
          element: <Skeleton variant="sharp" style={{ height: 24 }} />,
        },
        {
          caption: 'variant="circular" · 48×48 · borderRadius 9999',
          element: (
            <Skeleton variant="circular" style={{ width: 48, height: 48, borderRadius: 9999 }} />
          ),
        },
        { caption: '不传 style → 默认 height 12(防撑满父容器的兜底)', element: <Skeleton /> },
      ]}
    />
  );
}

/**
 * The same radius of 9999 gives two shapes here: a disc at 150 × 150, and a bar with half-round
 * ends where the height is 40 and the width is free. In the list row the picture keeps its 90 and
 * the flex: 1 wrapper gives the text lines what is left after the gap of 12. The legend's second
 * bar takes half the width, so the pair reads as lines of unequal length.
 */
function BusinessRecipes() {
  return (
    <PreviewCells
      previews={[
        {
          caption: '卡列表行:90×60 + SkeletonText(ApplyCard / SearchList)',
          element: (
            <HStack style={{ gap: 12 }}>
              <Skeleton style={{ width: 90, height: 60 }} />
              <View style={{ flex: 1 }}>
                <SkeletonText />
              </View>
            </HStack>
          ),
        },
        {
          caption: '通栏 banner:100%×160 · r6(UnionPay banner / IndexQuickEntry)',
          element: <Skeleton style={{ width: '100%', height: 160, borderRadius: radius.xxs }} />,
        },
        {
          caption: '饼图占位:150×150 · r9999(RewardPieChart)',
          element: <Skeleton style={{ width: 150, height: 150, borderRadius: 9999 }} />,
        },
        {
          caption: '图例细条:height 17 · r2(RewardPieChart)',
          element: (
            <VStack style={{ gap: 8 }}>
              <Skeleton style={{ height: 17, borderRadius: radius.xxxxs }} />
              <Skeleton style={{ width: '50%', height: 17, borderRadius: radius.xxxxs }} />
            </VStack>
          ),
        },
        {
          caption: '圆角条:startColor="primary.100"(MyInfoForm,唯一在用的自定义底色)',
          element: (
            <Skeleton
              variant="circular"
              startColor="primary.100"
              style={{ height: 40, borderRadius: 9999 }}
            />
          ),
        },
      ]}
    />
  );
}

/**
 * The real text is passed as a child from the start, and the flag tells Skeleton when to show it.
 * The button both flips the flag and prints it, so the label always matches the state of the
 * sample above.
 */
function SkeletonTextInteractive() {
  // Starts as false so that the placeholder is seen first.
  const [isLoaded, setLoaded] = useState(false);
  return (
    <>
      <PreviewCells
        previews={[
          { caption: 'lines={3}(默认)', element: <SkeletonText /> },
          { caption: 'lines={1}', element: <SkeletonText lines={1} /> },
          {
            caption: 'isLoaded 切换:true 时直接渲染 children,骨架壳消失',
            element: (
              <Skeleton isLoaded={isLoaded} style={{ height: 48 }}>
                <Text variant="body-md">加载完成后的真实内容(isLoaded=true 可见)</Text>
              </Skeleton>
            ),
          },
        ]}
      />
      <Button variant="text" onPress={() => setLoaded(!isLoaded)}>
        {isLoaded ? 'isLoaded = true(点我复位)' : 'isLoaded = false(点我切换)'}
      </Button>
    </>
  );
}
