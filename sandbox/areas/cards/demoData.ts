import { daysFrom } from '../../world/dates';
import type { Card } from './records';

const usableCard = {
  productType: 1,
  blockFlag: 1,
  virtualActivateFlag: 2,
  physicalActivateFlag: 2,
  boundToAccount: false,
  givesPremium: false,
  offersInstalments: true,
} satisfies Partial<Card>;

const everydayCard = {
  ...usableCard,
  productCode: 'UNP001',
  productName: 'Velk Everyday Card',
  scheme: 'U',
  image: '/cards/everyday.svg',
  currency: 'SGD',
} satisfies Partial<Card>;

/** One card of every kind and state that the screens treat apart. */
export function graceCards(today: Date): Card[] {
  const paymentDueDate = daysFrom(today, 12);
  const untouched = { used: 0, statementDue: 0, minimumDue: 0, paymentDueDate };
  return [
    {
      ...usableCard,
      id: 5001,
      number: '5399810000001848',
      productCode: 'SOL001',
      productName: 'Solvane Card',
      scheme: 'M',
      image: '/cards/solvane.svg',
      currency: 'SGD',
      used: 2_486_35,
      statementDue: 1_290_80,
      minimumDue: 64_54,
      paymentDueDate,
      givesPremium: true,
    },
    {
      ...everydayCard,
      id: 5002,
      number: '6250940000007316',
      used: 312_40,
      statementDue: 0,
      minimumDue: 0,
      paymentDueDate,
      physicalActivateFlag: 1,
    },
    {
      ...usableCard,
      id: 5003,
      number: '5399810000004092',
      productCode: 'MST001',
      productName: 'Velk Travel Card',
      scheme: 'M',
      image: '/cards/travel.svg',
      currency: 'USD',
      used: 845_10,
      statementDue: 420_00,
      minimumDue: 25_00,
      paymentDueDate,
    },
    {
      ...usableCard,
      id: 5004,
      number: '5399810000009653',
      productCode: 'PIR001',
      productName: 'Pirel Card',
      productType: 4,
      scheme: 'M',
      image: '/cards/pirel.svg',
      currency: 'USD',
      ...untouched,
      virtualActivateFlag: 1,
      physicalActivateFlag: 3,
      boundToAccount: true,
      offersInstalments: false,
    },
    // Issued without a card to hold, which can still be ordered.
    {
      ...everydayCard,
      ...untouched,
      id: 5005,
      number: '6250940000003381',
      productCode: 'UNP002',
      productName: 'Velk Online Card',
      physicalActivateFlag: 3,
    },
    // Frozen by herself.
    {
      ...usableCard,
      ...untouched,
      id: 5006,
      number: '5399810000006127',
      productCode: 'KES001',
      productName: 'Kestra Card',
      scheme: 'M',
      image: '/cards/kestra.svg',
      currency: 'SGD',
      blockFlag: 2,
    },
    // Blocked by the issuer.
    {
      ...usableCard,
      ...untouched,
      id: 5007,
      number: '5399810000005538',
      productCode: 'HAR001',
      productName: 'Harbrook Card',
      scheme: 'M',
      image: '/cards/harbrook.svg',
      currency: 'SGD',
      blockFlag: 3,
    },
    {
      ...usableCard,
      ...untouched,
      id: 5008,
      number: '5399810000008206',
      productCode: 'PIR002',
      productName: 'Pirel Card',
      productType: 4,
      scheme: 'M',
      image: '/cards/pirel.svg',
      currency: 'SGD',
      boundToAccount: true,
      offersInstalments: false,
    },
  ];
}

export function meiCards(today: Date): Card[] {
  return [
    {
      ...everydayCard,
      id: 5101,
      number: '6250940000002765',
      used: 186_90,
      statementDue: 94_20,
      minimumDue: 25_00,
      paymentDueDate: daysFrom(today, 9),
    },
  ];
}
