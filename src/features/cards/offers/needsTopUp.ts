import { isAccountCard } from '@/engine/configuration/isAccountCard';
import type { AccountLimitInfo } from '@/engine/store/records/accountRecords';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import type { MaybeNone } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { amountNumber } from '@/engine/utilities/amounts';
import { buildSettings } from '@/platform/buildSettings';

const NEEDED_AMOUNT = 100;

/**
 * The account has to hold a sum for the card that spends from it. Without an account it holds none, nor
 * where its record names no sum.
 */
export function needsTopUp(card: CreditCardRecord, account: MaybeNone<AccountLimitInfo>): boolean {
  if (!isAccountCard(card)) return false;
  if (buildSettings.topUpNoticeExcludedProductCodes.includes(card.cardProductNo)) return false;
  return account !== undefined && amountNumber(account?.withholdAmount ?? 0) < NEEDED_AMOUNT;
}

export function useNeedsTopUp(card: CreditCardRecord): boolean {
  return useAppSelector(({ user }) => needsTopUp(card, user.virtualAccountInfo[currencyOf(card)]));
}
