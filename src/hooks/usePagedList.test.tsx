import { act, renderHook } from '@testing-library/react-native';
import { number } from '@/engine/http/readers';
import { joinNew, type PagedListPage, pageOf } from '@/services/requests/pagedList';
import { usePagedList } from './usePagedList';

type Settle = {
  page: number;
  resolve: (page?: PagedListPage<number>) => void;
  reject: () => void;
};

let loads: Settle[];
const fetchPage = (page: number) =>
  new Promise<PagedListPage<number> | undefined>((resolve, reject) => {
    loads.push({ page, resolve, reject });
  });

beforeEach(() => {
  loads = [];
});

const openList = () => renderHook(() => usePagedList({ fetchPage })).result;
const records = (count: number, first = 0) =>
  Array.from({ length: count }, (_, index) => first + index);
const answer = (page?: PagedListPage<number>) => act(async () => loads.at(-1)?.resolve(page));
const fail = () => act(async () => loads.at(-1)?.reject());

it('loads page after page, one at a time, and starts over on a refresh', async () => {
  const list = openList();
  expect(list.current).toMatchObject({ loading: true, list: [] });
  act(() => list.current.loadMore());
  await answer({ records: records(12), total: 30 });
  expect(list.current).toMatchObject({ loading: false, noMore: false });

  act(() => {
    list.current.loadMore();
    list.current.loadMore();
  });
  expect(list.current).toMatchObject({ loadingMore: true, refreshing: false });
  await answer({ records: records(12, 12), total: 30 });
  act(() => list.current.loadMore());
  await answer({ records: records(6, 24), total: 30 });
  expect(list.current).toMatchObject({ list: records(30), noMore: true });
  act(() => list.current.loadMore());

  act(() => list.current.refresh());
  expect(list.current).toMatchObject({ refreshing: true, list: records(30) });
  await answer({ records: records(12), total: 30 });
  expect(list.current).toMatchObject({ refreshing: false, list: records(12), noMore: false });
  expect(loads.map(({ page }) => page)).toEqual([1, 2, 3, 1]);
});

it.each(['refresh', 'refreshSilently', 'reload'] as const)(
  'begins anew by %s, whatever is on its way',
  async (begin) => {
    const list = openList();
    act(() => list.current[begin]());
    expect(loads.map(({ page }) => page)).toEqual([1, 1]);
    await answer({ records: records(12) });
    act(() => list.current.loadMore());
    const further = loads.at(-1);
    act(() => list.current[begin]());
    await answer({ records: records(12, 50) });
    await act(async () => further?.resolve({ records: records(12, 12) }));
    const isSettled = { loading: false, loadingMore: false, refreshing: false };
    expect(list.current).toMatchObject({ list: records(12, 50), ...isSettled });
    act(() => list.current.loadMore());
    expect(loads.map(({ page }) => page)).toEqual([1, 1, 2, 1, 2]);
  },
);

it.each([
  ['what a new item pushed into the next page', 'a1 b2 c3', 'c3 d4', 'a1 b2 c3 d4'],
  ['also where it has changed', 'a1 b2 c3', 'C3 d4', 'a1 b2 c3 d4'],
  ['and what moved farther', 'a1 b2 c3', 'd4 a1 e5', 'a1 b2 c3 d4 e5'],
  ['items without an id only where the pages overlap', 'a b c0 a0', 'c0 a0 b', 'a b c0 a0 b'],
  ['beside such with one', 'a1 b0 c3 b0', 'c3 b0 b0 d4', 'a1 b0 c3 b0 b0 d4'],
  ['other items without an id', 'a0 b0', 'c0 a0', 'a0 b0 c0 a0'],
])('joins pages and repeats nothing: %s', (_what, known, further, joined) => {
  const join = joinNew<string>((item) => item.slice(1));
  expect(join(known.split(' '), further.split(' ')).join(' ')).toBe(joined);
});

it('asks for a failed further page again', async () => {
  const list = openList();
  await answer({ records: records(12) });
  act(() => list.current.loadMore());
  await fail();
  expect(list.current).toMatchObject({ list: records(12), errStatus: false, loadingMore: false });
  act(() => list.current.loadMore());
  expect(loads.map(({ page }) => page)).toEqual([1, 2, 2]);
});

it('refreshes silently: nothing shows but what has come', async () => {
  const list = openList();
  await answer({ records: records(12) });
  const shown = list.current;
  act(() => list.current.refreshSilently());
  expect(list.current).toEqual(shown);
  await fail();
  expect(list.current).toEqual(shown);
  act(() => list.current.refreshSilently());
  await answer({ records: records(3) });
  expect(list.current).toMatchObject({ list: records(3), noMore: true });
});

it.each([
  ['refresh', 'comes', answer, 2],
  ['refreshSilently', 'comes', answer, 2],
  ['refresh', 'fails', fail, 3],
] as const)(
  'goes on after a %s that %s, if the end came into sight during it',
  async (begin, _how, end, next) => {
    const list = openList();
    await answer({ records: records(12) });
    act(() => list.current.loadMore());
    await answer({ records: records(12, 12) });
    act(() => list.current[begin]());
    act(() => list.current.scrolling.onEndReached());
    expect(loads.map(({ page }) => page)).toEqual([1, 2, 1]);
    await end({ records: records(12) });
    expect(loads.map(({ page }) => page)).toEqual([1, 2, 1, next]);
    await answer();
    expect(list.current).toMatchObject({ noMore: true, loadingMore: false });
    expect(loads).toHaveLength(4);
  },
);

it.each([
  [{ total: 24 }, { noMore: true, moreFailed: false }],
  [undefined, { noMore: false, moreFailed: true }],
])('shows the same end after a refresh that fails: %j', async (second, end) => {
  const list = openList();
  await answer({ records: records(12), total: 24 });
  act(() => list.current.loadMore());
  await (second ? answer({ records: records(12, 12), ...second }) : fail());
  act(() => list.current.refresh());
  await fail();
  expect(list.current).toMatchObject(end);
  expect(loads).toHaveLength(3);
});

it('waits for a reload after a failed first page', async () => {
  const list = openList();
  await fail();
  expect(list.current).toMatchObject({ loading: false, errStatus: true });
  act(() => list.current.loadMore());
  act(() => list.current.reload());
  expect(list.current).toMatchObject({ loading: true, errStatus: false });
  await fail();
  act(() => list.current.refresh());
  await fail();
  expect(list.current).toMatchObject({ refreshing: false, errStatus: true });
  expect(loads.map(({ page }) => page)).toEqual([1, 1, 1]);
});

it.each([
  [{ records: records(12), total: 12 }, true],
  [{ records: [], total: 0 }, true],
  [{ records: records(11) }, true],
  [{ records: records(12) }, false],
  [pageOf(number)({ records: [...records(11), 'not readable'] }), false],
  [JSON.parse('{"records":[1],"total":"30"}'), true],
  [undefined, true],
])('ends the list after a first page of %j: %s', async (page, noMore) => {
  const list = openList();
  await answer(page);
  expect(list.current.noMore).toBe(noMore);
});
