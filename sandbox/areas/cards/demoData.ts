/*
 * Builds the cards that the demo customers start with. Shared defaults are spread into each card
 * first, and the fields after them set it apart, so the order within an object matters. The card
 * ids are what the demo transactions refer to, and have to be changed in both places together.
 * Each call makes new card objects, since other code changes flags and numbers in place.
 */
import { demoCycleDay } from './cycle';
import type { Card } from './records';

/**
 * An active card that nobody has blocked: blockFlag 1 is open, and 2 in both activation flags is
 * done. Cards that set no cycleDay of their own keep the 0.
 */
const usableCard = {
  productType: 1,
  blockFlag: 1,
  virtualActivateFlag: 2,
  physicalActivateFlag: 2,
  boundToAccount: false,
  givesPremium: false,
  offersInstalments: true,
  cycleDay: 0,
} satisfies Partial<Card>;

/**
 * Has no id or number, which each card made from it must add. Spreading copies only the top level,
 * so such cards share one productName object: replace it, don't change it in place.
 */
export const everydayCard = {
  ...usableCard,
  productCode: 'UNP001',
  productName: { en: 'Velk Everyday Card', zh: 'Velk日常卡' },
  scheme: 'C',
  image: '/cards/everyday.svg',
  currency: 'SGD',
} satisfies Partial<Card>;

/**
 * The only template in US dollars, so the demo transactions of its cards are amounts in US cents.
 */
const travelCard = {
  ...usableCard,
  productCode: 'MST001',
  productName: { en: 'Velk Travel Card', zh: 'Velk旅行卡' },
  scheme: 'M',
  image: '/cards/travel.svg',
  currency: 'USD',
} satisfies Partial<Card>;

/** One card of every kind and state that the screens treat apart. */
export function graceCards(today: Date): Card[] {
  // Lies 13 days back, but no later than the 28th: on the 20th it is 7. The transactions work it
  // out from the same day, so their periods end where the statements of these cards do.
  const cycleDay = demoCycleDay(today);
  return [
    {
      ...usableCard,
      id: 5001,
      number: '5399810000001848',
      productCode: 'SOL001',
      productName: { en: 'Solvane Card', zh: 'Solvane卡' },
      scheme: 'M',
      image: '/cards/solvane.svg',
      currency: 'SGD',
      cycleDay,
      givesPremium: true,
      rewards: 'MILES',
    },
    {
      ...everydayCard,
      id: 5002,
      number: '6250940000007316',
      cycleDay,
      rewards: 'CASHBACK',
      physicalActivateFlag: 1,
    },
    {
      ...travelCard,
      id: 5003,
      number: '5399810000004092',
      cycleDay,
      rewards: 'CARBON',
    },
    {
      ...usableCard,
      id: 5004,
      number: '5399810000009653',
      productCode: 'PIR001',
      productName: { en: 'Pirel Card', zh: 'Pirel卡' },
      productType: 4,
      scheme: 'M',
      image: '/cards/pirel.svg',
      currency: 'USD',
      virtualActivateFlag: 1,
      physicalActivateFlag: 3,
      boundToAccount: true,
      offersInstalments: false,
    },
    // Issued without a card to hold, which can still be ordered.
    {
      ...everydayCard,
      id: 5005,
      number: '6250940000003381',
      productCode: 'UNP002',
      productName: { en: 'Velk Online Card', zh: 'Velk线上卡' },
      image: '/cards/online.svg',
      physicalActivateFlag: 3,
      rewards: 'INVESTMENT',
    },
    // Frozen by herself.
    {
      ...usableCard,
      id: 5006,
      number: '5399810000006127',
      productCode: 'KES001',
      productName: { en: 'Kestra Card', zh: 'Kestra卡' },
      scheme: 'M',
      image: '/cards/kestra.svg',
      currency: 'SGD',
      cycleDay,
      blockFlag: 2,
      rewards: 'MORVEX_CASHBACK',
    },
    // Blocked by the issuer.
    {
      ...usableCard,
      id: 5007,
      number: '5399810000005538',
      productCode: 'HAR001',
      productName: { en: 'Harbrook Card', zh: 'Harbrook卡' },
      scheme: 'M',
      image: '/cards/harbrook.svg',
      currency: 'SGD',
      blockFlag: 3,
    },
    {
      ...usableCard,
      id: 5008,
      number: '5399810000008206',
      productCode: 'PIR002',
      productName: { en: 'Pirel Card', zh: 'Pirel卡' },
      productType: 4,
      scheme: 'M',
      image: '/cards/pirel.svg',
      currency: 'SGD',
      boundToAccount: true,
      offersInstalments: false,
    },
  ];
}

/**
 * Only cycleDay depends on the day given. The rest is the same at each start.
 */
export function meiCards(today: Date): Card[] {
  return [
    {
      ...everydayCard,
      id: 5101,
      number: '6250940000002765',
      cycleDay: demoCycleDay(today),
      rewards: 'CARBON',
    },
  ];
}

export function noorCards(today: Date): Card[] {
  return [
    {
      ...travelCard,
      id: 5201,
      number: '5399810000007718',
      cycleDay: demoCycleDay(today),
      rewards: 'CASHBACK',
    },
  ];
}
