/*
 * Makes up the payees and the order history that one customer starts with. Dates are counted from
 * the day passed in, so the newest entries stay recent whenever the data is built. The times
 * within an order follow from its number, so the same number gives the same distances between its
 * steps. Each order gets its steps from stagesOf, by the outcome chosen for it.
 */
import { daysFrom, millisecondsAfter, someTime, timeOf } from '../../world/dates';
import type { Payee, Stage, TransferOrder } from './records';

/**
 * The orders use these too, so the accounts they name are found among the payees.
 */
const weiMing = { accountName: 'Wei Ming Lim', bankAccount: '0012345678' };
const kopiCorner = { accountName: 'Kopi Corner Pte Ltd', bankAccount: '7788120934' };
const nurul = { accountName: 'Nurul Huda Binte Rahman', bankAccount: '4410098273' };
const pianoSchool = { accountName: 'Kismis Piano School', bankAccount: '9020337715' };

/** Some to whom money can be sent, and one who is still cooling off. */
export function gracePayees(today: Date): Payee[] {
  // The text has no time zone, so Date reads it as local time.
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

/**
 * The first letter is the step (payment, transfer, refund), the second how it stands: 'RS' is a
 * refund that succeeded after the transfer failed.
 */
type Outcome = 'TS' | 'TP' | 'RS' | 'PF';

/** The steps of an order, by what became of it. */
function stagesOf(order: { today: Date; daysAgo: number; number: number; outcome: Outcome }) {
  const { today, daysAgo, number, outcome } = order;
  const createdAt = new Date(`${daysFrom(today, -daysAgo)}T${someTime(number)}`);
  const after = (seconds: number) => timeOf(millisecondsAfter(createdAt, seconds * 1000));
  // Without until, nothing is spread and doneAt stays absent, as for a step still under way.
  const stage = (status: Stage['status'], from: number, until?: number): Stage => ({
    status,
    startedAt: after(from),
    ...(until && { doneAt: after(until) }),
  });
  // Seconds after the order was created. Order 31 is paid after 71, would arrive after 1800 + 31 *
  // 47 = 3257 and be returned after 90,031, so the steps stay in order.
  const [paid, arrived, returned] = [40 + number, 1800 + number * 47, 90_000 + number];
  const payment = stage('S', 0, paid);
  const stages: Record<Outcome, Pick<TransferOrder, 'payment' | 'transfer' | 'refund'>> = {
    TS: { payment, transfer: stage('S', paid, arrived) },
    TP: { payment, transfer: stage('P', paid) },
    RS: {
      payment,
      transfer: stage('F', paid, arrived),
      refund: stage('S', arrived, returned),
    },
    PF: { payment: stage('F', 0, paid) },
  };
  return { createdAt: after(0), ...stages[outcome] };
}

/** One order at each point of its way, and older ones that arrived: more than two pages in all. */
export function graceOrders(today: Date): TransferOrder[] {
  // Status and amount are taken out by name because the steps and the fee depend on them: 850_00
  // gives a fee of 25_50. The others are spread last and replace what stands above.
  const order = (
    number: number,
    daysAgo: number,
    { status = 'TS', amount = 100_00, ...others }: Partial<TransferOrder> & { status?: Outcome },
  ): TransferOrder => ({
    id: `RM26000000${String(number).padStart(2, '0')}`,
    cardId: 5001,
    payee: weiMing,
    amount,
    fee: Math.round(amount * 0.03),
    purpose: 'Electricity',
    status,
    merchantCategory: '6012',
    ...stagesOf({ today, daysAgo, number, outcome: status }),
    ...others,
  });
  // Numbers fall while the days grow, which keeps the newest first. The generated ones run from
  // number 27, 12 days ago, to number 8, 582 days ago. Only order 31 has an arrivesAt, so stateOf
  // turns it into an arrived one after six hours.
  return [
    order(31, 1, {
      amount: 850_00,
      purpose: 'Rent',
      status: 'TP',
      arrivesAt: millisecondsAfter(today, 6 * 3_600_000),
    }),
    order(30, 3, { merchantCategory: '0000' }),
    order(29, 5, { payee: pianoSchool, amount: 320_50, purpose: 'Education', status: 'RS' }),
    order(28, 8, { amount: 60_00, status: 'PF' }),
    ...Array.from({ length: 20 }, (_, index) =>
      order(27 - index, 12 + index * 30, {
        amount: index < 8 ? 280_00 : 260_00,
        purpose: 'Season Parking',
      }),
    ),
  ];
}
