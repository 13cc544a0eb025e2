import { oneOf } from '@/engine/http/readers';
import type { ServerAmount } from './currency';

/** The programmes that this version knows: what another one counts may be no money. */
export const rewardProgramme = oneOf(
  'CASHBACK',
  'MILES',
  'INVESTMENT',
  'CARBON',
  'MORVEX_CASHBACK',
);

/** The reward figures of one card, as the server sends them. */
export type ServerRewardStatistics = {
  /** The programme in effect; absent when the card has none that this version knows. */
  loyaltyProjectId?: string;
  loyaltyCustomerId?: number | string;
  /** The reward expected for the current billing period. */
  preAmount?: ServerAmount;
  /** The reward that can be used now. */
  balance?: ServerAmount;
  currency?: string;
  /** The time up to which posted transactions are counted. */
  tranTime?: string;
  segmentType?: string;
};

export type RewardStatistics = Omit<ServerRewardStatistics, 'preAmount' | 'balance'> & {
  preAmount: number;
  balance: number;
};

export type LoyaltyAccountRow = {
  loyaltyProjectId: string;
  /** "1" in effect, "0" chosen for the next billing period. */
  projectStatus?: string;
  family?: string;
  given?: string;
  accountNumber?: string;
  startDate?: string;
  balance?: ServerAmount;
  preAmount?: ServerAmount;
};

export type RewardChangeRules = {
  activityList: LoyaltyAccountRow[];
  projectModifiableFlag?: boolean;
  /** Absent when the programme may be changed now. */
  nextModifiableStartDate?: string;
  nextPeriodStartDate?: string;
  /** "M" monthly, "S" quarterly, "H" half-yearly, "Y" yearly. */
  frequency?: string;
};
