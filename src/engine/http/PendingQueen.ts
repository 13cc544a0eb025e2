import axios, { type CancelTokenSource, isCancel } from 'axios';
import type { MarkedRequest } from './requestMarks';

type PendingRequest = { cancel: () => void; timestamp: number; login: number | undefined };

const DUPLICATE_WINDOW = 3000;
const CANCEL_MARK = '[pendingQueen]';

const pendingRequests = new Map<string, PendingRequest>();
/** Who waits for the end of the pending request under a key. */
const waiting = new Map<string, (() => void)[]>();

/**
 * Keeps the same request from being sent twice while the first is pending. A repeat within three
 * seconds is cancelled before it leaves; a later one takes the place of the pending request, and so
 * does that of a new login, since nobody there hears the other's answer.
 */
export const PendingQueen = {
  /** Path, query and plain body: the same whether the request travels encrypted or not. */
  getPendingKey({ url, params, __plainBody }: MarkedRequest): string {
    return [url, JSON.stringify(params), __plainBody].join('&');
  },

  addPending(request: MarkedRequest): void {
    const key = PendingQueen.getPendingKey(request);
    const now = Date.now();
    const source = axios.CancelToken.source();
    const older = pendingRequests.get(key);
    request.cancelToken = source.token;

    const isSameLogin = older?.login === request.__login;
    if (older && isSameLogin && now - older.timestamp <= DUPLICATE_WINDOW) {
      cancel(source, request, 'duplicated within 3s');
      return;
    }
    older?.cancel();
    pendingRequests.set(key, {
      cancel: () => cancel(source, request, 'superseded by newer duplicate'),
      timestamp: now,
      login: request.__login,
    });
  },

  /** Not for cancelled requests: the entry under their key belongs to another. */
  removePending(request: MarkedRequest): void {
    const key = PendingQueen.getPendingKey(request);
    pendingRequests.delete(key);
    const callbacks = waiting.get(key) ?? [];
    waiting.delete(key);
    for (const callback of callbacks) callback();
  },

  /**
   * For a request that was cancelled here: resolves once the same request, which went in its place,
   * has ended. Gives nothing for any other failure.
   */
  awaitTwin(failure: unknown): Promise<void> | undefined {
    if (!isCancel(failure) || !failure.message?.startsWith(CANCEL_MARK)) return undefined;
    const key = failure.config && PendingQueen.getPendingKey(failure.config);
    if (key === undefined || !pendingRequests.has(key)) return Promise.resolve();
    return new Promise((resolve) => {
      waiting.set(key, [...(waiting.get(key) ?? []), resolve]);
    });
  },
};

function cancel(source: CancelTokenSource, request: MarkedRequest, reason: string): void {
  source.cancel(`${CANCEL_MARK} ${reason}: ${request.url}`, request);
}
