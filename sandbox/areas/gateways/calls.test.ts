/*
 * Checks the call that creates a card gateway order, from its raw fields to the amounts in its
 * answer, for an account in each currency.
 */
import { readSandboxSettings } from '../../settings';
import { World } from '../../world/World';
import type { SignedInCall } from '../Area';
import { accountsOf } from '../account/records';
import { Fields } from '../Fields';
import { gateways } from './calls';

it.each([
  ['SGD', 46_39],
  ['USD', 62_00],
] as const)('charges a top-up of 60 %s with its fee as %d US cents', (currency, charged) => {
  const world = new World(readSandboxSettings(), () => {});
  const [customer] = world.customers;
  const account = customer && accountsOf(customer)[currency];
  // The amount arrives as text in cents. Three per cent of 6000 is 180, below the least fee of
  // 200, so 62_00 is charged.
  const fields = new Fields({ repaymentAmount: '6000', repaymentCardNo: account?.number });
  const create = gateways.signedIn?.['/velk-service-user/fomoPay/order/create/v2'];
  expect(create?.({ world, customer, fields } as SignedInCall)).toMatchObject({
    totalAmountExchange: charged,
    repaymentAmount: 60_00,
    feeAmount: 2_00,
  });
});
