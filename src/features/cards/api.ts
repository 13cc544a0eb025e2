import {
  answerOf,
  answerOrNothing,
  flag,
  listAnswerOf,
  listOf,
  number,
  type Read,
  record,
  required,
  text,
  withDefault,
} from '@/engine/http/readers';
import { amount } from '@/engine/http/wireAmounts';
import {
  type ServerCardRecord,
  type StatementPeriodRecord,
  serverCardRecord,
  statementPeriod,
  statementTransaction,
} from '@/engine/store/records/cardRecords';
import { buildSettings } from '@/platform/buildSettings';
import { sentCode } from '@/services/requests/otpExchange';
import { type CheckCredentials, readCredentials } from '@/services/requests/phoneCheck';
import type { Post } from '@/services/requests/post';
import { type InstalmentCandidate, instalmentCandidate } from './offers/instalmentCandidate';

const CARD = '/velk-service-user/customer/card';

/** A card that may be in no list; nothing when the customer has no such card. */
export function fetchCard(
  post: Post,
  customerCardInfoId: number,
): Promise<ServerCardRecord | undefined> {
  const path = `${CARD}/collect/queryCardBasicInfo`;
  return post(path, { customerCardInfoId }).then(answerOrNothing(serverCardRecord));
}

/** Takes back what the customer froze; the server checks the code itself. */
export function unblockCard(post: Post, cardNo: string, otp: string, otpSessionId: string) {
  return post(`${CARD}/block/undo`, { cardNo, otp, otpSessionId });
}

const physicalCardFee = record({ toPhysicalFee: amount });

/** What a physical card costs, where the server tells. */
export async function fetchPhysicalCardFee(post: Post, cardNo: string) {
  const answer = await post(`${CARD}/physical/fee`, { cardNo }).then(answerOf(physicalCardFee));
  return answer.toPhysicalFee;
}

/** The newest first. */
export function fetchStatementPeriods(
  post: Post,
  customerCardInfoId: number,
): Promise<StatementPeriodRecord[]> {
  const path = `${CARD}/credit/bill/queryListBy24Period`;
  return post(path, { customerCardInfoId }).then(listAnswerOf(statementPeriod));
}

/** What the codes that protect a card's details are for. */
const TO_SEE_DETAILS = { verificationType: 'QUERY_CVV' } as const;

const detailsCode = record({ ...sentCode, sessionId: required(text) });

/** Sends a code to the customer's phone, without which no card's details are shown. */
export function sendDetailsCode(post: Post): Promise<Read<typeof detailsCode>> {
  const path = '/velk-service-user/customer/sms/sendOtp';
  return post(path, TO_SEE_DETAILS).then(answerOf(detailsCode));
}

/** Nothing when the server gave no proof, without which it shows nothing. */
export function verifyDetailsCode(
  post: Post,
  sessionId: string | undefined,
  otpCode: string,
): Promise<CheckCredentials | undefined> {
  const path = '/velk-service-user/customer/sms/verifyOtp';
  return post(path, { sessionId, otpCode, ...TO_SEE_DETAILS }).then(readCredentials);
}

const revealedCardInfo = record({
  /** The whole number. */
  cardNo: required(text),
  /** "MM/YY". */
  displayExpireDate: text,
  displayCvv: text,
});

export type RevealedCardInfo = Read<typeof revealedCardInfo>;

export function fetchCardDetails(
  post: Post,
  card: { cardNumber?: string; customerCardInfoId?: number },
  checkCredentials: CheckCredentials,
): Promise<RevealedCardInfo> {
  return post(`${CARD}/collect/viewCardInfoCvv2`, {
    ...card,
    ...TO_SEE_DETAILS,
    checkCredentials,
  }).then(answerOf(revealedCardInfo));
}

const transactionPage = record({
  data: required(listOf(statementTransaction)),
  pageInfo: required(record({ pages: number })),
  /** Its date is the day on which the running period began. */
  extraInfo: record({ statementDate: text }),
});

export type TransactionPage = Read<typeof transactionPage>;

/** Pages are numbered from 1. */
export type PageRequest = { pageNum: number; pageSize: number };

/** What a card's next statement will show. */
export function fetchUnbilledTransactions(
  post: Post,
  customerCardInfoId: number,
  page: PageRequest,
): Promise<TransactionPage> {
  const path = `${CARD}/credit/unbill/queryDetailListByPager`;
  return post(path, { customerCardInfoId, ...page }).then(answerOf(transactionPage));
}

export function fetchBilledTransactions(
  post: Post,
  { customerCreditCardBillInfoId }: StatementPeriodRecord,
  page: PageRequest,
): Promise<TransactionPage> {
  const path = `${CARD}/credit/bill/queryDetailListByPager`;
  return post(path, { customerCreditCardBillInfoId, ...page }).then(answerOf(transactionPage));
}

/** Gives the address of the PDF file; '' when there is none. */
export function fetchStatementFile(
  post: Post,
  { customerCreditCardBillInfoId, statementId }: StatementPeriodRecord,
  cardProductNo: string | undefined,
): Promise<string> {
  const body = { customerCreditCardBillInfoId, statementId, cardProductNo };
  return post(`${CARD}/credit/download/bill`, body).then((address) => text(address) ?? '');
}

/** Fails when the payment can't be turned into instalments. */
export async function checkInstalment(
  post: Post,
  cardNo: string,
  postedTransactionId: string | number | undefined,
): Promise<InstalmentCandidate | undefined> {
  const path = '/velk-service-user/bill/installment/single/checkAndList';
  const candidates = await post(path, { cardNo, postedTransactionId }).then(
    answerOf(listOf(instalmentCandidate)),
  );
  return candidates[0];
}

const settlement = { settled: flag, postDate: text, paymentDate: text };

const loanPlan = record({
  fee: record({ ...settlement, amount }),
  termPlans: listOf(record({ ...settlement, term: number, termAmount: amount, feeAmount: amount })),
  totalTerm: number,
});

export type FundraInstalmentHistory = Read<typeof loanPlan>;

/** How far a loan is repaid. */
export function fetchLoanPlan(post: Post, orderId: string): Promise<FundraInstalmentHistory> {
  const path = '/velk-service-transaction/fundra/private/v1/history/billChildList';
  return post(path, { orderId }).then(answerOf(loanPlan));
}

const solvaneService = record({
  title: withDefault(text, ''),
  introduce: withDefault(text, ''),
  iconUrl: text,
  /** For a browser inside the application. */
  h5LinkBrowser: text,
  /** For the application's own page of web pages. */
  h5Link: text,
  /** For whatever application it belongs to. */
  androidLink: text,
  telNo: text,
});

export type SolvaneService = Read<typeof solvaneService>;

/** What comes with the premium card. */
export async function fetchSolvaneServices(post: Post): Promise<SolvaneService[]> {
  const path = '/velk-service-user/elitecard/service/applist/page';
  const { records } = await post(path, { productCode: buildSettings.solvaneProductCode }).then(
    answerOf(record({ records: listOf(solvaneService) })),
  );
  return records;
}

/** The card's number as the server encrypts it for partners; '' when there is none. */
export async function cardNoToEncrypt(post: Post, cardNo: string): Promise<string> {
  if (!cardNo) return '';
  return text(await post(`${CARD}/collect/querySecurityCardNumber`, { cardNo })) ?? '';
}
