import { daysFrom } from '../../world/dates';
import type { Transaction } from './records';

export function graceTransactions(today: Date): Transaction[] {
  const at = (days: number, time: string) => `${daysFrom(today, days)} ${time}`;
  return [
    {
      orderNumber: 'VT2600000012',
      currency: 'SGD',
      channel: '2',
      state: 1,
      amount: 150_00,
      madeAt: at(0, '08:12:40'),
    },
    {
      orderNumber: 'VT2600000011',
      currency: 'SGD',
      channel: '4',
      state: 2,
      amount: 500_00,
      madeAt: at(-1, '19:05:11'),
      postedAt: at(-1, '19:07:02'),
      details: { thirdPartyOrderID: 'FP-7719-2201' },
    },
    {
      orderNumber: 'VT2600000010',
      currency: 'SGD',
      channel: '3',
      state: 2,
      amount: 320_40,
      madeAt: at(-6, '21:40:00'),
      postedAt: at(-6, '21:40:03'),
      details: { cardNumber: '6250 **** **** 7316' },
    },
    {
      orderNumber: 'VT2600000009',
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
      orderNumber: 'VT2600000008',
      currency: 'SGD',
      channel: '0',
      state: 8,
      amount: 9_000_00,
      madeAt: at(-34, '10:00:09'),
      details: { reference: 'SAVINGS' },
    },
    {
      orderNumber: 'VT2600000007',
      currency: 'USD',
      channel: '7',
      state: 2,
      amount: 75_20,
      madeAt: at(-41, '16:22:18'),
      postedAt: at(-40, '09:00:00'),
      details: { transactionCode: 'VAM02' },
    },
    {
      orderNumber: 'VT2600000006',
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
      orderNumber: 'VT2600000005',
      currency: 'SGD',
      channel: '10',
      state: 3,
      amount: 80_00,
      madeAt: at(-52, '14:02:36'),
    },
    ...[2, 3, 4, 5, 6, 7, 8, 9].map((month) =>
      automaticRepayment(month, at(-30 * month, '06:00:00')),
    ),
    {
      orderNumber: 'VT2500000090',
      currency: 'SGD',
      channel: '0',
      state: 2,
      amount: 7_053_80,
      madeAt: at(-300, '11:26:34'),
      postedAt: at(-300, '11:26:35'),
      details: { cardNumber: '8850010000231', reference: 'SALARY' },
    },
  ];
}

function automaticRepayment(month: number, madeAt: string): Transaction {
  return {
    orderNumber: `VT25${String(100 - month).padStart(8, '0')}`,
    currency: 'SGD',
    channel: '1',
    state: 2,
    amount: 180_00 + month * 17_35,
    madeAt,
    postedAt: madeAt,
    details: { cardNumber: '6250 **** **** 7316' },
  };
}
