import { failedLoads } from '@/engine/http/failedLoads';
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import { isRequestFailure } from './isRequestFailure';

export type LoadKey = string | number | undefined;

export type LoadRequest<Data> = {
  load: () => Promise<Data>;
  /** What is asked for. */
  key: LoadKey;
};

export type LoadState<Data> = {
  key: LoadKey;
  /** Wrapped, since nothing may be the answer itself. */
  answer?: { data: Data };
  isRunning: boolean;
  /** The load that runs was asked for by `refresh`. */
  isRefresh: boolean;
  /** The last load failed before there was an answer. */
  hasFailed: boolean;
};

type Run = { isAskedAgain: boolean };

export function unloaded(key: LoadKey): LoadState<never> {
  return { key, isRunning: true, isRefresh: false, hasFailed: false };
}

/**
 * Loads what the present request asks for, one load for each key at a time. An answer counts by its
 * key alone: however late it comes, it shows when its key is the present one, and never otherwise.
 */
export function createKeyedLoad<Data>(
  getRequest: () => LoadRequest<Data>,
  onChange: (state: LoadState<Data>) => void,
) {
  let state: LoadState<Data> = unloaded(undefined);
  let isMounted = false;
  const runs = new Map<LoadKey, Run>();

  const isPresent = (key: LoadKey) => isMounted && getRequest().key === key;

  function change(key: LoadKey, changes: Partial<LoadState<Data>>): void {
    if (!isPresent(key)) return;
    state = { ...(state.key === key ? state : unloaded(key)), ...changes };
    onChange(state);
  }

  async function run({ key, load }: LoadRequest<Data>): Promise<void> {
    const ownRun: Run = { isAskedAgain: false };
    runs.set(key, ownRun);
    change(key, { isRunning: true, hasFailed: false });
    try {
      const data = await pastDuplicates(load, () => isMounted);
      change(key, { answer: { data } });
    } catch (failure) {
      if (!isRequestFailure(failure)) console.error('[load] failed', failure);
      // What is there stays.
      const hasFailed = state.key !== key || !state.answer;
      if (hasFailed) failedLoads.note(failure);
      change(key, { hasFailed });
    }
    runs.delete(key);
    if (ownRun.isAskedAgain && isPresent(key)) void run(getRequest());
    else change(key, { isRunning: false, isRefresh: false });
  }

  /** Joins a load that is under way for the same key. */
  function begin(): void {
    const request = getRequest();
    if (runs.has(request.key)) change(request.key, { isRunning: true });
    else void run(request);
  }

  /** A load under way may tell how things stood before; another one follows it. */
  function loadAgain(): void {
    const request = getRequest();
    const present = runs.get(request.key);
    if (present) present.isAskedAgain = true;
    else void run(request);
  }

  return {
    mount: () => {
      isMounted = true;
      return () => {
        isMounted = false;
      };
    },
    begin,
    loadAgain,
    refresh: () => {
      change(getRequest().key, { isRefresh: true });
      loadAgain();
    },
    setData: (update: (data: Data) => Data) => {
      const { key, answer } = state;
      if (answer) change(key, { answer: { data: update(answer.data) } });
    },
  };
}
