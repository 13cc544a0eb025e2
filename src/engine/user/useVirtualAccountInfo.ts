import { useAppSelector } from '@/engine/store/useAppSelector';

/** The balances of the Tessary account, by currency. */
export function useVirtualAccountInfo() {
  return useAppSelector((state) => state.user.virtualAccountInfo);
}
