/*
 * Presents an operation's outcome in three layers: badge, content block and full page. The first
 * two are constant data, while the third is built during render because its buttons need
 * navigation and translated text. Opening a full page passes its texts and a callback as route
 * params, and that callback leads back to this screen.
 */
import { ResultBadge, ResultBlock, ResultPage } from '@/forms/results';
import { useLocalization } from '@/hooks';
import { Button } from '@/kit/buttons/Button';
import { VStack } from '@/kit/layout/VStack';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { FullPageButtons } from '../frame/FullPageButtons';
import type { GalleryBlockProps } from '../frame/GalleryBlock';
import { GalleryPage } from '../frame/GalleryPage';
import { ThumbnailFrame } from '../frame/ThumbnailFrame';
import { buildMockParams, mockBlocks, resultStatuses } from './mockResults';

/**
 * Kept outside the component since these samples depend on neither navigation nor language.
 */
const layers: readonly GalleryBlockProps[] = [
  {
    heading: 'ResultBadge · Layer 1',
    note: '纯图标徽标：72 × 72 图片，用于嵌入弹窗、卡片和列表行。',
    layout: 'cells',
    previews: resultStatuses.map((status) => ({
      caption: status,
      element: <ResultBadge status={status} />,
    })),
  },
  {
    heading: 'ResultBlock · Layer 2',
    note: '徽标 + 标题 + 副标题或金额 + 明细行：纯内容，不含按钮（结果页的按钮属于页面），用于嵌入弹窗、底部面板和卡片等已有外壳。',
    layout: 'cards',
    previews: mockBlocks.map((block) => ({ element: <ResultBlock {...block} /> })),
  },
];

/** The views of an outcome, from its picture alone to the screen that an operation ends on. */
export function DesignSystemResult({ navigation }: RouteScreenProps<'DesignSystemResult'>) {
  const { t } = useLocalization();
  // Returns to this gallery screen by name, so it does not depend on how many screens lie above
  // it.
  const comeBack = () => navigation.popTo('DesignSystemResult');

  // Fills the real route with the translated texts of a card application instead of the mock ones.
  // It names one button and gives no second label or handler.
  const openApplySuccess = () =>
    navigation.navigate('ResultPage', {
      status: 'success',
      title: t('apply_guide_apply_success'),
      desc: t('apply_guide_apply_success_tip'),
      btnText: t('apply_guide_apply_success_btn'),
      btnFun: comeBack,
    });

  // The thumbnail draws the page in place, so its buttons get an empty function; the chosen status
  // is turned into params with comeBack when a button opens the route.
  return (
    <GalleryPage
      blocks={[
        ...layers,
        {
          heading: 'ResultPage · Layer 3',
          note: '内容从状态栏 + 44 + 间距 40 处开始；内容区（结果块和可选横幅）可滚动；按钮组固定在屏幕底部，上方 16，下方 16 + 底部安全区，两个按钮并排。页面通过路由跳转打开：缩略图下方的按钮全屏打开真实路由，error 有两个按钮。',
          children: (
            <>
              <ThumbnailFrame>
                <ResultPage {...buildMockParams('success', () => {})} banner={null} />
              </ThumbnailFrame>
              <VStack style={{ gap: 8 }}>
                <FullPageButtons
                  page="ResultPage"
                  kinds={resultStatuses}
                  onOpen={(status) =>
                    navigation.navigate('ResultPage', buildMockParams(status, comeBack))
                  }
                />
                <Button variant="primary" size="md" widthFull onPress={openApplySuccess}>
                  申卡成功页（同 DemotionCard、存量客户申卡）
                </Button>
              </VStack>
            </>
          ),
        },
      ]}
    />
  );
}
