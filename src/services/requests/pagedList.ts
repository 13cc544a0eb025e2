import { failedLoads } from '@/engine/http/failedLoads';
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import { listOf, number, type Reader, record } from '@/engine/http/readers';
import { createRounds } from '@/engine/utilities/createRounds';

export type PagedListPage<Item> = {
  records?: Item[] | null;
  /** Items of the whole list. */
  total?: number | null;
  /** What the server sent, with the items that couldn't be read. */
  received?: number;
};

/** Reads one page of a list, as the server sends them all. */
export function pageOf<Item>(
  readItem: Reader<Item>,
): Reader<PagedListPage<Exclude<Item, undefined>> | undefined> {
  const sentPage = record({ records: listOf((item) => item ?? null), total: number });
  return (value) => {
    const page = sentPage(value);
    if (!page) return undefined;
    return { ...page, records: listOf(readItem)(page.records), received: page.records.length };
  };
}

/** What the server gives to items that have no id of their own. */
const NO_IDS: readonly unknown[] = [undefined, '', 0, '0'];

/**
 * Joins a further page to a list without repeating anything: what comes in between two pages pushes
 * the last items of the first into the second. Those without an id are known by where they stand:
 * the further page begins with the very items that the list ends with.
 */
export function joinNew<Item>(idOf: (item: Item) => string | number | undefined = () => undefined) {
  const signOf = (item: Item) => {
    const id = idOf(item);
    return NO_IDS.includes(id) ? JSON.stringify(item) : id;
  };
  return (known: Item[], further: Item[]): Item[] => {
    const added = further.slice(overlapOf(known.map(signOf), further.map(signOf)));
    const knownIds = new Set(known.map(idOf).filter((id) => !NO_IDS.includes(id)));
    return [...known, ...added.filter((item) => !knownIds.has(idOf(item)))];
  };
}

/** How many of the last of one list are the first of the other. */
function overlapOf(known: readonly unknown[], further: readonly unknown[]): number {
  for (let count = Math.min(known.length, further.length); count > 0; count -= 1) {
    const start = known.length - count;
    if (further.slice(0, count).every((sign, at) => sign === known[start + at])) return count;
  }
  return 0;
}

export type PagedListOptions<Item> = {
  /** Pages are numbered from 1. */
  fetchPage: (page: number, pageSize: number) => Promise<PagedListPage<Item> | null | undefined>;
  pageSize?: number;
  /** Joins a further page to the list; without it the new records follow the old ones. */
  merge?: (previous: Item[], records: Item[]) => Item[];
  /** After a further page has failed, none is asked for before `retry` or another first page. */
  stopsAtFailure?: boolean;
};

export type PagedListState<Item> = {
  list: Item[];
  loading: boolean;
  loadingMore: boolean;
  refreshing: boolean;
  noMore: boolean;
  errStatus: boolean;
  /** The page after those in the list failed. */
  moreFailed: boolean;
};

/** 'silent' shows nothing of itself but what it brings. */
type LoadMode = 'initial' | 'refresh' | 'silent' | 'more';

export const DEFAULT_PAGE_SIZE = 12;

export const emptyPagedList: PagedListState<never> = {
  list: [],
  loading: true,
  loadingMore: false,
  refreshing: false,
  noMore: false,
  errStatus: false,
  moreFailed: false,
};

/**
 * Loads a list page by page, one load at a time. The first page begins anew whatever is under way,
 * since that may tell how things stood before; a further page that is asked for meanwhile follows it.
 */
export function createPagedList<Item>(
  getOptions: () => PagedListOptions<Item>,
  onChange: (state: PagedListState<Item>) => void,
) {
  let state: PagedListState<Item> = emptyPagedList;
  let running: LoadMode | undefined;
  /** The end came into sight while the list loaded anew: one that stays as it was won't tell again. */
  let isEndAwaited = false;
  const loads = createRounds();
  let isMounted = false;
  let hasLoaded = false;
  let lastPage = 1;

  /** Nothing changes once the screen has closed. */
  function change(changes: Partial<PagedListState<Item>>): void {
    if (!isMounted) return;
    state = { ...state, ...changes };
    onChange(state);
  }

  async function load(page: number, mode: LoadMode): Promise<void> {
    if (running && mode === 'more') return;
    running = mode;
    const isNewest = loads.begin();
    const isWanted = () => isMounted && isNewest();
    const { noMore, moreFailed } = state;
    change(beginningOf(mode));
    try {
      const { fetchPage, pageSize = DEFAULT_PAGE_SIZE } = getOptions();
      const answer = await pastDuplicates(() => fetchPage(page, pageSize), isWanted);
      if (!isNewest()) return;
      const records = answer?.records ?? [];
      lastPage = page;
      hasLoaded = true;
      change({
        list: page === 1 ? records : append(records),
        errStatus: false,
        moreFailed: false,
        noMore: isLastPage(page, pageSize, answer?.received ?? records.length, answer?.total),
      });
    } catch (failure) {
      if (!isNewest()) return;
      // Whoever fetches has told the user. As long as no page has come, there is nothing to keep.
      if (mode === 'initial' || !hasLoaded) {
        failedLoads.note(failure);
        change({ errStatus: true });
      } else change(mode === 'more' ? { moreFailed: true } : { noMore, moreFailed });
    } finally {
      if (isNewest()) {
        running = undefined;
        change({ loading: false, loadingMore: false, refreshing: false });
        if (isEndAwaited && isMounted) loadMore();
      }
    }
  }

  function loadMore(): void {
    const { list, noMore, loading, errStatus, moreFailed } = state;
    const isRenewed = running === 'refresh' || running === 'silent';
    isEndAwaited = isRenewed && list.length > 0;
    if (moreFailed && getOptions().stopsAtFailure) return;
    if (!noMore && !loading && !isRenewed && !errStatus) void load(lastPage + 1, 'more');
  }

  function append(records: Item[]): Item[] {
    const { merge } = getOptions();
    return merge ? merge(state.list, records) : [...state.list, ...records];
  }

  return {
    mount: () => {
      isMounted = true;
      return () => {
        isMounted = false;
      };
    },
    reload: () => void load(1, 'initial'),
    refresh: () => void load(1, 'refresh'),
    refreshSilently: () => void load(1, 'silent'),
    loadMore,
    /** Asks again for the page that failed. */
    retry: () => (state.moreFailed ? void load(lastPage + 1, 'more') : void load(1, 'initial')),
    setList: (next: Item[] | ((previous: Item[]) => Item[])) =>
      change({ list: typeof next === 'function' ? next(state.list) : next }),
  };
}

const afresh = { noMore: false, loadingMore: false, moreFailed: false };

/** What a failure has left in sight stays until there is something better. */
function beginningOf(mode: LoadMode): Partial<PagedListState<never>> {
  switch (mode) {
    case 'initial':
      return { ...afresh, loading: true, errStatus: false };
    case 'refresh':
      return { ...afresh, refreshing: true };
    case 'more':
      return { loadingMore: true, moreFailed: false };
    case 'silent':
      return {};
  }
}

function isLastPage(page: number, pageSize: number, received: number, total: unknown): boolean {
  return typeof total === 'number' ? page * pageSize >= total : received < pageSize;
}
