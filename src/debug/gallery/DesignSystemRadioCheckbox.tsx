/*
 * Lays out the radio, checkbox and switch samples as data for one gallery page. Fixed matrices
 * cross the size table with the state table, labelled rows show the default size with text, and
 * the interactive parts keep their own selection in state and print it below. Nothing is shared
 * between the parts but the two tables and the styles.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Checkbox } from '@/kit/choice/Checkbox';
import { CheckboxGroup } from '@/kit/choice/CheckboxGroup';
import type { CheckboxShape } from '@/kit/choice/CheckboxMarker';
import type { ChoiceSize } from '@/kit/choice/choiceSizes';
import { Radio } from '@/kit/choice/Radio';
import { RadioGroup } from '@/kit/choice/RadioGroup';
import { Switch } from '@/kit/choice/Switch';
import { Text } from '@/kit/text/Text';
import type { GalleryBlockProps } from './frame/GalleryBlock';
import { GalleryPage } from './frame/GalleryPage';
import { Note } from './frame/Note';
import { type Preview, PreviewCell, PreviewCells } from './frame/PreviewCells';

/**
 * Every entry becomes one matrix row: it is spread into the row's props, and its size doubles as
 * the React key, so a size may appear once.
 */
const sizes: readonly { size: ChoiceSize; label: string }[] = [
  { size: 'xs', label: 'xs (12)' },
  { size: 'sm', label: 'sm (16)' },
  { size: 'md', label: 'md (20) · default' },
  { size: 'lg', label: 'lg (24)' },
];

/**
 * Selected crossed with disabled gives four cells for each row, and four sizes make the 16
 * variants named in the headings. MatrixRow uses the caption as key, so captions must differ.
 */
const states = [
  { caption: 'unsel', isSelected: false, isDisabled: false },
  { caption: 'sel', isSelected: true, isDisabled: false },
  { caption: 'unsel·off', isSelected: false, isDisabled: true },
  { caption: 'sel·off', isSelected: true, isDisabled: true },
];

/**
 * Built once when the module loads, before the components named in it are reached in the text.
 * That works because function declarations are hoisted, and because styles, a const at the end, is
 * not read until those components render.
 */
const blocks: readonly GalleryBlockProps[] = [
  {
    heading: 'Radio',
    note: '选中 = 圆环加内点；未选中 = 中性灰圆环。四档尺寸 xs / sm / md / lg = 整体 12 / 16 / 20 / 24，默认 md = 20。',
    parts: [
      {
        heading: 'Layer 1 · 16 变体矩阵',
        children: sizes.map((row) => <RadioMatrixRow key={row.size} {...row} />),
      },
      {
        heading: 'Layer 2 · 带 label(md 默认档)',
        children: <LabeledRow kind="radio" />,
      },
      { heading: 'Layer 3 · RadioGroup 交互', children: <RadioGroupInteractive /> },
    ],
  },
  {
    heading: 'Checkbox',
    note: '选中 = 蓝色填充，白色对勾由镂空（even-odd）得到；未选中 = 与 Radio 相同的中性灰圆环。尺寸 12 / 16 / 20 / 24，默认 md = 20。两种形状：circle（默认，用于单项和协议）与 square（用于多选；24 的框内四边各留 3，图形为 18，比圆形的 20 略小）。',
    parts: [
      {
        heading: 'Layer 1 · Circle 16 变体矩阵',
        children: sizes.map((row) => <CheckboxMatrixRow key={row.size} {...row} />),
      },
      {
        heading: 'Layer 1b · Square 16 变体矩阵',
        children: sizes.map((row) => <CheckboxMatrixRow key={row.size} {...row} shape="square" />),
      },
      {
        heading: 'Layer 2 · 带 label(md 默认档)',
        children: <LabeledRow kind="checkbox" />,
      },
      { heading: 'Layer 3 · CheckboxGroup 交互', children: <CheckboxGroupInteractive /> },
      {
        heading: 'Switch',
        note: '由组件库自行绘制并驱动动画；四种状态：选中 × 禁用。',
        children: <SwitchPreview />,
      },
    ],
  },
];

export function DesignSystemRadioCheckbox() {
  return <GalleryPage blocks={blocks} />;
}

type SizeRowProps = { size: ChoiceSize; label: string };

/**
 * Selection is not set on the Radio here but comes from a surrounding group. A selected cell
 * therefore sits in its own RadioGroup whose value equals the radio's "x", and an unselected one
 * stands without a group.
 */
function RadioMatrixRow({ size, label }: SizeRowProps) {
  return (
    <MatrixRow
      label={label}
      cells={states.map(({ caption, isSelected, isDisabled }) => ({
        caption,
        element: isSelected ? (
          <RadioGroup value="x">
            <Radio value="x" size={size} isDisabled={isDisabled} />
          </RadioGroup>
        ) : (
          <Radio value="__" size={size} isDisabled={isDisabled} />
        ),
      }))}
    />
  );
}

