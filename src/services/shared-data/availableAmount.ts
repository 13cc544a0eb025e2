import Decimal from 'decimal.js';
import type { AccountLimitInfo } from '@/engine/store/records/accountRecords';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { ByCurrency, MaybeNone, ServerAmount } from '@/engine/store/records/currency';
import { accountAmount } from './accountAmount';

export type AccountsByCurrency = Partial<ByCurrency<MaybeNone<AccountLimitInfo>>>;

const LINKED = 1;

/**
 * What can be spent with a card, in major units, once it is known. One that is linked to an account
 * spends from both.
 */
export function availableAmount(
  { currency = 'SGD', currencyBalanceView, vaBinding }: CreditCardRecord,
  accounts: AccountsByCurrency,
): number | undefined {
  if (vaBinding !== LINKED || currencyBalanceView === undefined) return currencyBalanceView;
  const balance = spendable(accountAmount(accounts[currency], 'availableBalance'));
  return balance === undefined
    ? undefined
    : new Decimal(currencyBalanceView).plus(balance).toNumber();
}

export function accountIn(accounts: AccountsByCurrency, currency: string | undefined) {
  return currency === 'SGD' || currency === 'USD' ? accounts[currency] : undefined;
}

export const spendable = (balance: ServerAmount | undefined) =>
  balance === undefined ? undefined : Number(String(balance).replaceAll(',', '')) || 0;
