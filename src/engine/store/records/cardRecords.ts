import type { Currency, ServerAmount } from './currency';

/** One card as the server lists it. */
export type ServerCardRecord = {
  customerCardInfoId: number;
  /** The number in the server's own form: opaque, and sent back with card operations. */
  cardNo: string;
  cardNoEncryptV2?: string;
  /** The form that web pages send. */
  cardNoNotDecrypt?: string;
  cardProductNo: string;
  cardProductName: string;
  cardImage?: string;
  dispalyCardNo?: string;
  dispalyCardNo2: string;
  dispalyCardName?: string;
  cardName?: string;
  /** "C" is UnionPay, "M" is Mastercard. */
  cardScheme?: string;
  currency: Currency;

  /** 1 normal, 2 frozen by the user, 3 blocked by the issuer. */
  cardBlockFlag?: number | string;
  securityBlockFlag?: boolean | string;
  /** 0 usable, 1 waiting for activation. */
  cardActivateFlag?: number;
  activationCode?: 'ACTIVE' | 'NO_CARD_ACTIVE' | 'INACTIVE' | 'APPLYING';
  /** 1 waiting for activation, 2 active. */
  virtualActivateFlag?: number;
  /** 1 waiting for activation, 2 active, 3 not issued yet. */
  physicalActivateFlag?: number;
  /** 1: lists may open the card's detail. */
  canLinkDetail?: number;
  /** 1: the card may be linked to the Tessary account. */
  canLinkVA?: number;
  /** 1: the card is linked to the Tessary account of its currency. */
  vaBinding?: number;
  showCardFlag?: number;
  /** 1: the card has an expiry date and a security code to show. */
  productModel?: number;
  /** 4: the lite card, which is used through the Tessary account. */
  productType?: number;
  /** Digits of the card's PIN; 6 when absent. */
  pinLength?: number;
  /** 1: bills and transactions may be turned into instalments. */
  billInstallmentFlag?: number;
  vipFlag?: number | string;
  loyaltyVisaFlag?: number | string;
  loyalNo?: string;
  accountManagementId?: string;
  cobrandExternalRefInfo?: { xRefStatus?: string; xRefAccountNumber?: string };

  paymentDueDate?: string;
  usedLimit?: ServerAmount;
  creditLimit?: ServerAmount;
  /** The available credit; negative when the card is overdrawn. */
  currencyBalance?: ServerAmount;
  /** The balance due of the current statement. */
  statementDueAmount?: ServerAmount;
  /** The minimum payment due. */
  totalDueAmount?: ServerAmount;
  /** Billed and posted unbilled amounts together. */
  outStandingAmt?: ServerAmount;
  /** Day of the month on which statements close; 0 or empty while the card has no cycle yet. */
  cycleDay?: number | string;
};

/** One card as the store holds it. */
export type CreditCardRecord = ServerCardRecord & {
  /** The available credit as it is shown: never below 0. */
  currencyBalanceView: number;
};

/** What is due on all cards of one currency. */
export type CardRepaymentInfo = {
  outStandingAmtCount?: ServerAmount;
  balanceDueCount?: ServerAmount;
  miniumumPaymentDueCount?: ServerAmount;
  paymentDueDate?: string;
};

export type CardListAnswer<Card = CreditCardRecord> = {
  cardList: Card[];
  sgdCardRepaymentInfo?: CardRepaymentInfo;
  usdCardRepaymentInfo?: CardRepaymentInfo;
};

export type StatementPeriodRecord = {
  customerCreditCardBillInfoId?: number;
  statementId?: number | string;
  statementDate?: string;
  /** The closing date of the period before. */
  lastStatementDate?: string;
  paymentDueDate?: string;
  currency?: Currency;
  beginBalance?: ServerAmount;
  closeBalance?: ServerAmount;
  creditAmount?: ServerAmount;
  paymentAmount?: ServerAmount;
  totalDueAmount?: ServerAmount;
};

/** One line of a statement, or a line that is not billed yet. */
export type StatementTransactionRecord = {
  postedTransactionId?: number | string;
  merchantName?: string;
  merchantId?: string;
  countryName?: string;
  transactionDate?: string;
  transactionDateTime?: string;
  postingDate?: string;
  transactionAmount?: ServerAmount;
  transactionCurrencyCode?: string;
  postingAmount?: ServerAmount;
  postingCurrencyCode?: string;
  /** 0 pending, 1 posted. */
  postIndicator?: number | string;
  /** "D" debit, "C" credit. */
  debitCreditIndcator?: string;
  postingTransactionCodeDesc?: string;
  retrievalReferenceNumber?: string;
  authorizationCode?: string;
  displayCardNo?: string;
  displayCardNo2?: string;
  /** Only billed lines have one. */
  statementDate?: string;
  txnProductLine?: string;
  installmentOrderId?: string;
};

/** What the customer's cards of one currency add up to. */
export type CardTotals = {
  customerCreditLimit?: ServerAmount;
  currencyBalance?: ServerAmount;
  creditLimit?: ServerAmount;
};
