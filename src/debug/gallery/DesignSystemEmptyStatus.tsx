/*
 * Presents the empty state at three levels: the bare badge, the block with texts and a button, and
 * the whole page. The blocks are constant data built on import. The page level appears twice, as a
 * thumbnail inside this page and as a full screen reached by navigation.
 */
import { useNavigation } from '@react-navigation/native';
import {
  EmptyStatusBadge,
  EmptyStatusBlock,
  type EmptyStatusBlockProps,
  EmptyStatusPage,
  type EmptyStatusType,
  SIZE_TO_DIM,
} from '@/kit/display/EmptyStatus';
import { FullPageButtons } from './frame/FullPageButtons';
import type { GalleryBlockProps } from './frame/GalleryBlock';
import { GalleryPage } from './frame/GalleryPage';
import { PreviewCells } from './frame/PreviewCells';
import { ThumbnailFrame } from './frame/ThumbnailFrame';

const types: readonly EmptyStatusType[] = ['no-data', 'no-network', 'no-card'];
const sizes = ['md', 'sm'] as const;
const doNothing = () => {};

/**
 * The const assertion keeps the translation key a literal type rather than any string. Title and
 * subtitle use the same key, so both read alike.
 */
const texts = { intlKey: 'common_no_records', subtitleKey: 'common_no_records' } as const;

/**
 * From bare to full: the first has neither texts nor action and shows what the block does by
 * itself, the second has both, the third has texts alone.
 */
const shownBlocks: readonly EmptyStatusBlockProps[] = [
  { type: 'no-data', size: 'md' },
  {
    type: 'no-network',
    size: 'md',
    ...texts,
    action: { label: 'Retry', onPress: doNothing },
  },
  { type: 'no-card', size: 'sm', ...texts },
];

/**
 * The badge block nests two grids, an outer one by size and an inner one by type, which gives 2 ×
 * 3 = 6 badges. In the thumbnail the safe area is turned off, as the frame sits inside a page and
 * not at the edge of the screen.
 */
const blocks: readonly GalleryBlockProps[] = [
  {
    heading: 'EmptyStatusBadge · Layer 1',
    note: '纯插画徽标：3 种 type × 2 种 size = 6 个变体，用于嵌入弹窗、卡片和列表行。',
    previews: sizes.map((size) => ({
      caption: `size=${size} (${SIZE_TO_DIM[size].width}×${SIZE_TO_DIM[size].height})`,
      element: (
        <PreviewCells
          layout="cells"
          previews={types.map((type) => ({
            caption: type,
            element: <EmptyStatusBadge type={type} size={size} />,
          }))}
        />
      ),
    })),
  },
  {
    heading: 'EmptyStatusBlock · Layer 2',
    note: '徽标 + 标题 + 可选副标题 + 可选按钮：完整的空状态内容，不带整页外壳，用于弹窗、底部面板和卡片。',
    layout: 'cards',
    previews: shownBlocks.map((block) => ({ element: <EmptyStatusBlock {...block} /> })),
  },
  {
    heading: 'EmptyStatusPage · Layer 3',
    note: '整页外壳：内容顶部对齐（距上 60，左右 20，不居中），并加上底部安全区。作为列表的空组件时，列表内容须能撑满高度。缩略图下方的三个按钮打开带导航栏和安全区的全屏预览。',
    children: (
      <>
        <ThumbnailFrame>
          <EmptyStatusPage
            type="no-data"
            size="md"
            respectSafeArea={false}
            {...texts}
            action={{ label: 'OK', onPress: doNothing }}
          />
        </ThumbnailFrame>
        <FullPreviewButtons />
      </>
    ),
  },
];

export function DesignSystemEmptyStatus() {
  return <GalleryPage blocks={blocks} />;
}

/**
 * A component of its own because useNavigation is a hook, and the constant blocks above cannot
 * call hooks.
 */
function FullPreviewButtons() {
  const { navigate } = useNavigation();
  return (
    <FullPageButtons
      page="EmptyStatusPage"
      kinds={types}
      onOpen={(type) => navigate('DesignSystemEmptyStatusFullPreview', { type, size: 'md' })}
    />
  );
}
