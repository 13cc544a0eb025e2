import type { RewardPosting } from '../../api';

export const POST_TYPE = { earned: 0, offset: 1, expiry: 2 } as const;

export function postedAmount({ loyaltyAmnt }: RewardPosting): number {
  return Number(loyaltyAmnt) || 0;
}
