/*
 * Looks a customer up by area code and number together, compared as exact text; undefined if none
 * matches.
 */
import type { Customer } from './Customer';
import type { World } from './World';

export type PhoneNumber = Pick<Customer, 'areaCode' | 'phoneNumber'>;

export function findByPhone(world: World, phone: PhoneNumber): Customer | undefined {
  return world.customers.find(
    ({ areaCode, phoneNumber }) => areaCode === phone.areaCode && phoneNumber === phone.phoneNumber,
  );
}
