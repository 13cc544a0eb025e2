import type { Language } from '../wire/Language';

export type Currency = 'SGD' | 'USD';

/** Those who are there from the start, with records for the screens to show. */
export type DemoCustomer = 'grace' | 'arun' | 'mei' | 'noor';

/**
 * Who somebody is and how they sign in. Whatever else is known of a customer belongs to an area, which
 * declares it with `customerRecords`.
 */
export type Customer = {
  userId: number;
  demo?: DemoCustomer;
  username: string;
  areaCode: string;
  phoneNumber: string;
  password: string;
  /** Signs in without the password; the phone keeps it behind its biometrics. */
  biometricSecret?: string;
  /** Whether signing in with the password asks for a code by text message too. */
  signsInWithCode: boolean;
  pushToken: string | null;
  /** What the application spoke when it last called. */
  language: Language;
  defaultCurrency: Currency;
  multiCurrency: boolean;
  verified: boolean;
  address: string;
  /** Where post goes, if not there. */
  mailingAddress?: string;
  birthDate: string;
  idNumber: string;
  nationality: string;
};
