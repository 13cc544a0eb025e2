/*
 * Answers the calls that turn card payments into instalments, either the whole bill or single
 * payments. The search and list calls show what may be turned, the trial calls work out terms, fee
 * and plan without placing an order, sendOtp sends a code, and the submit calls place the order
 * through placeOrder. The trial and submit calls read their card and lines with the same request
 * readers, so that both rest on the same payments. Two last calls show the orders already placed.
 */
import { Refusal } from '../../wire/answerCodes';
import { toMajor } from '../../wire/money';
import type { Area, SignedInCall } from '../Area';
import { type Card, findCardByReference, referenceOf } from '../cards/records';
import { statementsOf } from '../cards/statements';
import { type CardTransaction, sumOf, transactionKinds } from '../cards/transactions';
import { pageOf } from '../pageOf';
import {
  datesOf,
  describeOrder,
  describePlan,
  describeRecord,
  describeTerms,
  stageOf,
} from './describeOrders';
import { billLines, findSingleLine, singleLines } from './eligible';
import { feeOf } from './products';
import { instalmentsOf } from './records';
import {
  accountOf,
  placeOrder,
  readBillRequest,
  readProduct,
  readSingleRequest,
  refuseOutdated,
} from './requests';

export const instalments: Area = {
  signedIn: {
    '/velk-service-user/bill/installment/search': ({ customer, fields, now }) => {
      const card = findCardByReference(customer, fields.text('cardNo'));
      // The sum of the lines that may be turned into instalments, which need not equal the closing
      // amount of the statement.
      const amount = sumOf(billLines(customer, card, now));
      // Takes the first statement of the list. Before there is one, billAmount is 0 and
      // paymentDate is left undefined.
      const [last] = statementsOf(customer, card, now);
      return {
        installAmount: toMajor(amount),
        installCcy: card.currency,
        billAmount: toMajor(last?.closing ?? 0),
        paymentDate: last?.dueOn,
        mobile: customer.phoneNumber,
        tradingList: describeTerms(card, amount, now),
      };
    },
    '/velk-service-user/bill/installment/single/search': ({ customer, fields, now }) => {
      // The lines found are not returned, so the caller learns only whether the lookup went
      // through.
      singleLines(customer, findCardByReference(customer, fields.text('cardNo')), now);
    },
    '/velk-service-user/bill/installment/single/checkAndList': (call) => {
      const { customer, fields, now } = call;
      const card = findCardByReference(customer, fields.text('cardNo'));
      // The line is searched by its id among those of this card, and the answer is a list even
      // though it holds one payment.
      const line = findSingleLine(customer, card, fields.number('postedTransactionId'), now);
      return [describeCandidate(line, card, call)];
    },
    '/velk-service-user/bill/installment/single/list': (call) => {
      const { customer, fields, language, now } = call;
      const card = findCardByReference(customer, fields.text('cardNo'));
      // Adds to each candidate what a list shows. The city follows the merchant after a single
      // backslash, and postFlag is "2" once the payment is posted, "1" before.
      return describePage(singleLines(customer, card, now), call, (line) => ({
        ...describeCandidate(line, card, call),
        merchantName: line.city ? `${line.merchant}\\${line.city}` : line.merchant,
        transactionDesc: transactionKinds[line.kind][language],
        postFlag: line.postedOn ? '2' : '1',
      }));
    },
    '/velk-service-user/bill/installment/single/trialDetail': (call) => {
      // The amount and the terms are both worked out from the sum of the chosen payments, not from
      // each one.
      const { card, lines } = readSingleRequest(call);
      return {
        installAmount: toMajor(sumOf(lines)),
        accountManagementId: accountOf(card),
        tradingList: describeTerms(card, sumOf(lines), call.now),
      };
    },
    '/velk-service-user/bill/installment/single/termTrial': (call) => {
      const { card, lines } = readSingleRequest(call);
      // The fee is worked out on the whole sum at the product's rate. The payment date is the due
      // day of the first instalment, as if the order were placed now.
      const { feeRate } = readProduct(call);
      return {
        disposableFee: toMajor(feeOf({ feeRate }, sumOf(lines))),
        paymentDate: datesOf(card, call.now, { term: 1 }).dueOn,
      };
    },
    '/velk-service-user/bill/installment/trial': (call) => {
      // "AR" stands for single payments, and any other type is read as the bill. Both readers give
      // a card and its lines, so the plan is described the same way.
      const isSingle = call.fields.text('installType') === 'AR';
      const { card, lines } = isSingle ? readSingleRequest(call) : readBillRequest(call);
      return describePlan(card, readProduct(call), sumOf(lines), call.now);
    },
    '/velk-service-user/bill/installment/sendOtp': ({ world, customer, fields }) => {
      // The card itself is not needed; it is looked up before a code goes out.
      findCardByReference(customer, fields.text('cardNo'));
      // The number must be exactly the customer's registered one, and no code is sent otherwise.
      if (fields.text('mobile') !== customer.phoneNumber) {
        throw new Refusal(10040050, {
          en: 'The mobile number is not the registered one.',
          zh: '手机号与登记信息不符。',
        });
      }
      const sent = world.codes.send(customer, 'instalments');
      // The session stays with the customer's instalment records and is not part of the answer.
      // Sending another code replaces it, so only the latest is kept.
      instalmentsOf(customer).codeSession = sent.sessionId;
      return {
        otpChars: sent.otpPrefix,
        displayMobileNo: sent.maskedMobile,
        resendIntervalSeconds: sent.resendIntervalSeconds,
      };
    },
    '/velk-service-user/bill/installment/submit': (call) => {
      const request = readBillRequest(call);
      // The card is found by the bill request, so the one that the call names must be the same.
      // This has to come before placeOrder, or the order could land on a card other than the one
      // shown.
      if (call.fields.text('cardNo') !== referenceOf(request.card)) refuseOutdated();
      return describeApplication(placeOrder(request, call));
    },
    '/velk-service-user/bill/installment/single/submit': (call) => {
      // The rate that the caller names must still be the product's. The check comes first, so
      // nobody gets an order at a rate different from the one they agreed to.
      if (call.fields.number('feeRate') !== readProduct(call).feeRate) refuseOutdated();
      return describeApplication(placeOrder(readSingleRequest(call), call));
    },
    '/velk-service-user/installment/standard/recordDetail': (call) => {
      const { customer, fields, now } = call;
      const card = findCardByReference(customer, fields.text('cardNo'));
      const stage = fields.number('processStage');
      // The stage is worked out for the present moment, so an order can move to another list
      // without being changed itself.
      const orders = instalmentsOf(customer).orders.filter(
        (order) => order.cardId === card.id && stageOf(order, card, now) === stage,
      );
      return describePage(orders, call, (order) => describeRecord(order, card, now));
    },
    '/velk-service-user/installment/standard/installmentOrder': ({ customer, fields, now }) => {
      const id = fields.text('orderId');
      // Only the customer's own orders are searched, so another customer's id is refused like an
      // unknown one.
      const order = instalmentsOf(customer).orders.find((own) => own.id === id);
      if (order) return describeOrder(order, customer, now);
      throw new Refusal(10040060, { en: 'The order does not exist.', zh: '该分期订单不存在。' });
    },
  },
};

/**
 * Cuts the page first and describes only its items. The caller passes the whole list, already
 * filtered, since the number of pages is counted from it.
 */
function describePage<Item>(
  all: readonly Item[],
  { fields }: SignedInCall,
  describe: (item: Item) => object,
) {
  const page = pageOf(all, fields.number('current'), fields.number('size'));
  return { records: page.items.map(describe), pages: page.pages };
}

/** A payment that may be turned into instalments. */
function describeCandidate(line: CardTransaction, card: Card, { customer }: SignedInCall) {
  // cardNumber is the card's reference, the same value that these calls take as cardNo, so it can
  // be sent back as it is. The amount goes out in major units.
  return {
    originTransactionId: line.id,
    transactionDate: line.madeAt,
    billingCurrencyCode: card.currency,
    installAmount: toMajor(line.amount),
    cardNumber: referenceOf(card),
    accountManagementId: accountOf(card),
    phoneNumber: customer.phoneNumber,
  };
}

/**
 * The type follows placeOrder, so a change to what that returns shows up here when the types are
 * checked.
 */
function describeApplication({ amount, appliedAt }: ReturnType<typeof placeOrder>) {
  return { installmentAmount: toMajor(amount), applyDateTime: appliedAt };
}
