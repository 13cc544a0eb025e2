import { Refusal } from '../../wire/answerCodes';
import type { Customer } from '../../world/Customer';
import type { Card } from '../cards/records';
import { dueOf, statementsOf, unbilledTransactions } from '../cards/statements';
import { type CardTransaction, sumOf } from '../cards/transactions';

/** In cents of the card's currency. */
export const LEAST_BILL_AMOUNT = 100_00;
export const LEAST_SINGLE_AMOUNT = 20_00;

/**
 * The purchases of the last statement, as far as it isn't paid back yet. Its minimum has to be, before
 * the rest is split.
 */
export function billLines(customer: Customer, card: Card, now: Date): CardTransaction[] {
  refuseUnlessOffered(card);
  const [last] = statementsOf(customer, card, now);
  const due = dueOf(customer, card, now);
  let left = due.statement;
  const lines = (last?.transactions ?? []).filter(({ kind, amount }) => {
    if (kind !== 'purchase' || amount > left) return false;
    left -= amount;
    return true;
  });
  if (sumOf(lines) < LEAST_BILL_AMOUNT) {
    throw new Refusal(10040030, {
      en: 'There is no statement balance that can be paid in instalments.',
      zh: '当前没有可分期的账单金额。',
    });
  }
  if (due.minimum > 0) {
    throw new Refusal(10040080, {
      en: 'Please make the minimum repayment of your statement first.',
      zh: '请先偿还本期账单的最低还款额。',
    });
  }
  return lines;
}

/** The purchases that no statement has shown yet, each of which may be split by itself. */
export function singleLines(customer: Customer, card: Card, now: Date): CardTransaction[] {
  refuseUnlessOffered(card);
  return unbilledTransactions(customer, card, now).filter(
    ({ kind, amount }) => kind === 'purchase' && amount >= LEAST_SINGLE_AMOUNT,
  );
}

export function findSingleLine(customer: Customer, card: Card, id: number, now: Date) {
  const line = singleLines(customer, card, now).find((own) => own.id === id);
  if (line) return line;
  throw new Refusal(10040010, {
    en: 'The transaction cannot be paid in instalments.',
    zh: '该交易不可分期。',
  });
}

function refuseUnlessOffered({ offersInstalments, blockFlag }: Card): void {
  if (offersInstalments && blockFlag === 1) return;
  throw new Refusal(10040040, {
    en: 'Instalments are not available for this card.',
    zh: '该卡片暂不支持分期。',
  });
}
