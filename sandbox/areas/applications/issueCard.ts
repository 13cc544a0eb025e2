import { randomInt } from 'node:crypto';
import type { Customer } from '../../world/Customer';
import type { World } from '../../world/World';
import { CARD_RESERVE, openAccount } from '../account/records';
import { type Card, cardsOf, grantCredit } from '../cards/records';
import { type OutsideAccount, requireMembership } from '../rewards/records';
import { type CardApplication, type ChosenCard, productOf } from './records';

/** A network by its number in the catalogue, with how its card numbers begin. */
const networks: Readonly<Record<string, { scheme: Card['scheme']; prefix: string }>> = {
  1: { scheme: 'V', prefix: '453281' },
  2: { scheme: 'C', prefix: '625094' },
  4: { scheme: 'M', prefix: '539981' },
};

/** Above those of the demo data. */
const FIRST_ID = 6001;

/** A new card: its number can be used once the customer has activated it, the plastic is on its way. */
export function issueCard(
  world: World,
  customer: Customer,
  chosen: ChosenCard,
  { applicant = {} }: CardApplication,
): Card {
  const product = productOf(chosen);
  const { productCode, name, faces, isLite = false, isPremium = false, rewards } = product;
  const network = networks[product.issuer];
  if (!network) throw new Error(`The card ${productCode} has no network.`);
  const face = faces?.find(({ code }) => code === chosen.face) ?? faces?.[0];
  const card: Card = {
    id: Math.max(FIRST_ID - 1, ...world.customers.flatMap(idsOf)) + 1,
    number: `${network.prefix}0000${randomInt(100_000, 1_000_000)}`,
    productCode,
    productName: name,
    productType: isLite ? 4 : 1,
    scheme: network.scheme,
    image: face?.image ?? product.image,
    currency: 'SGD',
    cycleDay: 0,
    blockFlag: 1,
    virtualActivateFlag: 1,
    physicalActivateFlag: 1,
    boundToAccount: isLite,
    givesPremium: isPremium,
    offersInstalments: !isLite,
    rewards,
  };
  cardsOf(customer).push(card);
  if (isLite) openAccount(customer, card.currency, CARD_RESERVE);
  else grantCredit(customer, card.currency, Number(applicant.preCreditLimit));
  const account = readOutsideAccount(applicant);
  if (rewards && account) requireMembership(customer, card).accounts[rewards] = account;
  return card;
}

const idsOf = (customer: Customer) => cardsOf(customer).map(({ id }) => id);

/** The account at a partner that the applicant wants the rewards to go to. */
function readOutsideAccount({
  family,
  given,
  accountNumber,
}: NonNullable<CardApplication['applicant']>): OutsideAccount | undefined {
  const isComplete = family && given && accountNumber;
  if (!isComplete) return undefined;
  return { family: String(family), given: String(given), accountNumber: String(accountNumber) };
}
