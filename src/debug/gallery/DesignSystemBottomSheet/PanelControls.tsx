/*
 * Offers the controls that edit a `SheetPanel`, in three cards: structure, content and texts. The
 * cards keep no state of their own; they draw the panel they are given and pass changes on through
 * `onChange`. Controls that would have no effect for the chosen footer or content are hidden. For
 * a list, the card also shows what `SelectSheet` would decide for that many rows, and can copy the
 * decision into the panel.
 */
import { VStack } from '@/kit/layout/VStack';
import { Chip } from '../controls/Chip';
import { ChipRow } from '../controls/ChipRow';
import { ChoiceRow } from '../controls/ChoiceRow';
import { ControlCard } from '../controls/ControlCard';
import type { PanelProps } from '../controls/PanelProps';
import { PanelTexts } from '../controls/PanelTexts';
import { PanelToggles } from '../controls/PanelToggles';
import { parseCount } from '../controls/parseCount';
import { useSheetForecast } from '../controls/useSheetForecast';
import { Note } from '../frame/Note';
import { ROW_HEIGHTS, type SheetPanel } from './sheetPanel';

/**
 * `as const` keeps each `field` a literal type, so it can be checked against the fields of the
 * panel instead of widening to string.
 */
const structureToggles = [
  { field: 'showTitle', label: '标题(头部 56 常驻,只控文字)' },
  { field: 'fixed', label: 'fixed · 定高(关 = 抱内容,到上限为止)' },
  { field: 'dismissible', label: 'dismissible · 遮罩 / 返回键可关(关 = 只剩头部叉)' },
  { field: 'white', label: 'surface=white · 含密码 / 验证码输入格的弹层底白(其余 default)' },
  { field: 'showSearch', label: '搜索框 48(定高时内容包 KeyboardAvoidingView)' },
  { field: 'chips', label: 'beforeList · 热门项 chips(不参与高度决策)' },
] as const;

/** The four segments, the height and the ways to close. */
export function StructureControls(props: PanelProps<SheetPanel>) {
  // The disabled toggle shows only while there is a footer. Hiding it doesn't reset
  // `footerDisabled`, so the setting is back in force when a footer is chosen again.
  return (
    <ControlCard>
      <PanelToggles {...props} rows={structureToggles} />
      <ChoiceRow
        {...props}
        field="footer"
        label="底部区"
        options={[
          { value: 'none', label: '无' },
          { value: 'button', label: '主按钮 76' },
          { value: 'link', label: '文字链 60' },
        ]}
      />
      {props.panel.footer !== 'none' && (
        <PanelToggles {...props} rows={[{ field: 'footerDisabled', label: '底部区 disabled' }]} />
      )}
    </ControlCard>
  );
}

export function ContentControls(props: PanelProps<SheetPanel>) {
  // Decides which further controls appear. 'empty-search' has none, because that empty state
  // carries no action.
  const { content } = props.panel;
  return (
    <ControlCard>
      <ChoiceRow
        {...props}
        field="content"
        label="内容"
        options={[
          { value: 'list', label: '选项列表' },
          { value: 'custom', label: '自定义内容' },
          { value: 'empty', label: '空态 · 无内容' },
          { value: 'empty-search', label: '空态 · 搜索无结果' },
        ]}
      />
      {content === 'list' && <ListControls {...props} />}
      {content === 'empty' && (
        <PanelToggles
          {...props}
          rows={[{ field: 'emptyAction', label: '空态动作按钮(仅无内容空态可带)' }]}
        />
      )}
      {content === 'custom' && (
        <>
          <PanelTexts {...props} rows={[{ field: 'customBody', label: '自定义正文' }]} />
          <PanelToggles
            {...props}
            rows={[{ field: 'longBody', label: '长正文(重复 14 次,看正文在到顶的弹层内滚动)' }]}
          />
        </>
      )}
    </ControlCard>
  );
}

/**
 * The controls for a list, with a forecast that stays mere text until the chip is pressed.
 */
function ListControls(props: PanelProps<SheetPanel>) {
  const { panel, onChange } = props;
  // The panel keeps the row count as typed; it becomes a number here, in the same way as in
  // `SampleSheet`, so forecast and sheet speak of the same number of rows. Text such as 'none'
  // counts as 0.
  const itemCount = parseCount(panel.rows);
  // Depends on the full row count, the row height and the footer. The search text isn't part of
  // it, so the decision holds still while a search narrows the list.
  const { policy, text } = useSheetForecast({
    itemCount,
    rowHeight: ROW_HEIGHTS[panel.rowKind],
    footer: panel.footer,
  });
  // Copies only the height and search decisions and leaves the rest of the panel as it is. Nothing
  // repeats this when the row count changes later; the chip has to be pressed again.
  const applyPolicy = () => {
    const { fixed, showSearch } = policy;
    onChange({ ...panel, fixed, showSearch });
  };

  return (
    <>
      <ChoiceRow
        {...props}
        field="rowKind"
        label="行样式"
        options={[
          { value: 'option', label: 'Option 44' },
          { value: 'bank', label: 'Option bank 56' },
          { value: 'bankNumber', label: '带卡号 62' },
        ]}
      />
      <PanelTexts
        {...props}
        rows={[
          {
            field: 'rows',
            label: '行数 0–200(第 3 行 disabled;0 行 = 无内容空态,搜索无命中 = 搜索空态)',
          },
        ]}
      />
      <VStack style={{ gap: 12, paddingVertical: 8 }}>
        <Note>{`SelectSheet 对 ${itemCount} 行的决策:${text}`}</Note>
        <ChipRow>
          <Chip label="套用策略到 fixed / 搜索" onPress={applyPolicy} />
        </ChipRow>
      </VStack>
    </>
  );
}

/**
 * The footer text can be edited even while no footer is shown; it waits in the panel until one is
 * chosen.
 */
const texts = [
  { field: 'title', label: '标题' },
  { field: 'searchPlaceholder', label: '搜索 placeholder' },
  { field: 'footerLabel', label: '底部区文字' },
] as const;

export function TextControls(props: PanelProps<SheetPanel>) {
  return (
    <ControlCard>
      <PanelTexts {...props} rows={texts} />
    </ControlCard>
  );
}
