/*
 * Takes a transfer through its check, its fee, the order, the code and the payment, and later
 * notes that the money arrived. A new order waits with the payment status 'I'. Sending a code
 * stores its session on the order, and the payment checks the code against that session, so the
 * code has to be requested first. Paying charges the card, passes the money on and sets the time
 * of arrival, after which stateOf shows the order as arrived.
 */
import { Refusal } from '../../wire/answerCodes';
import { toMajor } from '../../wire/money';
import { millisecondsAfter, timeOf } from '../../world/dates';
import { ISSUER, payOutside } from '../../world/outside';
import type { Area, SignedInCall } from '../Area';
import { printedOn } from '../cards/detailsCalls';
import { availableCredit, cardsOf, findCardById } from '../cards/records';
import { addTransaction } from '../cards/transactions';
import { uploadsOf } from '../uploads/Uploads';
import { advanceFor, findOrder, isUsable, ordersOf, payeesOf, type TransferOrder } from './records';

const FEE_SHARE = 0.03;

/**
 * In milliseconds, one hour from payment to arrival.
 */
const TIME_ON_THE_WAY = 3_600_000;

/** From this amount on the customer has to show what the money is for. */
const DOCUMENTED_FROM = 2_000_00;

/**
 * Rounded to whole cents: 12_34 gives 37.02 and so a fee of 37. Check, quote and order share this
 * function, so their figures agree.
 */
const feeOf = (amount: number) => Math.round(amount * FEE_SHARE);

