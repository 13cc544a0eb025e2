import { accountPhone } from '@/engine/agreements/accountPhone';
import { applyChannel } from '@/engine/configuration/applicationChannel';
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import {
  answerOf,
  flag,
  listOf,
  type Read,
  record,
  required,
  text,
  withDefault,
} from '@/engine/http/readers';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { RequestBody } from '@/services/requests/post';
import { postQuietly } from '@/services/requests/postQuietly';

/** The campaign that offers selected cardholders the Kestra card in addition to theirs. */
export const KESTRA_ACTIVITY_CODE = 'KESTRA_ADDON_INVITE';

const SEGMENT_TYPE = 'DRIVER';
const SIGNUP_SCENE = 'AOS';

const PATH = {
  query: '/velk-service-marketing/home-activity/private/v1/query',
  event: '/velk-service-marketing/home-activity/private/v1/event',
  detail: '/velk-apply-online/kestra-invite/private/v1/detail',
  submit: '/velk-apply-online/kestra-invite/private/v1/submit',
  consent: '/velk-apply-online/agreement/private/v1/submit-consent',
} as const;

/** 'qfc' is the partner's fleet-card agreement. */
export type KestraAgreementKind = 'qfc' | 'user' | 'other';

/** One version of an agreement that applying agrees to. */
export type KestraInviteAgreement = {
  kind: KestraAgreementKind;
  agreementId: string;
  agreementType: string;
  agreementVersion: string;
  required: boolean;
  nameCn?: string;
  nameEn?: string;
  /** The terms as plain text. */
  content?: string;
  /** The page with the terms. */
  termsUrl?: string;
};

export type KestraInviteDetail = {
  activityCode: string;
  batchId: string;
  cardType: typeof SEGMENT_TYPE;
  productCode: string;
  popup: { title: string; benefit: string; ctaText: string; imageUrl?: string };
  agreements: KestraInviteAgreement[];
  /** Made up by this build: nothing of it reaches the server. */
  isMock?: true;
};

export type KestraActivity = Read<typeof activity>;
export type KestraApplication = Read<typeof application>;

/** An empty text counts as none. */
const filledText = (value: unknown) => text(value) || undefined;

const activity = record({ activityCode: required(text), batchId: required(filledText) });
const activities = record({ hit: required(flag), activities: listOf(activity) });

const agreement = record({
  agreementId: required(filledText),
  agreementType: required(filledText),
  agreementVersion: required(filledText),
  required: withDefault(flag, true),
  agreementName: filledText,
  agreementNameCn: filledText,
  agreementNameEn: filledText,
  content: filledText,
  url: filledText,
  termsPolicyUrl: filledText,
  policyUrl: filledText,
});

const detail = record({
  activityCode: filledText,
  batchId: filledText,
  productCode: withDefault(text, ''),
  popup: record({
    title: withDefault(text, ''),
    benefit: withDefault(text, ''),
    ctaText: withDefault(text, ''),
    imageUrl: filledText,
  }),
  agreements: listOf(agreement),
});

const application = record({ channelApplyNo: required(filledText), applyTime: text });

async function findKestraActivity(): Promise<KestraActivity | null> {
  const answer = await ask(PATH.query, {}).then(answerOf(activities));
  const found = answer.activities.find((one) => one.activityCode === KESTRA_ACTIVITY_CODE);
  return (answer.hit && found) || null;
}

/** Whether the customer has applied: the campaign then invites them no more. Fails without an answer. */
export const hasAppliedForKestra = async () => (await findKestraActivity()) === null;

/** The campaign that the signed-in customer is in; null without one. Never fails. */
export async function queryKestraActivity(): Promise<KestraActivity | null> {
  try {
    return await findKestraActivity();
  } catch (failure) {
    console.warn('[KestraInvite] ② query 失败', failure);
    return null;
  }
}

/** What the invitation says and asks to agree to; null when there is none. Never fails. */
export async function fetchKestraInviteDetail(batchId: string): Promise<KestraInviteDetail | null> {
  try {
    const answer = await ask(PATH.detail, campaign(batchId)).then(answerOf(detail));
    if (!answer.popup) return null;
    return {
      activityCode: answer.activityCode ?? KESTRA_ACTIVITY_CODE,
      batchId: answer.batchId ?? batchId,
      cardType: SEGMENT_TYPE,
      productCode: answer.productCode,
      popup: answer.popup,
      agreements: answer.agreements.map(toAgreement),
    };
  } catch (failure) {
    console.warn('[KestraInvite] ③ detail 失败', failure);
    return null;
  }
}

/** Tells the campaign what became of the invitation, without anyone waiting for it. */
export function reportKestraEvent(batchId: string, action: 'EXPOSE' | 'CLOSE'): void {
  postQuietly(PATH.event, { ...campaign(batchId), action }).catch((failure) => {
    console.warn('[KestraInvite] ④ event 失败', { action }, failure);
  });
}

/** Applies for the card. */
export async function submitKestraInvite(batchId: string): Promise<KestraApplication> {
  try {
    const answer = await forSameCustomer(postQuietly(PATH.submit, campaign(batchId)));
    return answerOf(application)(answer);
  } catch (failure) {
    console.warn('[KestraInvite] ⑤ submit 失败', failure);
    throw failure;
  }
}

/**
 * Records that the customer agrees to all of these. Resolves with whether that stands, without which
 * nothing may be applied for. Never fails.
 */
export async function confirmKestraInviteConsent(
  agreements: readonly KestraInviteAgreement[],
  productCode: string,
): Promise<boolean> {
  if (agreements.length === 0) return false;
  const consent = {
    signupScene: SIGNUP_SCENE,
    channel: applyChannel(false),
    productCode,
    segmentType: SEGMENT_TYPE,
    ...accountPhone(),
    agreements: agreements.map(({ agreementId, agreementType, agreementVersion }) => ({
      agreementId,
      agreementType,
      agreementVersion,
      agreed: true,
    })),
  };
  try {
    await forSameCustomer(postQuietly(PATH.consent, consent));
    return true;
  } catch (failure) {
    const { code }: { code?: unknown } = Object(failure);
    if (typeof code === 'number') {
      console.error('[KestraInvite] ⑦ 批量留痕失败，已阻断提交', { code });
    } else {
      console.error('[KestraInvite] ⑦ 批量留痕异常，已阻断提交', failure);
    }
    return false;
  }
}

const campaign = (batchId: string) => ({ activityCode: KESTRA_ACTIVITY_CODE, batchId });

/** The home that a change of language draws anew asks the same again. */
const ask = (path: string, body: RequestBody) =>
  pastDuplicates(
    () => postQuietly(path, body),
    () => true,
  );

function toAgreement({
  agreementName,
  agreementNameCn = agreementName,
  agreementNameEn = agreementName,
  url,
  termsPolicyUrl,
  policyUrl,
  ...given
}: Read<typeof agreement>): KestraInviteAgreement {
  return {
    ...given,
    kind: toKind(given.agreementType),
    nameCn: agreementNameCn,
    nameEn: agreementNameEn,
    termsUrl: url ?? termsPolicyUrl ?? policyUrl,
  };
}

function toKind(agreementType: string): KestraAgreementKind {
  const type = agreementType.toUpperCase();
  if (type.includes('QFC')) return 'qfc';
  return type.includes('PRIVACY') || type.includes('AGREEMENT') ? 'user' : 'other';
}
