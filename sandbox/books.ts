import { accountsOf, type Transaction, transactionsOf } from './areas/account/records';
import { availableCredit, type Card, cardsOf, sumOfCards } from './areas/cards/records';
import { statementsOf, unbilledTransactions } from './areas/cards/statements';
import {
  type CardTransaction,
  spendsFromAccount,
  sumOf,
  transactionsOn,
} from './areas/cards/transactions';
import { advanceFor, ordersOf } from './areas/transfers/records';
import { fromMajor, writeMoney } from './wire/money';
import type { Currency, Customer } from './world/Customer';
import { createDemoCustomers } from './world/demoCustomers';
import { outsidePaymentsOf } from './world/outside';
import type { World } from './world/World';

const currencies = ['SGD', 'USD'] as const;

/**
 * Says what doesn't add up; nothing while the books balance. Every card owes what was bought with it
 * less what was paid back, every account has what came in less what went out, and what has left the
 * customers since the start has arrived at somebody else, to the cent.
 */
export function findBookErrors(world: World): string[] {
  const ofCustomers = world.customers.flatMap((customer) => [
    ...cardsOf(customer).flatMap((card) => checkCard(world, customer, card)),
    ...currencies.flatMap((currency) => [
      ...checkCredit(customer, currency),
      ...checkAccount(customer, currency),
    ]),
    ...checkTransfers(customer),
  ]);
  return [...ofCustomers, ...currencies.flatMap((currency) => checkWhole(world, currency))];
}

/**
 * Nobody owes more than they may, with what is lent to them and still to be billed. Only what the
 * issuer charges by itself may come on top.
 */
function checkCredit(customer: Customer, currency: Currency): string[] {
  const charges = sumOfCards(customer, currency, (card) =>
    sumOf(transactionsOn(customer, card).filter(({ kind }) => chargedByIssuer.includes(kind))),
  );
  const available = availableCredit(customer, currency) + charges;
  if (available >= 0) return [];
  return [`${customer.username} owes ${writeMoney(-available, currency)} more than their limit.`];
}

/** Its statements and what is still to be billed come to what it owes. */
function checkCard(world: World, customer: Customer, card: Card): string[] {
  const name = `${customer.username}'s ${card.productName.en} (${card.number.slice(-4)})`;
  const lines = transactionsOn(customer, card);
  const inInstalments = lines.filter(({ instalmentOrder }) => instalmentOrder);
  const wrong = lines.filter(
    (line) => !inInstalments.includes(line) && line.amount < 0 !== givesBack.includes(line.kind),
  );
  const [statement] = statementsOf(customer, card, world.now());
  const billed = statement?.closing ?? 0;
  const unbilled = sumOf(unbilledTransactions(customer, card, world.now()));
  return [
    ...wrong.map(({ kind, merchant }) => `${name}: the ${kind} of ${merchant} has the wrong sign.`),
    ...compare(
      `${name} owes`,
      sumOf(lines),
      billed + unbilled + sumOf(inInstalments),
      card.currency,
    ),
  ];
}

const chargedByIssuer: CardTransaction['kind'][] = ['fee', 'loan', 'instalment'];

const givesBack: CardTransaction['kind'][] = ['refund', 'advanceRefund', 'repayment', 'rebate'];

function checkAccount(customer: Customer, currency: Currency): string[] {
  const account = accountsOf(customer)[currency];
  if (!account) return [];
  const movements = transactionsOf(customer).filter((movement) => movement.currency === currency);
  const total = movements.reduce((sum, movement) => sum + gainOf(movement), 0);
  const { balance, withheld, reserve } = account;
  return [
    ...compare(`${customer.username}'s account has`, balance, total, currency),
    ...compare(
      `${customer.username}'s account withholds`,
      withheld,
      balance >= reserve ? reserve : Math.min(withheld, balance),
      currency,
    ),
  ];
}

/** The card that paid a transfer tells of it. */
function checkTransfers(customer: Customer): string[] {
  return ordersOf(customer).flatMap((order) => {
    const { id, cardId, payment } = order;
    const card = cardsOf(customer).find((one) => one.id === cardId);
    if (!card || payment?.status !== 'S') return [];
    const { kind, merchant, amount } = advanceFor(order);
    const isBooked = transactionsOn(customer, card).some(
      (line) =>
        line.kind === kind &&
        line.merchant === merchant &&
        line.amount === amount &&
        line.madeAt === payment.doneAt,
    );
    return isBooked ? [] : [`No card tells of the transfer ${id}.`];
  });
}

/** By what the list of the account says of a movement. */
function gainOf({ state, channel, amount, details }: Transaction): number {
  if (state !== COMPLETED) return 0;
  const { transactionCode, creditedAmount } = details ?? {};
  const isRepayment = channel === '1' || channel === '3';
  const moved = creditedAmount ? fromMajor(creditedAmount) : amount;
  return isRepayment || transactionCode === 'VAM01' ? -moved : moved;
}

const COMPLETED = 2;

/** What some have lost, others have gained. */
function checkWhole(world: World, currency: Currency): string[] {
  const atStart = createDemoCustomers();
  const gained = world.customers.map((customer) => {
    const before = atStart.find(({ userId }) => userId === customer.userId);
    // A card that is gone is owed for all the same.
    const cards = new Map(
      [...(before ? cardsOf(before) : []), ...cardsOf(customer)].map((card) => [card.id, card]),
    );
    const worth = (owner: Customer) => worthOf(owner, [...cards.values()], currency);
    return worth(customer) - (before ? worth(before) : 0);
  });
  const outside = outsidePaymentsOf(world).filter((payment) => payment.currency === currency);
  const total = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0);
  return compare(
    `Since the start the customers have lost`,
    -total(gained),
    total(outside.map(({ amount }) => amount)),
    currency,
  );
}

function worthOf(customer: Customer, cards: Card[], currency: Currency): number {
  const debts = cards
    .filter((card) => card.currency === currency && !spendsFromAccount(card))
    .map((card) => sumOf(transactionsOn(customer, card)));
  const balance = accountsOf(customer)[currency]?.balance ?? 0;
  return debts.reduce((worth, debt) => worth - debt, balance);
}

function compare(what: string, found: number, expected: number, currency: Currency): string[] {
  if (found === expected) return [];
  return [`${what} ${writeMoney(found, currency)}, not ${writeMoney(expected, currency)}.`];
}
