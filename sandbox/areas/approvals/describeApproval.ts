/*
 * Turns an approval into the answer for the app, for one payment and for a list alike. Three
 * fields come from the same end: status groups it, decision tells what the customer chose, and
 * reasonCode names it almost as stored. The answer also depends on who asks, through the language
 * and through whether this device has a credential.
 */
import type { Language } from '../../wire/Language';
import { maskNumber } from '../../wire/maskNumber';
import { toMajor } from '../../wire/money';
import type { SignedInCall } from '../Area';
import { type Approval, type ApprovalEnd, approvalsOf, endOf } from './records';

const declined = {
  title: {
    en: 'Payment declined: your card is blocked or takes no online payments.',
    zh: '付款被拒绝：您的卡片已冻结，或未开通在线交易。',
  },
  status: { en: 'Declined', zh: '付款被拒' },
};

/** As the payment travels, in the language of who asks. */
export function describeApproval(approval: Approval, call: SignedInCall) {
  const { customer, device, language, now } = call;
  const { id, cardLast4, amount, currency, merchant, country, createdAt, expiresAt } = approval;
  // Read once, ahead of the answer, so that all fields agree. The call also marks an expired
  // payment as TIMEOUT in the record itself.
  const end = endOf(approval, now);
  return {
    challengeId: id,
    cardLast4,
    amount: toMajor(amount).toFixed(2),
    currency,
    merchantName: merchant,
    merchantCountry: country,
    createTime: createdAt,
    expiryTime: expiresAt,
    serverTime: now.getTime(),
    status: end ? statusOfEnd[end] : 'PENDING',
    decision: decisionOf(end),
    reasonCode: end === 'DECLINED' ? 'NO_VERIFIABLE_CHANNEL' : (end ?? null),
    display: {
      summary: [regionOf(country, language)],
      ...(end === 'DECLINED' && {
        title: declined.title[language],
        statusText: declined.status[language],
      }),
    },
    biometricEnrolled: approvalsOf(customer).credentials.has(device.id),
    phoneMask: `${customer.areaCode} ${maskNumber(customer.phoneNumber)}`,
    redirectAppUrl: approval.returnAddress,
    allowedVerifyTypes: ['BIOMETRIC', 'OTP'],
  };
}

/**
 * In English, SG becomes Singapore. A well-formed code without a known name comes back as it is,
 * while a malformed one makes the lookup throw.
 */
function regionOf(country: string, language: Language) {
  const regions = new Intl.DisplayNames(language, { type: 'region' });
  const label = { en: 'Region', zh: '地区' }[language];
  return { key: 'region', label, value: regions.of(country) ?? country };
}

/**
 * Typed over all ends, so that a new ApprovalEnd doesn't compile until it has a status here.
 */
const statusOfEnd: Record<ApprovalEnd, string> = {
  APPROVED_FINGERPRINT: 'APPROVED',
  APPROVED_OTP: 'APPROVED',
  USER_DENIED: 'REJECTED',
  VERIFY_FAILED_LIMIT: 'REJECTED',
  TIMEOUT: 'EXPIRED',
  MERCHANT_CANCELLED: 'CANCELLED',
  DECLINED: 'REJECTED',
};

/**
 * Only a choice of the customer counts as a decision. VERIFY_FAILED_LIMIT and DECLINED have the
 * status REJECTED too, yet their decision is null.
 */
function decisionOf(end: ApprovalEnd | undefined): string | null {
  if (end?.startsWith('APPROVED')) return 'APPROVE';
  return end === 'USER_DENIED' ? 'REJECT' : null;
}
