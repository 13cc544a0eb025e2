/*
 * Checks the charge on the order records themselves, without a call around them.
 */
import { readSandboxSettings } from '../../settings';
import { World } from '../../world/World';
import { accountsOf } from '../account/records';
import { chargeInUsCents, openGatewayOrder } from './records';

// Both rows come to 62_00 with the least fee of 2_00. The USD account is charged just that, the
// SGD one its worth in US cents.
it.each([
  ['SGD', 46_39],
  ['USD', 62_00],
] as const)('charges a top-up of 60 %s with its fee as %d US cents', (currency, charge) => {
  const world = new World(readSandboxSettings(), () => {});
  const [grace] = world.customers;
  const account = grace && accountsOf(grace)[currency];
  if (!account) throw new Error('There is no demo customer with both accounts.');
  const order = { gateway: 'fomopay', amount: 60_00, receiver: account.number } as const;
  expect(chargeInUsCents(openGatewayOrder(world, grace, order))).toBe(charge);
});
