import type { DictEntry, DictionaryData } from '@/engine/dictionary/dictionaryEntries';
import type { Language } from '@/engine/store/slices/localizationSlice';

const UNKNOWN = '-';

/** These have no labels of their own kind: their readers go through the entries themselves. */
const TABLES_WITHOUT_LABELS = ['bankList', 'PHONEAREACODES'];

/** The label under which a stored value is shown; "-" when there is none. */
export function dictionaryLabel(
  dictionary: DictionaryData,
  language: Language,
  table: string,
  value: string | number | null | undefined,
): string {
  if (value === null || value === undefined || value === '') return UNKNOWN;
  if (TABLES_WITHOUT_LABELS.includes(table)) return '';
  const entry = dictionaryEntries(dictionary, table).find((one) => one.value === String(value));
  return entry?.[`desc_${language}`] || UNKNOWN;
}

export function dictionaryEntries(
  dictionary: DictionaryData,
  table: string | null | undefined,
): DictEntry[] {
  if (!table || !Object.hasOwn(dictionary, table)) return [];
  // All tables that are asked for by name hold options; the others have readers of their own.
  return (dictionary[table] ?? []) as DictEntry[];
}
