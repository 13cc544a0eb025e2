import type { Customer } from './Customer';

export const DEMO_PASSWORD = 'Sandbox#2026';

/** Signed up a moment ago: nothing is known but the phone number. */
export function createNewCustomer(
  identity: Pick<Customer, 'userId' | 'areaCode' | 'phoneNumber' | 'password'>,
): Customer {
  return {
    ...identity,
    username: '',
    signsInWithCode: false,
    pushToken: null,
    language: 'en',
    defaultCurrency: 'SGD',
    multiCurrency: false,
    verified: false,
    address: '',
    birthDate: '',
    idNumber: '',
    nationality: '',
  };
}

function createDemoCustomer(userId: number, phoneNumber: string): Customer {
  return createNewCustomer({ userId, areaCode: '+65', phoneNumber, password: DEMO_PASSWORD });
}

export function createDemoCustomers(): Customer[] {
  return [
    // A customer of some years, with everything that the screens can show.
    {
      ...createDemoCustomer(100001, '81234567'),
      demo: 'grace',
      username: 'Grace Tan',
      multiCurrency: true,
      verified: true,
      address: '18 Lorong Kismis, #04-11, Singapore 598012',
      birthDate: '1990-04-18',
      idNumber: 'S9012345A',
      nationality: 'SG',
    },
    // Has no card yet, and is asked for a code by text message at every sign-in.
    {
      ...createDemoCustomer(100002, '87654321'),
      demo: 'arun',
      username: 'Arun Pillai',
      signsInWithCode: true,
    },
    // Has one card, and uses it in Singapore alone.
    {
      ...createDemoCustomer(100003, '82345678'),
      demo: 'mei',
      username: 'Mei Lim',
      verified: true,
      address: '7 Jalan Membina, #12-05, Singapore 169484',
      birthDate: '1987-09-02',
      idNumber: 'S8712345B',
      nationality: 'SG',
    },
    // Has one card, in US dollars, and has opened no account.
    {
      ...createDemoCustomer(100004, '83456789'),
      demo: 'noor',
      username: 'Noor Aziz',
      verified: true,
      address: '41 Jalan Rajah, #08-02, Singapore 329139',
      birthDate: '1992-01-27',
      idNumber: 'S9212345C',
      nationality: 'SG',
    },
  ];
}
