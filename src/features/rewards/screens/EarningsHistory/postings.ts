import { amountNumber } from '@/engine/utilities/amounts';
import type { RewardPosting } from '../../api';

export const POST_TYPE = { earned: 0, offset: 1, expiry: 2 } as const;

export const postedAmount = ({ loyaltyAmnt }: RewardPosting) => amountNumber(loyaltyAmnt);

/** Miles are counted, and so may be what a programme gives that this version doesn't know. */
export const isMoney = ({ loyaltyProjectId: programme }: RewardPosting) =>
  programme !== undefined && programme !== 'MILES';

export const writeCount = (count: number) => (Number.isNaN(count) ? '-' : String(count));
