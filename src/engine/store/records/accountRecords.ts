import {
  exactly,
  number,
  openRecord,
  type Read,
  record,
  required,
  setOrNot,
  text,
  textOrNumber,
} from '@/engine/http/readers';
import { amount } from '@/engine/http/wireAmounts';
import { type Currency, currency } from './currency';

/** Balances of the Tessary account in one currency. */
export const accountLimitInfo = record({
  /** The account's number; absent or empty until the account is opened. */
  virtualAccount: text,
  availableBalance: amount,
  balance: amount,
  /** The part of the balance that is held back. */
  withholdAmount: amount,
  currency,
  /** 1 normal, 2 frozen. */
  cardBlockFlag: number,
  availableLabelFlag: setOrNot,
});

export type AccountLimitInfo = Read<typeof accountLimitInfo>;

export const accountLimits = record({ usd: accountLimitInfo, sgd: accountLimitInfo });

/** Numbers and links of the Tessary account in one currency. */
export const accountBasicInfo = record({
  /** The account number that the user sees and copies. */
  cardNumber: text,
  accountId: textOrNumber,
  /** The account's own deposit address for tokens. */
  tokenAddress: text,
  /** The linked credit card; absent while none is linked. */
  creditCardNumber: text,
  cardProductNo: text,
  cardScheme: text,
  vaLimitExceededFlag: setOrNot,
  /** Set: the held-back amount is shown beside the balance. */
  tenRovuvFlag: setOrNot,
  currency,
});

export type AccountBasicInfo = Read<typeof accountBasicInfo> & { currency: Currency };

/** What is told of both together is kept with them. */
export const accountBasics = openRecord({ usd: accountBasicInfo, sgd: accountBasicInfo });

/** The terms that customers agree to, as the server numbers them: of Tessary, Lomary and Ormint. */
export const AGREEMENT = { account: 1, bankTopUp: 2, tokenTopUp: 3 } as const;

/** How a customer stands to terms; changed ones were accepted once. */
export const CONSENT = { changed: '0', accepted: '1', never: '2' } as const;

export const userAgreement = record({
  /** An `AGREEMENT`. */
  agreementType: required(number),
  /** A `CONSENT`. */
  expirationFlag: required(text),
});

export type UserAgreement = Read<typeof userAgreement>;

export const tradeChannel = record({
  /** 1 bank transfer, 2 PayNow, 3 card gateway, 4 token deposit, 5 personal code, 6 and 7 crypto. */
  channelNo: required(number),
  /** The channel is offered. */
  status: exactly(1),
  /** 0 under maintenance, 1 normal. */
  maintenanceType: number,
  maintenanceStartDate: text,
  maintenanceEndDate: text,
});

export type TradeChannel = Read<typeof tradeChannel>;

export const payeeRecord = record({
  id: required(textOrNumber),
  userId: textOrNumber,
  accountName: text,
  bankName: text,
  bankCode: text,
  bicCode: text,
  bankAccount: text,
  displayBankAccount: text,
  /** "1" individual, "2" business. */
  payeeType: text,
  /** 2: usable; anything else means that the payee is still cooling off. */
  isVerify: textOrNumber,
});

export type PayeeRecord = Read<typeof payeeRecord>;

/** The member-get-member standing of the user. */
export const referralInfo = openRecord({
  currentLevel: record({ level: number, rewardAmount: amount }),
});

export type ReferralInfo = Read<typeof referralInfo>;