/** A transfer from the question whether it may be made to its payment. */
export const paymentCalls: Area['signedIn'] = {
  '/velk-service-user/customer/remitto/payment/createOrderCheck': ({ customer, fields }) => {
    const amount = fields.typedMajor('amount');
    const product = fields.text('cardProductNo');
    const card = cardsOf(customer).find(({ productCode }) => productCode === product);
    // The fee counts against the limit too: sending 100_00 takes 103_00 of credit. A product code
    // that matches no card gets the same refusal.
    if (!card || amount + feeOf(amount) > availableCredit(customer, card.currency)) {
      throw new Refusal(10021501, {
        en: 'The amount exceeds the available limit of this card.',
        zh: '金额超过该卡片的可用额度。',
      });
    }
    // Comes after the limit, so an amount beyond the credit isn't asked for a document. The
    // refusal is a question to the customer: createOrder accepts such an amount once the document
    // is there.
    if (amount >= DOCUMENTED_FROM) {
      throw new Refusal(10021500, {
        en: 'A transfer of this amount needs a supporting document. Do you want to continue?',
        zh: '该金额的转账需要提供证明文件，是否继续？',
      });
    }
  },
  '/velk-service-user/customer/remitto/payment/caculateFee/v2': ({ fields }) => {
    const amount = fields.typedMajor('amount');
    // Neither account affects the fee; the values read here are dropped.
    fields.text('payerAccountNo');
    fields.text('payeeAccountNo');
    return {
      feeAmount: toMajor(feeOf(amount)),
      totalAmount: toMajor(amount + feeOf(amount)),
      receiveAmount: toMajor(amount),
    };
  },
  '/velk-service-user/customer/remitto/payment/createOrder/v2': (call) => {
    const { customer, fields, now } = call;
    const orders = ordersOf(customer);
    const amount = fields.major('amount');
    // Runs before the order is built, and findUsablePayee before it is stored, so a refusal leaves
    // no order behind.
    if (amount >= DOCUMENTED_FROM) checkDocument(call);
    // The id follows from the length of the list: 24 orders give RM2700000064. It stays unique
    // only while orders are never removed.
    const order: TransferOrder = {
      id: `RM27000000${String(orders.length + 40).padStart(2, '0')}`,
      payee: findUsablePayee(call),
      amount,
      fee: feeOf(amount),
      purpose: fields.text('businessDesc'),
      createdAt: timeOf(now),
      status: 'PI',
      payment: { status: 'I', startedAt: timeOf(now) },
      merchantCategory: '0000',
    };
    // Put in front because the list is kept with the newest first.
    orders.unshift(order);
    return { uniteOrderNo: order.id };
  },
  '/velk-service-user/customer/remitto/payment/sendSms/v2': ({ world, customer, fields }) => {
    const order = findUnpaidOrder(customer, fields.text('uniteOrderNo'));
    const sent = world.codes.send(customer, 'send money');
    // A second request replaces the session, so the payment accepts only the code sent last.
    order.codeSession = sent.sessionId;
    return {
      displayCustomerMobileNo: sent.maskedMobile,
      otpPrefix: sent.otpPrefix,
      resendIntervalSeconds: sent.resendIntervalSeconds,
    };
  },
  '/velk-service-user/customer/remitto/payment/orderPayment/v2': (call) => {
    const { world, customer, fields, now } = call;
    const order = findUnpaidOrder(customer, fields.text('uniteOrderNo'));
    const card = findCardById(customer, fields.number('customerCardInfoId'));
    const { expiry, securityCode } = printedOn(card);
    // Year before month, as the application sends it: an expiry of '08/29' becomes '2908'.
    const printed = `${expiry.slice(3)}${expiry.slice(0, 2)} ${securityCode}`;
    if (`${fields.text('cardValidDate')} ${fields.text('cvv2')}` !== printed) {
      throw new Refusal(10021513, {
        en: 'The card details are incorrect.',
        zh: '卡片信息有误。',
      });
    }
    world.codes.check(order.codeSession ?? '', fields.text('otp'));

    const { accountName } = order.payee;
    // The checks stand above this line because nothing here takes a posting back if a later step
    // throws. The card gets one line of amount plus fee, while the two go out separately below.
    addTransaction(world, customer, card, advanceFor(order));
    payOutside(world, accountName, order.amount, card.currency);
    payOutside(world, ISSUER, order.fee, card.currency);
    // Changes the stored order itself. With the payment at 'S', findUnpaidOrder refuses to have it
    // paid again.
    Object.assign(order, {
      cardId: card.id,
      arrivesAt: millisecondsAfter(now, TIME_ON_THE_WAY),
      status: 'TP',
      payment: { status: 'S', startedAt: order.createdAt, doneAt: timeOf(now) },
      transfer: { status: 'P', startedAt: timeOf(now) },
    } satisfies Partial<TransferOrder>);
    return { uniteOrderNo: order.id };
  },
  '/velk-service-user/customer/remitto/payment/payeeAccountVerify': ({ customer, fields }) => {
    const order = findOrder(customer, fields.text('uniteOrderNo'));
    order.isVerified = true;
    const { bankAccount } = order.payee;
    const payee = payeesOf(customer).find((one) => one.bankAccount === bankAccount);
    // Ends the cooling-off period at once. If the payee has been deleted since, only the order is
    // marked.
    if (payee) payee.isProven = true;
  },
};

function checkDocument({ world, fields }: SignedInCall): void {
  const document = fields.text('certificationDocUrl');
  fields.text('notes');
  // Received files are kept under the name they were announced with, so the field has to hold
  // exactly that name.
  if (uploadsOf(world).received.has(document)) return;
  throw new Refusal(10021514, {
    en: 'The supporting document has not arrived.',
    zh: '证明文件未上传成功。',
  });
}

function findUsablePayee({ customer, fields, now }: SignedInCall) {
  const account = fields.text('payeeAccountNo');
  const payee = payeesOf(customer).find(({ bankAccount }) => bankAccount === account);
  // An unknown account and one still cooling off end in the same refusal.
  if (payee && isUsable(payee, now)) return payee;
  throw new Refusal(10021515, {
    en: 'Money cannot be sent to this payee yet.',
    zh: '暂时无法向该收款人转账。',
  });
}

function findUnpaidOrder(customer: SignedInCall['customer'], id: string): TransferOrder {
  const order = findOrder(customer, id);
  // Only 'I' passes, so an order whose payment failed is refused here as well.
  if (order.payment?.status === 'I') return order;
  throw new Refusal(10021516, { en: 'This order has been paid.', zh: '该订单已付款。' });
}
