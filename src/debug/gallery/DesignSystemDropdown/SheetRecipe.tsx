/*
 * Offers a trigger and its sheet over a number of options that the user types in, together with a
 * forecast of how the sheet will fit them. The typed text is the source: the count, the options
 * and the forecast are derived from it on each render. What is selected is stored as option
 * values, apart from the list, so it survives a change of the count.
 */
import { useState } from 'react';
import { Dropdown } from '@/kit/choice/Dropdown';
import { OPTION_ROW_HEIGHT } from '@/kit/choice/Option';
import { SelectSheet } from '@/kit/choice/SelectSheet';
import { Input } from '@/kit/inputs/Input';
import { useDisclose } from '@/kit/overlays/useDisclose';
import { parseCount } from '../controls/parseCount';
import { sampleOptions } from '../controls/sampleOptions';
import { useSheetForecast } from '../controls/useSheetForecast';
import { Note } from '../frame/Note';

/**
 * Kept as text because the input edits text; the keys also define the allowed modes.
 */
const firstCounts = { single: '6', multi: '30' };

/** A selection over as many options as asked for: how its sheet fits itself to them. */
export function SheetRecipe({ mode }: { mode: keyof typeof firstCounts }) {
  const [countText, setCountText] = useState(firstCounts[mode]);
  const [choice, setChoice] = useState<string>();
  const [picks, setPicks] = useState<string[]>([]);
  const { isOpen, onOpen, onClose } = useDisclose();

  const itemCount = parseCount(countText);
  const options = sampleOptions(itemCount);
  // A selected value may be missing from a shortened list; it then stands for itself. With 4
  // options, opt-1 still reads "Option 01", but opt-5 reads "opt-5".
  const labelOf = (value: string) =>
    options.find((option) => option.value === value)?.label ?? value;
  const { text } = useSheetForecast({
    itemCount,
    rowHeight: OPTION_ROW_HEIGHT,
    footer: mode === 'multi' ? 'button' : 'none',
  });
  const trigger = { placeholder: 'Please Select', open: isOpen, onPress: onOpen };
  // Both modes can share one open flag, since just one of the two branches is mounted.
  const sheet = { isOpen, onClose, options, searchPlaceholder: 'Search' };

  return (
    <>
      <Note>
        条目数 0 – 200：改完再点触发框。弹层尺寸在打开的一刻按「行数 ×
        44」定下，不量布局，之后也不跟随搜索结果变化。
      </Note>
      <Input
        value={countText}
        onChangeText={setCountText}
        keyboardType="number-pad"
        placeholder="条目数"
        clearable
      />
      <Note>{`${itemCount} 项 → ${text}`}</Note>
      {mode === 'single' ? (
        <>
          <Dropdown {...trigger} label="单选" value={choice && labelOf(choice)} />
          <SelectSheet {...sheet} title="单选" value={choice} onChange={setChoice} />
        </>
      ) : (
        <>
          <Dropdown
            {...trigger}
            label="多选"
            chips={picks.map((value) => ({ key: value, label: labelOf(value) }))}
            onRemoveChip={(key) => setPicks(picks.filter((value) => value !== key))}
          />
          <SelectSheet {...sheet} mode="multi" title="多选" value={picks} onChange={setPicks} />
        </>
      )}
    </>
  );
}
