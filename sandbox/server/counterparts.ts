import type { World } from '../world/World';
import { answerBank } from './bank';
import { answerCashier } from './cashier';
import { answerGateway } from './gateways';
import { answerIssuer } from './issuer';
import { answerPayees } from './payees';
import type { Exchange } from './respond';
import { answerShop } from './shop';

/** Everybody beside the app server whom a customer deals with, by the first part of their addresses. */
const counterparts: Readonly<
  Record<string, (exchange: Exchange, world: World) => void | Promise<void>>
> = {
  bank: answerBank,
  cashier: answerCashier,
  gateway: answerGateway,
  issuer: answerIssuer,
  payees: answerPayees,
  shop: answerShop,
};

export function counterpartAt(path: string) {
  const [, name = ''] = path.split('/');
  return Object.hasOwn(counterparts, name) ? counterparts[name] : undefined;
}
