/*
 * Makes up the card transactions of the demo customers, so that they fit the statements and never
 * depend on chance. For each card, historyOf takes the totals of its statements and has purchases
 * fill each period with shop visits that come to what is left after other lines. Loan terms,
 * remittances and account repayments come from the demo data of their own areas, so both sides
 * tell the same amounts. Dates are counted back from the day given, and closings must be listed
 * newest first.
 */
import { daysFrom, someTime } from '../../world/dates';
import { graceRepayments } from '../account/demoData';
import { graceLoans } from '../loans/demoData';
import { termLine } from '../loans/records';
import { graceOrders } from '../transfers/demoData';
import { advanceFor } from '../transfers/records';
import { countries } from './countries';
import { closingDay, demoCycleDay } from './cycle';
import type { CardTransaction } from './transactions';

/**
 * Only the proportions between the usual amounts count, as they are scaled to the total of a
 * period.
 */
type Merchant = Pick<CardTransaction, 'merchant' | 'city' | 'country'> & {
  /** What a visit costs about, which gives the lines of a period their proportions. */
  usual: number;
  /** When people go there. */
  hour: number;
};

const SG = { city: 'SINGAPORE', country: countries.SG };

const merchants: Merchant[] = [
  { ...SG, merchant: 'Straits Transit', usual: 3, hour: 18 },
  { ...SG, merchant: 'Orchid Mart Novena', usual: 46, hour: 19 },
  { ...SG, merchant: 'Jalan Besar Noodle House', usual: 12, hour: 12 },
  { ...SG, merchant: 'Kismis Road Coffee', usual: 7, hour: 8 },
  { ...SG, merchant: 'Merlin Pharmacy', usual: 24, hour: 17 },
  { ...SG, merchant: 'Straits Transit', usual: 2, hour: 7 },
  {
    ...SG,
    merchant: 'Harbour Grill & Seafood Restaurant at the Old Customs Pier',
    usual: 88,
    hour: 20,
  },
  { merchant: 'Lighthouse Books', city: 'PORTLAND', country: countries.US, usual: 31, hour: 22 },
  { ...SG, merchant: 'Lorong Laundry', usual: 18, hour: 10 },
  { ...SG, merchant: 'Tanjong Cinema', usual: 27, hour: 21 },
  { merchant: 'Causeway Fruits', city: 'JOHOR BAHRU', country: countries.MY, usual: 15, hour: 15 },
  { ...SG, merchant: 'Northern Light Petrol', usual: 95, hour: 9 },
  { ...SG, merchant: 'Botanic Garden Café', usual: 21, hour: 16 },
];

/**
 * The total has to be a whole number of cents and not negative, because it also picks the first
 * merchant by remainder.
 */
type Period = {
  cardId: number;
  /** The last day of the period. */
  until: Date;
  days: number;
  lines: number;
  /** What all its purchases come to, in cents. */
  total: number;
};

/** Purchases that come to a total to the cent, spread over the days of a period. */
function purchases({ cardId, until, days, lines, total }: Period): Omit<CardTransaction, 'id'>[] {
  // The total shifts where the list of 13 merchants starts, so periods differ: 28082 leaves 2 and
  // starts at the noodle house. The factor runs from 1.00 to 1.49, so a merchant that comes up
  // again doesn't cost the same.
  const visits = Array.from({ length: lines }, (_, index) => {
    const merchant = merchants[(index + total) % merchants.length] as Merchant;
    return { ...merchant, share: merchant.usual * (1 + ((index * 37) % 50) / 100) };
  });
  const shares = visits.reduce((sum, { share }) => sum + share, 0);
  // Rounding down leaves some cents over, fewer than there are lines. For 280.82 over 8 lines the
  // amounts come to 280.79, and the first line gets the other 3 cents, 12.19 instead of 12.16.
  const amounts = visits.map(({ share }) => Math.floor((share * total) / shares));
  const rest = total - amounts.reduce((sum, amount) => sum + amount, 0);

  return visits.map(({ merchant, city, country, hour }, index) => {
    // Goes back from the last day, newest first, by less than the length of the period. With 30
    // days and 28 lines the last visit is 28 days back, so none falls on the closing day before.
    const day = -Math.floor((index * days) / lines);
    // Scatters the times without randomness, so the same day gives the same list. For card 5001,
    // total 104395 and index 0 this is minute 55 and second 21.
    const [minute, second] = [index * 17 + total, index * 29 + cardId].map((part) => part % 60);
    const amount = (amounts[index] ?? 0) + (index === 0 ? rest : 0);
    return {
      cardId,
      kind: 'purchase',
      merchant,
      city,
      country,
      amount,
      madeAt: `${daysFrom(until, day)} ${[hour, minute, second].map(twoDigits).join(':')}`,
      postedOn: daysFrom(until, Math.min(0, day + 1)),
    };
  });
}

