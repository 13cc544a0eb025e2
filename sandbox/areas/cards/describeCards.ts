/*
 * Turns the card records of one customer into the objects that go over the wire. Amounts stay in
 * cents through every sum and pass through toMajor only as they are written into a result, and
 * flags become 0, 1 or null. Nothing is stored here: balances, dues and limits are worked out
 * again from the customer's records on each call.
 */
import { STATIC_PATH } from '../../server/publicFiles';
import { toMajor } from '../../wire/money';
import type { Currency, Customer } from '../../world/Customer';
import type { SignedInCall } from '../Area';
import { accountsOf } from '../account/records';
import {
  availableCredit,
  type Card,
  cardsOf,
  creditLimitsOf,
  postedOn,
  referenceOf,
  sumOfCards,
  usedOn,
} from './records';
import { dueOf } from './statements';
import { spendsFromAccount } from './transactions';

/** Of the call that asks for a card. */
type Viewing = Pick<SignedInCall, 'customer' | 'language' | 'now' | 'origin'>;

export function describeCard(card: Card, { customer, language, now, origin }: Viewing) {
  // Dues hang on the time of the call, as repayments made since the last closing day are taken
  // off. A card without a statement yields zeros and no date, which goes out as null.
  const due = dueOf(customer, card, now);
  const reference = referenceOf(card);
  // Cards of one currency share a credit line, so each reports the same currencyBalance, and
  // adding them up would count it twice. The field totalDueAmount carries what is left of the
  // minimum payment, not of the whole statement.
  return {
    customerCardInfoId: card.id,
    cardNo: reference,
    cardNoEncryptV2: reference,
    cardNoNotDecrypt: reference,
    cardName: customer.username,
    cardProductNo: card.productCode,
    cardProductName: card.productName[language],
    cardImage: `${origin}${STATIC_PATH}${card.image}`,
    cardScheme: card.scheme,
    dispalyCardName: customer.username,
    dispalyCardNo2: `**** ${card.number.slice(-4)}`,
    accountManagementId: `A${card.id}`,
    currency: card.currency,
    currencyBalance: toMajor(hasCreditLine(card) ? availableCredit(customer, card.currency) : 0),
    usedLimit: toMajor(usedOn(customer, card)),
    statementDueAmount: toMajor(due.statement),
    totalDueAmount: toMajor(due.minimum),
    paymentDueDate: due.date ?? null,
    cardBlockFlag: card.blockFlag,
    canLinkDetail: card.virtualActivateFlag === 1 ? 0 : 1,
    virtualActivateFlag: card.virtualActivateFlag,
    physicalActivateFlag: card.physicalActivateFlag,
    // Its number pays already while the plastic is on its way.
    cardActivateFlag: card.virtualActivateFlag === 1 ? 1 : 0,
    showCardFlag: card.productType === 1 && card.currency === 'SGD' ? 1 : 0,
    productType: card.productType,
    productModel: 1,
    vaBinding: card.boundToAccount ? 1 : 0,
    canLinkVA: card.boundToAccount ? 0 : 1,
    activationCode: card.virtualActivateFlag === 1 ? 'INACTIVE' : 'ACTIVE',
    billInstallmentFlag: card.offersInstalments ? 1 : 0,
    loyaltyVisaFlag: card.rewards ? 1 : 0,
    vipFlag: card.givesPremium ? 1 : null,
  };
}

/** The others spend from the account, whose balance is told with it. */
const hasCreditLine = (card: Card) => !spendsFromAccount(card);

export function describeTotals(customer: Customer, currency: Currency) {
  const available = availableCredit(customer, currency);
  // A customer without an account in this currency counts as having 0 on it. With 5,000.00 of
  // credit available and 250.00 on the account, customerCreditLimit is 5,250.00 and
  // currencyBalance 5,000.00.
  const balance = accountsOf(customer)[currency]?.balance ?? 0;
  return {
    currency,
    creditLimit: toMajor(creditLimitsOf(customer)[currency]),
    // With the account, the customer can spend what is on it too.
    customerCreditLimit: toMajor(available + balance),
    currencyBalance: toMajor(available),
  };
}

/** What is told of a card only when it is opened. */
export function describeCardTotals(card: Card, viewing: Viewing) {
  const { customer } = viewing;
  // Pending payments count in usedLimit, which comes from describeCard, but not in outStandingAmt.
  return {
    ...describeCard(card, viewing),
    creditLimit: toMajor(hasCreditLine(card) ? creditLimitsOf(customer)[card.currency] : 0),
    outStandingAmt: toMajor(postedOn(customer, card)),
    cycleDay: card.cycleDay,
  };
}

export function summariseRepayment(customer: Customer, currency: Currency, now: Date) {
  const dues = cardsOf(customer)
    .filter((card) => card.currency === currency)
    .map((card) => dueOf(customer, card, now));
  // Adds up in cents and converts once, so fractions can't pile up rounding errors.
  const sum = (amounts: number[]) => toMajor(amounts.reduce((total, amount) => total + amount, 0));
  // The due date is that of the first card, in stored order, whose statement still has something
  // left to pay; null if none has.
  return {
    outStandingAmtCount: toMajor(sumOfCards(customer, currency, (card) => usedOn(customer, card))),
    balanceDueCount: sum(dues.map(({ statement }) => statement)),
    miniumumPaymentDueCount: sum(dues.map(({ minimum }) => minimum)),
    paymentDueDate: dues.find(({ statement }) => statement > 0)?.date ?? null,
  };
}
