/*
 * Opens a login under the customer's user id and describes the customer in the fields that the
 * application reads; the description also serves calls that need no new token.
 */
import { maskNumber } from '../../wire/maskNumber';
import type { Customer } from '../../world/Customer';
import type { Call } from '../Area';

export function startLogin({ world }: Call, customer: Customer) {
  return { token: world.logins.start(customer.userId), ...describeCustomer(customer) };
}

/**
 * The phone number goes out twice, in Base64 and masked for display. Without an idNumber, idType
 * takes over that empty value instead of 'I'.
 */
export function describeCustomer(customer: Customer) {
  return {
    userId: customer.userId,
    username: customer.username,
    areaCode: customer.areaCode,
    phoneNumber: Buffer.from(customer.phoneNumber).toString('base64'),
    displayPhoneNumber: maskNumber(customer.phoneNumber),
    address: customer.address,
    birthDate: customer.birthDate,
    idNo: customer.idNumber,
    idType: customer.idNumber && 'I',
    nationality: customer.nationality,
    authorizedStatus: customer.verified ? 1 : 0,
    defaultCurrency: customer.defaultCurrency,
    multiCurrencyFlag: customer.multiCurrency ? 1 : 0,
  };
}
