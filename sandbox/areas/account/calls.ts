/*
 * Answers the signed-in calls on a customer's stored-value accounts: limits, card links, consents,
 * the history and repayments to a card. Each handler reads its input through `fields`, which
 * refuses a bad one by throwing, then reads or changes the records that `accountsOf`,
 * `accountConsentsOf` and `cardsOf` hold for that customer. Amounts are cents inside and become
 * major units only in the answers.
 */
import { createHash } from 'node:crypto';
import { Refusal } from '../../wire/answerCodes';
import { maskNumber } from '../../wire/maskNumber';
import { toMajor } from '../../wire/money';
import type { Currency, Customer } from '../../world/Customer';
import type { Area } from '../Area';
import { type Card, cardsOf, findCardByReference, usedOn } from '../cards/records';
import { addTransaction, spendsFromAccount } from '../cards/transactions';
import { pageOf } from '../pageOf';
import { describeTransaction } from './describeTransaction';
import { findTransactions } from './findTransactions';
import {
  ACCOUNT_TERMS,
  type Account,
  accountConsentsOf,
  accountIdOf,
  accountsOf,
  bookOnAccount,
  openAccount,
} from './records';

/** How a repayment from the account ends. */
const DONE = 2;
const FAILED = 3;

/** A lite card comes with the account; any other can be linked to it. */
const isCreditCard = (card: Card) => !spendsFromAccount(card);

/** The channel of repayments that the customer asks for. */
const MANUAL_REPAYMENT = '3';

/** The stored-value account. */
export const account: Area = {
  signedIn: {
    '/velk-virtual-account/v3/virtualAccount/accountLimitInfos': ({ customer }) =>
      perCurrency(customer, ({ number, balance, withheld }) => ({
        virtualAccount: number,
        balance: toMajor(balance),
        withholdAmount: toMajor(withheld),
        availableBalance: toMajor(balance - withheld),
      })),
    '/velk-virtual-account/v3/virtualAccount/accountBasicInfos': ({ customer }) =>
      perCurrency(customer, (account, currency) => {
        const { number, isOverLimit = false } = account;
        // Lite cards count here too, so the flag below can be true while no credit card is linked
        // and the three card members are left out.
        const bound = cardsOf(customer).filter(
          (card) => card.boundToAccount && card.currency === currency,
        );
        const linked = bound.find(isCreditCard);
        return {
          cardNumber: number,
          accountId: accountIdOf(account),
          tokenAddress: tokenAddressOf(number),
          vaLimitExceededFlag: isOverLimit,
          tenRovuvFlag: bound.length > 0,
          ...(linked && {
            creditCardNumber: maskNumber(linked.number),
            cardProductNo: linked.productCode,
            cardScheme: linked.scheme,
          }),
        };
      }),
    '/velk-virtual-account/v3/virtualAccount/bindCreditCard': ({ customer, fields }) => {
      const card = findCardByReference(customer, fields.text('cardNumber'));
      // Each currency takes one linked credit card. The card asked for is among those looked at,
      // so linking it a second time is refused as well.
      const isFree = !cardsOf(customer).some(
        (other) => other.boundToAccount && isCreditCard(other) && other.currency === card.currency,
      );
      if (!isFree || card.blockFlag !== 1 || card.currency !== fields.currency('currency')) {
        throw new Refusal(10030230, {
          en: 'This card cannot be linked to your Tessary.',
          zh: '此卡片无法绑定至专用账户。',
        });
      }
      card.boundToAccount = true;
    },
    '/velk-virtual-account/userAgreement/queryUserAgreement': ({ customer }) =>
      Object.entries(accountConsentsOf(customer)).map(([type, expirationFlag]) => ({
        agreementType: Number(type),
        expirationFlag,
      })),
    '/velk-virtual-account/userAgreement/saveUserAgreement': ({ customer, fields }) => {
      const consents = accountConsentsOf(customer);
      // The types must arrive as numbers: the text "1" matches neither line and is passed over.
      for (const type of fields.list('agreements')) {
        // Opening comes before the consent is noted, so a missing currency refuses the call while
        // consent 1 is still as it was. An account that exists already keeps its number and
        // balance.
        if (type === ACCOUNT_TERMS) openAccount(customer, fields.currency('currency'));
        if (type === 1 || type === 2 || type === 3) consents[type] = '1';
      }
    },
    '/velk-virtual-account/v3/virtualAccount/transactions': ({ customer, fields }) => {
      // Without `queries` the list is empty and filters nothing; a kind that has no filter matches
      // no movement. A missing or empty day leaves that end of the period open.
      const found = findTransactions(customer, {
        currency: fields.currency('currency'),
        kinds: fields.optionalList('queries'),
        from: fields.optionalText('startTime'),
        to: fields.optionalText('endTime'),
      });
      const { items } = pageOf(found, fields.number('pageNum'), fields.number('pageSize'));
      return { data: items.map(describeTransaction) };
    },
    '/velk-virtual-account/v3/virtualAccount/manualRepayment': ({ world, customer, fields }) => {
      const card = findCardByReference(customer, fields.text('repaymentCardNo'));
      const amount = fields.cents('repaymentAmount');
      const { currency } = card;
      const account = accountsOf(customer)[currency];
      // The withheld part can't be spent, and no more is repaid than the card has used. With a
      // balance of 5320.75 and 100.00 withheld, 522075 cents is the most that the account can
      // give. Without an account in the card's currency nothing is possible.
      const isPossible =
        account &&
        amount > 0 &&
        amount <= account.balance - account.withheld &&
        amount <= usedOn(customer, card);
      // A repayment that can't be made is an answer with its own state, not a refusal, and it
      // leaves both sides unbooked.
      if (!isPossible) return { processingState: FAILED };

      // Masked before it is stored, because describeTransaction copies the details into the
      // history as they are.
      const cardNumber = maskNumber(card.number);
      const details = { cardNumber };
      const { orderNumber, madeAt } = bookOnAccount(world, customer, currency, -amount, {
        channel: MANUAL_REPAYMENT,
        details,
      });
      // `bookOnAccount` changes the account alone, so the card's side of the same cents is entered
      // here. The two belong together, or account and card would tell different stories.
      addTransaction(world, customer, card, { merchant: 'Tessary', amount: -amount });
      return {
        processingState: DONE,
        txnRefId: orderNumber,
        repaymentDisplayCardNo: cardNumber,
        createTime: madeAt,
      };
    },
  },
};

function perCurrency<Description>(
  customer: Customer,
  describe: (account: Account, currency: Currency) => Description,
) {
  // A currency without an account is left out of the answer instead of being sent as empty.
  const { SGD, USD } = accountsOf(customer);
  return {
    ...(SGD && { sgd: describe(SGD, 'SGD') }),
    ...(USD && { usd: describe(USD, 'USD') }),
  };
}

/** Where tokens for this account go. */
function tokenAddressOf(accountNumber: string): string {
  // The hash makes the address follow from the number alone, so it stays the same between calls:
  // "0x" and the first 40 hex digits, which are 20 bytes.
  return `0x${createHash('sha256').update(accountNumber).digest('hex').slice(0, 40)}`;
}
