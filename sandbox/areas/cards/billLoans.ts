import type { Customer } from '../../world/Customer';
import { ISSUER, payOutside } from '../../world/outside';
import type { World } from '../../world/World';
import { isApproved, loansOf, termLine } from '../loans/records';
import type { Card } from './records';
import { addTransaction } from './transactions';

/** Asks for the next term of every loan that is paid back with the card, on the statement that closes. */
export function billLoans(world: World, customer: Customer, card: Card, closedOn: string): void {
  for (const loan of loansOf(customer)) {
    const isOpen = loan.settledTerms < loan.terms && isApproved(loan, new Date(closedOn));
    if (loan.cardId !== card.id || !isOpen) continue;
    loan.settledTerms += 1;
    const line = termLine(loan, loan.settledTerms, closedOn);
    addTransaction(world, customer, card, line);
    payOutside(world, ISSUER, line.amount, card.currency);
  }
}
