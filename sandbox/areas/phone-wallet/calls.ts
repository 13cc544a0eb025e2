/*
 * Lists the cards that a phone's wallet can hold and hands out the data to add one. Both paths
 * share the tokens of `walletTokensOf`, kept by card id: `digitizationData` creates a token, and
 * from then on `mdesList` reports it with the card. Only cards of scheme M whose blockFlag is 1
 * are listed.
 */
import { randomUUID } from 'node:crypto';
import { STATIC_PATH } from '../../server/publicFiles';
import type { Area } from '../Area';
import { cardsOf, findCardByReference, referenceOf } from '../cards/records';
import { walletTokensOf } from './records';

/** How the wallet numbers the network of these cards, and who keeps their tokens. */
const MASTERCARD = { network: 3, tokenServiceProvider: 3 };

/** Cards in the wallet of a phone. */
export const phoneWallet: Area = {
  signedIn: {
    '/velk-service-user/card/wallet/mdesList': ({ customer, language, origin }) =>
      cardsOf(customer)
        .filter(({ scheme, blockFlag }) => scheme === 'M' && blockFlag === 1)
        .map((card) => {
          // Undefined until the card has been added to a wallet, which turns into an empty
          // mdesDataList below.
          const token = walletTokensOf(customer).get(card.id);
          return {
            cardImage: `${origin}${STATIC_PATH}${card.image}`,
            cardProductName: card.productName[language],
            dispalyCardNo2: `**** ${card.number.slice(-4)}`,
            cardNoEncryptV2: referenceOf(card),
            blockCode: '',
            activationCode: card.virtualActivateFlag === 1 ? 'INACTIVE' : 'ACTIVE',
            accountBlockCode: '',
            mdesDataList: token ? [{ tokenUniqueRef: token }] : [],
          };
        }),
    '/velk-service-user/card/wallet/digitizationData': ({ customer, fields, language }) => {
      const card = findCardByReference(customer, fields.text('cardNumber'));
      fields.text('clientCustomerId');
      fields.text('deviceId');
      // An existing token is used again, so asking twice for the same card gives the same token
      // and the list stays in step with the phone.
      const token = walletTokensOf(customer).get(card.id) ?? randomUUID();
      walletTokensOf(customer).set(card.id, token);
      return {
        ...MASTERCARD,
        issuerInitiatedDigitizationData: token,
        displayName: card.productName[language],
        lastDigits: card.number.slice(-4),
        username: customer.username,
        phoneNumber: customer.phoneNumber,
        address1: customer.address,
        countryCode: 'SG',
      };
    },
  },
};
