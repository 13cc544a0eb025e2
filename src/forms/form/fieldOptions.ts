import type { DictEntry } from '@/engine/dictionary/dictionaryEntries';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import type { SelectOption } from '@/kit/choice/SelectOption';
import { dictionaryEntries } from '@/services/shared-data/dictionaryLookup';

/** An option whose label is the same in every language. */
export type PlainOption = {
  value: string | number;
  label: string;
};

export type FieldOption = DictEntry | PlainOption;

/** A table of the dictionary, none without a name. */
export function useDictionaryTable(name: string | undefined): readonly DictEntry[] {
  const dictionary = useAppSelector((state) => state.dict);
  return dictionaryEntries(dictionary, name);
}

/** Gives the label of an option in the current language. */
export function useOptionLabel() {
  const language = useMessageLanguage();
  return (option: FieldOption) => ('label' in option ? option.label : option[`desc_${language}`]);
}

/** The options as a selection sheet takes them, in the current language. */
export function useSheetOptions(options: readonly FieldOption[]): SelectOption[] {
  const optionLabel = useOptionLabel();
  return options.map((option) => ({ value: String(option.value), label: optionLabel(option) }));
}
