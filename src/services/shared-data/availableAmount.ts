import Decimal from 'decimal.js';
import type { AccountLimitInfo } from '@/engine/store/records/accountRecords';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { ByCurrency, ServerAmount } from '@/engine/store/records/currency';

export type AccountsByCurrency = Partial<ByCurrency<AccountLimitInfo | undefined>>;

const LINKED = 1;

/** What can be spent with a card, in major units. One that is linked to an account spends from both. */
export function availableAmount(
  { currency, currencyBalanceView = 0, vaBinding }: CreditCardRecord,
  accounts: AccountsByCurrency,
): number {
  const account = vaBinding === LINKED ? accountIn(accounts, currency) : undefined;
  return new Decimal(currencyBalanceView).plus(spendable(account?.availableBalance)).toNumber();
}

export function accountIn(accounts: AccountsByCurrency, currency: string | undefined) {
  return currency === 'SGD' || currency === 'USD' ? accounts[currency] : undefined;
}

/** A balance that nobody knows pays nothing. */
export const spendable = (balance: ServerAmount = 0) =>
  Number(String(balance).replaceAll(',', '')) || 0;
