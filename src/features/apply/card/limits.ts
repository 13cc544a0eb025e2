import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';

/** Between which limits an applicant may choose, in dollars. */
export type LimitRange = { preCreditLimitMin: number; preCreditLimitMax: number };

export type LimitChoice = {
  /** "Y" leaves the limit to the issuer. */
  determineLimitFlag?: 'Y' | 'N';
  /** In dollars. */
  preCreditLimit?: number;
};

const LOWEST = 1_000_00;
const HIGHEST = 150_000_00;
/** Where the choice begins, in dollars. */
const USUAL = 1000;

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

/** What is saved of the choice, with the limit in cents. */
export function limitFields(
  { determineLimitFlag, preCreditLimit }: LimitChoice,
  isFixedLimit: boolean,
) {
  if (isFixedLimit || determineLimitFlag === 'Y') {
    return { determineLimitFlag: 'Y', preCreditLimit: 0 };
  }
  return {
    determineLimitFlag: 'N',
    preCreditLimit: preCreditLimit === undefined ? undefined : Math.round(preCreditLimit * 100),
  };
}
