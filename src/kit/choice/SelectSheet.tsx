import { type ReactNode, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePresent } from '@/engine/utilities/usePresent';
import { useLocalization } from '@/i18n/useLocalization';
import { BottomSheet, type SheetEmpty } from '../overlays/BottomSheet';
import { OPTION_ROW_HEIGHT, Option } from './Option';
import { OptionList } from './OptionList';
import { emptyState, searchOptions } from './optionSearch';
import type { SelectOption } from './SelectOption';
import { computeSheetPolicy, type SheetContents, type SheetPolicy } from './sheetPolicy';

type SinglePick = {
  mode?: 'single';
  value?: string | null;
  onChange: (value: string) => void;
};

type MultiPick = {
  mode: 'multi';
  value?: readonly string[] | null;
  /** Called when the picks are confirmed. */
  onChange: (values: string[]) => void;
};

type CommonProps = {
  isOpen: boolean;
  onClose: () => void;
  title?: string;
  options: readonly SelectOption[];
  searchPlaceholder?: string;
  /** Says why there are no options at all. */
  emptyReason?: SheetEmpty['reason'];
  /** Offered while there are none. */
  emptyAction?: SheetEmpty['action'];
  /** Builds a row in place of the standard one. */
  renderItem?: (option: SelectOption, isPicked: boolean, onPress: () => void) => ReactNode;
  /** In pixels; rows of another height than the standard one name theirs. */
  rowHeight?: number;
  /** Shown above the list. */
  beforeList?: ReactNode;
};

export type SelectSheetProps = CommonProps & (SinglePick | MultiPick);

/** The option picker: one pick closes it, several are confirmed by a button. */
export function SelectSheet(props: SelectSheetProps) {
  const { isOpen, onClose, options, renderItem, rowHeight = OPTION_ROW_HEIGHT } = props;
  const isMulti = props.mode === 'multi';
  const { t } = useLocalization();
  const { height: windowHeight } = useWindowDimensions();
  const { bottom: bottomInset } = useSafeAreaInsets();
  const { query, setQuery, picks, togglePick, getPicks } = usePicking(props);
  const { fixed, showSearch } = useSheetPolicy(isOpen, {
    itemCount: options.length,
    rowHeight,
    windowHeight,
    bottomInset,
    footer: isMulti ? 'button' : 'none',
  });

  const pick = (value: string) => {
    if (props.mode === 'multi') {
      togglePick(value);
      return;
    }
    props.onChange(value);
    onClose();
  };

  const confirm = () => {
    if (props.mode === 'multi') props.onChange([...getPicks()]);
    onClose();
  };

  const row = (option: SelectOption) => {
    const isPicked = isMulti ? picks.includes(option.value) : option.value === props.value;
    const onPress = () => pick(option.value);
    if (renderItem) return renderItem(option, isPicked, onPress);

    return (
      <Option
        label={option.label}
        type={isMulti ? 'multi' : 'single'}
        selected={isPicked}
        disabled={option.disabled}
        onPress={onPress}
      />
    );
  };

  const found = searchOptions(options, query);

  return (
    <BottomSheet
      isOpen={isOpen}
      onClose={onClose}
      title={props.title}
      fixed={fixed}
      search={
        showSearch
          ? { value: query, onChangeText: setQuery, placeholder: props.searchPlaceholder }
          : undefined
      }
      beforeList={props.beforeList}
      empty={emptyState(options.length, found.length, {
        reason: props.emptyReason,
        action: props.emptyAction,
      })}
      footer={
        isMulti
          ? {
              kind: 'button',
              label: t('common_confirm_count', { count: String(picks.length) }),
              onPress: confirm,
            }
          : undefined
      }
    >
      <OptionList options={found} row={row} isFilling={fixed} />
    </BottomSheet>
  );
}

/** The search and the picks not yet confirmed; each opening starts them afresh. */
function usePicking({ isOpen, mode, value }: SelectSheetProps) {
  const [wasOpen, setWasOpen] = useState(false);
  const [query, setQuery] = useState('');
  const [picks, setPicks] = useState<readonly string[]>([]);

  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) {
      setQuery('');
      setPicks(mode === 'multi' && value ? value : []);
    }
  }

  const [getPicks, notePicks] = usePresent(picks);
  const togglePick = (option: string) => {
    const present = getPicks();
    const next = present.includes(option)
      ? present.filter((entry) => entry !== option)
      : [...present, option];
    notePicks(next);
    setPicks(next);
  };

  return { query, setQuery, picks, togglePick, getPicks };
}

/**
 * The layout that an open sheet keeps, so that it doesn't jump while its list changes. Only a list
 * that was still empty at the opening has its say once it is there.
 */
function useSheetPolicy(isOpen: boolean, contents: SheetContents): SheetPolicy {
  const [kept, setKept] = useState<{ policy: SheetPolicy; itemCount: number } | null>(null);
  const policy = computeSheetPolicy(contents);
  const { itemCount } = contents;

  if (isOpen && (!kept || (kept.itemCount === 0 && itemCount > 0))) setKept({ policy, itemCount });
  if (!isOpen && kept) setKept(null);

  return kept?.policy ?? policy;
}
