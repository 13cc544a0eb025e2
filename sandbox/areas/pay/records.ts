import type { Currency, Customer } from '../../world/Customer';
import { recordsOf } from '../../world/records';
import type { World } from '../../world/World';
import { merchantCodes } from './demoData';

/** What somebody shows to be paid. Amounts are in cents. */
export type PayableCode = {
  /** What the picture says. */
  text: string;
  /**
   * 1 a merchant, 2 a cardholder, 3 a merchant of the card network, 4 one whose order begins on the
   * network's own page, 5 an order paid by card.
   */
  payType: 1 | 2 | 3 | 4 | 5;
  payee: string;
  /** The cardholder who is paid. */
  payeeId?: number;
  currency: string;
  /** Left to the payer when absent. */
  price?: number;
  /** An order to be paid in instalments. */
  months?: number;
};

/** The codes that cardholders had made in the application, the newest first. */
const madeCodesOf = recordsOf((_world: World): PayableCode[] => []);

type PersonalOrder = Pick<PayableCode, 'currency' | 'price'>;

/** Has a cardholder's code for a currency, and for an amount if there is one. It is made only once. */
export function makePersonalCode(world: World, payee: Customer, order: PersonalOrder): PayableCode {
  const { currency, price } = order;
  const text = `VELK-PERSON-${payee.userId}-${currency}${price ? `-${price}` : ''}`;
  const codes = madeCodesOf(world);
  const known = codes.find((code) => code.text === text);
  if (known) return known;
  const made = {
    text,
    payType: 2,
    payee: payee.username,
    payeeId: payee.userId,
    ...order,
  } as const;
  codes.unshift(made);
  return made;
}

/** Every code that can be paid: those of the merchants, and those of the cardholders. */
export function payableCodes(world: World): PayableCode[] {
  const personal = world.customers
    .filter(({ verified }) => verified)
    .map(
      ({ userId, username }): PayableCode => ({
        text: `VELK-PERSON-${userId}`,
        payType: 2,
        payee: username,
        payeeId: userId,
        currency: 'SGD' satisfies Currency,
      }),
    );
  return [...merchantCodes, ...madeCodesOf(world), ...personal];
}

type ReceivedPayment = {
  payee: string;
  payer: string;
  amount: number;
  currency: string;
  madeAt: string;
};

/** What the payees have received, the newest first. */
export const receivedPaymentsOf = recordsOf((_world: World): ReceivedPayment[] => []);

/** The network's transactions by their ids. Each is paid once. */
export const networkOrdersOf = recordsOf(
  (_world: World) => new Map<string, { code: PayableCode; isPaid: boolean; paidAt?: string }>(),
);
