import { useEffect, useState } from 'react';
import {
  createPagedList,
  DEFAULT_PAGE_SIZE,
  emptyPagedList,
  type PagedListOptions,
  type PagedListState,
} from '@/services/requests/pagedList';
import { useLastInSight } from './useLastInSight';
import { useLatest } from './useLatest';

/**
 * A list that the server delivers page by page. The first page loads when the screen mounts and
 * again when the page size changes. Whatever draws the list takes `scrolling`, and so loads the others.
 */
export function usePagedList<Item>(options: PagedListOptions<Item>) {
  const getOptions = useLatest(options);
  const [state, setState] = useState<PagedListState<Item>>(emptyPagedList);
  const [pages] = useState(() => createPagedList(getOptions, setState));
  const { mount, ...operations } = pages;
  const { pageSize = DEFAULT_PAGE_SIZE } = options;

  useEffect(mount, [mount]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another page size makes other pages.
  useEffect(operations.reload, [pageSize, operations.reload]);

  const onEndReached = operations.loadMore;
  const onViewableItemsChanged = useLastInSight(state.list.at(-1), onEndReached);
  return { ...state, ...operations, scrolling: { onEndReached, onViewableItemsChanged } };
}
