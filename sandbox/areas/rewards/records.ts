import { Refusal } from '../../wire/answerCodes';
import type { Customer } from '../../world/Customer';
import { customerRecords } from '../../world/records';
import { type Card, cardsOf, findCardByReference, type RewardProgramme } from '../cards/records';
import { graceMemberships } from './demoData';

/** The account at a partner that a reward is paid into. */
export type OutsideAccount = { family: string; given: string; accountNumber: string };

/** What the customer did with a reward, or what became of it. Earnings follow from the card's lines. */
export type RewardBooking = {
  programme: RewardProgramme;
  kind: 'redemption' | 'offset' | 'expiry';
  /** In cents, or in miles; always negative. */
  amount: number;
  /** "YYYY-MM-DD HH:mm:ss" */
  bookedAt: string;
  /** In cents. */
  fee?: number;
  /** The day on which what expired would have been of use for the last time. */
  expiredOn?: string;
  /** In kilograms of CO2 equivalent. */
  offset?: number;
};

/** What a card's reward programme is, and was. */
export type Membership = {
  /** By the first day in effect, "YYYY-MM-DD". The last may still be to come. */
  choices: { programme: RewardProgramme; from: string }[];
  accounts: Partial<Record<RewardProgramme, OutsideAccount>>;
  bookings: RewardBooking[];
};

type Memberships = Record<number, Membership | undefined>;

const membershipsOf = customerRecords((): Memberships => ({}), { grace: graceMemberships });

export function membershipOf(customer: Customer, card: Card): Membership | undefined {
  if (!card.rewards) return undefined;
  const known = membershipsOf(customer);
  const membership = known[card.id] ?? {
    choices: [{ programme: card.rewards, from: '2000-01-01' }],
    accounts: {},
    bookings: [],
  };
  known[card.id] = membership;
  return membership;
}

export function requireMembership(customer: Customer, card: Card): Membership {
  return membershipOf(customer, card) ?? refuseWithoutRewards();
}

/** By the card that a call names. */
export function findMember(customer: Customer, cardReference: string) {
  const card = findCardByReference(customer, cardReference);
  return { card, membership: requireMembership(customer, card) };
}

export function memberNumberOf(card: Card): string {
  return `L${card.id}`;
}

export function findByMemberNumber(customer: Customer, memberNumber: string) {
  const card = cardsOf(customer).find((own) => memberNumberOf(own) === memberNumber);
  if (!card) return refuseWithoutRewards();
  return { card, membership: requireMembership(customer, card) };
}

function refuseWithoutRewards(): never {
  throw new Refusal(10041010, {
    en: 'This card has no reward programme.',
    zh: '该卡片没有权益计划。',
  });
}
