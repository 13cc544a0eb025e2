import {
  answerOf,
  listAnswerOf,
  listOf,
  number,
  openRecord,
  record,
  required,
  text,
} from '@/engine/http/readers';
import type { ApplicationRecord, AppliedProduct } from '@/engine/store/records/applicationRecords';
import type { ApplicationType } from '@/engine/store/slices/cardApplyProcessSlice';
import {
  type CardVerdict,
  isRefused,
  verdictsToShow,
} from '@/features/application-documents/offers/cardVerdicts';
import type { OtpSession } from '@/services/requests/otpExchange';
import { sentCode } from '@/services/requests/otpExchange';
import type { Post, RequestBody } from '@/services/requests/post';

const APPLY = '/velk-apply-online/card/apply';

const numbered = record({ channelApplyNo: text });
const withCards = record({ cardAndProductList: listOf(record({ channelCreditCardId: text })) });

export type SavedStep = {
  /** The first step opens the application and tells its number; it is open before after a check. */
  channelApplyNo: string | undefined;
  /** What the server says of all cards, if it refuses one that was chosen. Then the step isn't done. */
  verdicts: CardVerdict[];
};

/**
 * Saves a step of an application. Each flow has a path of its own. Without any number the application
 * could never be handed in, so that is a failure, unless cards are refused first.
 */
export async function saveStep(post: Post, path: string, body: RequestBody): Promise<SavedStep> {
  const answer = await post(path, body);
  const channelApplyNo = numbered(answer)?.channelApplyNo || numbered(body)?.channelApplyNo;
  const verdicts = verdictsOn(withCards(body)?.cardAndProductList ?? [], answer);
  if (!channelApplyNo && verdicts.length === 0) throw new Error('The application has no number');
  return { channelApplyNo, verdicts };
}

/** The server may name a refused card again that the applicant has given up since. */
function verdictsOn(chosen: { channelCreditCardId?: string }[], answer: unknown): CardVerdict[] {
  const verdicts = verdictsToShow(answer);
  const isRefusedNow = (verdict: CardVerdict) =>
    isRefused(verdict) &&
    chosen.some((card) => card.channelCreditCardId === String(verdict.channelCreditCardId));
  return verdicts.some(isRefusedNow) ? verdicts : [];
}

/** Hands an application in. Nothing is told but that it arrived. */
export async function submitApplication(post: Post, body: RequestBody): Promise<void> {
  await post(`${APPLY}/login/sumbitApplication/v5`, body);
}

const handedIn = listAnswerOf(record({ channelApplyNo: required(text) }));

/** The numbers of the applications that have arrived: the server lists none that is being filled in. */
export async function fetchHandedIn(post: Post): Promise<string[]> {
  const applications = await post(`${APPLY}/login/queryUserApplications`).then(handedIn);
  return applications.map(({ channelApplyNo }) => channelApplyNo);
}

/** The number of the latest application of this kind that was left unfinished, if there is one. */
export async function queryLatestApplication(
  post: Post,
  applicationType: ApplicationType,
): Promise<string | undefined> {
  const path = `${APPLY}/login/queryLastestApplication`;
  const latest = await post(path, { applicationType }).then(
    answerOf(record({ channelApplyNo: text })),
  );
  return latest.channelApplyNo;
}

export type ApplicationQuery = {
  channelApplyNo: string;
  /** Empty but for applications that the register has filled in. */
  myinfoApplyNo: string;
  applicationType: ApplicationType;
  cardAndProductList: readonly Partial<AppliedProduct>[];
};

/** What the fields of a form show as text. */
const savedApplication = openRecord({
  custName: text,
  icNumber: text,
  passport: text,
  homeCountryIdNumber: text,
  email: text,
  mobile: text,
  preNameOnCard: text,
});

/** An application as the server keeps it; nothing when it has none. */
export async function queryApplication(
  post: Post,
  query: ApplicationQuery,
  isLoggedIn: boolean,
): Promise<ApplicationRecord | undefined> {
  const path = `${APPLY}/${isLoggedIn ? 'login/' : ''}queryApplicationbyStep/v4`;
  const saved = await post(path, query).then(answerOf(savedApplication));
  return Object.keys(saved).length > 0 ? saved : undefined;
}

const codeSent = record({ ...sentCode, phoneNum: text, phoneCode: text });

/** Sends a code to the number of an application: area code, a blank, number. */
export function sendApplyOtp(post: Post, mobileNo: string): Promise<OtpSession> {
  return post(`${APPLY}/sendApplyOtp`, { mobileNo }).then(answerOf(codeSent));
}

/** The same for the flows that begin with data, which the message names. */
export function sendTaggedOtp(
  post: Post,
  mobileNo: string,
  otpTag: 'ECM' | 'MYINFO',
): Promise<OtpSession> {
  return post(`${APPLY}/utils/sendOTP`, { mobileNo, otpTag }).then(answerOf(codeSent));
}

const limitRange = record({
  /** In cents, like the highest. */
  preCreditLimitMin: required(number),
  preCreditLimitMax: required(number),
  preCreditLimitStep: number,
});

/** Between which limits an applicant may choose, for products that don't say so themselves. */
export function fetchLimitRange(post: Post) {
  return post(`${APPLY}/preCreditLimit/range`).then(answerOf(limitRange));
}
