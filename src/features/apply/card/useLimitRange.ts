import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLoad, useRequestToast } from '@/hooks';
import { fetchLimitRange } from '../api';

/** Between which limits an applicant may choose, in dollars. */
export type LimitRange = { preCreditLimitMin: number; preCreditLimitMax: number };

const LOWEST = 1_000_00;
const HIGHEST = 150_000_00;

export const mainProduct = ([card]: readonly ApplyCardProduct[]) => card?.productList?.[0];

/** What the product itself says of its limits. */
export const limitsOf = (product: Partial<ApplyCardProduct> | undefined): LimitRange => ({
  preCreditLimitMin: (product?.minLimit ?? LOWEST) / 100,
  preCreditLimitMax: (product?.maxLimit ?? HIGHEST) / 100,
});

/** Asks the server where the product leaves the limits open. */
export function useLimitRange() {
  const { post } = useRequestToast();
  const product = useAppSelector(({ cardApply }) => mainProduct(cardApply.appliedRovuv));
  return useLoad(
    async (): Promise<LimitRange> => {
      if (product?.preCreditLimitStep) return limitsOf(product);
      const { preCreditLimitMin, preCreditLimitMax } = await fetchLimitRange(post);
      return {
        preCreditLimitMin: preCreditLimitMin / 100,
        preCreditLimitMax: preCreditLimitMax / 100,
      };
    },
    { on: 'mount' },
  );
}
