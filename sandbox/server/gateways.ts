/*
 * Ends a gateway's order as paid or failed when its page reports so, and answers 404 to any other
 * ending; the order number is decoded after the path is split, so an encoded slash stays part of
 * it.
 */
import { endGatewayOrder } from '../areas/gateways/records';
import type { World } from '../world/World';
import { type Exchange, sendStatus } from './respond';

const GATEWAY_PATH = '/gateway/orders/';

/** What the gateways' pages tell of an order: "/gateway/orders/7/paid". */
export function answerGateway(exchange: Exchange, world: World): void {
  const [orderNo = '', end] = exchange.url.pathname.slice(GATEWAY_PATH.length).split('/');
  const isEnd = end === 'paid' || end === 'failed';
  if (isEnd) endGatewayOrder(world, decodeURIComponent(orderNo), end);
  sendStatus(exchange, isEnd ? 204 : 404);
}
