/*
 * Shows the dropdown trigger in its states, plus the chip by itself. Most cells are fixed, but two
 * respond to presses: the active one toggles its open look, and the multiple one loses chips by
 * their crosses and gets them back by a press on the trigger. No sheet is opened from here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { type Chip, Dropdown } from '@/kit/choice/Dropdown';
import { DropdownChip } from '@/kit/choice/DropdownChip';
import { HStack } from '@/kit/layout/HStack';
import { PreviewCells } from '../frame/PreviewCells';

/**
 * Two chips share a label on purpose or not, but their keys differ: removal goes by key, so
 * dropping "own" leaves "own2" in place.
 */
const sampleChips: readonly Chip[] = [
  { key: 'third', label: '第三方银行账户' },
  { key: 'own', label: '自己的银行账户' },
  { key: 'salary', label: '工资收入' },
  { key: 'invest', label: '投资收益' },
  { key: 'own2', label: '自己的银行账户' },
];

const field = { label: 'Label', placeholder: 'Please Select' };

/** The trigger in every state. */
export function StatusMatrix() {
  // Drives the Active cell alone; the other cells are not given an open flag.
  const [isOpen, setOpen] = useState(false);
  const [chips, setChips] = useState(sampleChips);
  // filter makes a new array and leaves sampleChips whole, which is what lets the reset put all
  // five chips back. Once the last chip is removed, the trigger gets an empty list.
  const removeChip = (key: string) => setChips(chips.filter((chip) => chip.key !== key));

  return (
    <PreviewCells
      previews={[
        {
          caption: 'Status = Default · 未选(placeholder text.ter,无描边)',
          element: <Dropdown {...field} />,
        },
        {
          caption: 'Status = Active · 点击切换展开态(蓝描边 + 箭头翻转)',
          element: <Dropdown {...field} open={isOpen} onPress={() => setOpen(!isOpen)} />,
        },
        {
          caption: 'Status = Selected · 已选(text.default)',
          element: <Dropdown label="Label" value="Singapore" />,
        },
        {
          caption: 'Status = Disabled · 禁用(text/icon disabled,不可点)',
          element: <Dropdown {...field} disabled />,
        },
        {
          caption: 'Status = Error · 红描边 + 错误文案(未选文字保持 ter,规格有意)',
          element: <Dropdown {...field} errorText="Error text" />,
        },
        {
          caption: 'Label ✗ · 无标题形态',
          element: <Dropdown placeholder="Please Select" />,
        },
        {
          caption:
            'Status = Multi · chips 换行(1 行 48,每多一行 +36),箭头钉首行;点叉移除,删空回落 placeholder;点触发框重置',
          element: (
            <Dropdown
              {...field}
              chips={chips}
              onRemoveChip={removeChip}
              onPress={() => setChips(sampleChips)}
            />
          ),
        },
        {
          caption: 'Status = Multi disabled · chip 文字 text.sec、不出叉、箭头 icon.disabled',
          element: <Dropdown label="Label" chips={sampleChips} disabled />,
        },
        {
          caption:
            'Dropdown chip · Default / Disabled(28 高 · 白底 R4 · 左 8 右 6 · Close 12 · body-sm)',
          element: (
            <HStack style={styles.chips}>
              <DropdownChip label="第三方银行账户" onRemove={() => {}} />
              <DropdownChip label="第三方银行账户" disabled />
            </HStack>
          ),
        },
      ]}
    />
  );
}

/**
 * Uses the same measures as the multiple trigger: with chips 28 high, one row takes 10 + 28 + 10 =
 * 48, and a further row adds 28 + 8 = 36.
 */
const styles = StyleSheet.create({
  chips: {
    flexWrap: 'wrap',
    gap: 8,
    padding: 10,
    borderRadius: radius.xs,
    backgroundColor: colors.background.form,
  },
});
