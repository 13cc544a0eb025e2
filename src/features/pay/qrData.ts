/** The kinds of code that can be paid. */
export const PAY_TYPE = {
  /** The issuer's merchant code. */
  merchant: 1,
  /** A cardholder's personal code. */
  individual: 2,
  unionPay: 3,
  /** A UnionPay code whose payment starts on the network's own page. */
  unionPayPage: 4,
  /** An order of the issuer's card-QR service. */
  cardOrder: 5,
} as const;

/** A payment code as the server has read it. */
export type QRData = {
  payType: number;
  /** 1: a cardholder's personal transfer, which has fees, limits and codes of its own. */
  personalPayType?: number;
  accountName?: string;
  /** In major units of the currency. */
  amount: number;
  /** The server's amount in major units, of UnionPay codes alone. */
  amountYuan?: number | string;
  currency?: string;
  /** 1: the amount comes with the code and can't be edited. */
  fixedAmountFlag?: number;
  txnId?: string;
  payOrderInfo?: string;
  merchantNo?: string;
  orderNo?: string;
  /** Months of the instalment plan that the code carries. */
  installmentPeriod?: number;
  /** In major units: 1 the first month's amount, 2 that of each later month. */
  installmentDetail?: Record<string, number>;
  qrcodeCode?: string;
  /** The network's payment page, the user agent for it, and the code of its authorisation. */
  frontendUrl?: string;
  headerEx?: string;
  userAuthCode?: string;
};
