import { isAgreedTruthy, SIGNUP_SCENE_APP } from '@/engine/configuration/applicationChannel';
import type { ResponseEnvelope } from '@/engine/http/envelopes';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { onLoginEnded } from '@/engine/session/loginEnd';
import { accountPhone } from './accountPhone';
import {
  type AgreementInfo,
  clearAgreementList,
  fetchAgreementList,
  isOneOfTypes,
  REGISTER_AGREEMENT_TYPES,
} from './agreementList';
import { readFailure, retryOnce } from './attempts';

const AGREEMENT_PETRANE_CONSENT = '/velk-apply-online/card/apply/agreement/petrane/consent';

/** The server's proof of which version of an agreement an account was shown or agreed to. */
export type ConsentRecord = {
  agreementId: string;
  agreementType: string;
  agreementVersion: string;
  channel: string;
  areaCode: string;
  mobileNo: string;
  signupScene?: string;
  action?: 'view' | 'confirm';
  agreed?: boolean;
  segmentType?: string;
  channelApplyNo?: string;
  productCode?: string;
};

type ListedAgreement = Pick<AgreementInfo, 'agreementId' | 'agreementType' | 'agreementVersion'>;

export type AgreementReference = Required<ListedAgreement>;

/** What the consent records of one list have in common. */
export type ConsentBase = Omit<ConsentRecord, keyof AgreementReference | 'action' | 'agreed'>;

/** Null when the same record was posted before. */
export type ConsentOutcome = { ok: true } | { ok: false; err: unknown } | null;

export type ConsentAnswer = {
  code: number;
  msg: string;
  data: unknown;
};

const REQUIRED_FIELDS = [
  'agreementType',
  'agreementVersion',
  'agreementId',
  'channel',
  'areaCode',
  'mobileNo',
] as const;

const OPTIONAL_FIELDS = ['segmentType', 'channelApplyNo', 'productCode'] as const;

/** Keys of the consents that are posted or on their way. */
const postedConsents = new Set<string>();

/** Forgets what belongs to a login: the list of agreements and the consents posted. */
export function clearAgreementConsentCaches(): void {
  clearAgreementList();
  postedConsents.clear();
}

onLoginEnded(clearAgreementConsentCaches);

/** Posts a consent for every agreement of a list, each once per version and phone. */
export function postConsents(
  list: AgreementInfo[],
  base: ConsentBase,
  agreedInput: unknown,
): Promise<ConsentOutcome[]> {
  return Promise.all(
    list.map((agreement) =>
      postOneConsent({ ...base, ...referTo(agreement), agreed: agreedFor(agreement, agreedInput) }),
    ),
  );
}

async function postOneConsent(record: ConsentRecord): Promise<ConsentOutcome> {
  const key = consentKey(record);
  if (postedConsents.has(key)) return null;
  warnOfMissingFields('必填字段为空,仍尝试提交', record);
  postedConsents.add(key);
  const { agreementType, channelApplyNo } = record;
  try {
    await retryOnce(() => postRecord(record), `留痕 ${agreementType}`);
    return { ok: true };
  } catch (err) {
    postedConsents.delete(key);
    console.error('[agreementConsent] 留痕失败(不阻断)', { agreementType, channelApplyNo }, err);
    return { ok: false, err };
  }
}

/** Posts a record that a web page or a partner's screen made, and hands back the server's answer. */
export async function postSingleConsent(record: ConsentRecord): Promise<ConsentAnswer> {
  const { agreementType } = record;
  warnOfMissingFields('桥版必填字段为空,仍尝试提交', record);
  try {
    const answer = await retryOnce(() => postRecord(record), `留痕 ${agreementType}(bridge)`);
    return { code: 0, msg: answer.data.msg ?? '', data: answer.data.data ?? null };
  } catch (failure) {
    console.error('[agreementConsent] 桥版留痕失败(已返给 H5)', { agreementType }, failure);
    const { code, msg, data } = readFailure(failure);
    return {
      code: typeof code === 'number' ? code : -1,
      msg: typeof msg === 'string' ? msg : '',
      data: data ?? null,
    };
  }
}

/** Records what a new customer agreed to by signing up. */
export async function submitRegisterAgreementConsent(): Promise<
  { item: AgreementInfo; outcome: ConsentOutcome }[]
> {
  const list = await fetchAgreementList(REGISTER_AGREEMENT_TYPES);
  if (list.length === 0) {
    console.error('[agreementConsent] 注册:协议列表为空,跳过留痕');
    return [];
  }
  const outcomes = await postConsents(list, accountConsentBase(), true);
  return list.map((item, index) => ({ item, outcome: outcomes[index] ?? null }));
}

/** Records the agreement to a new version. Rejects, so that the caller can show why it failed. */
export async function submitAgreementUpdateConsent(agreement: AgreementReference): Promise<void> {
  const body = agreementUpdateBody(agreement, 'confirm');
  warnOfMissingFields('协议更新留痕:必填字段为空,仍尝试提交', body);
  await postRecord(body);
}

/** Records that a new version was shown. */
export async function reportAgreementViewed(agreement: AgreementReference): Promise<void> {
  try {
    await postRecord(agreementUpdateBody(agreement, 'view'));
  } catch (failure) {
    console.error('[agreementConsent] 协议展示上报失败(不阻断)', failure);
  }
}

function agreementUpdateBody(
  agreement: AgreementReference,
  action: 'view' | 'confirm',
): ConsentRecord {
  const body = { ...accountConsentBase(), ...referTo(agreement), action };
  return action === 'confirm' ? { ...body, agreed: true } : body;
}

function accountConsentBase(): ConsentBase {
  return { signupScene: SIGNUP_SCENE_APP, channel: 'app', ...accountPhone() };
}

function referTo({ agreementId, agreementType, agreementVersion = '' }: ListedAgreement) {
  return { agreementId, agreementType, agreementVersion };
}

/** Every agreement counts as agreed to, except the fleet-card one, which the applicant may decline. */
function agreedFor(agreement: AgreementInfo, input: unknown): boolean {
  return !isOneOfTypes(agreement, ['QFC']) || isAgreedTruthy(input);
}

function consentKey({ agreementId, agreementVersion, mobileNo, action }: ConsentRecord): string {
  return [agreementId, agreementVersion, mobileNo, action ?? 'confirm'].join('|');
}

function postRecord(record: ConsentRecord) {
  return velkHttpClient.post<ResponseEnvelope>(
    AGREEMENT_PETRANE_CONSENT,
    dropEmptyOptionals(record),
  );
}

function dropEmptyOptionals(record: ConsentRecord): ConsentRecord {
  const body = { ...record };
  for (const field of OPTIONAL_FIELDS) {
    if (isBlank(body[field])) delete body[field];
  }
  return body;
}

function missingRequired(record: ConsentRecord): string[] {
  return REQUIRED_FIELDS.filter((field) => isBlank(record[field]));
}

function warnOfMissingFields(message: string, record: ConsentRecord): void {
  const missing = missingRequired(record);
  if (missing.length === 0) return;
  console.warn(`[agreementConsent] ${message}`, { agreementType: record.agreementType, missing });
}

/** Records of web pages may hold anything. */
function isBlank(value: unknown): boolean {
  return String(value ?? '').trim() === '';
}
