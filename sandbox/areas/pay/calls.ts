/*
 * Handles paying by QR code and making a personal code to be paid by. A customer reads a code
 * first, which returns its terms and, for payType 3 to 5, opens an order under a new txnId. They
 * may then ask for the fee or a text message before paying. The receipt/qrcode/pay route looks the
 * code up again by its text, while payNetwork finds it through the order. Both end in settle,
 * which returns its objections as a result, whereas the checks made here throw a Refusal.
 */
import { randomUUID } from 'node:crypto';
import { Refusal } from '../../wire/answerCodes';
import { toMajor } from '../../wire/money';
import { customerRecords } from '../../world/records';
import type { Area, SignedInCall } from '../Area';
import { accountsOf } from '../account/records';
import {
  type Card,
  cardsOf,
  findCardById,
  findCardByReference,
  refuseBlockedCard,
  requireUnblocked,
} from '../cards/records';
import { provePayment } from '../payment-password/proofs';
import { makePersonalCode, networkOrdersOf, type PayableCode, payableCodes } from './records';
import { exchange, type Payer, settle, UNPROVEN_LIMIT } from './settle';

/** From this many cents on, a payment by one of the issuer's own codes asks for a text message. */
const CODE_LIMIT = 200_00;
const TRANSFER_FEE = 0.03;

/** The text messages sent for payments, by what they are to confirm. */
const confirmationsOf = customerRecords(() => new Map<string, string>());

/** The code that a customer has read last. The question for a fee doesn't name one. */
const lastCodesOf = customerRecords((): { code?: PayableCode } => ({}));

/** Paying whoever shows a code. */
export const pay: Area = {
  signedIn: {
    '/velk-service-user/receipt/qrcode/create/personal': ({ world, customer, fields }) => {
      const currency = fields.currency('currency');
      // Checked before the code is made, because settle brings money only to an account that the
      // payee has.
      if (!accountsOf(customer)[currency]) {
        throw new Refusal(10050140, {
          en: 'You have no Tessary to receive payments on.',
          zh: '您没有可收款的专用账户。',
        });
      }
      // Without the flag the price stays undefined, which leaves the amount to the payer.
      const price = fields.number('fixedAmountFlag') ? fields.cents('amount') : undefined;
      return { qrcodeCode: makePersonalCode(world, customer, { currency, price }).text };
    },
    '/velk-service-user/receipt/qrcode/message/get': (call) => {
      const code = findCode(call, call.fields.text('qrcodeCode'));
      lastCodesOf(call.customer).code = code;
      return describeCode(call, code);
    },
    '/velk-service-user/remitto/transaction/qrc/card/check': ({ customer, fields }) => {
      const isNetwork = fields.number('payType') === 3 || fields.number('payType') === 4;
      // Object() turns null or a plain value into an object without that field, so such an item
      // matches no card instead of throwing.
      const asked = fields.list('cardList').map((item) => Object(item).customerCardInfoId);
      const payable = cardsOf(customer).filter(
        ({ id, scheme, productType, blockFlag }) =>
          asked.includes(id) &&
          blockFlag !== 3 &&
          productType === 1 &&
          (!isNetwork || scheme === 'C'),
      );
      return { cardList: payable.map(({ id }) => ({ customerCardInfoId: id })) };
    },
    '/velk-service-user/customer/remitto/payment/caculateFee': ({ customer, fields }) => {
      const amount = fields.major('amount');
      const card = findCardById(customer, fields.number('customerCardInfoId'));
      // Before any code has been read, the card's own currency is used and nothing is converted.
      const from = lastCodesOf(customer).code?.currency ?? card.currency;
      // The fee is worked out in the code's currency and converted apart from the amount, as
      // settle does, so that the figures agree to the cent. For 10000 SGD cents the fee is 300; on
      // a USD card at 1.35 these become 7407 and 222, together 7629.
      const [charged, fee] = [amount, feeOf(amount)].map((each) =>
        exchange(each, from, card.currency),
      ) as [number, number];
      return { feeAmount: toMajor(fee), totalAmount: toMajor(charged + fee) };
    },
    '/velk-service-user/receipt/qrcode/send/otp': (call) => {
      const sent = call.world.codes.send(call.customer, 'pay by code');
      // The session is filed under code, payer and amount, and the pay route builds the same key,
      // so all three fields must be the same in both requests.
      confirmationsOf(call.customer).set(purposeOf(call), sent.sessionId);
      const { maskedMobile: mobile, otpPrefix, resendIntervalSeconds } = sent;
      return { mobile, otpPrefix, resendIntervalSeconds };
    },
    '/velk-service-user/receipt/qrcode/pay': (call) => {
      const { fields } = call;
      const code = findCode(call, fields.text('qrcodeCode'));
      const payer = findPayer(call);
      const amount = fields.cents('amount');
      // Only a card that pays a person makes a transfer, which costs 3% and needs a text message
      // whatever the amount. From an account the same payment is free and needs one from 20000
      // cents on.
      const isTransfer = code.payType === 2 && payer.kind === 'card';
      if (code.payType === 1 && payer.kind === 'account') {
        throw new Refusal(10050120, {
          en: 'Merchants cannot be paid from Tessary.',
          zh: '专用账户不支持向商户付款。',
        });
      }
      if (isTransfer || amount >= CODE_LIMIT) {
        const session = confirmationsOf(call.customer).get(purposeOf(call)) ?? '';
        call.world.codes.check(session, fields.text('otp'));
      }
      return settle(call, { code, payer, amount, fee: isTransfer ? feeOf(amount) : 0 });
    },
    '/velk-service-transaction/unionpay/pay': payNetwork,
    '/velk-service-user/remitto/transaction/qrc/order/payment': payNetwork,
  },
};

