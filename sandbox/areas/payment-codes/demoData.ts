/*
 * Supplies one finished payment in a foreign currency, dated nine days before today, so that the
 * details route has discounts and a conversion to show.
 */
import { daysFrom } from '../../world/dates';
import type { CodeOrder } from './records';

/** A payment abroad, with everything that its details can tell. */
export function gracePastOrder(today: Date): CodeOrder[] {
  const day = daysFrom(today, -9);
  const number = day.replaceAll('-', '');
  // The figures belong together: 188 less a discount of 20 is the charge of 168.00 CNY, and 168 *
  // 0.18798 gives 31.58 SGD. The charge is in cents, the details in whole units. As the order has
  // ended, expiresAt has no effect on its state.
  return [
    {
      txnId: `UP${number}00042`,
      cardId: 5002,
      digits: '6200000000000000042',
      expiresAt: today,
      charge: { merchant: 'Lotus Tea House', amount: 168_00, currency: 'CNY' },
      end: 'paid',
      endedAt: `${day} 15:20:41`,
      details: {
        originalAmount: 188,
        qrcVoucherNo: `${number}000421`,
        discountTotalAmt: 20,
        discountDetails: [{ discountNote: 'Autumn festival' }, { discountNote: 'First visit' }],
        cdhldrBillAmt: 31.58,
        cdhldrBillCurrency: 'SGD',
        cdhldrBillConvRate: '0.18798',
      },
    },
  ];
}