const twoDigits = (part = 0) => String(part).padStart(2, '0');

/** What the card has paid by Remitto, and what came back of it. */
function remittances(today: Date): Omit<CardTransaction, 'id' | 'cardId'>[] {
  // An order gives up to two lines, the payment and its refund with the sign turned. A stage
  // counts only with status S and a time at which it was done. The stage itself is taken out, so
  // it doesn't end up in the transaction.
  return graceOrders(today).flatMap((order) => {
    const paid = { ...advanceFor(order), country: countries.SG };
    const returned = { ...paid, kind: 'advanceRefund', amount: -paid.amount } as const;
    return [
      { ...paid, stage: order.payment },
      { ...returned, stage: order.refund },
    ].flatMap(({ stage, ...line }) =>
      stage?.status === 'S' && stage.doneAt
        ? [{ ...line, madeAt: stage.doneAt, postedOn: stage.doneAt.slice(0, 10) }]
        : [],
    );
  });
}

/** What the last statements asked for of a loan. */
function loanTerms(today: Date): Omit<CardTransaction, 'id' | 'cardId'>[] {
  // Loans that are paid off are left out whole, including the terms they once had.
  return graceLoans(today)
    .filter(({ settledTerms, terms }) => settledTerms < terms)
    .flatMap((loan) =>
      Array.from({ length: loan.settledTerms }, (_, index) => {
        // The newest statement asked for the newest term: with 3 settled terms, the last three
        // closings get terms 3, 2 and 1. Adding 0 days turns the date into text.
        const closedOn = daysFrom(closingDay(demoCycleDay(today), today, index), 0);
        return { ...termLine(loan, loan.settledTerms - index, closedOn), country: countries.SG };
      }),
    );
}

type History = {
  cardId: number;
  /** What the statements came to, the newest first; each was paid in full. */
  closings: number[];
  linesPerPeriod: number;
  unbilled: { lines: number; total: number; pending?: number };
  others?: Omit<CardTransaction, 'id' | 'cardId'>[];
  /** Has the statements paid from somewhere else than a bank. */
  repayments?: Omit<CardTransaction, 'id'>[];
};

/**
 * Returns the lines since the last statement first, then the other ones, then the billed periods.
 * They are not sorted by time across these groups.
 */
function historyOf(today: Date, history: History): CardTransaction[] {
  const { cardId, closings, linesPerPeriod, unbilled, others = [], repayments } = history;
  const closing = (index: number) => closingDay(demoCycleDay(today), today, index);
  // Taken apart so that pending isn't passed on to purchases. It counts the newest lines, which
  // lose their posting day below.
  const { pending = 0, ...running } = unbilled;
  // Ends the open period a day early, so that no made-up purchase lies later than now.
  const yesterday = new Date(today.getFullYear(), today.getMonth(), today.getDate() - 1);
  const lines = purchases({
    ...running,
    cardId,
    until: yesterday,
    days: daysBetween(closing(0), yesterday),
  }).map((line, index) => (index < pending ? { ...line, postedOn: undefined } : line));

  const billed = closings.flatMap((closed, index) => {
    const until = closing(index);
    const days = daysBetween(closing(index + 1), until);
    // The statement before this one is paid within this period. The oldest has none before it, and
    // the newest stays unpaid unless other lines pay it.
    const before = closings[index + 1];
    // What isn't bought in shops leaves less of it for them.
    const total = others
      .filter(({ postedOn = '' }) => postedOn > daysFrom(until, -days))
      .filter(({ postedOn = '' }) => postedOn <= daysFrom(until, 0))
      .reduce((left, { amount }) => left - amount, closed);
    // The lines above were counted by posting day, after the previous closing up to this one. Days
    // are text and compare in order, and a line without a posting day fits no period. A refund is
    // negative and so leaves more for the shops.
    const period = purchases({ cardId, until, days, lines: linesPerPeriod, total });
    if (!before || repayments) return period;
    // Comes to 14 days after the previous closing: in a period of 30 days, that is 16 days before
    // its end.
    const paidAt = `${daysFrom(until, 14 - days)} ${someTime(cardId + index)}`;
    return [...period, repayment(cardId, paidAt, before)];
  });
  const besides = others.map((line) => ({ ...line, cardId }));
  // Ids count down from the card id times 10,000: card 5001 has 50010000, 50009999 and so on. They
  // stay apart from those of the next card as long as one card has no more than 10,000 lines.
  return [...lines, ...besides, ...(repayments ?? []), ...billed].map((line, index) => ({
    ...line,
    id: cardId * 10_000 - index,
  }));
}

