/*
 * Turns a page's `agreementConsent` call into a consent record, posts it, and tracks how
 * confirmations end. `readConsent` either builds a complete record or throws a `BridgeRefusal`,
 * which `defineCall` turns into the reply, so a refused call never reaches `postConsent`. The
 * answer of the post goes first to tracking and then back to the page. The phone is asked of
 * `getPhone` on each call and is not read from the payload.
 */
import type { AccountPhone } from '@/engine/agreements/accountPhone';
import type { ConsentAnswer, ConsentRecord } from '@/engine/agreements/consentRecords';
import { SIGNUP_SCENE_APP } from '@/engine/configuration/applicationChannel';
import { trackFundraApplication } from '@/tracking/trackFundraApplication';
import { AGREEMENT_CONSENT_ERR, BRIDGE_ERR, type BridgeHandler } from './bridgeProtocol';
import { BridgeRefusal, defineCall, messageOf } from './defineCall';

const AGREEMENT_CONSENT_DEFAULTS = { signupScene: SIGNUP_SCENE_APP, channel: 'app' };

type ConsentOptions = {
  getPhone: () => AccountPhone;
  postConsent: (record: ConsentRecord) => Promise<ConsentAnswer>;
};

type Payload = Readonly<Record<string, unknown>>;

/** Records that the user saw an agreement on a page, or agreed to it there. */
export function createAgreementConsentHandler({
  getPhone,
  postConsent,
}: ConsentOptions): BridgeHandler {
  return defineCall('agreementConsent', {
    read: (payload) => readConsent(payload, getPhone),
    run: async (record) => {
      // A rejected post is caught here, before `defineCall` would see it, so that it still becomes
      // an answer and a confirmation is tracked as a failure. `new Error('broken')` becomes code
      // -1 with the message 'broken'.
      const answer = await postConsent(record).catch((failure: unknown) => {
        console.error('[JsBridge] agreementConsent postConsent 未捕获异常', failure);
        return { code: BRIDGE_ERR.INVALID, msg: messageOf(failure, 'internal error'), data: null };
      });
      trackAgreementConfirmResult(record, answer);
      return answer;
    },
  });
}

function readConsent(payload: Payload, getPhone: () => AccountPhone): ConsentRecord {
  const { action, agreed } = payload;
  if (action !== 'view' && action !== 'confirm') {
    throw new BridgeRefusal(AGREEMENT_CONSENT_ERR.INVALID_ACTION, 'invalid action');
  }
  const agreement = {
    agreementId: requiredText(payload, 'agreementId'),
    agreementType: requiredText(payload, 'agreementType'),
    agreementVersion: requiredText(payload, 'agreementVersion'),
  };
  // Only a real boolean counts as a decision: the text 'true' is refused with -503, while `false`
  // passes. A view needs no decision.
  if (action === 'confirm' && typeof agreed !== 'boolean') {
    throw new BridgeRefusal(AGREEMENT_CONSENT_ERR.MISSING_AGREED, 'missing agreed');
  }
  const { areaCode, mobileNo } = getPhone();
  if (mobileNo === '') {
    throw new BridgeRefusal(AGREEMENT_CONSENT_ERR.NO_PHONE, 'no account phone');
  }
  // For a view the spread of `false` adds nothing, so the record has no `agreed` key even if the
  // page sent one.
  return {
    ...agreement,
    action,
    ...(action === 'confirm' && { agreed: agreed === true }),
    signupScene: filledText(payload.signupScene) ?? AGREEMENT_CONSENT_DEFAULTS.signupScene,
    channel: filledText(payload.channel) ?? AGREEMENT_CONSENT_DEFAULTS.channel,
    areaCode,
    mobileNo,
    ...optionalText(payload, 'segmentType'),
    ...optionalText(payload, 'channelApplyNo'),
    ...optionalText(payload, 'productCode'),
  };
}

/**
 * Blank text counts as absent, but other text is returned untrimmed: ' 1 ' stays ' 1 '.
 */
function filledText(value: unknown): string | undefined {
  return typeof value === 'string' && value.trim() !== '' ? value : undefined;
}

function requiredText(payload: Payload, name: string): string {
  const text = filledText(payload[name]);
  if (text !== undefined) return text;
  throw new BridgeRefusal(AGREEMENT_CONSENT_ERR.MISSING_AGREEMENT_FIELDS, `missing ${name}`);
}

function optionalText(payload: Payload, name: string) {
  const text = filledText(payload[name]);
  return text === undefined ? {} : { [name]: text };
}

function trackAgreementConfirmResult(record: ConsentRecord, { code }: ConsentAnswer): void {
  if (record.action !== 'confirm') return;
  trackFundraApplication('agreementConfirmResult', {
    agreement_type: record.agreementType,
    agreement_version: record.agreementVersion,
    result: code === 0 ? 'success' : 'failure',
  });
}
