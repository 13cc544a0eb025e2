/*
 * Turns instalment offers, plans and stored orders into the fields that are sent out, with amounts
 * passed through toMajor. An order stores no progress: its status, its stage and the state of each
 * instalment are worked out anew from the application time, the card's cycle and the current time.
 * datesOf supplies the dates for offers and for orders alike, so both follow the same calendar.
 */
import { toMajor } from '../../wire/money';
import type { Customer } from '../../world/Customer';
import { daysFrom } from '../../world/dates';
import { closingDay } from '../cards/cycle';
import { type Card, findCardById } from '../cards/records';
import { DAYS_TO_PAY } from '../cards/statements';
import { type Instalment, type InstalmentProduct, instalmentProducts, planOf } from './products';
import type { InstalmentOrder } from './records';
import { accountOf } from './requests';

const REVIEW_MS = 24 * 60 * 60_000;

/** The statement that shows an instalment, and until when it is to be paid. */
export function datesOf(card: Card, agreedOn: Date, { term }: Pick<Instalment, 'term'>) {
  // Each term has its own closing day, counted from the day of agreement; the term is passed on
  // negated.
  const closing = closingDay(card.cycleDay, agreedOn, -term);
  // An offset of 0 only turns the closing day into date text.
  return { postedOn: daysFrom(closing, 0), dueOn: daysFrom(closing, DAYS_TO_PAY) };
}

/** What is offered for an amount, term by term. */
export function describeTerms(card: Card, amount: number, now: Date) {
  return instalmentProducts.map((product) => {
    // The first instalment stands for the offer because it differs from the rest: 100.00 over 3
    // terms at 1.5% gives 33.34 principal and 1.50 fee, so firstRepay is 34.84, while later terms
    // are 33.33.
    const [first] = planOf(product, amount);
    const { principal = 0, fee = 0 } = first ?? {};
    return {
      productCode: product.code,
      term: product.term,
      feeRate: product.feeRate,
      discountFeeRate: product.discountFeeRate ?? null,
      feeFlag: 'F',
      offerTagEn: product.tag?.en ?? '',
      offerTagZh: product.tag?.zh ?? '',
      defaultSelected: product.isPreselected === true,
      installAmount: toMajor(amount),
      accountManagementId: accountOf(card),
      transDate: daysFrom(now, 0),
      paymentDate: datesOf(card, now, { term: 1 }).dueOn,
      payableAmount: toMajor(principal),
      firstTermAmount: toMajor(principal),
      firstFee: toMajor(fee),
      firstRepay: toMajor(principal + fee),
    };
  });
}

export function describePlan(card: Card, product: InstalmentProduct, amount: number, now: Date) {
  // Dates run from now, as nothing has been agreed yet; describeOrder counts from the application
  // instead.
  return planOf(product, amount).map((instalment) => ({
    term: instalment.term,
    termPostDate: datesOf(card, now, instalment).postedOn,
    payableAmount: toMajor(instalment.principal + instalment.fee),
    termAmount: toMajor(instalment.principal),
    feeAmount: toMajor(instalment.fee),
  }));
}

/** 1 under review, 2 in progress, 3 repaid, 4 declined. */
function statusOf(order: InstalmentOrder, card: Card, now: Date): '1' | '2' | '3' | '4' {
  const appliedAt = momentOf(order);
  // Comes before the checks of time, so a declined order stays declined however old it gets.
  if (order.isDeclined) return '4';
  // At exactly 24 hours the review is over.
  if (now.getTime() - appliedAt.getTime() < REVIEW_MS) return '1';
  return order.plan.every((instalment) => isSettled(instalment, order, card, now)) ? '3' : '2';
}

/** Which list an order stands in: 0 ongoing, 1 repaid, 2 cancelled. */
export function stageOf(order: InstalmentOrder, card: Card, now: Date): number {
  // Orders under review and in progress share the ongoing list. The numeric keys match the status
  // strings, since property keys are strings.
  return { 1: 0, 2: 0, 3: 1, 4: 2 }[statusOf(order, card, now)];
}

export function describeRecord(order: InstalmentOrder, card: Card, now: Date) {
  return {
    orderId: order.id,
    installType: order.type,
    installTerm: order.plan.length,
    cardNumber: card.number.slice(-4),
    installAmount: toMajor(order.amount),
    installTotalFee: toMajor(totalFee(order)),
    status: statusOf(order, card, now),
    applyDateTime: order.appliedAt,
  };
}

export function describeOrder(order: InstalmentOrder, customer: Customer, now: Date) {
  const card = findCardById(customer, order.cardId);
  const instalments = order.plan.map((instalment) => ({
    term: instalment.term,
    termStatus: isSettled(instalment, order, card, now) ? 'Y' : 'N',
    termPostDate: datesOf(card, momentOf(order), instalment).postedOn,
    termAmount: toMajor(instalment.principal),
  }));
  return {
    installType: order.type,
    installmentAmount: toMajor(order.amount),
    createTime: order.appliedAt,
    totalFeeAmount: toMajor(totalFee(order)),
    term: order.plan.length,
    displayCardNumber: `**** **** **** ${card.number.slice(-4)}`,
    // The fee comes with the first instalment.
    firstTermStatus: instalments[0]?.termStatus,
    firstPostDate: instalments[0]?.termPostDate,
    installPlanDTOS: instalments,
  };
}

function isSettled(instalment: Instalment, order: InstalmentOrder, card: Card, now: Date): boolean {
  // Goes by the calendar alone, without looking up a repayment. Both sides are year-first date
  // text, so comparing strings compares days, and an instalment due today already counts as
  // settled.
  return datesOf(card, momentOf(order), instalment).dueOn <= daysFrom(now, 0);
}

export function momentOf({ appliedAt }: InstalmentOrder): Date {
  // With the T and no offset, Date reads the text as local time.
  return new Date(appliedAt.replace(' ', 'T'));
}

function totalFee({ plan }: InstalmentOrder): number {
  return plan.reduce((total, { fee }) => total + fee, 0);
}
