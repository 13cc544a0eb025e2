import { appStore } from '@/engine/store/appStore';
import { walletSlice } from '@/engine/store/slices/walletSlice';
import { useLoad, useRequestToast } from '@/hooks';
import { fetchBinding } from '../wallets/api';

/** Asks which outside address is the customer's. Only the server can say that one is. */
export function useBoundWallet({ on }: { on: 'mount' | 'focus' }) {
  const { post } = useRequestToast();
  return useLoad(
    async () => {
      const binding = await fetchBinding(post);
      appStore.dispatch(walletSlice.actions.setImtokenAddress(binding.tokenAddress ?? ''));
      return binding;
    },
    { on },
  );
}
