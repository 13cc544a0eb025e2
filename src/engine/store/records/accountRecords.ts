import type { Currency, ServerAmount } from './currency';

/** Balances of the Tessary account in one currency. */
export type AccountLimitInfo = {
  /** The account's number; absent or empty until the account is opened. */
  virtualAccount?: string;
  availableBalance?: ServerAmount;
  balance?: ServerAmount;
  /** The part of the balance that is held back. */
  withholdAmount?: ServerAmount;
  currency?: Currency;
  /** 1 normal, 2 frozen. */
  cardBlockFlag?: number;
  availableLabelFlag?: number | string | boolean;
};

/** Numbers and links of the Tessary account in one currency. */
export type AccountBasicInfo = {
  /** The account number that the user sees and copies. */
  cardNumber?: string;
  accountId?: number | string;
  /** The account's own deposit address for tokens. */
  tokenAddress?: string;
  /** The linked credit card; absent while none is linked. */
  creditCardNumber?: string;
  cardProductNo?: string;
  cardScheme?: string;
  vaLimitExceededFlag?: number | string | boolean;
  /** Set: the held-back amount is shown beside the balance. */
  tenRovuvFlag?: number | string | boolean;
  currency: Currency;
};

export type UserAgreement = {
  /** 1 Tessary, 2 Lomary, 3 Ormint. */
  agreementType: number;
  /** "1" accepted, "2" never accepted, "0" changed since it was accepted. */
  expirationFlag: string;
};

export type TradeChannel = {
  /** 1 bank transfer, 2 PayNow, 3 card gateway, 4 token deposit, 5 personal code, 6 and 7 crypto. */
  channelNo: number;
  /** 1: the channel is offered. */
  status: number;
  /** 0 under maintenance, 1 normal. */
  maintenanceType?: number;
  maintenanceStartDate?: string;
  maintenanceEndDate?: string;
};

export type PayeeRecord = {
  id: number | string;
  userId?: number | string;
  accountName?: string;
  bankName?: string;
  bankCode?: string;
  bicCode?: string;
  bankAccount?: string;
  displayBankAccount?: string;
  /** "1" individual, "2" business. */
  payeeType?: string;
  /** 2: usable; anything else means that the payee is still cooling off. */
  isVerify?: number | string;
};

/** The member-get-member standing of the user. */
export type ReferralInfo = {
  currentLevel?: { level?: number; rewardAmount?: ServerAmount };
};
