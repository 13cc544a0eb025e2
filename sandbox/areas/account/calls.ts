import { maskNumber } from '../../wire/maskNumber';
import { toMajor } from '../../wire/money';
import type { Currency, Customer } from '../../world/Customer';
import type { Area } from '../Area';
import { cardsOf, findCardByReference, usedOn } from '../cards/records';
import { addTransaction } from '../cards/transactions';
import {
  type Account,
  accountAgreementOf,
  accountsOf,
  bookOnAccount,
  openAccount,
} from './records';

/** The agreement to the terms of the account, among those that customers accept. */
const ACCOUNT_TERMS = 1;

/** How a repayment from the account ends. */
const DONE = 2;
const FAILED = 3;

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
    '/velk-virtual-account/v3/virtualAccount/manualRepayment': ({ customer, fields }) => {
      const card = findCardByReference(customer, fields.text('repaymentCardNo'));
      const amount = fields.cents('repaymentAmount');
      const { currency } = card;
      const account = accountsOf(customer)[currency];
      const isPossible =
        account &&
        amount > 0 &&
        amount <= account.balance - account.withheld &&
        amount <= usedOn(customer, card);
      if (!isPossible) return { processingState: FAILED };

      const cardNumber = maskNumber(card.number);
      const details = { cardNumber };
      const { orderNumber, madeAt } = bookOnAccount(customer, currency, -amount, {
        channel: MANUAL_REPAYMENT,
        details,
      });
      addTransaction(customer, card, { merchant: 'Tessary', amount: -amount });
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
  const { SGD, USD } = accountsOf(customer);
  return {
    ...(SGD && { sgd: describe(SGD, 'SGD') }),
    ...(USD && { usd: describe(USD, 'USD') }),
  };
}
