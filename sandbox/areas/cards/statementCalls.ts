/*
 * Answers the calls about a card's billed and unbilled lines, as lists, as pages and as a PDF.
 * Statements are not stored but computed from the card's transactions at the time of the call, so
 * a statement is found again by computing the list and comparing ids. The calls that page through
 * lines share one page and line format, whether the lines are billed or not.
 */
import { Refusal } from '../../wire/answerCodes';
import type { Language } from '../../wire/Language';
import { toMajor } from '../../wire/money';
import { writePdf } from '../../wire/writePdf';
import type { Area, SignedInCall } from '../Area';
import { pageOf } from '../pageOf';
import { type Card, cardsOf, findCardById } from './records';
import {
  dueOf,
  periodStart,
  type Statement,
  statementsOf,
  unbilledTransactions,
} from './statements';
import { type CardTransaction, transactionKinds } from './transactions';

export const statementCalls: Area['signedIn'] = {
  '/velk-service-user/customer/card/credit/bill/queryListBy24Period': (call) => {
    const card = findCardById(call.customer, call.fields.number('customerCardInfoId'));
    // The newest comes first, which the index check below relies on.
    const statements = statementsOf(call.customer, card, call.now);
    // A card that has none yet gets nothing at all, and no empty list.
    if (statements.length === 0) return undefined;
    // Only the newest statement is reduced by later repayments; the older ones get an empty object
    // and so show their closing balance. If the newest closed at 200.00 and 50.00 was repaid
    // since, its paymentAmount is 150.00 while closeBalance stays 200.00.
    return statements.map((statement, index) =>
      describeStatement(statement, card, index === 0 ? dueOf(call.customer, card, call.now) : {}),
    );
  },
  '/velk-service-user/customer/card/credit/unbill/queryDetailListByPager': (call) => {
    const { customer, fields, now } = call;
    const card = findCardById(customer, fields.number('customerCardInfoId'));
    // The day after the last closing day, or undefined for a card without a cycle. Then extraInfo
    // is empty and every line that isn't paid in instalments counts as unbilled.
    const start = periodStart(card, now);
    return {
      ...describePage(unbilledTransactions(customer, card, now), call, card),
      extraInfo: start ? { statementDate: start } : {},
    };
  },
  '/velk-service-user/customer/card/credit/bill/queryDetailListByPager': (call) => {
    const { card, statement } = findStatement(call);
    // Passing the statement along makes each line carry its closing date, which unbilled lines
    // lack.
    return describePage(statement.transactions, call, card, statement);
  },
  '/velk-service-user/customer/card/credit/download/bill': (call) => {
    const { card, statement } = findStatement(call);
    const name = `Statement-${statement.closedOn}.pdf`;
    // The PDF is written and published anew on each call, and the answer is its full address as
    // plain text.
    return `${call.origin}${call.world.documents.publish(writeStatement(statement, card), name)}`;
  },
};

/**
 * The request names only the statement, so all cards of this customer are searched. An id is the
 * card's id times 1,000,000 plus year and month: card 7 closing in May 2024 gives 7202405. An id
 * outside the periods that statementsOf covers is refused like an unknown one.
 */
function findStatement({ customer, fields, now }: SignedInCall) {
  const id = fields.number('customerCreditCardBillInfoId');
  for (const card of cardsOf(customer)) {
    const statement = statementsOf(customer, card, now).find((own) => own.id === id);
    if (statement) return { card, statement };
  }
  throw new Refusal(10040020, { en: 'The statement does not exist.', zh: '该账单不存在。' });
}

/**
 * A remaining amount of 0 must show as 0, hence ?? and not ||, which would bring back the closing
 * balance of a statement already paid.
 */
