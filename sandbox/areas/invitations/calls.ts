/*
 * Takes an invited customer from the home pop-up to an application for the card. The query hands
 * out an activity code and a batch id, and the event, detail and submit calls must send both back
 * to reach the stored invitation through findInvitation. Consent is collected on that same record
 * and has to be complete before submit, which files the application and then clears the
 * invitation.
 */
import { randomInt } from 'node:crypto';
import { STATIC_PATH } from '../../server/publicFiles';
import { Refusal } from '../../wire/answerCodes';
import type { Text } from '../../wire/Language';
import { isRecord } from '../../wire/openEnvelope';
import { timeOf } from '../../world/dates';
import type { Area, SignedInCall } from '../Area';
import { applicationsOf } from '../applications/records';
import { describeAgreements, invitationAgreements } from './agreements';
import { invitationsOf } from './records';

const ACTIVITY_CODE = 'KESTRA_ADDON_INVITE';
const PRODUCT_CODE = 'KES001';

const popup: Record<'title' | 'benefit' | 'ctaText', Text> = {
  title: { en: 'Your Kestra Card Is Ready', zh: '您的Kestra卡已就绪' },
  benefit: {
    en: 'Activate it for a SGD 8.80 cash credit and Petrane fuel discounts on every fill-up.',
    zh: '激活即可获得8.80新币现金奖励，每次加油均享Petrane燃油折扣。',
  },
  ctaText: { en: 'Apply Now', zh: '立即申请' },
};

/** Offers a further card to customers whom a campaign has chosen. */
export const invitations: Area = {
  signedIn: {
    '/velk-service-marketing/home-activity/private/v1/query': ({ customer }) => {
      // Without an invitation the answer is an empty list and hit is false, not a refusal.
      const { toKestra } = invitationsOf(customer);
      const activities = toKestra
        ? [{ activityCode: ACTIVITY_CODE, batchId: toKestra.batchId }]
        : [];
      return { hit: activities.length > 0, activities };
    },
    '/velk-service-marketing/home-activity/private/v1/event': (call) => {
      // findInvitation returns the stored record itself, so the push is kept.
      findInvitation(call).events.push(call.fields.text('action'));
    },
    '/velk-apply-online/kestra-invite/private/v1/detail': (call) => {
      const { language, origin } = call;
      const { batchId } = findInvitation(call);
      return {
        activityCode: ACTIVITY_CODE,
        batchId,
        productCode: PRODUCT_CODE,
        popup: {
          title: popup.title[language],
          benefit: popup.benefit[language],
          ctaText: popup.ctaText[language],
          imageUrl: `${origin}${STATIC_PATH}/kestra-invite.svg`,
        },
        agreements: describeAgreements(origin),
      };
    },
    '/velk-apply-online/agreement/private/v1/submit-consent': ({ customer, fields }) => {
      // An entry counts only if its id and version both match a listed agreement and agreed is
      // exactly true. Others are dropped silently, so an outdated version adds nothing.
      const agreed = fields.list('agreements').flatMap((one) => {
        const known = invitationAgreements.find(
          ({ agreementId, agreementVersion }) =>
            isRecord(one) &&
            one.agreementId === agreementId &&
            one.agreementVersion === agreementVersion,
        );
        return known && isRecord(one) && one.agreed === true ? [known.agreementId] : [];
      });
      const ofCustomer =
        fields.text('areaCode') === customer.areaCode &&
        fields.text('mobileNo') === customer.phoneNumber;
      // One valid consent is enough here; submit is what asks for all of them.
      if (!ofCustomer || agreed.length === 0) throw new Refusal(10060110, texts.noConsent);
      // Consents add up over several calls, and the set ignores repeats. Without an invitation
      // nothing is stored, yet the call still succeeds.
      for (const id of agreed) invitationsOf(customer).toKestra?.agreedTo.add(id);
    },
    '/velk-apply-online/kestra-invite/private/v1/submit': (call) => {
      const { customer, now } = call;
      const { agreedTo } = findInvitation(call);
      const hasAgreed = invitationAgreements.every(({ agreementId }) => agreedTo.has(agreementId));
      if (!hasAgreed) throw new Refusal(10060110, texts.noConsent);

      // The upper bound is exclusive, so the random part has six digits, from 100000 to 999999.
      const number = `A${now.getFullYear()}${randomInt(100_000, 1_000_000)}`;
      const createdAt = timeOf(now);
      applicationsOf(customer).unshift({
        number,
        cards: [{ productCode: PRODUCT_CODE }],
        state: 1,
        createdAt,
        supplements: [],
      });
      // Clearing comes last, after the application is stored. From here on findInvitation refuses,
      // so the same invitation can't be submitted twice.
      invitationsOf(customer).toKestra = null;
      return { channelApplyNo: number, applyTime: createdAt };
    },
  },
};

function findInvitation({ customer, fields }: SignedInCall) {
  const { toKestra } = invitationsOf(customer);
  // Without an invitation the batch id compares with undefined; the check of toKestra below also
  // rules out null for the callers.
  const isMeant =
    fields.text('activityCode') === ACTIVITY_CODE && fields.text('batchId') === toKestra?.batchId;
  if (toKestra && isMeant) return toKestra;
  throw new Refusal(10060100, texts.notInvited);
}

const texts = {
  notInvited: { en: 'This invitation has ended.', zh: '该邀请已结束。' },
  noConsent: { en: 'Please agree to the terms first.', zh: '请先同意相关条款。' },
} satisfies Record<string, Text>;
