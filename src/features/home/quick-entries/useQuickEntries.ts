import { useRef, useState } from 'react';
import { failedLoads } from '@/engine/http/failedLoads';
import { keepEqual } from '@/engine/utilities/keepEqual';
import { useRequestToast } from '@/hooks';
import { isRequestFailure } from '@/services/requests/isRequestFailure';
import { fetchQuickEntries, type QuickEntryList } from '../api';

export type QuickEntries = {
  pages: QuickEntryList;
  /** Nothing has come yet, and something may. */
  isLoading: boolean;
  /** There was no answer so far, and the last load failed. */
  hasFailed: boolean;
};

const unloaded: QuickEntries = { pages: [], isLoading: true, hasFailed: false };

/**
 * The shortcuts, for the home to load with everything else of its own. The last ones stay until there
 * are others, and nothing is drawn for a load that changes nothing.
 */
export function useQuickEntries() {
  const { post } = useRequestToast();
  const known = useRef(unloaded);
  const [quickEntries, setQuickEntries] = useState(unloaded);

  const change = (next: QuickEntries) => {
    const kept = keepEqual(known.current, next);
    if (kept === known.current) return;
    known.current = kept;
    setQuickEntries(kept);
  };

  const loadQuickEntries = async () => {
    const hasAnswer = () => !known.current.isLoading && !known.current.hasFailed;
    if (!hasAnswer()) change(unloaded);
    try {
      const list = await fetchQuickEntries(post);
      const pages = list.length > 0 ? list : known.current.pages;
      change({ pages, isLoading: false, hasFailed: false });
    } catch (failure) {
      if (!isRequestFailure(failure)) console.error('[quickEntry] failed', failure);
      if (hasAnswer()) return;
      // The page says so itself.
      failedLoads.note(failure);
      change({ pages: [], isLoading: false, hasFailed: true });
    }
  };

  return { quickEntries, loadQuickEntries };
}
