import { daysFrom } from '../../world/dates';
import type { Payee, Stage, TransferOrder } from './records';

const weiMing = { accountName: 'Wei Ming Lim', bankAccount: '0012345678' };
const kopiCorner = { accountName: 'Kopi Corner Pte Ltd', bankAccount: '7788120934' };

/** One to whom money can be sent, and one who is still cooling off. */
export function gracePayees(today: Date): Payee[] {
  return [
    {
      ...weiMing,
      id: 7001,
      bankCode: '9001',
      bicCode: 'MERLSGS0',
      bankName: 'Merlin Bank',
      payeeType: '1',
      addedAt: new Date(today.getTime() - 40 * 86_400_000),
    },
    {
      ...kopiCorner,
      id: 7002,
      bankCode: '9003',
      bicCode: 'STRTSGS0',
      bankName: 'Straits Savings Bank',
      payeeType: '2',
      addedAt: today,
    },
  ];
}

/** One order at each point of its way, and older ones that arrived: more than two pages in all. */
export function graceOrders(today: Date): TransferOrder[] {
  const at = (daysAgo: number, time: string) => `${daysFrom(today, -daysAgo)} ${time}`;
  const done = (daysAgo: number): Stage => ({
    status: 'S',
    startedAt: at(daysAgo, '10:05:00'),
    doneAt: at(daysAgo, '10:06:00'),
  });
  const order = (
    number: number,
    daysAgo: number,
    changes: Partial<TransferOrder>,
  ): TransferOrder => {
    const amount = changes.amount ?? 100_00;
    return {
      id: `RM26000000${String(number).padStart(2, '0')}`,
      cardId: 5001,
      payee: weiMing,
      amount,
      fee: Math.round(amount * 0.03),
      purpose: 'Rent',
      createdAt: at(daysAgo, '10:04:00'),
      status: 'TS',
      payment: done(daysAgo),
      transfer: done(daysAgo),
      merchantCategory: '6012',
      ...changes,
    };
  };
  const underWay: Stage = { status: 'P', startedAt: at(1, '10:06:00') };
  return [
    order(31, 1, { amount: 850_00, status: 'TP', transfer: underWay }),
    order(30, 3, { merchantCategory: '0000' }),
    order(29, 5, {
      payee: kopiCorner,
      amount: 320_50,
      purpose: 'Miscellaneous',
      status: 'RS',
      transfer: { ...done(5), status: 'F' },
      refund: done(4),
    }),
    order(28, 8, {
      amount: 60_00,
      status: 'PF',
      payment: { ...done(8), status: 'F' },
      transfer: undefined,
    }),
    ...Array.from({ length: 20 }, (_, index) =>
      order(27 - index, 12 + index * 6, { amount: 1_200_00 + index * 15_00 }),
    ),
  ];
}
