import type { Currency, ServerAmount } from '@/engine/store/records/currency';
import { type Load, useLoad, useRequestToast } from '@/hooks';
import { convertToUsd, type Gateway } from './api';

/** What a gateway takes in US dollars. */
export function useAmountInUsd(
  gateway: Gateway,
  amount: ServerAmount | undefined,
  currency: Currency,
): Load<ServerAmount | undefined> {
  const { post } = useRequestToast();
  const isKnown = currency === 'USD' || amount === undefined;
  return useLoad(async () => (isKnown ? amount : convertToUsd(post, gateway, amount)), {
    on: 'mount',
    key: amount,
  });
}
