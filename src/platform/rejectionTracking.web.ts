/*
 * Numbers the page's unhandled rejections from 1, so that one handled later can be reported under
 * the same number.
 */
import type { RejectionTracking } from './rejectionTracking';

export function trackRejections({ onUnhandled, onHandled }: RejectionTracking): void {
  const ids = new WeakMap<Promise<unknown>, number>();
  let lastId = 0;

  window.addEventListener('unhandledrejection', ({ promise, reason }) => {
    lastId += 1;
    ids.set(promise, lastId);
    onUnhandled(lastId, reason);
  });
  // 0 stands for a promise that got no number here.
  window.addEventListener('rejectionhandled', ({ promise }) => onHandled(ids.get(promise) ?? 0));
}
