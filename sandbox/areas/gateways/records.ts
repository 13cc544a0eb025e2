import { Refusal } from '../../wire/answerCodes';
import { maskNumber } from '../../wire/maskNumber';
import { fromMajor, toMajor } from '../../wire/money';
import type { Currency, Customer } from '../../world/Customer';
import { timeOf } from '../../world/dates';
import { orderNumber } from '../../world/orderNumber';
import { payOutside } from '../../world/outside';
import { recordsOf } from '../../world/records';
import { toUsDollars } from '../../world/usDollars';
import type { World } from '../../world/World';
import { accountsOf, bookOnAccount } from '../account/records';
import { type Card, cardsOf, referenceOf } from '../cards/records';
import { addTransaction } from '../cards/transactions';

export type Gateway = 'fomopay' | 'triplea';

/** What an outside payment party takes money for: a repayment, or a top-up. Amounts are in cents. */
export type GatewayOrder = {
  orderNo: string;
  /** Nobody else learns anything of it. */
  userId: number;
  gateway: Gateway;
  /** What the card or the account gets. */
  amount: number;
  /** What the customer is charged besides. */
  fee: number;
  currency: Currency;
  /** The masked number that gets it. */
  number: string;
  madeAt: string;
  end?: 'paid' | 'failed';
  paidAt?: string;
  /** Books the money, once. */
  onPaid: () => void;
};

/** The fee of the card gateway: a share of the amount, and its least in cents. */
export const gatewayFee = { share: 0.03, least: 2_00 };

/** The account's list has the gateways under these numbers. */
const channels = { fomopay: '4', triplea: '10' } as const;

const names = { fomopay: 'FOMO Pay', triplea: 'Triple-A' } as const;

const ordersOf = recordsOf((_world: World) => new Map<string, GatewayOrder>());

type Receiver = Pick<GatewayOrder, 'currency' | 'number' | 'onPaid'>;

/** Opens an order for the card or the account with this number; its gateway's pages can end it. */
export function openGatewayOrder(
  world: World,
  customer: Customer,
  {
    gateway,
    amount,
    receiver,
    orderNo = orderNumber('GW', world.now()),
  }: { gateway: Gateway; amount: number; receiver: string; orderNo?: string },
): GatewayOrder {
  const card = cardsOf(customer).find((one) => referenceOf(one) === receiver);
  const { share, least } = gatewayFee;
  const order: GatewayOrder = {
    orderNo,
    userId: customer.userId,
    gateway,
    amount,
    fee: gateway === 'fomopay' ? Math.max(Math.round(amount * share), least) : 0,
    madeAt: timeOf(world.now()),
    ...(card
      ? toCard(world, customer, card, gateway, amount)
      : toAccount(world, customer, receiver, gateway, amount)),
  };
  ordersOf(world).set(order.orderNo, order);
  return order;
}

function toCard(
  world: World,
  customer: Customer,
  card: Card,
  gateway: Gateway,
  amount: number,
): Receiver {
  return {
    currency: card.currency,
    number: maskNumber(card.number),
    onPaid: () =>
      addTransaction(world, customer, card, { merchant: names[gateway], amount: -amount }),
  };
}

function toAccount(
  world: World,
  customer: Customer,
  wanted: string,
  gateway: Gateway,
  amount: number,
): Receiver {
  const { SGD, USD } = accountsOf(customer);
  const currency = USD?.number === wanted ? 'USD' : 'SGD';
  if (![SGD?.number, USD?.number].includes(wanted)) {
    throw new Refusal(10030221, { en: 'Nobody has this number.', zh: '该账号不存在。' });
  }
  return {
    currency,
    number: maskNumber(wanted),
    onPaid: () => bookOnAccount(world, customer, currency, amount, { channel: channels[gateway] }),
  };
}

/** What the card gateway takes: US dollars, whatever the money is for. */
export function chargeInUsCents({ amount, fee, currency }: GatewayOrder): number {
  const charge = amount + fee;
  return currency === 'USD' ? charge : fromMajor(toUsDollars(toMajor(charge)));
}

export function findGatewayOrder(world: World, orderNo: string): GatewayOrder | undefined {
  return ordersOf(world).get(orderNo);
}

/** What the customer did on a gateway's page. An order ends only once. */
export function endGatewayOrder(world: World, orderNo: string, end: 'paid' | 'failed'): void {
  const order = findGatewayOrder(world, orderNo);
  if (!order || order.end) return;
  order.end = end;
  if (end === 'failed') return;
  order.paidAt = timeOf(world.now());
  payOutside(world, names[order.gateway], -order.amount, order.currency);
  order.onPaid();
}
