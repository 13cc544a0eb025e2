/*
 * Takes payments through two outside gateways: the create calls open an order, the submit calls
 * give the address of the gateway's page, and the query and details calls read the order back by
 * its number. Nothing here books money; that happens in the records once an order ends as paid.
 * Orders hold their amounts in cents, and some answers turn them into major units while others do
 * not.
 */
import { answerCode, Refusal } from '../../wire/answerCodes';
import { toMajor } from '../../wire/money';
import { toUsDollars } from '../../world/usDollars';
import type { Area, SignedInCall } from '../Area';
import { describeTransaction } from '../account/describeTransaction';
import { transactionsOf } from '../account/records';
import {
  chargeInUsCents,
  findGatewayOrder,
  type Gateway,
  type GatewayOrder,
  gatewayFee,
  openGatewayOrder,
} from './records';

/** Payments that an outside party takes on pages of its own. */
export const gateways: Area = {
  signedIn: {
    '/velk-service-user/fomoPay/fee': () => ({
      fee: gatewayFee.share,
      feeMinium: toMajor(gatewayFee.least),
    }),
    '/velk-service-user/fomoPay/order/create/v2': (call) => {
      // The amounts in this answer stay in cents. An order of 60_00 has a fee of 2_00, and
      // totalAmountExchange is the 62_00 of both together in US cents.
      const order = makeOrder(call, 'fomopay');
      return {
        orderNo: order.orderNo,
        transactionTime: order.madeAt,
        repaymentDisplayCardNo: order.number,
        totalAmountExchange: chargeInUsCents(order),
        repaymentAmount: order.amount,
        repaymentFee: order.fee,
        feeAmount: order.fee,
      };
    },
    '/velk-service-user/fomoPay/order/submit/v2': ({ fields, query, origin, language }) => {
      fields.record('transactionOptions');
      // The order number comes in the query here, not among the fields; missing or empty, it is
      // refused.
      if (query.get('orderNo')) return `${origin}/fomopay/confirm?language=${language}`;
      throw new Refusal(answerCode.missingField, 'The order has no number.');
    },
    '/velk-virtual-account/virtualAccount/fomoPay/query': (call) => {
      const orderNo = call.fields.text('orderNo');
      // A number in the customer's own transactions is answered from there. Any other must be a
      // gateway order, or findOrder refuses it.
      const known = transactionsOf(call.customer).find(
        ({ orderNumber }) => orderNumber === orderNo,
      );
      if (known) return describeTransaction(known);
      // An order without an end is reported as pending. paidAt is set only when it ends as paid,
      // so a pending or failed one has no postedAt.
      const { currency, number, amount, fee, end, madeAt, paidAt } = findOrder(call);
      return describeTransaction({
        orderNumber: orderNo,
        currency,
        channel: '4',
        state: end ? states[end] : PENDING,
        amount,
        madeAt,
        postedAt: paidAt,
        details: { cardNumber: number, feeAmount: String(toMajor(fee)) },
      });
    },
    '/velk-virtual-account/triplea/order/convertCurrency': ({ fields }) => ({
      exchangeAmount: toUsDollars(fields.typedNumber('exchangeAmount')),
    }),
    '/velk-virtual-account/triplea/order/create': (call) => ({
      orderNo: makeOrder(call, 'triplea').orderNo,
    }),
    '/velk-virtual-account/triplea/order/submit': (call) => {
      // An order that was paid or has failed gets no page again. Ownership is checked first, so a
      // stranger's closed order is refused as one that does not exist.
      const { orderNo, end } = findOrder(call);
      if (end) {
        throw new Refusal(10030222, { en: 'The order is closed.', zh: '该订单已结束。' });
      }
      const page = new URLSearchParams({ payment_reference: orderNo, language: call.language });
      return { hostedUrl: `${call.origin}/triplea?${page}` };
    },
    '/velk-virtual-account/triplea/order/details': (call) => {
      const { orderNo, amount, currency, number, madeAt } = findOrder(call);
      return {
        orderNo,
        repaymentAmount: toMajor(amount),
        currencyCode: currency,
        repaymentDisplayCardNo: number,
        createTime: madeAt,
      };
    },
  },
};

const PENDING = 1;
/**
 * Keyed by the end of an order. Every end that GatewayOrder allows needs its number here.
 */
const states = { paid: 2, failed: 3 } as const;

/**
 * The receiver may be a card or an account. openGatewayOrder tries the cards first and refuses a
 * number that is neither, so no order is stored for it.
 */
function makeOrder({ world, customer, fields }: SignedInCall, gateway: Gateway): GatewayOrder {
  return openGatewayOrder(world, customer, {
    gateway,
    amount: fields.cents('repaymentAmount'),
    receiver: fields.text('repaymentCardNo'),
  });
}

/**
 * An unknown number and another customer's order get the same refusal, so the answer does not tell
 * that such an order exists.
 */
function findOrder({ world, customer, fields }: SignedInCall): GatewayOrder {
  const order = findGatewayOrder(world, fields.text('orderNo'));
  if (order?.userId === customer.userId) return order;
  throw new Refusal(10030220, { en: 'The order does not exist.', zh: '该订单不存在。' });
}
