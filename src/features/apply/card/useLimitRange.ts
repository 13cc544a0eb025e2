/*
 * Loads the range of limits for the main product in dollars, from the product itself or from the
 * server, whose answer in cents is divided by 100.
 */
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLoad } from '@/hooks';
import type { Post } from '@/services/requests/post';
import { fetchLimitRange } from '../api';
import { mainProduct } from '../flow/mainProduct';
import { type LimitRange, limitsOf } from './limits';

export async function askForLimits(post: Post): Promise<LimitRange> {
  const { preCreditLimitMin, preCreditLimitMax } = await fetchLimitRange(post);
  return {
    preCreditLimitMin: preCreditLimitMin / 100,
    preCreditLimitMax: preCreditLimitMax / 100,
  };
}

/** Asks the server where the product leaves the limits open. */
export function useLimitRange() {
  const product = useAppSelector(({ cardApply }) => mainProduct(cardApply.appliedRovuv));
  // The step merely tells whether the product sets its own limits. A missing step or 0 leads to
  // the request.
  return useLoad(async (post) =>
    product?.preCreditLimitStep ? limitsOf(product) : askForLimits(post),
  );
}
