import { appStore } from '@/engine/store/appStore';
import { walletSlice } from '@/engine/store/slices/walletSlice';
import { useLoad } from '@/hooks';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post } from '@/services/requests/post';
import { fetchBinding } from '../wallets/api';

/** Asks which outside address is the customer's. Only the server can say that one is. */
export async function loadBoundWallet(post: Post) {
  const binding = await forSameCustomer(fetchBinding(post));
  appStore.dispatch(walletSlice.actions.setImtokenAddress(binding.tokenAddress ?? ''));
  return binding;
}

export function useBoundWallet({ on }: { on: 'mount' | 'focus' }) {
  return useLoad(loadBoundWallet, { on });
}
