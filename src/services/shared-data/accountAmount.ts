import type { AccountLimitInfo } from '@/engine/store/records/accountRecords';
import type { MaybeNone, ServerAmount } from '@/engine/store/records/currency';

/** An amount of the Tessary account: 0 where there is no account, undefined while nobody knows it. */
export function accountAmount(
  account: MaybeNone<AccountLimitInfo>,
  name: 'availableBalance' | 'balance' | 'withholdAmount',
): ServerAmount | undefined {
  return account === null ? 0 : account?.[name];
}
