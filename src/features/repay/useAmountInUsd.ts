import type { Currency, ServerAmount } from '@/engine/store/records/currency';
import { type Load, useLoad, useRequestToast } from '@/hooks';
import { convertToUsd, type Gateway } from './api';

/** What a gateway takes in US dollars, and a way to ask for it once more. */
export function useAmountInUsd(
  gateway: Gateway,
  amount: ServerAmount | undefined,
  currency: Currency,
): Load<ServerAmount | undefined> & { ask: () => Promise<ServerAmount | undefined> } {
  const { post } = useRequestToast();
  const isKnown = currency === 'USD' || amount === undefined;
  const ask = async () => (isKnown ? amount : convertToUsd(post, gateway, amount));
  return { ...useLoad(ask, { key: amount }), ask };
}
