/*
 * Shows payment codes, reports how their orders stand, and takes the cardholder's proof. A
 * create/qrcode request without a txnId makes an order, and one with it reads that order's state,
 * so the app can poll the same route. Once an order has a charge that needs proof,
 * password/confirm either proves and settles it or cancels it. The details route serves both these
 * orders and those opened by scanning a merchant's code.
 */
import { Refusal } from '../../wire/answerCodes';
import { toMajor } from '../../wire/money';
import { millisecondsAfter } from '../../world/dates';
import type { Area, SignedInCall } from '../Area';
import { findCardByReference } from '../cards/records';
import { networkOrdersOf } from '../pay/records';
import { provePayment } from '../payment-password/proofs';
import {
  type CodeOrder,
  codeOrdersOf,
  endOrder,
  makeCode,
  type OrderEnd,
  settleOrder,
} from './records';

const DEALING_MS = 1_200;

/** Payment codes: the customer shows one, and the cashier scans it. */
export const paymentCodes: Area = {
  signedIn: {
    '/velk-service-transaction/unionpay/create/qrcode': (call) => {
      const { customer, fields, now } = call;
      const card = findCardByReference(customer, fields.text('payerAccountNo'));
      const isNew = fields.optionalText('txnId') === undefined;
      // Making a code also ends the customer's earlier orders without a charge as replaced, which
      // is why polling must send the txnId.
      return describeOrder(isNew ? makeCode(customer, card, now) : findOrder(call), now);
    },
    '/velk-service-transaction/unionpay/password/confirm': (call) => {
      const order = findOrder(call);
      // An order that has ended is turned away here, so a repeated confirmation doesn't charge the
      // card twice.
      if (!order.needsProof || order.end) return { transactionFlag: false };
      if (call.fields.text('cvmResult') === 'P') {
        provePayment(call);
        // settleOrder ends the order at once, but processState holds the result back until this
        // time. A poll after 500 ms still gets CD, and one after 1200 ms gets S or F.
        order.dealtWithAt = millisecondsAfter(call.now, DEALING_MS);
        settleOrder(call.world, call.customer, order);
      } else {
        endOrder(order, 'cancelled', call.now);
      }
      // A cancellation also answers true; only a charge that failed gives false.
      return { transactionFlag: order.end !== 'failed' };
    },
    '/velk-service-transaction/unionpay/trans/details': (call) => ({
      txnId: call.fields.text('txnId'),
      transactionChannel: 'UPI QR',
      transactionType: call.language === 'zh' ? '付款' : 'Payment',
      ...(describeScanned(call) ?? describeShown(findOrder(call))),
    }),
  },
};

/** A payment for which the customer scanned the merchant's code. */
function describeScanned({ world, fields }: SignedInCall) {
  // The undefined result lets the details route go on to the shown codes, where findOrder refuses
  // an id that is unknown there too.
  const order = networkOrdersOf(world).get(fields.text('txnId'));
  if (!order) return undefined;
  const { code, isPaid, paidAt } = order;
  return {
    merchantName: code.payee,
    amount: code.price && toMajor(code.price),
    currency: code.currency,
    responseCode: isPaid ? 'APPROVED' : 'INIT',
    transactionTime: paidAt,
  };
}

/** A payment for which the merchant scanned the customer's. */
function describeShown({ charge, end, endedAt, details }: CodeOrder) {
  return {
    merchantName: charge?.merchant,
    amount: charge && toMajor(charge.amount),
    currency: charge?.currency,
    responseCode: end ? responseCodes[end] : 'INIT',
    transactionTime: endedAt,
    ...details,
  };
}

const responseCodes: Record<OrderEnd, string> = {
  paid: 'APPROVED',
  failed: 'REJECTED',
  cancelled: 'CANCELLED',
  replaced: 'CANCELLED',
};

function findOrder({ customer, fields }: SignedInCall): CodeOrder {
  const txnId = fields.text('txnId');
  const order = codeOrdersOf(customer).find((each) => each.txnId === txnId);
  if (order) return order;
  throw new Refusal(16060700, { en: 'The payment does not exist.', zh: '该付款不存在。' });
}

function describeOrder(order: CodeOrder, now: Date) {
  const { txnId, digits, charge, endedAt } = order;
  return {
    txnId,
    emvCpqrcPayload: Buffer.from(`CPV01 ${digits} ${txnId}`).toString('base64'),
    barcodeCpqrcPayload: digits,
    processState: processState(order, now),
    merchantName: charge && `${charge.merchant}  `,
    trxAmt: charge && toMajor(charge.amount),
    trxCurrency: charge?.currency,
    paymentTime: endedAt,
  };
}

/**
 * A replaced code has a state of its own here, while the details route reports it as CANCELLED
 * like one the customer cancelled.
 */
const endStates: Record<OrderEnd, string> = {
  paid: 'S',
  failed: 'F',
  cancelled: 'C',
  replaced: 'QF',
};

function processState(order: CodeOrder, now: Date): string {
  const { end, charge, needsProof, expiresAt, dealtWithAt } = order;
  // An end without dealtWithAt, such as a cancellation or a replacement, shows immediately.
  if (end && !(dealtWithAt && now < dealtWithAt)) return endStates[end];
  if (charge) return needsProof ? 'CD' : 'P';
  return now < expiresAt ? 'I' : 'T';
}
