import type { ReactNode } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import { getApplicationState, whenInFront } from '@/platform/applicationState';
import { createHandleStack } from './createHandleStack';

export type ToastOptions = {
  /** A text, or content that is drawn as it is. */
  title?: ReactNode;
  /** Stands in where there is no title. */
  description?: ReactNode;
  id?: string;
  /**
   * Milliseconds; as long as it takes to read unless told. Null keeps the toast up until it is closed or
   * replaced.
   */
  duration?: number | null;
  isLoading?: boolean;
  isSuccess?: boolean;
  payment?: boolean;
  /** It says too little to take the place of a message that is being read, and comes after it. */
  givesWay?: boolean;
  /** What went wrong, if that is what it tells. */
  failure?: unknown;
};

export type ToastState =
  | { kind: 'none' }
  | {
      kind: 'shown' | 'leaving';
      toast: ToastOptions & { id: string };
      /** Another number for each toast that comes in anew rather than in the place of the last. */
      entrance: number;
    };

export const TOAST_EXIT_MS = 200;

const LOADING_DURATION_MS = 15_000;
const SHORTEST_MS = 3500;

function makeToastId() {
  return `toast-${Date.now()}-${Math.floor(Math.random() * 1000)}`;
}

function durationOf({ duration, isLoading, title, description }: ToastOptions) {
  if (duration !== undefined) return duration;
  if (isLoading) return LOADING_DURATION_MS;
  return Math.max(SHORTEST_MS, readingTimeOf(title || description));
}

function readingTimeOf(content: ReactNode): number {
  if (typeof content !== 'string') return 0;
  const chineseCharacters = content.match(/[\u4e00-\u9fff]/g)?.length ?? 0;
  return chineseCharacters * 200 + (content.length - chineseCharacters) * 60;
}

/** Shows one toast at a time: a new one takes the place of the last, unless it gives way to that. */
export function createToastHost() {
  const state = createObservable<ToastState>({ kind: 'none' });
  const windows = createHandleStack<string>();
  const topWindow = createObservable<string | undefined>(undefined);
  let timer: ReturnType<typeof setTimeout> | undefined;
  let entrances = 0;
  /** Comes when the shown message has been read, if nothing else happens before. */
  let waiting: ToastOptions | undefined;

  /** Starts a toast, or continues the box of a loading toast whose work has succeeded. */
  function show(request: ToastOptions | string): string {
    const options = typeof request === 'string' ? { description: request } : request;
    const toast = { ...options, id: options.id || makeToastId() };
    const last = state.get();
    if (toast.givesWay && isMessageShown()) {
      waiting = toast;
      return toast.id;
    }
    const continuesLast = toast.isSuccess && last.kind !== 'none' && last.toast.isLoading;
    if (!continuesLast) entrances += 1;

    clearTimeout(timer);
    waiting = undefined;
    state.set({ kind: 'shown', toast, entrance: entrances });
    beginTime(toast);
    return toast.id;
  }

  /** Behind another application nobody reads a toast, which would be over when they are back. */
  function beginTime(toast: ToastOptions): void {
    const last = state.get();
    const duration = durationOf(toast);
    if (duration === null || last.kind !== 'shown' || last.toast !== toast) return;
    if (getApplicationState() === 'background') void whenInFront().then(() => beginTime(toast));
    else timer = setTimeout(end, duration);
  }

  /** The shown toast has had its time. */
  function end(): void {
    const next = waiting;
    closeAll();
    if (next) show(next);
  }

  function isMessageShown(): boolean {
    const last = state.get();
    if (last.kind !== 'shown') return false;
    const { isLoading, payment, givesWay } = last.toast;
    return !isLoading && !payment && !givesWay;
  }

  function closeAll(): void {
    const last = state.get();
    if (last.kind !== 'shown') return;

    clearTimeout(timer);
    waiting = undefined;
    state.set({ ...last, kind: 'leaving' });
    timer = setTimeout(() => state.set({ kind: 'none' }), TOAST_EXIT_MS);
  }

  /** A toast counts as active until it has left. */
  function isActive(id: string): boolean {
    const last = state.get();
    return last.kind !== 'none' && last.toast.id === id;
  }

  function close(id?: string): void {
    if (!id || isActive(id)) closeAll();
  }

  /** Gives a toast that the page turns out to tell of itself, and leaves no trace of it. */
  function takeBack(isTold: (toast: ToastOptions) => boolean): ToastOptions | undefined {
    if (waiting && isTold(waiting)) waiting = undefined;
    const last = state.get();
    if (last.kind !== 'shown' || !isTold(last.toast)) return undefined;

    clearTimeout(timer);
    state.set({ kind: 'none' });
    if (waiting) show(waiting);
    return last.toast;
  }

  /** Has the toasts shown in a window, until the returned function is called or a newer one comes. */
  function showIn(window: string): () => void {
    const leave = windows.register(window);
    topWindow.set(windows.top());
    return () => {
      leave();
      topWindow.set(windows.top());
    };
  }

  return {
    toast: { show, close, closeAll, isActive },
    takeBack,
    showIn,
    topWindow,
    getState: state.get,
    subscribe: state.subscribe,
    stop: () => clearTimeout(timer),
  };
}

export type Toast = ReturnType<typeof createToastHost>['toast'];
