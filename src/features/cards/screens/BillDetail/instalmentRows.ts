import { amountNumber } from '@/engine/utilities/amounts';
import type { FundraInstalmentHistory } from '../../api';

export type InstalmentRow = {
  /** Absent for the fee. */
  term?: number;
  totalTerm: number | string;
  amount: number;
  isSettled: boolean;
  /** When it is due, as the server writes it. */
  date: string | undefined;
};

/** What a loan is repaid with: its one-time fee, then every term in its turn. */
export function instalmentRows(history: FundraInstalmentHistory): InstalmentRow[] {
  const { fee, termPlans, totalTerm = '' } = history;
  const terms = termPlans
    .map((plan) => ({
      term: plan.term ?? 0,
      totalTerm,
      // Not every term has a fee.
      amount: amountNumber(plan.termAmount) + amountNumber(plan.feeAmount ?? 0),
      isSettled: plan.settled === true,
      date: plan.postDate || plan.paymentDate,
    }))
    .sort((one, other) => one.term - other.term);
  if (!fee) return terms;
  const feeRow = {
    totalTerm,
    amount: amountNumber(fee.amount),
    isSettled: fee.settled === true,
    date: fee.postDate || fee.paymentDate,
  };
  return [feeRow, ...terms];
}
