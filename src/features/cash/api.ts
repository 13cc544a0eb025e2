import {
  answerOf,
  dataOf,
  listAnswerOf,
  listOf,
  mark,
  number,
  type Read,
  record,
  required,
  text,
  textOrNumber,
} from '@/engine/http/readers';
import { amount, amountInThousandths, inMajorUnits } from '@/engine/http/wireAmounts';
import type { PayeeRecord } from '@/engine/store/records/accountRecords';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { Currency, ServerAmount } from '@/engine/store/records/currency';
import { type OtpSession, sentCode } from '@/services/requests/otpExchange';
import type { PagedListPage } from '@/services/requests/pagedList';
import type { Post } from '@/services/requests/post';

const LOANS = '/velk-service-transaction/fundra/private/v1';
const PAYEES = '/velk-service-user/customer/payeeAccountInfo';
const ORDERS = '/velk-service-user/customer/remitto/query/uniteOrder';
const PAYMENT = '/velk-service-user/customer/remitto/payment';

/** Transfers are made in Singapore dollars alone. */
export const TRANSFER_CURRENCY = 'SGD' satisfies Currency;

export const PAGE_SIZE = 10;

const cashHubSellingPoint = record({ label: text, text: required(text) });

export type CashHubSellingPoint = Read<typeof cashHubSellingPoint>;

const cashHubProduct = record({
  /** "fundra" is a loan that is paid back in instalments, "remitto" a transfer from a card. */
  type: required(text),
  /** Only false hides the product. */
  boolAllow: mark,
  title: text,
  message: text,
  imageUrl: text,
  sellingPoints: listOf(cashHubSellingPoint),
  buttonText: text,
  /** Where the loan is applied for. */
  url: text,
  /** In Singapore dollars. */
  maxLoanCash: amount,
});

export type CashHubProduct = Read<typeof cashHubProduct>;

/** Without a list the customer is offered nothing. */
export async function fetchProducts(post: Post): Promise<CashHubProduct[]> {
  return post(`${LOANS}/center/document`).then(listOf(cashHubProduct));
}

/** Submitted, being processed, waiting for documents. */
const UNDER_REVIEW: readonly (number | undefined)[] = [0, 1, 3];

const cardApplications = listAnswerOf(record({ channelApplyState: number }));

export async function isCardUnderReview(post: Post): Promise<boolean> {
  const path = '/velk-apply-online/card/apply/login/queryUserApplications';
  const applications = await post(path).then(cardApplications);
  return applications.some(({ channelApplyState }) => UNDER_REVIEW.includes(channelApplyState));
}

/** What a payee's account is described by; members that don't apply are absent. */
export type NewPayee = {
  payeeType: '1' | '2';
  bankCode: string;
  bicCode: string;
  bankName: string;
  accountName: string;
  bankAccount: string;
  areaCode?: string;
  mobile?: string;
  uen?: string;
  email?: string;
};

export function addPayee(post: Post, payee: NewPayee): Promise<unknown> {
  return post(`${PAYEES}/addAccount/v2`, payee);
}

export function deletePayee(post: Post, { id, userId }: PayeeRecord): Promise<unknown> {
  return post(`${PAYEES}/deleteAccount`, { payeeAccountId: id, userId });
}

/** A transfer to a bank account, as the server keeps it. Its amounts are in Singapore dollars. */
const remittoOrderRecord = record({
  uniteOrderNo: required(text),
  createTime: text,
  /** Its first letter names the stage, payment, transfer or refund, the second how that stands. */
  currentStatus: text,
  /** What the payee receives. */
  orderAmount: amountInThousandths,
  orderFee: amountInThousandths,
  /** What the card is charged. */
  totalAmount: amountInThousandths,
  orderDesc: text,
  displayPayerAccountNo: text,
  displayPayeeAccountName: text,
  displayPayeeAccountNo: text,
  paymentStatus: text,
  paymentStartTime: text,
  paymentDoneTime: text,
  transferStatus: text,
  transferStartTime: text,
  transferDoneTime: text,
  refundStatus: text,
  refundStartTime: text,
  refundDoneTime: text,
  /** When the money arrived. */
  doneTime: text,
  mccCode: text,
  /** 2: the payee's account is proven. */
  verifyFlag: textOrNumber,
});

export type RemittoOrderRecord = Read<typeof remittoOrderRecord>;

const remittoOrderPage = record({
  data: listOf(remittoOrderRecord),
  pageInfo: record({ pages: number }),
});

/** Pages are numbered from 1, days are written "YYYY-MM-DD". */
type OrderQuery = { pageNum: number; pageSize: number; startTime?: string; endTime?: string };

export function fetchOrders(post: Post, query: OrderQuery) {
  return post(`${ORDERS}/pageQuery4app`, query).then(answerOf(remittoOrderPage));
}

export function fetchOrder(post: Post, uniteOrderNo: string): Promise<RemittoOrderRecord> {
  return post(`${ORDERS}/detail4App`, { uniteOrderNo }).then(answerOf(remittoOrderRecord));
}

