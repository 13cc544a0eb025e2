import { useState } from 'react';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { createRefreshHub } from '@/services/shared-data/refreshHub';
import { useLatest } from './useLatest';
import { useRequestToast } from './useRequestToast';

/**
 * Loads the data that screens share into the store. A screen that calls these operations without
 * showing all of that data isn't drawn again with each of its changes.
 */
export function useRefreshOperations(): ReturnType<typeof createRefreshHub> {
  const { post } = useRequestToast();
  const isLogin = useAppSelector(({ user }) => user.isLogin);
  const defaultCurrency = useAppSelector(({ global }) => global.defaultCurrency);
  const getDrawn = useLatest({ isLogin, defaultCurrency });
  const [operations] = useState(() => createRefreshHub(post, getDrawn));
  return operations;
}
