import { Refusal } from '../../wire/answerCodes';
import type { Customer } from '../../world/Customer';
import { timeOf } from '../../world/dates';
import { customerRecords } from '../../world/records';
import { graceOrders, gracePayees } from './demoData';

export type Payee = {
  id: number;
  accountName: string;
  bankCode: string;
  bicCode: string;
  bankName: string;
  bankAccount: string;
  payeeType: '1' | '2';
  addedAt: Date;
  /** The customer confirmed that money arrived there, which ends the cooling-off period too. */
  isProven?: true;
};

const COOLING_OFF_HOURS = 12;

export const payeesOf = customerRecords((): Payee[] => [], { grace: gracePayees });

export function isUsable({ addedAt, isProven }: Payee, now: Date): boolean {
  return isProven || now.getTime() - addedAt.getTime() >= COOLING_OFF_HOURS * 3_600_000;
}

/** Under way, successful, failed, waiting, handed to the bank. */
type StageStatus = 'P' | 'S' | 'F' | 'I' | 'STB';

/** One of the three steps of a transfer. Times are written "YYYY-MM-DD HH:mm:ss". */
export type Stage = { status: StageStatus; startedAt: string; doneAt?: string };

export type TransferOrder = {
  id: string;
  /** Known as soon as the customer pays. */
  cardId?: number;
  payee: Pick<Payee, 'accountName' | 'bankAccount'>;
  /** What the payee receives, and what the card is charged on top, in cents. */
  amount: number;
  fee: number;
  purpose: string;
  createdAt: string;
  /** When the money that was paid is with the payee. */
  arrivesAt?: Date;
  /** The step that it is at, and how that stands: "TS" is a transfer that arrived. */
  status: string;
  payment?: Stage;
  transfer?: Stage;
  refund?: Stage;
  /** "0000" asks the customer whether the money arrived. */
  merchantCategory: string;
  isVerified?: true;
  /** The proof that the customer has the phone, under way. */
  codeSession?: string;
};

/** The newest first. */
export const ordersOf = customerRecords((): TransferOrder[] => [], { grace: graceOrders });

export function findOrder(customer: Customer, id: string): TransferOrder {
  const order = ordersOf(customer).find((candidate) => candidate.id === id);
  if (order) return order;
  throw new Refusal(10021512, { en: 'The order does not exist.', zh: '该订单不存在。' });
}

/** What was paid arrives by itself some time later. */
export function stateOf(
  { status, transfer, arrivesAt }: TransferOrder,
  now: Date,
): Pick<TransferOrder, 'status' | 'transfer'> {
  if (!transfer || !arrivesAt || now < arrivesAt) return { status, transfer };
  return { status: 'TS', transfer: { ...transfer, status: 'S', doneAt: timeOf(arrivesAt) } };
}

/** The line of the card that pays. It is cash, which earns no rewards. */
export const advanceFor = ({ payee, amount, fee }: TransferOrder) =>
  ({ kind: 'advance', merchant: `Remitto ${payee.accountName}`, amount: amount + fee }) as const;