/** Says that the money of an order arrived, which proves the payee's account. */
export function confirmReceipt(post: Post, uniteOrderNo: string): Promise<unknown> {
  return post(`${PAYMENT}/payeeAccountVerify`, { uniteOrderNo });
}

type PayerCard = Pick<CreditCardRecord, 'customerCardInfoId' | 'cardNo' | 'cardProductNo'>;

/** Asks whether so much may be sent from a card. The caller tells why not. */
export function checkTransfer(
  post: Post,
  transferred: ServerAmount,
  { cardProductNo }: PayerCard,
): Promise<unknown> {
  const amount = inMajorUnits(transferred);
  return post(`${PAYMENT}/createOrderCheck`, { amount, cardProductNo });
}

const transferFee = record({
  feeAmount: required(amount),
  /** What the card is charged. */
  totalAmount: required(amount),
  /** What the payee gets. */
  receiveAmount: required(amount),
});

export type TransferFee = Read<typeof transferFee>;

export function fetchTransferFee(
  post: Post,
  transferred: ServerAmount,
  { customerCardInfoId, cardNo, cardProductNo }: PayerCard,
  { bankAccount }: PayeeRecord,
): Promise<TransferFee> {
  return post(`${PAYMENT}/caculateFee/v2`, {
    payerAccountNo: cardNo,
    payeeAccountNo: bankAccount,
    amount: inMajorUnits(transferred),
    currency: TRANSFER_CURRENCY,
    customerCardInfoId,
    cardProductNo,
  }).then(answerOf(transferFee));
}

/** What is asked for when a transfer is ordered. */
export type NewOrder = {
  payeeAccountNo: string | undefined;
  /** What the payee gets, as it came with the fee. */
  amount: ServerAmount;
  currency: string;
  /** The document that supports it; empty where none is needed, as the notes are. */
  certificationDocUrl: string;
  notes: string;
  customerRemark: string;
  businessDesc: string;
};

const newOrder = record({ uniteOrderNo: required(text) });

/** Gives the number of the order, which is still to be paid. */
export async function orderTransfer(post: Post, order: NewOrder): Promise<string> {
  const answer = await post(`${PAYMENT}/createOrder/v2`, order).then(answerOf(newOrder));
  return answer.uniteOrderNo;
}

const transferCode = record({ ...sentCode, displayCustomerMobileNo: text });

/** Has the code sent that pays an order. */
export async function sendTransferCode(
  post: Post,
  uniteOrderNo: string,
  { cardNo, cardName, customerCardInfoId }: CreditCardRecord,
): Promise<OtpSession> {
  const { displayCustomerMobileNo = '', ...session } = await post(`${PAYMENT}/sendSms/v2`, {
    uniteOrderNo,
    payerAccountNo: cardNo,
    payerAccountName: cardName,
    customerCardInfoId,
  }).then(answerOf(transferCode));
  return { ...session, phoneNum: displayCustomerMobileNo };
}

type OrderPayment = {
  uniteOrderNo: string;
  cvv2: string;
  /** "YYMM" */
  cardValidDate: string;
  customerCardInfoId: number;
  /** The code of the text message. */
  otp: string;
};

/** It is paid when this resolves, whatever the answer holds. */
export function payOrder(post: Post, payment: OrderPayment): Promise<unknown> {
  return post(`${PAYMENT}/orderPayment/v2`, payment);
}

/** 1 submitted, 2 approved; the others have no name. */
const status = number;

const fundraApplicationRecord = record({
  applyNo: required(text),
  title: text,
  cardNo: text,
  /** In Singapore dollars. */
  applyCash: amount,
  /** In months. */
  stageCount: number,
  applyTime: text,
  status,
});

export type FundraApplicationRecord = Read<typeof fundraApplicationRecord>;

const loanApplicationPage = record({
  cashRecords: listOf((item) => item ?? null),
  total: number,
});

/** Pages are numbered from 1. */
export async function fetchApplications(
  post: Post,
  pageNum: number,
  pageSize: number,
): Promise<PagedListPage<FundraApplicationRecord>> {
  const path = `${LOANS}/transaction/record`;
  const page = await post(path, { pageNum, pageSize }).then(answerOf(loanApplicationPage));
  const records = listOf(fundraApplicationRecord)(page.cashRecords);
  return { records, total: page.total, received: page.cashRecords.length };
}

const fundraApplicationDetail = record({
  status,
  cardInfo: record({ cardIcon: text, cardName: text, cardNo: text }),
  loanCash: amount,
  /** Of all its amounts; Singapore dollars when empty. */
  currency: text,
  stageCount: number,
  applyTime: text,
  /** In percent a year. */
  rate: number,
  firstRefund: amount,
  monthRefund: amount,
  totalRefund: amount,
  /** Charged once. */
  serviceCash: amount,
  payeeAccountInfo: record({ userName: text, bankName: text, bankNo: text }),
});

export type FundraApplicationDetail = Read<typeof fundraApplicationDetail>;

export function fetchApplication(post: Post, applyNo: string): Promise<FundraApplicationDetail> {
  return post(`${LOANS}/transaction/recordDetail`, { applyNo }).then(
    dataOf(fundraApplicationDetail),
  );
}
