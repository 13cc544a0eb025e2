import { currencyOf } from '@/engine/store/records/cardRecords';
import type { Currency, ServerAmount } from '@/engine/store/records/currency';
import type { RootState } from '@/engine/store/rootReducer';
import { areCardsKnown } from '@/services/shared-data/areCardsKnown';

/** What the customer can spend in a currency altogether; undefined while nobody knows it. */
export function spendLimitOf(state: RootState, currency: Currency): ServerAmount | undefined {
  const { creditCard, user } = state;
  const account = user.virtualAccountInfo[currency];
  // Which figure it is depends on the account.
  if (account === undefined) return undefined;

  const totals = user.totalInfo?.[currency];
  const limit = user.isUserOpenVA[currency] ? totals?.customerCreditLimit : totals?.currencyBalance;
  if (limit !== undefined || account || !areCardsKnown(state)) return limit;
  // The server may have no figures of somebody who has nothing to spend from.
  return creditCard.creditCardList.some((card) => currencyOf(card) === currency) ? undefined : 0;
}
