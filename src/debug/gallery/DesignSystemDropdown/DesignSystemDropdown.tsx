/*
 * Lays out the dropdown page in layers, from the trigger in its states, through the header and
 * option rows of a sheet, to working selections. The page itself holds no state.
 */
import { GalleryPage } from '../frame/GalleryPage';
import { OptionMatrix } from './OptionMatrix';
import { SheetRecipe } from './SheetRecipe';
import { StatusMatrix } from './StatusMatrix';

/**
 * The two SheetRecipe elements are separate instances, so their item counts, picks and open sheets
 * do not affect each other; one starts with 6 options, the other with 30.
 */
export function DesignSystemDropdown() {
  return (
    <GalleryPage
      hasFields
      title="Dropdown"
      note="触发框 343 × 48、圆角 8（与 Input 一致），左 padding 12、右 8；七种状态底色都是 form，Active 蓝描边，Error 红描边；箭头 20，展开时翻转。Multi 态 chips 换行，上下各 10，箭头在 28 高的槽里钉在首行。选项行高 44，左右 8、上下 12，文字 subtitle-sm；单选右侧 ✓ 20，多选左侧方形勾选框 20。弹层是 BottomSheet（页面底色、顶部圆角 8、标题 56、搜索 48、内容 padding 8、底部 76，再加 home indicator 的 inset），统一经 SelectSheet 使用。"
      blocks={[
        { heading: 'Layer 1 · 触发框 Status 全量 + chip', children: <StatusMatrix /> },
        {
          heading: 'Layer 2 · BottomSheetHeader + Option Single / Multi × 3 态',
          children: <OptionMatrix />,
        },
        {
          heading:
            'Layer 3 · 单选 SelectSheet（输入条目数，看弹层抱内容 / 钉最大高 / 出搜索框 / 空状态）',
          children: <SheetRecipe mode="single" />,
        },
        {
          heading: 'Layer 3b · 多选 SelectSheet(同上 + 底部「确定（N）」回填 chips)',
          children: <SheetRecipe mode="multi" />,
        },
      ]}
    />
  );
}
