import type { ResponseEnvelope } from '@/engine/http/envelopes';
import { listOf, type Read, record, text, withDefault } from '@/engine/http/readers';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { onLoginEnded } from '@/engine/session/loginEnd';
import { raceWithTimeout, retryOnce } from './attempts';

const agreementInfo = record({
  agreementId: withDefault(text, ''),
  /** Compared in upper case. */
  agreementType: withDefault(text, ''),
  agreementVersion: text,
  policyUrl: text,
  termsPolicyUrl: text,
  agreementNameCn: text,
  agreementNameEn: text,
  content: text,
});

export type AgreementInfo = Read<typeof agreementInfo>;

export type AgreementUrls = {
  termsUrl?: string;
  privacyUrl?: string;
};

const AGREEMENT_PRIVACY_LIST = '/velk-apply-online/agreement/privacy/list';

/** The types of the agreements that a new customer consents to. */
export const REGISTER_AGREEMENT_TYPES = 'PRIVACY';

type ListRequest = { key: string; promise: Promise<AgreementInfo[]>; isPending: boolean };

let cachedList: ListRequest | undefined;

/** Splits a comma-separated text, which may come from a web page, into upper-case types, each once. */
export function parseAgreementTypes(text: string | undefined): string[] {
  const types = String(text ?? '')
    .split(',')
    .map((type) => type.trim().toUpperCase());
  return [...new Set(types)].filter((type) => type !== '');
}

export function isOneOfTypes({ agreementType }: AgreementInfo, types: string[]): boolean {
  return types.includes(agreementType.toUpperCase());
}

/**
 * The current agreements of the given types. Never rejects: without an answer the list is empty.
 * The last list is kept, so callers of the same types share one request. A refresh, too, takes what
 * is on its way already.
 */
export function fetchAgreementList(
  types: string | undefined,
  { refresh = false } = {},
): Promise<AgreementInfo[]> {
  const agreementTypes = parseAgreementTypes(types);
  const key = agreementTypes.join(',');
  if (key === '') return Promise.resolve([]);
  if (cachedList?.key === key && (cachedList.isPending || !refresh)) return cachedList.promise;

  const request = { key, promise: queryAgreementList(agreementTypes), isPending: true };
  cachedList = request;
  request.promise.then((list) => {
    request.isPending = false;
    if (list.length === 0 && cachedList === request) clearAgreementList();
  });
  return request.promise;
}

async function queryAgreementList(agreementTypes: string[]): Promise<AgreementInfo[]> {
  try {
    const answer = await retryOnce(
      () => velkHttpClient.post<ResponseEnvelope>(AGREEMENT_PRIVACY_LIST, { agreementTypes }),
      '查询协议列表',
    );
    return listOf(agreementInfo)(answer.data.data);
  } catch (failure) {
    console.error('[agreementConsent] 协议列表查询失败', failure);
    return [];
  }
}

export function clearAgreementList(): void {
  cachedList = undefined;
}

onLoginEnded(clearAgreementList);

/** The addresses of the newest terms and privacy pages, as far as they are known soon enough. */
export async function refreshRegisterAgreementUrls(): Promise<AgreementUrls> {
  const list = await raceWithTimeout(
    fetchAgreementList(REGISTER_AGREEMENT_TYPES, { refresh: true }),
    '[agreementConsent] 协议链接刷新超时,本次沿用已有 URL',
  );
  return pickAgreementUrls(list ?? []);
}

export function pickAgreementUrls(list: AgreementInfo[]): AgreementUrls {
  return {
    termsUrl: list.find((agreement) => agreement.termsPolicyUrl)?.termsPolicyUrl,
    privacyUrl: list.find((agreement) => agreement.policyUrl)?.policyUrl,
  };
}

/** The fuel partner's fleet-card agreement. */
export function pickPetraneAgreement(list: AgreementInfo[]): AgreementInfo | undefined {
  return list.find((agreement) => isOneOfTypes(agreement, ['QFC']));
}
