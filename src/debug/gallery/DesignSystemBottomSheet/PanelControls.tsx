import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { computeSheetPolicy } from '@/kit/choice/sheetPolicy';
import { VStack } from '@/kit/layout/VStack';
import { Chip } from '../controls/Chip';
import { ChipRow } from '../controls/ChipRow';
import { ChoiceRow } from '../controls/ChoiceRow';
import { ControlCard } from '../controls/ControlCard';
import { parseCount } from '../controls/parseCount';
import { policyText } from '../controls/policyText';
import { TextRow } from '../controls/TextRow';
import { ToggleRow } from '../controls/ToggleRow';
import { Note } from '../frame/Note';
import { ROW_HEIGHTS, type SheetPanel } from './sheetPanel';

type FieldsOf<Value> = {
  [Field in keyof SheetPanel]: Value extends SheetPanel[Field] ? Field : never;
}[keyof SheetPanel];

type PanelProps = { panel: SheetPanel; onChange: (panel: SheetPanel) => void };

type FieldProps<Value> = PanelProps & { field: FieldsOf<Value>; label: string };

function Toggle({ panel, onChange, field, label }: FieldProps<boolean>) {
  return (
    <ToggleRow
      label={label}
      value={panel[field]}
      onChange={(value) => onChange({ ...panel, [field]: value })}
    />
  );
}

function PanelText({ panel, onChange, field, label }: FieldProps<string>) {
  return (
    <TextRow
      label={label}
      value={panel[field]}
      onChange={(value) => onChange({ ...panel, [field]: value })}
    />
  );
}

/** The four segments, the height and the ways to close. */
export function StructureControls(props: PanelProps) {
  const { panel, onChange } = props;
  return (
    <ControlCard>
      <Toggle {...props} field="showTitle" label="标题(头部 56 常驻,只控文字)" />
      <Toggle {...props} field="fixed" label="fixed · 定高(关 = 抱内容,到上限为止)" />
      <Toggle
        {...props}
        field="dismissible"
        label="dismissible · 遮罩 / 返回键可关(关 = 只剩头部叉)"
      />
      <Toggle
        {...props}
        field="white"
        label="surface=white · 含密码 / 验证码输入格的弹层底白(其余 default)"
      />
      <Toggle {...props} field="showSearch" label="搜索框 48(定高时内容包 KeyboardAvoidingView)" />
      <Toggle {...props} field="chips" label="beforeList · 热门项 chips(不参与高度决策)" />
      <ChoiceRow
        label="底部区"
        options={[
          { value: 'none', label: '无' },
          { value: 'button', label: '主按钮 76' },
          { value: 'link', label: '文字链 60' },
        ]}
        value={panel.footer}
        onChange={(footer) => onChange({ ...panel, footer })}
      />
      {panel.footer !== 'none' && (
        <Toggle {...props} field="footerDisabled" label="底部区 disabled" />
      )}
    </ControlCard>
  );
}

export function ContentControls(props: PanelProps) {
  const { panel, onChange } = props;
  return (
    <ControlCard>
      <ChoiceRow
        label="内容"
        options={[
          { value: 'list', label: '选项列表' },
          { value: 'custom', label: '自定义内容' },
          { value: 'empty', label: '空态 · 无内容' },
          { value: 'empty-search', label: '空态 · 搜索无结果' },
        ]}
        value={panel.content}
        onChange={(content) => onChange({ ...panel, content })}
      />
      {panel.content === 'list' && <ListControls {...props} />}
      {panel.content === 'empty' && (
        <Toggle {...props} field="emptyAction" label="空态动作按钮(仅无内容空态可带)" />
      )}
      {panel.content === 'custom' && (
        <>
          <PanelText {...props} field="customBody" label="自定义正文" />
          <Toggle {...props} field="longBody" label="长正文(重复 14 次,看正文在到顶的弹层内滚动)" />
        </>
      )}
    </ControlCard>
  );
}

function ListControls(props: PanelProps) {
  const { panel, onChange } = props;
  const { height: windowHeight } = useWindowDimensions();
  const { bottom: bottomInset } = useSafeAreaInsets();
  const itemCount = parseCount(panel.rows);
  const policy = computeSheetPolicy({
    itemCount,
    rowHeight: ROW_HEIGHTS[panel.rowKind],
    windowHeight,
    bottomInset,
    footer: panel.footer,
  });
  const { fixed, showSearch } = policy;
  const readout = `SelectSheet 对 ${itemCount} 行的决策:虚拟高 ${policyText(policy, windowHeight)}`;

  return (
    <>
      <ChoiceRow
        label="行样式"
        options={[
          { value: 'option', label: 'Option 44' },
          { value: 'bank', label: 'Option bank 56' },
          { value: 'bankNumber', label: '带卡号 62' },
        ]}
        value={panel.rowKind}
        onChange={(rowKind) => onChange({ ...panel, rowKind })}
      />
      <PanelText
        {...props}
        field="rows"
        label="行数 0–200(第 3 行 disabled;0 行 = 无内容空态,搜索无命中 = 搜索空态)"
      />
      <VStack style={{ gap: 12, paddingVertical: 8 }}>
        <Note>{readout}</Note>
        <ChipRow>
          <Chip
            label="套用策略到 fixed / 搜索"
            onPress={() => onChange({ ...panel, fixed, showSearch })}
          />
        </ChipRow>
      </VStack>
    </>
  );
}

export function TextControls(props: PanelProps) {
  return (
    <ControlCard>
      <PanelText {...props} field="title" label="标题" />
      <PanelText {...props} field="searchPlaceholder" label="搜索 placeholder" />
      <PanelText {...props} field="footerLabel" label="底部区文字" />
    </ControlCard>
  );
}
