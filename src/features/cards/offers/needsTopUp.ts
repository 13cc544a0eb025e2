import type { AccountLimitInfo } from '@/engine/store/records/accountRecords';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { buildSettings } from '@/platform/buildSettings';

const LITE_CARD = 4;
const NEEDED_AMOUNT = 100;

/** A lite card spends from the account, which has to hold a sum for it. */
export function needsTopUp(card: CreditCardRecord, account: AccountLimitInfo | undefined): boolean {
  if (card.productType !== LITE_CARD) return false;
  if (buildSettings.topUpNoticeExcludedProductCodes.includes(card.cardProductNo)) return false;
  return (Number(account?.withholdAmount) || 0) < NEEDED_AMOUNT;
}

export function useNeedsTopUp(card: CreditCardRecord): boolean {
  return useAppSelector(({ user }) => needsTopUp(card, user.virtualAccountInfo[currencyOf(card)]));
}

export const currencyOf = ({ currency }: CreditCardRecord) => currency || 'SGD';
