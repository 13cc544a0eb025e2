import type { UserState } from '@/engine/store/slices/userSlice';
import { findMilesRow } from './rewardData';

/** The miles that can be redeemed, also by a card that earns something else now. */
export function availableMiles(
  rewards: Pick<UserState, 'equityStatistics' | 'accountMILESInfo' | 'accountInformationList'>,
): number {
  const { equityStatistics, accountMILESInfo, accountInformationList } = rewards;
  if (equityStatistics?.loyaltyProjectId === 'MILES') return equityStatistics.balance || 0;
  const miles = accountMILESInfo?.preAmount ?? findMilesRow(accountInformationList)?.preAmount;
  return Number(miles) || 0;
}
