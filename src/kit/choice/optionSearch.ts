import type { SheetEmpty } from '../overlays/BottomSheet';
import type { SelectOption } from './SelectOption';

/** What a sheet shows in place of its options when there are none, or none was found. */
export function emptyState(
  optionCount: number,
  foundCount: number,
  none: Omit<SheetEmpty, 'kind'>,
): SheetEmpty | undefined {
  if (optionCount === 0) return { kind: 'none', ...none };
  return foundCount === 0 ? { kind: 'search' } : undefined;
}

/** The options whose label or keywords hold the text. */
export function searchOptions(options: readonly SelectOption[], query: string) {
  const wanted = query.trim().toLowerCase();
  if (wanted === '') return options;

  return options.filter(({ label, keywords = [] }) =>
    [label, ...keywords].some((text) => text.toLowerCase().includes(wanted)),
  );
}
