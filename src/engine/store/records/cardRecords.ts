import {
  bit,
  listOf,
  mark,
  number,
  oneOf,
  openRecord,
  type Read,
  record,
  required,
  text,
  textOrNumber,
  withDefault,
} from '@/engine/http/readers';
import { amount } from '@/engine/http/wireAmounts';
import { type Currency, currency } from './currency';

/** What is told of a card, in the list and by its totals. */
const cardDetails = {
  cardNoEncryptV2: text,
  /** The form that web pages send. */
  cardNoNotDecrypt: text,
  cardImage: text,
  dispalyCardNo: text,
  dispalyCardName: text,
  cardName: text,
  /** "C" is UnionPay, "M" is Mastercard. */
  cardScheme: text,
  currency,

  /** 1 normal, 2 frozen by the user, 3 blocked by the issuer. */
  cardBlockFlag: textOrNumber,
  securityBlockFlag: mark,
  /** 0 usable, 1 waiting for activation. */
  cardActivateFlag: number,
  activationCode: oneOf('ACTIVE', 'NO_CARD_ACTIVE', 'INACTIVE', 'APPLYING'),
  /** 1 waiting for activation, 2 active. */
  virtualActivateFlag: number,
  /** 1 waiting for activation, 2 active, 3 not issued yet. */
  physicalActivateFlag: number,
  /** 1: lists may open the card's detail. */
  canLinkDetail: number,
  /** 1: the card may be linked to the Tessary account. */
  canLinkVA: number,
  /** 1: the card is linked to the Tessary account of its currency. */
  vaBinding: bit,
  showCardFlag: number,
  /** 1: the card has an expiry date and a security code to show. */
  productModel: number,
  /** 4: the lite card, which is used through the Tessary account. */
  productType: number,
  /** Digits of the card's PIN; 6 when absent. */
  pinLength: number,
  /** 1: bills and transactions may be turned into instalments. */
  billInstallmentFlag: number,
  vipFlag: mark,
  loyaltyVisaFlag: mark,
  loyalNo: text,
  accountManagementId: text,
  cobrandExternalRefInfo: record({ xRefStatus: text, xRefAccountNumber: text }),

  paymentDueDate: text,
  usedLimit: amount,
  creditLimit: amount,
  /** The available credit; negative when the card is overdrawn. */
  currencyBalance: amount,
  /** The balance due of the current statement. */
  statementDueAmount: amount,
  /** The minimum payment due. */
  totalDueAmount: amount,
  /** Billed and posted unbilled amounts together. */
  outStandingAmt: amount,
  /** Day of the month on which statements close; 0 or empty while the card has no cycle yet. */
  cycleDay: textOrNumber,
};

/** One card as the server lists it. Some operations send it back whole. */
export const serverCardRecord = openRecord({
  ...cardDetails,
  customerCardInfoId: required(number),
  /**
   * The number in the server's own form: opaque, and sent back with card operations. Empty while the
   * card is being made.
   */
  cardNo: withDefault(text, ''),
  cardProductNo: withDefault(text, ''),
  cardProductName: withDefault(text, ''),
  dispalyCardNo2: withDefault(text, ''),
});

export type ServerCardRecord = Read<typeof serverCardRecord>;

/** What one card's totals change in its record. */
export const cardChanges = openRecord({
  ...cardDetails,
  customerCardInfoId: number,
  cardNo: text,
  cardProductNo: text,
  cardProductName: text,
  dispalyCardNo2: text,
});

/** One card as the store holds it. */
export type CreditCardRecord = ServerCardRecord & {
  /** The available credit as it is shown: never below 0, and absent while it isn't known. */
  currencyBalanceView?: number;
};

/** The currency in which the server keeps a card that names none. */
export const currencyOf = ({ currency = 'SGD' }: Pick<CreditCardRecord, 'currency'>): Currency =>
  currency;

type CardNumber = Pick<CreditCardRecord, 'cardNo'>;

/** Money can neither leave nor reach a card that is still being made. */
export const isIssued = ({ cardNo }: CardNumber): boolean => cardNo !== '';

/** For calls that move money: without a number nothing is sent. */
export function issuedNumberOf(card: CardNumber): string {
  if (!isIssued(card)) throw new Error('The card is still being made');
  return card.cardNo;
}

/** What is due on all cards of one currency. */
export const cardRepaymentInfo = record({
  outStandingAmtCount: amount,
  balanceDueCount: amount,
  miniumumPaymentDueCount: amount,
  paymentDueDate: text,
});

export type CardRepaymentInfo = Read<typeof cardRepaymentInfo>;

const repaymentInfos = {
  sgdCardRepaymentInfo: cardRepaymentInfo,
  usdCardRepaymentInfo: cardRepaymentInfo,
};

export const cardListAnswer = openRecord({
  ...repaymentInfos,
  cardList: required(listOf(serverCardRecord)),
});

/** The same, for customers who may have no cards: the list can be missing. */
export const firstCardListAnswer = openRecord({
  ...repaymentInfos,
  cardList: listOf(serverCardRecord),
});

type ServerCardList = Read<typeof cardListAnswer>;

export type CardListAnswer<Card = CreditCardRecord> = Omit<ServerCardList, 'cardList'> & {
  cardList: Card[];
};

/** What a card came to between two closing dates. */
export const statementPeriod = record({
  /** The period's own id. */
  customerCreditCardBillInfoId: textOrNumber,
  statementId: textOrNumber,
  statementDate: text,
  /** The closing date of the period before. */
  lastStatementDate: text,
  paymentDueDate: text,
  currency,
  beginBalance: amount,
  closeBalance: amount,
  creditAmount: amount,
  /** What is left to pay of it. */
  paymentAmount: amount,
  /** The minimum payment. */
  totalDueAmount: amount,
});

export type StatementPeriodRecord = Read<typeof statementPeriod>;

/** One line of a statement, or a line that is not billed yet. */
export const statementTransaction = record({
  postedTransactionId: textOrNumber,
  /** Name and place, parted by a backslash. */
  merchantName: text,
  merchantId: text,
  countryName: text,
  /** A day, which a time may follow. */
  transactionDate: text,
  transactionDateTime: text,
  postingDate: text,
  transactionAmount: amount,
  transactionCurrencyCode: text,
  postingAmount: amount,
  postingCurrencyCode: text,
  /** 0 pending, 1 posted. */
  postIndicator: textOrNumber,
  /** "D" debit, "C" credit. */
  debitCreditIndcator: text,
  postingTransactionCodeDesc: text,
  retrievalReferenceNumber: text,
  authorizationCode: text,
  displayCardNo: text,
  displayCardNo2: text,
  /** Only billed lines have one. */
  statementDate: text,
  txnProductLine: text,
  installmentOrderId: text,
});

export type StatementTransactionRecord = Read<typeof statementTransaction>;

/** What the customer's cards of one currency add up to. */
export const cardTotals = record({
  customerCreditLimit: amount,
  currencyBalance: amount,
  creditLimit: amount,
});

export type CardTotals = Read<typeof cardTotals>;
