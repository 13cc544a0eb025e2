/*
 * Gives components the login flag from the store's user state.
 */
import { useAppSelector } from '@/engine/store/useAppSelector';

export function useIsLoggedIn(): boolean {
  return useAppSelector((state) => state.user.isLogin);
}
