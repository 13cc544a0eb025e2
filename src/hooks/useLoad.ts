import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import {
  createKeyedLoad,
  type LoadKey,
  type LoadState,
  unloaded,
} from '@/services/requests/keyedLoad';
import type { Post } from '@/services/requests/post';
import { useLatest } from './useLatest';
import { useRequestToast } from './useRequestToast';
import { useReturn, VISIT_AFTER_MS } from './useReturn';

type LoadOptions = {
  /**
   * Once, unless told otherwise, or at every visit: whenever the screen comes to the front, and when the
   * customer comes back to it after a while.
   */
  on?: 'mount' | 'focus';
  /** Names what is asked for. Another key loads anew, and nothing of the one before is shown. */
  key?: LoadKey;
};

/** What a screen shows of a load. */
export type Load<Data> = {
  data: Data | undefined;
  /** There is no answer yet, and one is on its way. */
  isLoading: boolean;
  /** The data is there and loads again, by `refresh`. If that fails, it stays. */
  isRefreshing: boolean;
  /** A load is under way, for whatever reason. */
  isRunning: boolean;
  /** The first load failed. It isn't tried again before `refresh`, or the next focus. */
  hasFailed: boolean;
  refresh: () => void;
  /** For changes that the screen makes itself, once there is data. */
  setData: (update: (data: Data) => Data) => void;
};

/**
 * Loads the data of a screen with the latest `load` given, which gets the `post` to ask the server
 * with; another `load` alone starts nothing. `LoadedPage` shows the states that a page can be in. A
 * failure is told there or by `LoadFailedBlock`, and otherwise by the request.
 */
export function useLoad<Data>(
  load: (post: Post) => Promise<Data>,
  { on = 'mount', key }: LoadOptions = {},
): Load<Data> {
  const { post } = useRequestToast();
  const navigation = useContext(NavigationContext);
  const getRequest = useLatest({ load: () => load(post), key });
  const [state, setState] = useState<LoadState<Data>>(() => unloaded(key));
  const [loading] = useState(() => createKeyedLoad(getRequest, setState));
  const { mount, begin, loadAgain, refresh, setData } = loading;

  useEffect(mount, [mount]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another key asks for something else.
  useEffect(() => {
    if (on === 'mount' || !navigation) return begin();
    let isInFront = navigation.isFocused();
    if (isInFront) begin();
    const stopFocus = navigation.addListener('focus', () => {
      // The first focus may be told after the screen has found itself in front.
      if (!isInFront) loadAgain();
      isInFront = true;
    });
    const stopBlur = navigation.addListener('blur', () => {
      isInFront = false;
    });
    return () => {
      stopFocus();
      stopBlur();
    };
  }, [on, key, navigation, begin, loadAgain]);
  useReturn(() => {
    if (on === 'focus') loadAgain();
  }, VISIT_AFTER_MS);

  // Until the effect has run, the state is that of the key before.
  const { answer, isRunning, isRefresh, hasFailed } = state.key === key ? state : unloaded(key);
  return {
    data: answer?.data,
    isLoading: !answer && !hasFailed,
    isRefreshing: Boolean(answer) && isRefresh,
    isRunning,
    hasFailed,
    refresh,
    setData,
  };
}
