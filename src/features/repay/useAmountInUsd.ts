import type { Currency, ServerAmount } from '@/engine/store/records/currency';
import { useLoad, useRequestToast } from '@/hooks';
import { convertToUsd, type Gateway } from './api';

/** What a gateway takes in US dollars, once that is known. */
export function useAmountInUsd(
  gateway: Gateway,
  amount: ServerAmount | undefined,
  currency: Currency,
): ServerAmount | undefined {
  const { post } = useRequestToast();
  const isKnown = currency === 'USD' || amount === undefined;
  const { data } = useLoad(async () => (isKnown ? amount : convertToUsd(post, gateway, amount)), {
    on: 'mount',
    key: amount,
  });
  return data;
}
