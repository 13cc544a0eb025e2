import { amountNumber } from '@/engine/utilities/amounts';
import type { RewardPosting } from '../../api';

export const POST_TYPE = { earned: 0, offset: 1, expiry: 2 } as const;

export const postedAmount = ({ loyaltyAmnt }: RewardPosting) => amountNumber(loyaltyAmnt);

/** Miles are counted, and have no currency. */
export const writeMiles = (miles: number) => (Number.isNaN(miles) ? '-' : String(miles));
