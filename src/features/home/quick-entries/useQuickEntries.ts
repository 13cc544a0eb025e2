import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { keepEqual } from '@/engine/utilities/keepEqual';
import { useRequestToast } from '@/hooks';
import { fetchQuickEntries, type QuickEntryList } from '../api';

/** The shortcuts, asked for at every visit. The last ones stay until there are others. */
export function useQuickEntries() {
  const { post } = useRequestToast();
  const [pages, setPages] = useState<QuickEntryList>([]);

  const load = useCallback(() => {
    let isVisiting = true;
    fetchQuickEntries(post).then(
      (list) => {
        if (isVisiting && list.length > 0) setPages((known) => keepEqual(known, list));
      },
      (failure) => console.error('[quickEntry] failed', failure),
    );
    return () => {
      isVisiting = false;
    };
  }, [post]);
  useFocusEffect(load);

  return { pages, loading: pages.length === 0 };
}
