/*
 * Turns a posting into the shape that the co-brand dialog draws, with gaps already filled: an
 * unreadable date becomes '-', and a missing cash rebate takes the whole total.
 */
import { amountNumber } from '@/engine/utilities/amounts';
import { readDate } from '@/engine/utilities/readDate';
import type { RewardPosting } from '../../api';
import { nameConvert } from './nameConvert';
import { postedAmount } from './postings';

/** What the co-brand card shows of a posting. */
export type CobrandPosting = {
  title: string;
  total: number;
  /** "YYYY-MM-DD" */
  date: string;
  cashRebate: { amount: number; account: string };
  /**
   * Left undefined when there is nothing to show, which is how the dialog picks its simpler
   * layout.
   */
  vouchers?: { amount: number; channel: string };
};

export function cobrandPosting(posting: RewardPosting): CobrandPosting {
  const { cashRebateAmount, quibVoucherAmount, quibVoucherChannel = '' } = posting;
  const total = postedAmount(posting);
  // A missing or unreadable amount becomes NaN and then 0, which leaves the vouchers out; '12.50'
  // becomes 12.5 and keeps them.
  const voucherAmount = Number(quibVoucherAmount) || 0;
  return {
    title: posting.popUpTitle || posting.title || '',
    total,
    date: readDate(posting.postDate)?.format('YYYY-MM-DD') ?? '-',
    cashRebate: {
      amount: amountNumber(cashRebateAmount ?? total),
      account: nameConvert(posting.cardNumber ?? ''),
    },
    vouchers:
      voucherAmount > 0 ? { amount: voucherAmount, channel: quibVoucherChannel } : undefined,
  };
}
