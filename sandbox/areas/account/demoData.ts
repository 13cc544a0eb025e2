/*
 * Builds the account history of the demo customer, with days counted back from `today` so that it
 * never grows old. `graceTransactions` sorts what `movements` lists and numbers it; the repayments
 * among them come from `graceRepayments`, and `repaidToCard` turns them into movements. Amounts
 * are positive cents, whichever way the money went.
 */
import { daysFrom } from '../../world/dates';
import type { Transaction } from './records';

/** Enough for more than one page, the newest first. */
export function graceTransactions(today: Date): Transaction[] {
  // The monthly repayments fall between the other movements, so the list has to be sorted before
  // it is numbered. Times compare as text. The newest gets 40 and the 17th, the oldest, 24; new
  // bookings start with VT27 and can't meet these numbers.
  return movements(today)
    .sort((one, other) => (one.madeAt < other.madeAt ? 1 : -1))
    .map((movement, index) => ({ ...movement, orderNumber: `VT26000000${40 - index}` }));
}

type Movement = Omit<Transaction, 'orderNumber'>;

/**
 * The completed SGD movements must add up to the balance in the account's record: 500.00 + 42.00 +
 * 248.75 + 6847.30 came in, 320.40 + 1996.90 went out, which leaves 5320.75. Those in state 1, 3
 * or 8 don't count.
 */
function movements(today: Date): Movement[] {
  const at = (days: number, time: string) => `${daysFrom(today, days)} ${time}`;
  // The first repayment is the one made by hand and gets channel 3, the rest channel 1. The return
  // type promises at least one, so `manual` is never undefined.
  const [manual, ...automatic] = graceRepayments(today);
  return [
    {
      currency: 'SGD',
      channel: '2',
      state: 1,
      amount: 150_00,
      madeAt: at(-1, '21:12:40'),
    },
    {
      currency: 'SGD',
      channel: '4',
      state: 2,
      amount: 500_00,
      madeAt: at(-1, '19:05:11'),
      postedAt: at(-1, '19:07:02'),
      details: { thirdPartyOrderID: 'FP-7719-2201' },
    },
    {
      currency: 'SGD',
      channel: '0',
      state: 8,
      amount: 9_000_00,
      madeAt: at(-2, '10:00:09'),
      details: { reference: 'SAVINGS' },
    },
    repaidToCard(manual, '3'),
    {
      currency: 'SGD',
      channel: '6',
      state: 2,
      amount: 42_00,
      madeAt: at(-20, '12:31:55'),
      postedAt: at(-20, '12:31:56'),
      details: {
        transactionCode: 'VAM02',
        transfereeName: 'GRACE TAN',
        turnOutPartyName: 'LIM WEI JIE',
      },
    },
    {
      currency: 'USD',
      channel: '7',
      state: 2,
      amount: 75_20,
      madeAt: at(-41, '16:22:18'),
      postedAt: at(-40, '09:00:00'),
      details: { transactionCode: 'VAM02' },
    },
    {
      currency: 'SGD',
      channel: '9',
      state: 2,
      amount: 250_00,
      madeAt: at(-48, '23:12:07'),
      postedAt: at(-48, '23:20:41'),
      details: {
        creditedAmount: '248.75',
        transferTxHash: '0x5f1c0a7d93be44ab1c60e8d2f7439a5be1',
        burnTxHash: '0x88d1f2b3407ce9b15aa6d0f3219c74e6ad',
        counterparty: '0x71b0c2d94e0aa8f35c1d6b7f20e98a4c35d1ef02',
      },
    },
    {
      currency: 'SGD',
      channel: '10',
      state: 3,
      amount: 80_00,
      madeAt: at(-52, '14:02:36'),
    },
    ...automatic.map((repayment) => repaidToCard(repayment, '1')),
    {
      currency: 'SGD',
      channel: '0',
      state: 2,
      amount: 6_847_30,
      madeAt: at(-300, '11:26:34'),
      postedAt: at(-300, '11:26:35'),
      details: { cardNumber: '8850010000231', reference: 'SALARY' },
    },
  ];
}

type CardRepayment = { amount: number; madeAt: string };

/** What the account has paid back for her everyday card, the newest first: each statement in full. */
export function graceRepayments(today: Date): [CardRepayment, ...CardRepayment[]] {
  // One every 30 days, from 36 days back to 246. The seconds vary but stay between 12 and 59, so
  // they always have two digits: index 3 gives 12 + 51 % 48 = 15.
  const automatic = [214_70, 188_95, 402_15, 266_80, 171_25, 305_60, 249_35, 198_10];
  return [
    { amount: 320_40, madeAt: `${daysFrom(today, -6)} 21:40:03` },
    ...automatic.map((amount, index) => ({
      amount,
      madeAt: `${daysFrom(today, -36 - 30 * index)} 06:00:${12 + ((index * 17) % 48)}`,
    })),
  ];
}

/**
 * The amount stays positive, as the channel alone tells that the money left.
 */
function repaidToCard({ amount, madeAt }: CardRepayment, channel: '1' | '3'): Movement {
  return {
    currency: 'SGD',
    channel,
    state: 2,
    amount,
    madeAt,
    postedAt: madeAt,
    details: { cardNumber: '6250 **** **** 7316' },
  };
}
