import type { CardApplication } from './applications';
import type { Message } from './messages';

export type Currency = 'SGD' | 'USD';

/** 1 usable, 2 frozen by the customer, 3 blocked by the issuer. */
export type BlockFlag = 1 | 2 | 3;

/** 1 waits for activation, 2 active, 3 never issued. */
export type ActivateFlag = 1 | 2 | 3;

/** Every amount is in cents. */
export type Card = {
  id: number;
  number: string;
  productCode: string;
  productName: string;
  /** 4 is a card that spends from the account of its currency instead of a credit line. */
  productType: 1 | 4;
  scheme: 'M' | 'U' | 'V';
  image: string;
  currency: Currency;
  used: number;
  statementDue: number;
  minimumDue: number;
  paymentDueDate: string;
  blockFlag: BlockFlag;
  virtualActivateFlag: ActivateFlag;
  physicalActivateFlag: ActivateFlag;
  boundToAccount: boolean;
  givesPremium: boolean;
  offersInstalments: boolean;
};

export type Account = { number: string; balance: number; withheld: number };

export type Payee = {
  id: number;
  accountName: string;
  bankCode: string;
  bicCode: string;
  bankName: string;
  bankAccount: string;
  payeeType: '1' | '2';
  /** 2 is usable; a new payee waits for a while at 1. */
  isVerify: 1 | 2;
};

/** As the device described itself. */
export type Device = { deviceName: string; deviceModel: string; lastLoginTime: string };

export type Customer = {
  userId: number;
  username: string;
  areaCode: string;
  phoneNumber: string;
  password: string;
  /** Signs in without the password; the phone keeps it behind its biometrics. */
  biometricSecret?: string;
  /** Whether signing in with the password asks for a code by text message too. */
  signsInWithCode: boolean;
  defaultCurrency: Currency;
  multiCurrency: boolean;
  verified: boolean;
  address: string;
  birthDate: string;
  idNumber: string;
  nationality: string;
  creditLimit: Record<Currency, number>;
  cards: Card[];
  accounts: Partial<Record<Currency, Account>>;
  payees: Payee[];
  referralLevel: 1 | 2 | 3 | null;
  /** Six digits. */
  paymentPassword: string | null;
  /** Pays in place of the password; the phone keeps it behind its biometrics. */
  paymentToken?: string;
  acceptedAccountAgreement: boolean;
  pushToken: string | null;
  loanApplied: boolean;
  /** Besides the one in hand. */
  otherDevices: Device[];
  /** Payments above it raise an alert; 0 stands for every payment. */
  alertThreshold: Record<Currency, number>;
  /** The newest first. */
  messages: Message[];
  applications: CardApplication[];
};
