/*
 * Answers signed-in calls on a customer's accounts, payees, referral level, top-up code and loan
 * application. The handlers work directly on the `customer` object that comes with the call:
 * adding a payee and applying for a loan change it, the others only read it. Input that is missing
 * or not allowed ends in a thrown `Refusal`.
 */
import type { Account, Currency, Customer } from '../data/Customer';
import { maskNumber } from '../data/maskNumber';
import { toMajor } from '../data/money';
import { STATIC_PATH } from '../server/publicFiles';
import { Refusal } from '../wire/answerCodes';
import type { Area } from './Area';

export const accounts: Area = {
  signedIn: {
    '/velk-virtual-account/v3/virtualAccount/accountLimitInfos': ({ customer }) =>
      perCurrency(customer, (account) => ({
        virtualAccount: account.number,
        balance: toMajor(account.balance),
        withholdAmount: toMajor(account.withheld),
        availableBalance: toMajor(account.balance - account.withheld),
      })),
    '/velk-virtual-account/v3/virtualAccount/accountBasicInfos': ({ customer }) =>
      perCurrency(customer, (account, currency) => ({
        cardNumber: account.number,
        tenRovuvFlag: customer.cards.some(
          (card) => card.boundToAccount && card.currency === currency,
        ),
      })),
    '/velk-service-user/customer/payeeAccountInfo/myList': ({ customer }) => ({
      records: customer.payees.map((payee) => ({
        ...payee,
        userId: customer.userId,
        displayBankAccount: maskNumber(payee.bankAccount),
      })),
      total: customer.payees.length,
    }),
    '/velk-service-user/customer/payeeAccountInfo/addAccount/v2': ({ customer, fields }) => {
      // The fields are read before the push happens, so a refused one adds no payee. The id is one
      // above the highest so far, and 7001 for the first. A payee type other than "2" is kept as
      // "1", but a missing one is refused.
      customer.payees.push({
        id: Math.max(7000, ...customer.payees.map(({ id }) => id)) + 1,
        accountName: fields.text('accountName'),
        bankCode: fields.text('bankCode'),
        bicCode: fields.text('bicCode'),
        bankName: fields.optionalText('bankName') ?? '',
        bankAccount: fields.text('bankAccount'),
        payeeType: fields.text('payeeType') === '2' ? '2' : '1',
        isVerify: 1,
      });
    },
    '/velk-service-user/recommended/card/userMarketingInfo/get': ({ customer }) => ({
      currentLevel: customer.referralLevel && {
        level: customer.referralLevel,
        rewardAmount: customer.referralLevel * 10,
      },
    }),
    '/velk-service-user/customer/paynowVaOrder/generateVaQR': ({ customer, fields, origin }) => {
      // Read as optional so that a missing number gets the same refusal as one that isn't the
      // customer's. The picture is the same for every account.
      const number = fields.optionalText('repaymentCardNo');
      const isOwn = Object.values(customer.accounts).some((account) => account.number === number);
      if (!isOwn) throw new Refusal(10030210, 'You have no account to top up.');
      return { imageUrl: `${origin}${STATIC_PATH}/paynow-code.png` };
    },
    '/velk-service-transaction/fundra/private/v1/loan/apply': (call) =>
      call.world.challenges.guard(call, () => {
        // The check and the mark stand inside the callback, so the application counts only once
        // `guard` runs it. A second one finds the mark and is refused.
        if (call.customer.loanApplied) {
          throw new Refusal(10022220, 'The application was already submitted.');
        }
        call.customer.loanApplied = true;
        return { applied: true };
      }),
  },
};

function perCurrency<Description>(
  customer: Customer,
  describe: (account: Account, currency: Currency) => Description,
) {
  // Only opened accounts appear: with SGD alone the answer has `sgd` and no `usd` member.
  const { SGD, USD } = customer.accounts;
  return {
    ...(SGD && { sgd: describe(SGD, 'SGD') }),
    ...(USD && { usd: describe(USD, 'USD') }),
  };
}
