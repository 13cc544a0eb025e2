import {
  answerOf,
  listOf,
  mark,
  number,
  oneOf,
  type Read,
  type Reader,
  record,
  required,
  text,
  textOrNumber,
} from '@/engine/http/readers';
import { amount } from '@/engine/http/wireAmounts';
import { candidateFields } from '@/features/cards/offers/instalmentCandidate';
import type { OtpSession } from '@/services/requests/otpExchange';
import { type PagedListPage, pageOf } from '@/services/requests/pagedList';
import type { Post, RequestBody } from '@/services/requests/post';

const BILL = '/velk-service-user/bill/installment';
const ORDERS = '/velk-service-user/installment/standard';

export const PAGE_SIZE = 10;

/** One of the terms on offer. Its figures and marks go back to the server as they came. */
const instalmentTermOption = record({
  productCode: required(textOrNumber),
  /** Number of monthly instalments. */
  term: textOrNumber,
  /** In percent. */
  feeRate: textOrNumber,
  /** Counts only when it is lower than the standard rate. */
  discountFeeRate: textOrNumber,
  feeFlag: mark,
  offerTagEn: text,
  offerTagZh: text,
  defaultSelected: mark,
  /** These two are a statement's; those of a single transaction stand in the offer. */
  installAmount: amount,
  accountManagementId: text,
  transDate: text,
  paymentDate: text,
  /** The first instalment: of a statement and, under another name, of a single transaction. */
  payableAmount: amount,
  firstTermAmount: amount,
  firstFee: amount,
  firstRepay: amount,
});

export type InstalmentTermOption = Read<typeof instalmentTermOption>;

const instalmentOffer = record({
  /** What is split. */
  installAmount: amount,
  installCcy: text,
  accountManagementId: text,
  tradingList: listOf(instalmentTermOption),
  /** Of the statement as a whole. */
  billAmount: amount,
  paymentDate: text,
  mobile: text,
});

export type InstalmentOffer = Read<typeof instalmentOffer>;

/** What the card's last statement may be split into. */
export function searchBillOffer(post: Post, cardNo: string): Promise<InstalmentOffer> {
  return post(`${BILL}/search`, { cardNo }).then(answerOf(instalmentOffer));
}

/** Fails when none of the card's transactions can be split. */
export function checkSingleOffer(post: Post, cardNo: string): Promise<unknown> {
  return post(`${BILL}/single/search`, { cardNo });
}

export function fetchSingleOffer(post: Post, body: RequestBody): Promise<InstalmentOffer> {
  return post(`${BILL}/single/trialDetail`, body).then(answerOf(instalmentOffer));
}

const termTrialResult = record({
  /** The processing fee before any discount. */
  disposableFee: amount,
  paymentDate: text,
});

export type TermTrialResult = Read<typeof termTrialResult>;

export function tryTerm(post: Post, body: RequestBody): Promise<TermTrialResult> {
  return post(`${BILL}/single/termTrial`, body).then(answerOf(termTrialResult));
}

const repaymentPlanRow = record({
  term: textOrNumber,
  termPostDate: text,
  /** Principal and fee together. */
  payableAmount: amount,
  termAmount: amount,
  feeAmount: amount,
});

export type RepaymentPlanRow = Read<typeof repaymentPlanRow>;

export function tryPlan(post: Post, body: RequestBody): Promise<RepaymentPlanRow[]> {
  return post(`${BILL}/trial`, body).then(answerOf(listOf(repaymentPlanRow)));
}

const sentInstalmentCode = record({
  otpChars: text,
  /** The country's code, a blank, and the masked number. */
  displayMobileNo: text,
  resendIntervalSeconds: number,
});

export async function sendInstalmentCode(
  post: Post,
  cardNo: string,
  mobile: string | undefined,
): Promise<OtpSession> {
  const sent = await post(`${BILL}/sendOtp`, { cardNo, mobile }).then(answerOf(sentInstalmentCode));
  const [phoneCode, phoneNum] = sent.displayMobileNo?.split(' ') ?? [];
  const { otpChars: otpPrefix, resendIntervalSeconds } = sent;
  return { otpPrefix, phoneCode, phoneNum, resendIntervalSeconds };
}

const instalmentApplyResult = record({ installmentAmount: amount, applyDateTime: text });

export type InstalmentApplyResult = Read<typeof instalmentApplyResult>;

export function applyForBill(post: Post, body: RequestBody): Promise<InstalmentApplyResult> {
  return post(`${BILL}/submit`, body).then(answerOf(instalmentApplyResult));
}

export function applyForSingle(post: Post, body: RequestBody): Promise<InstalmentApplyResult> {
  return post(`${BILL}/single/submit`, body).then(answerOf(instalmentApplyResult));
}

/** Pages that tell how many of them there are. One without transactions is empty. */
function countedPageOf<Item>(readItem: Reader<Item>) {
  const readPage = answerOf(pageOf(readItem));
  const readCount = answerOf(record({ pages: number }));
  return (answer: unknown): PagedListPage<Exclude<Item, undefined>> => {
    const { pages } = readCount(answer);
    const page = readPage(answer);
    // An empty page is the last one, whatever else is told.
    const total = page.received === 0 ? 0 : pages && pages * PAGE_SIZE;
    return { ...page, total };
  };
}

const instalmentCandidate = record({
  ...candidateFields,
  originTransactionId: required(textOrNumber),
  merchantName: text,
  transactionDesc: text,
  postFlag: oneOf('1', '2'),
});

/** A transaction that may be split. */
export type InstalmentCandidate = Read<typeof instalmentCandidate>;

const candidatePage = countedPageOf(instalmentCandidate);

/** Pages are numbered from 1. */
export function fetchCandidates(post: Post, cardNo: string, current: number) {
  return post(`${BILL}/single/list`, { cardNo, current, size: PAGE_SIZE }).then(candidatePage);
}

const instalmentRecord = record({
  orderId: required(textOrNumber),
  installType: text,
  installTerm: textOrNumber,
  cardNumber: text,
  installAmount: amount,
  installTotalFee: amount,
  status: oneOf('1', '2', '3', '4'),
  applyDateTime: text,
});

export type InstalmentRecord = Read<typeof instalmentRecord>;

const recordPage = countedPageOf(instalmentRecord);

/** Ongoing, fully repaid, cancelled. */
export type ProcessStage = 0 | 1 | 2;

export function fetchRecords(
  post: Post,
  cardNo: string,
  processStage: ProcessStage,
  current: number,
) {
  const body = { size: PAGE_SIZE, current, cardNo, processStage };
  return post(`${ORDERS}/recordDetail`, body).then(recordPage);
}

const instalmentOrder = record({
  installType: text,
  installmentAmount: required(amount),
  createTime: text,
  totalFeeAmount: amount,
  term: textOrNumber,
  displayCardNumber: text,
  /** "Y" once the fee is settled. */
  firstTermStatus: text,
  firstPostDate: text,
  installPlanDTOS: listOf(
    record({ term: textOrNumber, termStatus: text, termPostDate: text, termAmount: amount }),
  ),
});

export type InstalmentOrder = Read<typeof instalmentOrder>;

export function fetchOrder(
  post: Post,
  orderId: string | number | undefined,
): Promise<InstalmentOrder> {
  return post(`${ORDERS}/installmentOrder`, { orderId }).then(answerOf(instalmentOrder));
}
