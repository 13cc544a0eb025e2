import { maskNumber } from '../../wire/maskNumber';
import type { Area } from '../Area';
import { payeesOf } from './records';

export const transfers: Area = {
  signedIn: {
    '/velk-service-user/customer/payeeAccountInfo/myList': ({ customer }) => {
      const payees = payeesOf(customer);
      const records = payees.map((payee) => ({
        ...payee,
        userId: customer.userId,
        displayBankAccount: maskNumber(payee.bankAccount),
      }));
      return { records, total: payees.length };
    },
    '/velk-service-user/customer/payeeAccountInfo/addAccount/v2': ({ customer, fields }) => {
      const payees = payeesOf(customer);
      payees.push({
        id: Math.max(7000, ...payees.map(({ id }) => id)) + 1,
        accountName: fields.text('accountName'),
        bankCode: fields.text('bankCode'),
        bicCode: fields.text('bicCode'),
        bankName: fields.optionalText('bankName') ?? '',
        bankAccount: fields.text('bankAccount'),
        payeeType: fields.text('payeeType') === '2' ? '2' : '1',
        isVerify: 1,
      });
    },
  },
};
