import type { RewardProgramme } from '../cards/records';
import type { CardTransaction } from '../cards/transactions';
import { categories, categoryOf } from './categories';

/** From this much spent in a period on, in cents, each dollar earns more. */
export const ACCELERATED_FROM = 600_00;

/** What a cent spent earns, and the most that a category earns in a period: in cents, or in miles. */
const rates: Record<RewardProgramme, { basic: number; accelerated: number; cap: number }> = {
  CASHBACK: { basic: 0.01, accelerated: 0.08, cap: 25_00 },
  INVESTMENT: { basic: 0.01, accelerated: 0.08, cap: 25_00 },
  CARBON: { basic: 0.01, accelerated: 0.08, cap: 25_00 },
  MORVEX_CASHBACK: { basic: 0.02, accelerated: 0.1, cap: 20_00 },
  MILES: { basic: 0.012, accelerated: 0.024, cap: 1250 },
};

type CategoryEarnings = {
  name: (typeof categories)[number]['name'];
  /** In cents. */
  spent: number;
  earned: number;
  cap: number;
};

export type Earnings = {
  categories: CategoryEarnings[];
  isAccelerated: boolean;
  earned: number;
  cap: number;
};

/** What the posted lines of one billing period earn. */
export function earningsOf(
  programme: RewardProgramme,
  transactions: readonly CardTransaction[],
): Earnings {
  const spending = transactions.filter(isSpending);
  const sum = (lines: readonly CardTransaction[]) =>
    Math.max(
      0,
      lines.reduce((total, { amount }) => total + amount, 0),
    );
  const { basic, accelerated, cap } = rates[programme];
  const isAccelerated = sum(spending) >= ACCELERATED_FROM;
  const rate = isAccelerated ? accelerated : basic;

  const byCategory = categories.map((category) => {
    const spent = sum(spending.filter(({ merchant }) => categoryOf(merchant) === category));
    const earned = Math.min(Math.round(spent * rate), cap);
    return { name: category.name, spent, earned, cap };
  });
  return {
    categories: byCategory.filter(({ spent }) => spent > 0),
    isAccelerated,
    earned: byCategory.reduce((total, { earned }) => total + earned, 0),
    cap: cap * categories.length,
  };
}

export function isSpending({ kind, postedOn }: CardTransaction): boolean {
  return (kind === 'purchase' || kind === 'refund') && postedOn !== undefined;
}
