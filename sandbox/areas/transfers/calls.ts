/*
 * Lists, adds and deletes the payees of the signed-in customer, and shows orders by page or one at
 * a time. The handlers of paymentCalls join the same table, so a transfer is served here from its
 * first check to its history. Payees and orders are lists kept for each customer, which the
 * handlers change in place. The arrival of money is not written into an order: describeOrder works
 * it out from the present time whenever an order is shown.
 */
import { Refusal } from '../../wire/answerCodes';
import { maskNumber } from '../../wire/maskNumber';
import { toThousandths } from '../../wire/money';
import type { Customer } from '../../world/Customer';
import type { Area } from '../Area';
import { findCardById } from '../cards/records';
import { pageOf } from '../pageOf';
import { paymentCalls } from './paymentCalls';
import {
  findOrder,
  isUsable,
  ordersOf,
  payeesOf,
  type Stage,
  stateOf,
  type TransferOrder,
} from './records';

export const transfers: Area = {
  signedIn: {
    ...paymentCalls,
    '/velk-service-user/customer/payeeAccountInfo/myList': ({ customer, now }) => {
      const payees = payeesOf(customer);
      // Takes addedAt and isProven out so that they don't reach the application, then puts them
      // back for isUsable. An account added 11 hours ago gives 1; after 12 hours, or once proven,
      // it gives 2.
      const records = payees.map(({ addedAt, isProven, ...payee }) => ({
        ...payee,
        userId: customer.userId,
        displayBankAccount: maskNumber(payee.bankAccount),
        isVerify: isUsable({ ...payee, addedAt, isProven }, now) ? 2 : 1,
      }));
      return { records, total: payees.length };
    },
    '/velk-service-user/customer/payeeAccountInfo/addAccount/v2': ({ customer, fields, now }) => {
      const payees = payeesOf(customer);
      const bankAccount = fields.text('bankAccount');
      // Only the account number is compared, so the same number at another bank is refused as
      // well.
      if (payees.some((payee) => payee.bankAccount === bankAccount)) {
        throw new Refusal(10021510, {
          en: 'This account is among your payees already.',
          zh: '该账户已在您的收款人中。',
        });
      }
      // The id is one above the highest, and at least 7001: an empty list gives 7001, and payees
      // up to 7004 give 7005. With addedAt set to now, the cooling-off period begins.
      payees.push({
        id: Math.max(7000, ...payees.map(({ id }) => id)) + 1,
        accountName: fields.text('accountName'),
        bankCode: fields.text('bankCode'),
        bicCode: fields.text('bicCode'),
        bankName: fields.optionalText('bankName') ?? '',
        bankAccount,
        payeeType: fields.text('payeeType') === '2' ? '2' : '1',
        addedAt: now,
      });
    },
    '/velk-service-user/customer/payeeAccountInfo/deleteAccount': ({ customer, fields }) => {
      const payees = payeesOf(customer);
      const id = fields.number('payeeAccountId');
      const index = payees.findIndex((payee) => payee.id === id);
      // This must come before splice, which would take an index of -1 as the last payee and remove
      // that one.
      if (index < 0 || fields.number('userId') !== customer.userId) {
        throw new Refusal(10021511, { en: 'The payee does not exist.', zh: '该收款人不存在。' });
      }
      // Orders hold their payee themselves, so the earlier ones still show the name and the
      // account.
      payees.splice(index, 1);
      return { deleted: true };
    },
    '/velk-service-user/customer/remitto/query/uniteOrder/pageQuery4app': ({
      customer,
      fields,
      now,
    }) => {
      // Days are compared as text, which works because year, month and day stand in that order. A
      // missing start is '' and sorts before each day; a missing end is '9999' and sorts after
      // '2026-03-05'. Both bounds are inclusive.
      const from = fields.optionalText('startTime') ?? '';
      const until = fields.optionalText('endTime') ?? '9999';
      const orders = ordersOf(customer).filter(({ createdAt, payment }) => {
        const day = createdAt.slice(0, 10);
        // What was never paid is no transfer to the customer.
        return payment?.status !== 'I' && from <= day && day <= until;
      });
      const { items, pages } = pageOf(orders, fields.number('pageNum'), fields.number('pageSize'));
      return {
        data: items.map((order) => describeOrder(customer, order, now)),
        pageInfo: { pages },
      };
    },
    '/velk-service-user/customer/remitto/query/uniteOrder/detail4App': ({
      customer,
      fields,
      now,
    }) => describeOrder(customer, findOrder(customer, fields.text('uniteOrderNo')), now),
  },
};

function describeOrder(customer: Customer, order: TransferOrder, now: Date) {
  // Status and transfer have to come from stateOf together, since the stored transfer still says
  // 'P' after the money has arrived. Payment and refund are shown as stored.
  const { status, transfer } = stateOf(order, now);
  const { cardId, payment, refund } = order;
  // An unpaid order has no cardId, which leaves the payer's account undefined. A failed transfer
  // has a transferDoneTime but no doneTime.
  return {
    uniteOrderNo: order.id,
    createTime: order.createdAt,
    currentStatus: status,
    orderAmount: toThousandths(order.amount),
    orderFee: toThousandths(order.fee),
    totalAmount: toThousandths(order.amount + order.fee),
    orderDesc: order.purpose,
    displayPayerAccountNo: cardId && maskNumber(findCardById(customer, cardId).number),
    displayPayeeAccountName: order.payee.accountName,
    displayPayeeAccountNo: maskNumber(order.payee.bankAccount),
    ...describeStage('payment', payment),
    ...describeStage('transfer', transfer),
    ...describeStage('refund', refund),
    doneTime: transfer?.status === 'S' ? transfer.doneAt : undefined,
    mccCode: order.merchantCategory,
    verifyFlag: order.isVerified ? 2 : 1,
  };
}

/**
 * The name becomes the start of the keys: 'refund' gives refundStatus, refundStartTime and
 * refundDoneTime. A step that was not reached has the status '' and no times.
 */
function describeStage(name: string, stage: Stage | undefined) {
  return {
    [`${name}Status`]: stage?.status ?? '',
    [`${name}StartTime`]: stage?.startedAt,
    [`${name}DoneTime`]: stage?.doneAt,
  };
}
