/*
 * Binds an outside wallet to a customer, either on their word or by a signature. For the
 * signature, getNonce stores a message with the address that has to sign it, and verificationSign
 * takes that message back and compares the signer. Both ways pass through bind, which refuses an
 * address that another customer holds. They share the one wallet record of the customer.
 */
import { signerOf } from '../../wallet/accounts';
import { Refusal } from '../../wire/answerCodes';
import type { Currency, Customer } from '../../world/Customer';
import type { World } from '../../world/World';
import type { Area } from '../Area';
import { accountIdOf, accountsOf } from '../account/records';
import { askForSignature, findWalletOwner, takeSigner, walletOf } from './records';

/** Outside wallets, from which customers top up their accounts with tokens. */
export const wallets: Area = {
  signedIn: {
    '/velk-virtual-account/virtualAccount/token/getThirdToken/v2': ({ customer }) => {
      // Without an address the answer is an empty object. The userUid appears only once the wallet
      // is proven, as spreading false adds nothing.
      const { address, isProven, currency } = walletOf(customer);
      if (!address) return {};
      return {
        tokenAddress: address,
        currency,
        ...(isProven && { userUid: `U${customer.userId}` }),
      };
    },
    '/velk-virtual-account/virtualAccount/token/bindThirdToken/v2': (call) => {
      const { world, customer, fields } = call;
      const address = fields.text('tokenAddress');
      // Looked up before bind, so that a foreign account is refused while the old address still
      // stands.
      const currency = currencyOf(customer, fields.text('accountId'));
      const isAddress = /^0x[0-9a-f]{40}$/i.test(address);
      if (!isAddress || !bind(world, customer, address)) return 'refused';
      // Binding by word alone takes an earlier proof away, even when the address is the same.
      Object.assign(walletOf(customer), { isProven: false, currency });
      return 'success';
    },
    '/velk-virtual-account/virtualAccount/token/switch': ({ customer, fields }) => {
      walletOf(customer).currency = currencyOf(customer, fields.text('accountId'));
    },
    '/velk-virtual-account/virtualAccount/token/getNonce': ({ customer, fields }) => ({
      originalMessage: askForSignature(customer, fields.text('address')),
    }),
    '/velk-virtual-account/virtualAccount/token/verificationSign': ({
      world,
      customer,
      fields,
    }) => {
      const message = fields.text('originalMessage');
      // Taking the message removes it before the signature is checked, so a wrong signature uses
      // it up and the customer needs a new one.
      const address = takeSigner(customer, message);
      // bind comes last because it changes the record: an unknown message or a wrong signer stops
      // the chain before that.
      const isProven =
        address !== undefined &&
        signerOf(message, fields.text('signature'))?.toLowerCase() === address.toLowerCase() &&
        bind(world, customer, address);
      if (isProven) walletOf(customer).isProven = true;
      return { bindStatus: isProven ? 'Y' : 'N' };
    },
  },
};

/** An address belongs to one customer at most. */
function bind(world: World, customer: Customer, address: string): boolean {
  // Binding one's own address again succeeds; only a different owner stands in the way.
  const owner = findWalletOwner(world, address);
  if (owner && owner !== customer) return false;
  walletOf(customer).address = address;
  return true;
}

function currencyOf(customer: Customer, accountId: string): Currency {
  const { SGD, USD } = accountsOf(customer);
  if (SGD && accountIdOf(SGD) === accountId) return 'SGD';
  if (USD && accountIdOf(USD) === accountId) return 'USD';
  throw new Refusal(10030240, { en: 'This account is not yours.', zh: '该账户不属于您。' });
}