/**
 * Takes a positive amount and turns its sign, as money that comes in lowers what the card owes.
 * The time must begin with the day, whose ten characters become the posting day.
 */
function repayment(
  cardId: number,
  madeAt: string,
  amount: number,
  merchant = 'PayNow Repayment',
): Omit<CardTransaction, 'id'> {
  return {
    cardId,
    kind: 'repayment',
    merchant,
    country: countries.SG,
    amount: -amount,
    madeAt,
    postedOn: madeAt.slice(0, 10),
  };
}

/**
 * Counts calendar days, not hours. Putting the local dates into UTC makes each day equally long,
 * so a change to summer time can't leave a fraction.
 */
function daysBetween(start: Date, end: Date): number {
  const days = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
  return (days(end) - days(start)) / 86_400_000;
}

/** Of the last two years, the newest first. */
const solvaneClosings = [
  1_290_80, 1_846_15, 972_40, 1_530_05, 2_210_90, 1_118_35, 1_402_60, 1_067_25, 1_688_70, 1_244_95,
  894_10, 2_035_45, 1_571_80, 1_329_15, 1_012_60, 1_783_30, 1_456_05, 1_158_90, 941_75, 2_318_20,
  1_624_55, 1_087_40, 1_365_85, 1_209_30, 1_497_65,
];

/**
 * The repayments of card 5002 serve both as its statement totals and as the lines that pay them,
 * so card and account agree. Card 5006 pays its last statement and its open purchases at once,
 * 812.40 and 668.40, so its lines come to 0.
 */
export function graceCardTransactions(today: Date): CardTransaction[] {
  const day = (days: number) => daysFrom(today, days);
  const fromAccount = graceRepayments(today);
  return [
    ...historyOf(today, {
      cardId: 5001,
      closings: solvaneClosings,
      linesPerPeriod: 28,
      unbilled: { lines: 42, total: 1_043_95, pending: 3 },
      others: [
        {
          kind: 'refund',
          merchant: 'Orchid Mart Novena',
          ...SG,
          amount: -35_90,
          madeAt: `${day(-2)} 11:20:31`,
          postedOn: day(-1),
        },
        {
          kind: 'purchase',
          merchant: 'Lighthouse Books',
          city: 'PORTLAND',
          country: countries.US,
          amount: 25_00,
          original: { amount: 18_52, currency: 'USD' },
          madeAt: `${day(-1)} 23:02:10`,
        },
        ...loanTerms(today),
        ...remittances(today),
      ],
    }),
    ...historyOf(today, {
      cardId: 5002,
      closings: fromAccount.map(({ amount }) => amount),
      linesPerPeriod: 6,
      unbilled: { lines: 8, total: 280_82, pending: 1 },
      others: [
        // By a payment code, whose own record tells more.
        {
          kind: 'purchase',
          merchant: 'Lotus Tea House',
          city: 'SHANGHAI',
          country: countries.CN,
          amount: 31_58,
          original: { amount: 168_00, currency: 'CNY' },
          madeAt: `${day(-9)} 15:20:41`,
          postedOn: day(-8),
        },
      ],
      repayments: fromAccount.map(({ madeAt, amount }) =>
        repayment(5002, madeAt, amount, 'Tessary'),
      ),
    }),
    ...historyOf(today, {
      cardId: 5003,
      closings: [420_00, 388_25, 512_70, 96_00],
      linesPerPeriod: 9,
      unbilled: { lines: 14, total: 425_10, pending: 1 },
    }),
    // Paid back before she froze the card.
    ...historyOf(today, {
      cardId: 5006,
      closings: [812_40, 455_20, 130_75],
      linesPerPeriod: 10,
      unbilled: { lines: 12, total: 668_40 },
      others: [repayment(5006, `${day(-1)} 21:52:17`, 812_40 + 668_40)],
    }),
  ];
}

/**
 * Of the three statements, 131.55 and 78.90 are paid by the lines made for them. The newest,
 * 94.20, and the open 92.70 leave 186.90 owed.
 */
export function meiCardTransactions(today: Date): CardTransaction[] {
  return historyOf(today, {
    cardId: 5101,
    closings: [94_20, 131_55, 78_90],
    linesPerPeriod: 6,
    unbilled: { lines: 7, total: 92_70, pending: 1 },
  });
}

/**
 * Works likewise: 264.75 and 402.10 are paid, and 310.00 with the open 188.35 leaves 498.35.
 */
export function noorCardTransactions(today: Date): CardTransaction[] {
  return historyOf(today, {
    cardId: 5201,
    closings: [310_00, 264_75, 402_10],
    linesPerPeriod: 6,
    unbilled: { lines: 5, total: 188_35, pending: 1 },
  });
}
