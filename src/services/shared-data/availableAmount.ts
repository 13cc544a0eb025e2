import Decimal from 'decimal.js';
import type { AccountLimitInfo } from '@/engine/store/records/accountRecords';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { ByCurrency, MaybeNone } from '@/engine/store/records/currency';
import { amountNumber } from '@/engine/utilities/amounts';
import { accountAmount } from './accountAmount';

export type AccountsByCurrency = Partial<ByCurrency<MaybeNone<AccountLimitInfo>>>;

const LINKED = 1;

/**
 * What can be spent with a card, in major units, or not a number while nobody knows. One that is
 * linked to an account spends from both.
 */
export function availableAmount(
  { currency = 'SGD', currencyBalanceView, vaBinding }: CreditCardRecord,
  accounts: AccountsByCurrency,
): number {
  const balance = vaBinding === LINKED ? accountAmount(accounts[currency], 'availableBalance') : 0;
  return new Decimal(amountNumber(currencyBalanceView)).plus(amountNumber(balance)).toNumber();
}

export function accountIn(accounts: AccountsByCurrency, currency: string | undefined) {
  return currency === 'SGD' || currency === 'USD' ? accounts[currency] : undefined;
}
