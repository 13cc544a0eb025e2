import { Refusal } from '../../wire/answerCodes';
import type { Language, Text } from '../../wire/Language';
import type { Currency, Customer } from '../../world/Customer';
import { customerRecords } from '../../world/records';
import { loansOf, unbilledOf } from '../loans/records';
import { graceCards, meiCards, noorCards } from './demoData';
import { spendsFromAccount, sumOf, transactionsOn } from './transactions';

/** 1 usable, 2 frozen by the customer, 3 blocked by the issuer. */
export type BlockFlag = 1 | 2 | 3;

/** 1 waits for activation, 2 active, 3 never issued. */
type ActivateFlag = 1 | 2 | 3;

export type RewardProgramme = 'CASHBACK' | 'MILES' | 'INVESTMENT' | 'CARBON' | 'MORVEX_CASHBACK';

export type Card = {
  id: number;
  number: string;
  productCode: string;
  productName: Text;
  /** 4 is a card that spends from the account of its currency instead of a credit line. */
  productType: 1 | 4;
  /** "C" is UnionPay. */
  scheme: 'M' | 'C' | 'V';
  image: string;
  currency: Currency;
  /** The day of the month on which statements close; 0 while the card has never been used. */
  cycleDay: number;
  blockFlag: BlockFlag;
  virtualActivateFlag: ActivateFlag;
  physicalActivateFlag: ActivateFlag;
  boundToAccount: boolean;
  givesPremium: boolean;
  offersInstalments: boolean;
  /** The reward programme that it was issued with. */
  rewards?: RewardProgramme;
};

export const cardsOf = customerRecords((): Card[] => [], {
  grace: graceCards,
  mei: meiCards,
  noor: noorCards,
});

/** The cards of one currency share its credit line, in cents. */
export const creditLimitsOf = customerRecords(
  (): Record<Currency, number> => ({ SGD: 0, USD: 0 }),
  {
    grace: () => ({ SGD: 18_000_00, USD: 12_000_00 }),
    mei: () => ({ SGD: 6_000_00, USD: 0 }),
    noor: () => ({ SGD: 0, USD: 4_000_00 }),
  },
);

/** In cents. */
const USUAL_LIMIT = 5_000_00;

/** The first card of a currency opens its credit line, which further ones share. */
export function grantCredit(customer: Customer, currency: Currency, preferred?: number): void {
  creditLimitsOf(customer)[currency] ||= preferred || USUAL_LIMIT;
}

export function findCardById(customer: Customer, id: number): Card {
  return cardsOf(customer).find((card) => card.id === id) ?? refuseUnknownCard();
}

/** As others than its holder know it, who have many. */
export function nameWithHolder({ username }: Customer, { productName, number }: Card): Text {
  const nameIn = (language: Language) =>
    `${username}, ${productName[language]} (${number.slice(-4)})`;
  return { en: nameIn('en'), zh: nameIn('zh') };
}

/** Finds a card by the opaque text that stands for its number on the wire. */
export function findCardByReference(customer: Customer, reference: string): Card {
  return cardsOf(customer).find((card) => referenceOf(card) === reference) ?? refuseUnknownCard();
}

export function referenceOf(card: Card): string {
  return Buffer.from(`card:${card.id}`).toString('base64url');
}

export function sumOfCards(
  customer: Customer,
  currency: Currency,
  amount: (card: Card) => number,
): number {
  return cardsOf(customer)
    .filter((card) => card.currency === currency)
    .reduce((total, card) => total + amount(card), 0);
}

/** What is lent takes up the credit line until it is billed, from the application on. */
export function availableCredit(customer: Customer, currency: Currency): number {
  const used = sumOfCards(
    customer,
    currency,
    (card) => usedOn(customer, card) + lentOn(customer, card),
  );
  return creditLimitsOf(customer)[currency] - used;
}

function lentOn(customer: Customer, card: Card): number {
  return loansOf(customer)
    .filter(({ cardId }) => cardId === card.id)
    .reduce((total, loan) => total + unbilledOf(loan), 0);
}

/** What the customer owes on a card, pending payments included. */
export function usedOn(customer: Customer, card: Card): number {
  return spendsFromAccount(card) ? 0 : sumOf(transactionsOn(customer, card));
}

/** Of it, what merchants have handed in. */
export function postedOn(customer: Customer, card: Card): number {
  if (spendsFromAccount(card)) return 0;
  return sumOf(transactionsOn(customer, card).filter((line) => line.postedOn));
}

/** Refuses a card that its holder or the issuer has blocked. */
export function requireUnblocked(card: Card): Card {
  return card.blockFlag === 1 ? card : refuseBlockedCard();
}

export function refuseBlockedCard(): never {
  throw new Refusal(10030110, { en: 'The card is blocked.', zh: '该卡片已冻结。' });
}

function refuseUnknownCard(): never {
  throw new Refusal(10030010, { en: 'The card does not exist.', zh: '该卡片不存在。' });
}
