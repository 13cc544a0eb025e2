import { customerRecords } from '../../world/records';
import { graceLoans } from './demoData';

/** A cash loan that is paid back with a card, in equal terms. Amounts are in cents. */
export type Loan = {
  id: string;
  cardId: number;
  amount: number;
  terms: number;
  settledTerms: number;
  /** Charged once, with the first term. */
  fee: number;
  termInterest: number;
  appliedAt: Date;
  /** Where the money goes. */
  account: { holder: string; bank: string; number: string };
};

/** The newest first. */
export const loansOf = customerRecords((): Loan[] => [], { grace: graceLoans });

/** What one term asks for, in cents: the first one takes the fee, and what doesn't divide. */
export function termOf({ amount, terms, fee, termInterest }: Loan, term: number) {
  const share = Math.floor(amount / terms);
  const isFirst = term === 1;
  return {
    principal: isFirst ? amount - share * (terms - 1) : share,
    interest: termInterest,
    fee: isFirst ? fee : 0,
  };
}

/** How the card that pays a loan back tells of a term, on the statement that asks for it. */
export function termLine(loan: Loan, term: number, closedOn: string) {
  const { principal, interest, fee } = termOf(loan, term);
  return {
    kind: 'loan',
    merchant: 'Fundra',
    amount: principal + interest + fee,
    madeAt: `${closedOn} 23:57:00`,
    postedOn: closedOn,
    loanOrder: loan.id,
  } as const;
}

/** What is lent and still to be billed, in cents. */
export function unbilledOf(loan: Loan): number {
  const terms = Array.from({ length: loan.terms }, (_, index) => index + 1);
  return terms
    .slice(loan.settledTerms)
    .reduce((total, term) => total + termOf(loan, term).principal, 0);
}

const REVIEW_HOURS = 12;

export function isApproved({ appliedAt }: Loan, now: Date): boolean {
  return now.getTime() - appliedAt.getTime() >= REVIEW_HOURS * 3_600_000;
}
