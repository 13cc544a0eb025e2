/*
 * Fetches the customer's challenges in pages of ten, stamps each with the time it had left on
 * arrival, and keeps the list in display order. A page is sorted once as it comes in, and the
 * whole list again when a further page is joined to it.
 */
import type { ChallengeDetail, RemainingAnchor } from '@/engine/store/records/challengeRecords';
import { usePagedList } from '@/hooks';
import { joinNew } from '@/services/requests/pagedList';
import { getThreeDSApi } from '../api';
import { remainingFromDetail } from '../controller/remaining';
import { sortForList } from './listState';

const PAGE_SIZE = 10;

/** A challenge with the time that it had left when its page arrived. */
export type ListedChallenge = ChallengeDetail & { anchor: RemainingAnchor | null };

/** The customer's challenges, page by page. */
export function useVerificationList() {
  const pages = usePagedList<ListedChallenge>({
    pageSize: PAGE_SIZE,
    fetchPage,
    merge: withFurther,
  });
  const { list, errStatus, refreshSilently } = pages;
  return { ...pages, items: list, hasFailed: errStatus, silent: refreshSilently };
}

async function fetchPage(current: number, size: number) {
  const answer = await getThreeDSApi().fetchPendingList({ current, size });
  // Throwing the failed answer makes the fetch reject, so that a failure can't pass for an empty
  // page.
  if (!answer.ok) throw answer;
  // One clock reading serves both the anchors and the sort of a page, so the two can't disagree.
  const now = Date.now();
  const { items, total } = answer.data;
  const records = items.map((item) => ({ ...item, anchor: remainingFromDetail(item, now) }));
  return { records: sortForList(records, now), total };
}

const join = joinNew<ListedChallenge>(({ challengeId }) => challengeId);

const withFurther = (known: ListedChallenge[], further: ListedChallenge[]) =>
  sortForList(join(known, further), Date.now());
