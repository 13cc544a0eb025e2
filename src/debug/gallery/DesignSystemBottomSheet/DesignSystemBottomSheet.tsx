/*
 * Holds the state of the sheet gallery and hands it to the controls above and the sample sheet
 * below. Presets and controls replace the `panel` object, from which the sheet is drawn. Opening
 * starts a fresh try, and whatever closes the sheet reports its name through `end`, which the page
 * then shows as the outcome.
 */
import { useState } from 'react';
import { Button } from '@/kit/buttons/Button';
import { useDisclose } from '@/kit/overlays/useDisclose';
import { PresetChips } from '../controls/PresetChips';
import { Contract } from '../frame/Contract';
import { GalleryBlock } from '../frame/GalleryBlock';
import { GalleryPage } from '../frame/GalleryPage';
import { Note } from '../frame/Note';
import { ContentControls, StructureControls, TextControls } from './PanelControls';
import { SampleSheet } from './SampleSheet';
import { defaultPanel, presets } from './sheetPanel';

/** A sheet to be put together and tried. */
export function DesignSystemBottomSheet() {
  // The single source for both the controls and the sheet. Controls receive the setter itself, so
  // they must pass back a complete panel, not just the changed field.
  const [panel, setPanel] = useState(defaultPanel);
  const { isOpen, onOpen, onClose } = useDisclose();
  const [query, setQuery] = useState('');
  // The value of the picked option, such as 'opt-10', not its label; undefined until a row is
  // pressed.
  const [picked, setPicked] = useState<string>();
  const [lastCallback, setLastCallback] = useState('');

  // Search text and pick belong to one opening and are cleared here, not on closing, so that the
  // pick can still be read on the page afterwards. `lastCallback` is left alone.
  const open = () => {
    setQuery('');
    setPicked(undefined);
    onOpen();
  };
  // The sheet doesn't close itself: its open state lives here, so every callback that should end
  // it has to come through this function.
  const end = (callback: string) => {
    setLastCallback(callback);
    onClose();
  };
  // Shows '—' before the first callback. Picking the tenth row gives 'pick Option 10 · 已选 opt-10';
  // after the next opening only 'pick Option 10' is left, as the pick was cleared.
  const outcome = `最近一次回调:${lastCallback || '—'}${picked ? ` · 已选 ${picked}` : ''}`;

  return (
    <GalleryPage
      title="BottomSheet"
      note={
        '贴屏幕底部，顶部圆角 8，背景 background-default。\n' +
        '四段结构，顺序固定：头部 56 → 搜索 48（左右 16）→ 内容区（左右 8）→ 底部区（主按钮 76 / 文字链 60 / 无）→ 系统 Home 条。\n' +
        '两种高度：抱内容（到上限为止）或定高；出现搜索框时必须定高。\n' +
        '空态用 kit 的空态块，上下 40、左右 20。容器不收 style，规范以外的形态作为 children 传入。'
      }
      hasFields
    >
      <GalleryBlock heading="预设">
        <PresetChips presets={presets} defaults={defaultPanel} onApply={setPanel} />
      </GalleryBlock>
      <GalleryBlock heading="四段结构">
        <StructureControls panel={panel} onChange={setPanel} />
      </GalleryBlock>
      <GalleryBlock heading="内容区">
        <ContentControls panel={panel} onChange={setPanel} />
      </GalleryBlock>
      <GalleryBlock heading="文案">
        <TextControls panel={panel} onChange={setPanel} />
      </GalleryBlock>
      <GalleryBlock heading="触发">
        <Button variant="primary" size="lg" widthFull onPress={open}>
          Show
        </Button>
        <Note>{outcome}</Note>
      </GalleryBlock>
      <Contract
        signature={`<BottomSheet
  isOpen: boolean
  onClose: () => void
  dismissible?: boolean = true
  title?: string
  fixed?: boolean
  surface?: 'default' | 'white' = 'default'
  search?: { value, onChangeText, placeholder }
  footer?: { kind: 'button' | 'link', label, onPress, disabled }
  empty?: { kind: 'none' | 'search', action }  // 传入时替换 children
  beforeList?: ReactNode
  children
/>`}
        notes={[
          '分工：弹层只认两个布尔值（定高、搜索）。多少行定高、多少行出搜索框，由 SelectSheet 的 computeSheetPolicy 决定，并在弹层打开时冻结。',
          '定高时空态顶对齐，不居中（设计决定）。',
          '头部叉表示放弃：多选弹层的勾选不回写。',
          '抱内容时，需要在内部滚动的 children 必须自带 ScrollView。',
        ]}
      />
      <SampleSheet
        panel={panel}
        isOpen={isOpen}
        query={query}
        onSearch={setQuery}
        picked={picked}
        onPick={setPicked}
        onEnd={end}
      />
    </GalleryPage>
  );
}
