import { isAccountCard } from '@/engine/configuration/isAccountCard';
import type { AccountLimitInfo } from '@/engine/store/records/accountRecords';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { buildSettings } from '@/platform/buildSettings';

const NEEDED_AMOUNT = 100;

/** The account has to hold a sum for the card that spends from it. */
export function needsTopUp(card: CreditCardRecord, account: AccountLimitInfo | undefined): boolean {
  if (!isAccountCard(card)) return false;
  if (buildSettings.topUpNoticeExcludedProductCodes.includes(card.cardProductNo)) return false;
  return (Number(account?.withholdAmount) || 0) < NEEDED_AMOUNT;
}

export function useNeedsTopUp(card: CreditCardRecord): boolean {
  return useAppSelector(({ user }) => needsTopUp(card, user.virtualAccountInfo[currencyOf(card)]));
}

export const currencyOf = ({ currency }: CreditCardRecord) => currency || 'SGD';