function describeStatement(statement: Statement, card: Card, due: { statement?: number }) {
  return {
    customerCreditCardBillInfoId: statement.id,
    statementId: `S${statement.id}`,
    currency: card.currency,
    statementDate: statement.closedOn,
    lastStatementDate: statement.openedAfter,
    paymentDueDate: statement.dueOn,
    beginBalance: toMajor(statement.opening),
    creditAmount: toMajor(statement.credited),
    closeBalance: toMajor(statement.closing),
    paymentAmount: toMajor(due.statement ?? statement.closing),
    totalDueAmount: toMajor(statement.minimum),
  };
}

function describePage(
  lines: readonly CardTransaction[],
  { fields, language }: SignedInCall,
  card: Card,
  statement?: Statement,
) {
  const size = fields.optionalNumber('pageSize') ?? 10;
  const pageNum = fields.optionalNumber('pageNum') ?? 1;
  // Only items is cut to the page; the total below counts all lines.
  const { items, pages } = pageOf(lines, pageNum, size);
  return {
    data: items.map((line) => describeLine(line, card, language, statement)),
    pageInfo: { pageNum, pages, total: lines.length },
  };
}

/**
 * Amounts go out without their sign, and the debit or credit letter tells the direction: -2500
 * cents becomes 25.00 with "C". The transaction amount is in the merchant's currency if that
 * differed, the posting amount always in the card's.
 */
function describeLine(
  line: CardTransaction,
  card: Card,
  language: Language,
  statement?: Statement,
) {
  const { id, merchant, city, amount, original, postedOn, loanOrder } = line;
  // Only purchases get a merchant id and an authorization code. Both derive from the line's id, so
  // they stay the same on every call: 60000123 gives 100000000123 and "000123".
  const isPurchase = line.kind === 'purchase';
  const lastDigits = card.number.slice(-4);
  return {
    postedTransactionId: id,
    merchantName: city ? `${merchant}\\${city}` : merchant,
    countryName: line.country[language],
    transactionDate: line.madeAt,
    transactionDateTime: line.madeAt,
    postingDate: postedOn ?? null,
    transactionAmount: toMajor(Math.abs(original?.amount ?? amount)),
    transactionCurrencyCode: original?.currency ?? card.currency,
    postingAmount: toMajor(Math.abs(amount)),
    postingCurrencyCode: card.currency,
    postIndicator: postedOn ? 1 : 0,
    debitCreditIndcator: amount < 0 ? 'C' : 'D',
    postingTransactionCodeDesc: transactionKinds[line.kind][language],
    merchantId: isPurchase ? String(100_000_000_000 + (id % 1_000_000)) : null,
    retrievalReferenceNumber: String(600_000_000_000 + id),
    authorizationCode: isPurchase ? String(id % 1_000_000).padStart(6, '0') : null,
    displayCardNo: `**** ${lastDigits}`,
    displayCardNo2: `**** **** **** ${lastDigits}`,
    ...(statement && { statementDate: statement.closedOn }),
    ...(loanOrder && { txnProductLine: 'FUNDRA', installmentOrderId: loanOrder }),
  };
}

function writeStatement(statement: Statement, card: Card): Buffer {
  // Text is cut to 60 characters but padded to 62, so at least two spaces part it from the amount,
  // which is right-aligned in 12 more.
  const line = (left: string, cents: number) =>
    `${left.slice(0, 60).padEnd(62)}${toMajor(cents).toFixed(2).padStart(12)}`;
  // Amounts keep their sign here, so the balance before plus the listed lines gives the closing
  // balance. The product name is the English one, whatever the language of the call.
  return writePdf([
    `${card.productName.en}, card ending ${card.number.slice(-4)}`,
    `Statement of ${statement.closedOn}, to be paid by ${statement.dueOn}, in ${card.currency}`,
    '',
    line('Balance before', statement.opening),
    ...statement.transactions.map(({ postedOn, merchant, amount }) =>
      line(`${postedOn}  ${merchant}`, amount),
    ),
    line('Balance', statement.closing),
    line('Minimum payment', statement.minimum),
  ]);
}
