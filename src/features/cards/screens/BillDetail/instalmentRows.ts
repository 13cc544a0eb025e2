import type { ServerAmount } from '@/engine/store/records/currency';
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
      amount: numberOf(plan.termAmount) + numberOf(plan.feeAmount),
      isSettled: plan.settled === true,
      date: plan.postDate || plan.paymentDate,
    }))
    .sort((one, other) => one.term - other.term);
  if (!fee) return terms;
  const feeRow = {
    totalTerm,
    amount: numberOf(fee.amount),
    isSettled: fee.settled === true,
    date: fee.postDate || fee.paymentDate,
  };
  return [feeRow, ...terms];
}

const numberOf = (amount: ServerAmount | undefined) => Number(amount) || 0;
