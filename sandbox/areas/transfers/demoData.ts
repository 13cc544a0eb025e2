import { daysFrom } from '../../world/dates';
import type { Payee, Stage, TransferOrder } from './records';

const weiMing = { accountName: 'Wei Ming Lim', bankAccount: '0012345678' };
const kopiCorner = { accountName: 'Kopi Corner Pte Ltd', bankAccount: '7788120934' };
const nurul = { accountName: 'Nurul Huda Binte Rahman', bankAccount: '4410098273' };
const pianoSchool = { accountName: 'Kismis Piano School', bankAccount: '9020337715' };

/** Some to whom money can be sent, and one who is still cooling off. */
export function gracePayees(today: Date): Payee[] {
  const addedAt = (daysAgo: number, time: string) =>
    new Date(`${daysFrom(today, -daysAgo)}T${time}`);
  return [
    {
      ...weiMing,
      id: 7001,
      bankCode: '9001',
      bicCode: 'MERLSGS0',
      bankName: 'Merlin Bank',
      payeeType: '1',
      addedAt: addedAt(610, '20:15:42'),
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
    {
      ...nurul,
      id: 7003,
      bankCode: '9003',
      bicCode: 'STRTSGS0',
      bankName: 'Straits Savings Bank',
      payeeType: '1',
      addedAt: addedAt(74, '12:40:05'),
    },
    {
      ...pianoSchool,
      id: 7004,
      bankCode: '9001',
      bicCode: 'MERLSGS0',
      bankName: 'Merlin Bank',
      payeeType: '2',
      addedAt: addedAt(33, '09:22:51'),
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
      payee: pianoSchool,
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
      order(27 - index, 12 + index * 30, { amount: index < 8 ? 1_250_00 : 1_180_00 }),
    ),
  ];
}
