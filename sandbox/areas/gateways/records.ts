import { recordsOf } from '../../world/records';
import type { World } from '../../world/World';

/** What an outside payment party takes money for: a repayment, or a top-up. */
export type GatewayOrder = {
  orderNo: string;
  end?: 'paid' | 'failed';
  /** Books the money, once. */
  onPaid: () => void;
};

const ordersOf = recordsOf((_world: World) => new Map<string, GatewayOrder>());

/** From here on the gateways' pages can end the order. */
export function openGatewayOrder(world: World, order: GatewayOrder): void {
  ordersOf(world).set(order.orderNo, order);
}

export function findGatewayOrder(world: World, orderNo: string): GatewayOrder | undefined {
  return ordersOf(world).get(orderNo);
}

/** What the customer did on a gateway's page. An order ends only once. */
export function endGatewayOrder(world: World, orderNo: string, end: 'paid' | 'failed'): void {
  const order = findGatewayOrder(world, orderNo);
  if (!order || order.end) return;
  order.end = end;
  if (end === 'paid') order.onPaid();
}
