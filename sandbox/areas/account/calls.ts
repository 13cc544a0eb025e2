import { Refusal } from '../../wire/answerCodes';
import { toMajor } from '../../wire/money';
import type { Currency, Customer } from '../../world/Customer';
import type { Area } from '../Area';
import { cardsOf } from '../cards/records';
import {
  type Account,
  accountAgreementOf,
  accountsOf,
  openAccount,
  type Transaction,
  transactionsOf,
} from './records';

/** The agreement to the terms of the account, among those that customers accept. */
const ACCOUNT_TERMS = 1;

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
      perCurrency(customer, ({ number }, currency) => ({
        cardNumber: number,
        tenRovuvFlag: cardsOf(customer).some(
          (card) => card.boundToAccount && card.currency === currency,
        ),
      })),
    '/velk-virtual-account/userAgreement/queryUserAgreement': ({ customer }) => [
      {
        agreementType: ACCOUNT_TERMS,
        expirationFlag: accountAgreementOf(customer).isAccepted ? '1' : '2',
      },
    ],
    '/velk-virtual-account/userAgreement/saveUserAgreement': ({ customer, fields }) => {
      if (!fields.list('agreements').includes(ACCOUNT_TERMS)) return;
      accountAgreementOf(customer).isAccepted = true;
      openAccount(customer, fields.currency('currency'));
    },
    '/velk-virtual-account/virtualAccount/fomoPay/query': ({ customer, fields }) => {
      const orderNo = fields.text('orderNo');
      const order = transactionsOf(customer).find(({ orderNumber }) => orderNumber === orderNo);
      if (!order) {
        throw new Refusal(10030220, { en: 'The order does not exist.', zh: '该订单不存在。' });
      }
      return describeTransaction(order);
    },
  },
};

function describeTransaction(transaction: Transaction) {
  const { orderNumber, channel, state, amount, madeAt, postedAt, details } = transaction;
  return {
    orderNumber,
    transactionChannel: channel,
    orderState: String(state),
    amount: toMajor(amount),
    transactionDate: madeAt,
    postingTime: postedAt,
    ...details,
  };
}

function perCurrency<Description>(
  customer: Customer,
  describe: (account: Account, currency: Currency) => Description,
) {
  const { SGD, USD } = accountsOf(customer);
  return {
    ...(SGD && { sgd: describe(SGD, 'SGD') }),
    ...(USD && { usd: describe(USD, 'USD') }),
  };
}
