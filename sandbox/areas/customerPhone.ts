/*
 * Reads a phone number from a call's fields and finds the customer who has it, comparing area code
 * and number as they are written.
 */
import type { Customer } from '../data/Customer';
import type { PhoneNumber } from '../world/PhoneProofs';
import type { World } from '../world/World';
import type { Fields } from './Fields';

export function readPhone(fields: Fields): PhoneNumber {
  return { areaCode: fields.text('areaCode'), phoneNumber: fields.text('phoneNumber') };
}

/**
 * Gives undefined when no customer matches in both parts.
 */
export function findByPhone(world: World, phone: PhoneNumber): Customer | undefined {
  return world.data.customers.find(
    ({ areaCode, phoneNumber }) => areaCode === phone.areaCode && phoneNumber === phone.phoneNumber,
  );
}
