import type { ResponseEnvelope } from '@/engine/http/envelopes';
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import { answerOf, anything, type Read, record, text } from '@/engine/http/readers';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { onLoginEnded } from '@/engine/session/loginEnd';
import { type AgreementInfo, fetchAgreementList, isOneOfTypes } from './agreementList';
import { clearAgreementConsentCaches, reportAgreementViewed } from './consentRecords';

const HOME_AGREEMENT_TYPES = 'PRIVACY';
const AGREEMENT_POPUP_DECISION = '/velk-apply-online/agreement/privacy/popupDecision';
const AGREEMENT_PUSH = '/velk-apply-online/agreement/privacy/pushAgreement';

/** The server's word on one agreement and the signed-in account. */
const popupDecision = record({
  /** Only a true yes counts, as in `signStatus`. */
  shouldDisplay: anything,
  signStatus: anything,
  policyUrl: text,
  agreementType: text,
  agreementVersion: text,
});

export type AgreementPopupDecision = Read<typeof popupDecision>;

export type AgreementUpdateInfo = {
  agreementId: string;
  agreementType: string;
  agreementVersion: string;
  /** Empty when the full text can't be opened. */
  policyUrl: string;
};

type LoginState = {
  check?: Promise<AgreementUpdateInfo | null>;
  updateInfo: AgreementUpdateInfo | null;
  hasAgreed: boolean;
  wasShown: boolean;
};

let login = startLoginState();

function startLoginState(): LoginState {
  return { updateInfo: null, hasAgreed: false, wasShown: false };
}

function forgetLogin(): void {
  login = startLoginState();
}

onLoginEnded(forgetLogin);

/** Empties everything about agreements that belongs to a login. */
export function clearAgreementCachesOnLogout(): void {
  forgetLogin();
  clearAgreementConsentCaches();
}

/**
 * Decides once per login whether the user must be asked to agree to a new privacy agreement, and
 * gives that agreement or null. Never rejects; a failed check isn't repeated before the next login.
 */
export function checkAgreementUpdate(): Promise<AgreementUpdateInfo | null> {
  login.check ??= runCheck(login);
  return login.check;
}

/** A check that outlives its login leaves its result with that login, not with the next one. */
async function runCheck(checkedLogin: LoginState): Promise<AgreementUpdateInfo | null> {
  try {
    checkedLogin.updateInfo = await findAgreementUpdate();
  } catch (failure) {
    console.error('[AgreementUpdate] 协议更新判定失败,本次不弹', failure);
  }
  return checkedLogin.updateInfo;
}

async function findAgreementUpdate(): Promise<AgreementUpdateInfo | null> {
  const list = await fetchAgreementList(HOME_AGREEMENT_TYPES);
  const entry = pickPrivacyAgreement(list);
  if (!entry?.agreementId) {
    const returnedTypes = list.map((agreement) => agreement.agreementType);
    console.warn('[AgreementUpdate] 协议列表里没有隐私政策条目,本次不弹', { returnedTypes });
    return null;
  }

  const { agreementId } = entry;
  velkHttpClient.post(AGREEMENT_PUSH, { agreementId }).catch((failure) => {
    console.warn('[AgreementUpdate] pushAgreement 失败(不阻断)', failure);
  });
  const decision = await askDecision(agreementId);
  if (!shouldShowUpdateDialog(decision)) return null;

  const policyUrl = decision.policyUrl || entry.policyUrl || '';
  if (policyUrl === '') {
    console.warn('[AgreementUpdate] 协议链接缺失,弹窗照弹但隐藏「查看完整内容」');
  }
  return {
    agreementId,
    agreementType: decision.agreementType || entry.agreementType || '',
    agreementVersion: decision.agreementVersion || entry.agreementVersion || '',
    policyUrl,
  };
}

/** The home page and the agreement's own page may ask at the same time. */
async function askDecision(agreementId: string): Promise<AgreementPopupDecision> {
  const askedIn = login;
  const answer = await pastDuplicates(
    () => velkHttpClient.post<ResponseEnvelope>(AGREEMENT_POPUP_DECISION, { agreementId }),
    () => login === askedIn,
  );
  return answerOf(popupDecision)(answer.data.data);
}

export function getAgreementUpdateInfo(): AgreementUpdateInfo | null {
  return login.updateInfo;
}

export function prefetchAgreementList(): void {
  fetchAgreementList(HOME_AGREEMENT_TYPES);
}

export function shouldShowUpdateDialog(decision: AgreementPopupDecision): boolean {
  return decision.shouldDisplay === true;
}

export function pickPrivacyAgreement(list: AgreementInfo[] | undefined): AgreementInfo | undefined {
  return list?.find((agreement) => isOneOfTypes(agreement, ['PRIVACY']));
}

/** Finds an agreement that a message or a link names. Null means that there is nothing to open. */
export async function resolveAgreementById(
  agreementId: string,
): Promise<{ info: AgreementUpdateInfo; signed: boolean } | null> {
  try {
    const decision = await askDecision(agreementId);
    const { policyUrl } = decision;
    const agreementType = decision.agreementType || '';
    const agreementVersion = decision.agreementVersion || '';
    if (!policyUrl) {
      console.warn('[AgreementUpdate] popupDecision 未返回 policyUrl,通知入口不展示', {
        agreementId,
      });
      return null;
    }
    if (!agreementType || !agreementVersion) {
      console.warn(
        '[AgreementUpdate] popupDecision 缺 agreementType/agreementVersion,同意操作可能失败',
        { agreementId },
      );
    }
    return {
      info: { agreementId, agreementType, agreementVersion, policyUrl },
      signed: decision.signStatus === true,
    };
  } catch (failure) {
    console.error('[AgreementUpdate] 按 agreementId 查协议失败,通知入口不展示', failure);
    return null;
  }
}

/** Reports the first showing of the updated agreement in this login; says whether this was it. */
export function reportViewedOnce(agreement: AgreementUpdateInfo): boolean {
  if (login.wasShown) return false;
  login.wasShown = true;
  reportAgreementViewed(agreement);
  return true;
}

export function markAgreedInSession(): void {
  login.hasAgreed = true;
}

export function hasAgreedInSession(): boolean {
  return login.hasAgreed;
}
