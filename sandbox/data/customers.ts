/*
 * Builds the three demo customers: one with nearly everything, one without a card and one with a
 * single card. The latter two start from createNewCustomer and override what differs, so a new
 * field of Customer needs its plain value there and a fitting one in createGrace. Dates are
 * counted from the day passed in, so due dates stay ahead and past events behind. Amounts are in
 * cents. Each call creates new records, which handlers may then change in place.
 */
import { createApplications } from './applications';
import type { Card, Customer } from './Customer';
import { daysFrom } from './dates';
import { createMessages } from './messages';

/**
 * Shared by all three demo customers.
 */
export const DEMO_PASSWORD = 'Sandbox#2026';

/**
 * Spread first into each card, so that a card can override single values, as the Pirel Card does
 * with its type and flags. With satisfies the fields stay required and keep their literal types; a
 * Partial annotation would make them optional, and the cards would no longer fit Card.
 */
const usableCard = {
  productType: 1,
  blockFlag: 1,
  virtualActivateFlag: 2,
  physicalActivateFlag: 2,
  boundToAccount: false,
  givesPremium: false,
  offersInstalments: true,
} satisfies Partial<Card>;

/** A customer of some years, with everything that the screens can show. */
function createGrace(today: Date): Customer {
  // One due date for all four cards, 12 days ahead.
  const paymentDueDate = daysFrom(today, 12);
  // Takes a positive number and counts backwards: daysAgo(3) is three days before today, at a
  // fixed time of day.
  const daysAgo = (days: number) => `${daysFrom(today, -days)} 19:30:12`;
  // The figures belong together. On the Solvane Card 1,290.80 of the 2,486.35 used is due, and the
  // minimum of 64.54 is 5% of that; on the travel card 5% of 420.00 would be 21.00, and the
  // minimum stands at 25.00. The Pirel Card spends from the USD account, so it owes nothing
  // itself. The SGD account has 5,200.75 free after the 120.00 withheld. One payee is usable and
  // one still waits, and the USD threshold of 0 raises an alert for every payment.
  return {
    userId: 100001,
    username: 'Grace Tan',
    areaCode: '+65',
    phoneNumber: '81234567',
    password: DEMO_PASSWORD,
    signsInWithCode: false,
    defaultCurrency: 'SGD',
    multiCurrency: true,
    verified: true,
    address: '18 Lorong Kismis, #04-11, Singapore 598012',
    birthDate: '1990-04-18',
    idNumber: 'S9012345A',
    nationality: 'SG',
    creditLimit: { SGD: 18_000_00, USD: 12_000_00 },
    cards: [
      {
        ...usableCard,
        id: 5001,
        number: '6250940000001848',
        productCode: 'SOL001',
        productName: 'Solvane Card',
        scheme: 'U',
        image: '/cards/solvane.svg',
        currency: 'SGD',
        used: 2_486_35,
        statementDue: 1_290_80,
        minimumDue: 64_54,
        paymentDueDate,
        givesPremium: true,
      },
      {
        ...usableCard,
        id: 5002,
        number: '6250940000007316',
        productCode: 'UNP001',
        productName: 'Velk Everyday Card',
        scheme: 'U',
        image: '/cards/everyday.svg',
        currency: 'SGD',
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
        used: 0,
        statementDue: 0,
        minimumDue: 0,
        paymentDueDate,
        virtualActivateFlag: 1,
        physicalActivateFlag: 3,
        boundToAccount: true,
        offersInstalments: false,
      },
    ],
    accounts: {
      SGD: { number: '8850010000231', balance: 5_320_75, withheld: 120_00 },
      USD: { number: '8850020000232', balance: 1_875_20, withheld: 0 },
    },
    payees: [
      {
        id: 7001,
        accountName: 'Wei Ming Lim',
        bankCode: '9001',
        bicCode: 'MERLSGS0',
        bankName: 'Merlin Bank',
        bankAccount: '0012345678',
        payeeType: '1',
        isVerify: 2,
      },
      {
        id: 7002,
        accountName: 'Kopi Corner Pte Ltd',
        bankCode: '9003',
        bicCode: 'STRTSGS0',
        bankName: 'Straits Savings Bank',
        bankAccount: '7788120934',
        payeeType: '2',
        isVerify: 1,
      },
    ],
    referralLevel: 2,
    paymentPassword: null,
    acceptedAccountAgreement: true,
    pushToken: null,
    loanApplied: false,
    otherDevices: [
      { deviceName: 'iPhone', deviceModel: 'iPhone 15', lastLoginTime: daysAgo(3) },
      { deviceName: "Grace's tablet", deviceModel: 'Tab S9', lastLoginTime: daysAgo(41) },
    ],
    alertThreshold: { SGD: 500_00, USD: 0 },
    messages: createMessages(today),
    applications: createApplications(today),
  };
}

/** Signed up a moment ago: no card, no account, and nothing known but the phone number. */
export function createNewCustomer(
  identity: Pick<Customer, 'userId' | 'areaCode' | 'phoneNumber' | 'password'>,
): Customer {
  // The lists and objects are created on each call, so two customers never share one. The optional
  // biometricSecret and paymentToken are left out, which means that neither is set up.
  return {
    ...identity,
    username: '',
    signsInWithCode: false,
    defaultCurrency: 'SGD',
    multiCurrency: false,
    verified: false,
    address: '',
    birthDate: '',
    idNumber: '',
    nationality: '',
    creditLimit: { SGD: 0, USD: 0 },
    cards: [],
    accounts: {},
    payees: [],
    referralLevel: null,
    paymentPassword: null,
    acceptedAccountAgreement: false,
    pushToken: null,
    loanApplied: false,
    otherDevices: [],
    alertThreshold: { SGD: 0, USD: 0 },
    messages: [],
    applications: [],
  };
}

/** Has no card yet, and is asked for a code by text message at every sign-in. */
function createArun(): Customer {
  // The overrides have to follow the spread, or the empty name and the false flag would win. He
  // stays unverified, without accounts and with a limit of zero.
  return {
    ...createNewCustomer({
      userId: 100002,
      areaCode: '+65',
      phoneNumber: '87654321',
      password: DEMO_PASSWORD,
    }),
    username: 'Arun Pillai',
    signsInWithCode: true,
  };
}

/** Has one card, and uses it in Singapore alone. */
function createMei(today: Date): Customer {
  // The USD limit of 0 leaves SGD as the only currency with credit: 186.90 of 6,000.00 is used,
  // which leaves 5,813.10. The accounts stay empty, so this covers a verified customer who has a
  // card but no account.
  return {
    ...createNewCustomer({
      userId: 100003,
      areaCode: '+65',
      phoneNumber: '82345678',
      password: DEMO_PASSWORD,
    }),
    username: 'Mei Lim',
    verified: true,
    creditLimit: { SGD: 6_000_00, USD: 0 },
    cards: [
      {
        ...usableCard,
        id: 5101,
        number: '6250940000002765',
        productCode: 'UNP001',
        productName: 'Velk Everyday Card',
        scheme: 'U',
        image: '/cards/everyday.svg',
        currency: 'SGD',
        used: 186_90,
        statementDue: 94_20,
        minimumDue: 25_00,
        paymentDueDate: daysFrom(today, 9),
      },
    ],
  };
}

/**
 * User ids and phone numbers have to differ between the three, as do card ids: Grace's start at
 * 5001, Mei's at 5101. Arun's needs no date, as nothing in his record depends on the day.
 */
export function createCustomers(today: Date): Customer[] {
  return [createGrace(today), createArun(), createMei(today)];
}
