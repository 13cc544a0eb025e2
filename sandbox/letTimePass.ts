import { billLoans } from './areas/cards/billLoans';
import { closingDay } from './areas/cards/cycle';
import { type Card, cardsOf } from './areas/cards/records';
import { dueOf } from './areas/cards/statements';
import { postPayments } from './areas/cards/transactions';
import { billInstalments } from './areas/instalments/billInstalments';
import { notify } from './areas/messages/records';
import { creditRebate } from './areas/rewards/creditRebate';
import { writeMoney } from './wire/money';
import type { Customer } from './world/Customer';
import { daysFrom, writeDay } from './world/dates';
import type { World } from './world/World';

/** Lets hours pass at once, with all that the issuer does in them by itself. */
export function letTimePass(world: World, hours: number): void {
  const before = world.now();
  world.letPass(hours);
  for (const customer of world.customers) {
    postPayments(customer, daysFrom(world.now(), 0));
    for (const card of cardsOf(customer)) {
      for (const day of closingDays(card, before, world.now())) {
        closePeriod(world, customer, card, day);
      }
    }
  }
}

/** Those that lie between two moments of one year, the first one first. */
function closingDays({ cycleDay }: Card, from: Date, until: Date): string[] {
  if (!cycleDay) return [];
  const last = daysFrom(closingDay(cycleDay, from, 0), 0);
  return Array.from({ length: 12 }, (_, index) => closingDay(cycleDay, until, 11 - index))
    .map((day) => daysFrom(day, 0))
    .filter((day) => day > last);
}

/** Writes the last lines of a statement, and tells the customer what there is to pay. */
function closePeriod(world: World, customer: Customer, card: Card, closedOn: string): void {
  billInstalments(world, customer, card, closedOn);
  billLoans(world, customer, card, closedOn);
  creditRebate(world, customer, card, closedOn);
  const { statement, date } = dueOf(customer, card, world.now());
  if (statement === 0 || !date) return;
  const money = writeMoney(statement, card.currency);
  const lastDigits = card.number.slice(-4);
  notify(world, customer, {
    title: { en: 'Statement ready', zh: '账单已出' },
    text: {
      en: `Please pay ${money} for your ${card.productName.en} ending in ${lastDigits} by ${writeDay(date, 'en')}.`,
      zh: `请于${writeDay(date, 'zh')}前为您尾号为${lastDigits}的${card.productName.zh}还款${money}。`,
    },
    screen: 'Credit',
  });
}
