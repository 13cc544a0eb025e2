import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLoad, useRequestToast } from '@/hooks';
import type { Post } from '@/services/requests/post';
import { fetchLimitRange } from '../api';

/** Between which limits an applicant may choose, in dollars. */
export type LimitRange = { preCreditLimitMin: number; preCreditLimitMax: number };

const LOWEST = 1_000_00;
const HIGHEST = 150_000_00;
/** Where the choice begins, in dollars. */
const USUAL = 1000;

export const mainProduct = ([card]: readonly ApplyCardProduct[]) => card?.productList?.[0];

/** What the product itself says of its limits. */
export const limitsOf = (product: Partial<ApplyCardProduct> | undefined): LimitRange => ({
  preCreditLimitMin: (product?.minLimit ?? LOWEST) / 100,
  preCreditLimitMax: (product?.maxLimit ?? HIGHEST) / 100,
});

/** What was chosen before, in dollars, as far as it can still be chosen. */
export const limitWithin = (
  { preCreditLimitMin, preCreditLimitMax }: LimitRange,
  chosen: number | undefined,
) => Math.min(Math.max(chosen || USUAL, preCreditLimitMin), preCreditLimitMax);

export async function askForLimits(post: Post): Promise<LimitRange> {
  const { preCreditLimitMin, preCreditLimitMax } = await fetchLimitRange(post);
  return {
    preCreditLimitMin: preCreditLimitMin / 100,
    preCreditLimitMax: preCreditLimitMax / 100,
  };
}

/** Asks the server where the product leaves the limits open. */
export function useLimitRange() {
  const { post } = useRequestToast();
  const product = useAppSelector(({ cardApply }) => mainProduct(cardApply.appliedRovuv));
  return useLoad(
    async (): Promise<LimitRange> => {
      if (product?.preCreditLimitStep) return limitsOf(product);
      return askForLimits(post);
    },
    { on: 'mount' },
  );
}