/**
 * A Checkbox takes its state directly, so no group is needed. The circle matrix passes no shape,
 * which leaves it undefined and lets the component's default apply; the square matrix sets it for
 * the whole row.
 */
function CheckboxMatrixRow({ size, label, shape }: SizeRowProps & { shape?: CheckboxShape }) {
  return (
    <MatrixRow
      label={label}
      cells={states.map(({ caption, isSelected, isDisabled }) => ({
        caption,
        element: (
          <Checkbox size={size} shape={shape} isChecked={isSelected} isDisabled={isDisabled} />
        ),
      }))}
    />
  );
}

/**
 * The label has a fixed width of 100 and the cells share the rest equally, so the columns of
 * separate rows line up under each other.
 */
function MatrixRow({ label, cells }: { label: string; cells: readonly Preview[] }) {
  return (
    <View style={styles.matrixRow}>
      <Text style={styles.rowLabel}>{label}</Text>
      {cells.map((cell) => (
        <View key={cell.caption} style={styles.matrixCell}>
          <PreviewCell {...cell} />
        </View>
      ))}
    </View>
  );
}

/**
 * Shows fixed states at the default size: the values are constants and no change handler is given.
 */
function LabeledRow({ kind }: { kind: 'radio' | 'checkbox' }) {
  if (kind === 'radio') {
    // The group's value "B" matches the second radio, which is how that one is selected; A and C
    // differ from it.
    return (
      <RadioGroup value="B" style={styles.options}>
        <Radio value="A">Option A</Radio>
        <Radio value="B">Option B (selected)</Radio>
        <Radio value="C" isDisabled>
          Option C (disabled)
        </Radio>
      </RadioGroup>
    );
  }
  return (
    <View style={styles.options}>
      <Checkbox isChecked={false}>Unchecked</Checkbox>
      <Checkbox isChecked>Checked</Checkbox>
      <Checkbox isChecked isDisabled>
        Checked · disabled
      </Checkbox>
    </View>
  );
}

/**
 * Holds the chosen value for the group, starting with "card". Pressing PayNow should hand "paynow"
 * to setValue, and the note then reads "value = paynow".
 */
function RadioGroupInteractive() {
  const [value, setValue] = useState('card');
  return (
    <>
      <RadioGroup value={value} onChange={setValue} style={styles.options}>
        <Radio value="card">Credit card</Radio>
        <Radio value="paynow">PayNow</Radio>
        <Radio value="fast">FAST transfer</Radio>
      </RadioGroup>
      <Note>{`value = ${value}`}</Note>
    </>
  );
}

/**
 * The state is the list of checked values, so several can be held at once and an empty list prints
 * as "values = []". Shape is given once on the group instead of on each Checkbox.
 */
function CheckboxGroupInteractive() {
  const [values, setValues] = useState(['email']);
  return (
    <>
      <CheckboxGroup value={values} onChange={setValues} shape="square" style={styles.options}>
        <Checkbox value="email">Email</Checkbox>
        <Checkbox value="sms">SMS</Checkbox>
        <Checkbox value="push">Push</Checkbox>
      </CheckboxGroup>
      <Note>{`values = [${values.join(', ')}] · shape=square via Group`}</Note>
    </>
  );
}

/**
 * The first two switches have separate state, and their captions name the state they start in, not
 * the current one. The disabled pair is fixed; the last one gets no isChecked and relies on the
 * default being off.
 */
function SwitchPreview() {
  const [isFirstOn, setFirstOn] = useState(true);
  const [isSecondOn, setSecondOn] = useState(false);
  return (
    <>
      <PreviewCells
        layout="cells"
        previews={[
          { caption: 'on', element: <Switch isChecked={isFirstOn} onToggle={setFirstOn} /> },
          { caption: 'off', element: <Switch isChecked={isSecondOn} onToggle={setSecondOn} /> },
          { caption: 'on · disabled', element: <Switch isChecked isDisabled /> },
          { caption: 'off · disabled', element: <Switch isDisabled /> },
        ]}
      />
      <Note>
        轨道 50 × 24，全圆角，内边距 1；滑块 22，白色，行程 26。开 = 品牌蓝，开且禁用 =
        品牌蓝禁用色，滑块为 60% 白；关 = 开关关闭底色，关且禁用 = 开关关闭禁用底色，滑块为 60%
        白。onToggle 传出切换后的值。
      </Note>
    </>
  );
}

const styles = StyleSheet.create({
  matrixRow: { flexDirection: 'row', alignItems: 'center' },
  rowLabel: { width: 100 },
  matrixCell: { flex: 1 },
  options: { gap: 12 },
});
