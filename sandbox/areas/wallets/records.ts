import { randomUUID } from 'node:crypto';
import type { Currency, Customer } from '../../world/Customer';
import { customerRecords } from '../../world/records';
import type { World } from '../../world/World';

type BoundWallet = {
  /** '' while there is none. */
  address: string;
  /** Its holder has signed for it. */
  isProven: boolean;
  /** Of the account that its tokens go to. */
  currency: Currency;
};

/** The outside address from which a customer sends tokens. */
export const walletOf = customerRecords(
  (): BoundWallet => ({ address: '', isProven: false, currency: 'SGD' }),
);

/** Where the tokens of every customer arrive; the sending address tells whose they are. */
export const RECEIVING_ADDRESS = '0x7a3C5bE1f0D94a26B8e7C19d4F6023aE5b81d9C4';

/** Whose this address is. An address is one whatever the case of its letters. */
export function findWalletOwner({ customers }: World, address: string): Customer | undefined {
  const wanted = address.toLowerCase();
  return customers.find((customer) => walletOf(customer).address.toLowerCase() === wanted);
}

/** The messages that wait for a customer's signature, each with the address that has to sign it. */
const messagesOf = customerRecords(() => new Map<string, string>());

export function askForSignature(customer: Customer, address: string): string {
  const message = `Link ${address} to your Tessary account.\nNonce: ${randomUUID()}`;
  messagesOf(customer).set(message, address);
  return message;
}

/** A message counts once. */
export function takeSigner(customer: Customer, message: string): string | undefined {
  const messages = messagesOf(customer);
  const address = messages.get(message);
  messages.delete(message);
  return address;
}
