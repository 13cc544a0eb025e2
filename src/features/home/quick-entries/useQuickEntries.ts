import { useRef } from 'react';
import { keepEqual } from '@/engine/utilities/keepEqual';
import { useLoad, useRequestToast } from '@/hooks';
import { fetchQuickEntries, type QuickEntryList } from '../api';

/** The shortcuts, asked for at every visit. The last ones stay until there are others. */
export function useQuickEntries() {
  const { post } = useRequestToast();
  const known = useRef<QuickEntryList>([]);

  const load = useLoad(
    async () => {
      const list = await fetchQuickEntries(post);
      if (list.length > 0) known.current = keepEqual(known.current, list);
      return known.current;
    },
    { on: 'focus' },
  );

  const { data: pages = [], isLoading, hasFailed, refresh } = load;
  return { pages, isLoading, hasFailed, refresh };
}

export type QuickEntries = ReturnType<typeof useQuickEntries>;