const feeOf = (amount: number) => Math.round(amount * TRANSFER_FEE);

/** A text message confirms this one payment and no other. */
function purposeOf({ fields }: SignedInCall): string {
  return [fields.text('qrcodeCode'), fields.text('cardNoEncrypt'), fields.cents('amount')].join();
}

function findCode({ world }: SignedInCall, text: string): PayableCode {
  const code = payableCodes(world).find((one) => one.text === text);
  if (code) return code;
  throw new Refusal(10050110, {
    en: 'This QR code cannot be paid here.',
    zh: '此二维码不支持在此付款。',
  });
}

function describeCode({ world, origin }: SignedInCall, code: PayableCode) {
  const { payType, payee, currency, price = 0, months } = code;
  // Later instalments are rounded down and the first takes the rest, so they add up to the price.
  // For 100000 cents over 3 months, later ones are 33333 and the first is 100000 - 66666 = 33334.
  const later = months ? Math.floor(price / months) : 0;
  const isOrder = payType >= 3;
  // Each reading of such a code opens another order, so one shop's code can be paid again under a
  // new txnId.
  const txnId = isOrder ? randomUUID() : undefined;
  if (txnId) networkOrdersOf(world).set(txnId, { code, isPaid: false });
  return {
    payType,
    personalPayType: payType === 2 ? 1 : 0,
    accountName: payee,
    amount: price,
    amountYuan: toMajor(price),
    currency,
    fixedAmountFlag: price ? 1 : 0,
    txnId,
    merchantNo: payType === 2 ? undefined : code.text,
    orderNo: payType === 5 ? txnId : undefined,
    ...(payType === 4 && {
      frontendUrl: `${origin}/unionpay?txnAmt=${price}&name=${encodeURIComponent(payee)}`,
      headerEx: 'UnionPay/1.0 Velk',
      userAuthCode: randomUUID(),
    }),
    installmentPeriod: months,
    installmentDetail: months && {
      1: toMajor(price - later * (months - 1)),
      2: toMajor(later),
    },
  };
}

function findPayer({ customer, fields }: SignedInCall): Payer {
  const reference = fields.text('cardNoEncrypt');
  // The field holds either an account number or a card reference, so the accounts are tried first
  // and anything else is looked up as a card.
  for (const currency of ['SGD', 'USD'] as const) {
    const account = accountsOf(customer)[currency];
    if (account?.number === reference) return { kind: 'account', account, currency };
  }
  return { kind: 'card', card: usable(findCardByReference(customer, reference)) };
}

function usable(card: Card): Card {
  return card.virtualActivateFlag === 2 ? requireUnblocked(card) : refuseBlockedCard();
}

function payNetwork(call: SignedInCall) {
  const { world, customer, fields } = call;
  const order = networkOrdersOf(world).get(fields.text('txnId'));
  if (!order || order.isPaid) {
    throw new Refusal(10050130, {
      en: 'This order has been paid already or has expired.',
      zh: '该订单已付款或已过期。',
    });
  }
  const { code } = order;
  const amount = fields.major('amount');
  // The limit is in Singapore dollars, so an amount in another currency isn't compared with it but
  // needs proof. In SGD, 10000 cents pass without proof and 10001 don't; payType 5 needs it at any
  // amount.
  const needsProof = code.currency !== 'SGD' || amount > UNPROVEN_LIMIT || code.payType === 5;
  if (needsProof || fields.optionalText('authType')) provePayment(call);
  const card = usable(findCardById(customer, fields.number('customerCardInfoId')));
  const outcome = settle(call, { code, payer: { kind: 'card', card }, amount });
  // When settle objects, the order stays unpaid and the same txnId can be tried again, for
  // instance with another card.
  order.isPaid = outcome.transactionFlag;
  order.paidAt = outcome.transactionTime;
  return outcome;
}
