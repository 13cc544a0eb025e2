import { Refusal } from '../../wire/answerCodes';
import type { Language, Text } from '../../wire/Language';
import { maskNumber } from '../../wire/maskNumber';
import { toMajor } from '../../wire/money';
import type { Customer } from '../../world/Customer';
import type { Area, SignedInCall } from '../Area';
import { paysOnline } from '../card-servicing/records';
import { payMerchant } from '../cards/payments';
import { cardsOf, findCardById } from '../cards/records';
import {
  type Approval,
  type ApprovalEnd,
  approvalsOf,
  endOf,
  giveCredential,
  isApproved,
} from './records';

const ATTEMPTS = 3;
const COOLDOWN_SECONDS = 60;
const ENROLMENT_CODES = 5;
const FREEZE = 24 * 60 * 60_000;

const code = {
  notFound: 16060600,
  alreadyHandled: 16060610,
  tokenInvalid: 16060630,
  codeWrong: 16060640,
  codeLimit: 16060641,
  codeTooSoon: 16060642,
  codesUsedUp: 16060643,
} as const;

const texts = {
  notFound: { en: 'The payment does not exist.', zh: '该付款不存在。' },
  handled: { en: 'The payment has been handled already.', zh: '该付款已处理。' },
  noCard: { en: 'There is no card to approve payments with.', zh: '没有可用于验证付款的卡片。' },
  tokenInvalid: { en: 'Biometric approval is no longer valid.', zh: '生物识别验证已失效。' },
  codeWrong: { en: 'Incorrect OTP. Please try again.', zh: '一次性密码错误，请重试。' },
  tooOften: { en: 'Too many attempts. Please try again later.', zh: '尝试次数过多，请稍后再试。' },
  declined: { en: 'Declined', zh: '付款被拒' },
  cardLocked: {
    en: 'Payment declined: your card is blocked or takes no online payments.',
    zh: '付款被拒绝：您的卡片已冻结，或未开通在线交易。',
  },
} satisfies Record<string, Text>;

const challenge = '/velk-transaction/transaction/3ds/challenge';
const biometric = '/velk-transaction/transaction/3ds/biometric';

/** Approving the payments of web shops, by a code or by the biometrics of a device. */
export const approvals: Area = {
  signedIn: {
    [`${challenge}/detail`]: (call) => describe(findApproval(call), call),

    [`${challenge}/list`]: (call) => {
      const { customer, fields, now } = call;
      const onlyPending = fields.optionalText('status') === 'PENDING';
      const all = approvalsOf(customer).all.filter(
        (approval) => !onlyPending || !endOf(approval, now.getTime()),
      );
      const size = fields.optionalNumber('size') ?? 10;
      const start = ((fields.optionalNumber('current') ?? 1) - 1) * size;
      return {
        records: all.slice(start, start + size).map((approval) => describe(approval, call)),
        total: all.length,
      };
    },

    [`${challenge}/confirm`]: (call) => {
      const approval = findOpenApproval(call);
      if (!call.fields.flag('approved')) {
        approval.end = 'USER_DENIED';
        return;
      }
      declineIfLocked(approval, call);
      if (call.fields.text('verifyType') === 'BIOMETRIC') checkToken(approval, call);
      else checkCode(approval, call);
    },

    [`${challenge}/otp/send`]: (call) => {
      const approval = findOpenApproval(call);
      declineIfLocked(approval, call);
      refuseTooSoon(approval.code?.sentAt);
      approval.code = { otpRef: sendCode(call, 'approve a payment'), sentAt: Date.now() };
      return describeCode(approval.code.otpRef, call.customer);
    },

    [`${challenge}/biometric/sign`]: (call) => {
      if (!isApproved(findApproval(call))) throw new Refusal(code.notFound, texts.notFound);
      return giveCredential(call.customer, call.device.id);
    },

    [`${challenge}/biometric/unsign`]: ({ customer, device }) => {
      approvalsOf(customer).credentials.delete(device.id);
    },

    [`${biometric}/guide/decision`]: ({ customer, device }) => {
      const { isInvited, credentials } = approvalsOf(customer);
      return { shouldDisplay: isInvited && !credentials.has(device.id) };
    },

    [`${biometric}/guide/exposure`]: ({ customer, fields }) => {
      fields.text('requestId');
      approvalsOf(customer).isInvited = false;
    },

    [`${biometric}/enroll/otp/send`]: (call) => {
      const { enrolment } = approvalsOf(call.customer);
      if (cardsOf(call.customer).length === 0) throw new Refusal(code.notFound, texts.noCard);
      refuseFrozen(call.customer);
      refuseTooSoon(enrolment.sentAt);
      if (enrolment.sent >= ENROLMENT_CODES) {
        freeze(call.customer);
        throw new Refusal(code.codesUsedUp, texts.tooOften);
      }
      const otpRef = sendCode(call, 'approve payments by biometrics');
      Object.assign(enrolment, { otpRef, sentAt: Date.now(), sent: enrolment.sent + 1 });
      return describeCode(otpRef, call.customer);
    },

    [`${biometric}/enroll`]: (call) => {
      const { customer, fields } = call;
      const { enrolment } = approvalsOf(customer);
      refuseFrozen(customer);
      const isSent = fields.text('otpRef') === enrolment.otpRef;
      if (isSent && isRightCode(call)) {
        Object.assign(enrolment, { otpRef: undefined, sent: 0, wrong: 0 });
        return giveCredential(call.customer, call.device.id);
      }
      enrolment.wrong += 1;
      if (enrolment.wrong >= ATTEMPTS) {
        freeze(customer);
        throw new Refusal(code.codeLimit, texts.tooOften);
      }
      throw wrongCode(enrolment.wrong);
    },
  },
};

/** Nobody learns of another customer's payments. */
function findApproval({ customer, fields }: SignedInCall): Approval {
  const id = fields.text('challengeId');
  const approval = approvalsOf(customer).all.find((candidate) => candidate.id === id);
  if (!approval) throw new Refusal(code.notFound, texts.notFound);
  return approval;
}

function findOpenApproval(call: SignedInCall): Approval {
  const approval = findApproval(call);
  if (endOf(approval)) throw new Refusal(code.alreadyHandled, texts.handled);
  return approval;
}

/** A card may have been locked or replaced while the shop waited for its holder. */
function declineIfLocked(approval: Approval, { customer }: SignedInCall): void {
  const card = findCardById(customer, approval.cardId);
  if (card.number.endsWith(approval.cardLast4) && paysOnline(customer, card)) return;
  approval.end = 'DECLINED';
  throw new Refusal(code.alreadyHandled, texts.handled);
}

/** The payment is made, so the card tells of it. */
function approve({ world, customer }: SignedInCall, approval: Approval, end: ApprovalEnd): void {
  const { cardId, merchant, amount } = approval;
  approval.end = end;
  payMerchant(world, customer, findCardById(customer, cardId), { merchant, amount });
}

function checkToken(approval: Approval, call: SignedInCall): void {
  const { customer, fields, device } = call;
  const { credentials } = approvalsOf(customer);
  const credential = credentials.get(device.id);
  if (credential && credential === fields.text('token')) {
    approve(call, approval, 'APPROVED_FINGERPRINT');
    return;
  }
  credentials.delete(device.id);
  throw new Refusal(code.tokenInvalid, texts.tokenInvalid);
}

function checkCode(approval: Approval, call: SignedInCall): void {
  const isLatest = call.fields.text('otpRef') === approval.code?.otpRef;
  if (isLatest && isRightCode(call)) {
    approve(call, approval, 'APPROVED_OTP');
    approvalsOf(call.customer).isInvited = true;
    return;
  }
  approval.wrongCodes += 1;
  if (approval.wrongCodes < ATTEMPTS) throw wrongCode(approval.wrongCodes);
  approval.end = 'VERIFY_FAILED_LIMIT';
  throw new Refusal(code.codeLimit, texts.tooOften);
}

function isRightCode({ world, fields }: SignedInCall): boolean {
  try {
    world.codes.check(fields.text('otpRef'), fields.text('otpCode'));
    return true;
  } catch {
    return false;
  }
}

function wrongCode(entered: number): Refusal {
  return new Refusal(code.codeWrong, texts.codeWrong, { remainingAttempts: ATTEMPTS - entered });
}

function refuseTooSoon(sentAt = 0): void {
  if (Date.now() - sentAt < COOLDOWN_SECONDS * 1000) {
    throw new Refusal(code.codeTooSoon, texts.tooOften);
  }
}

function refuseFrozen(customer: Customer): void {
  if (approvalsOf(customer).enrolment.frozenUntil > Date.now()) {
    throw new Refusal(code.codeLimit, texts.tooOften);
  }
}

function freeze(customer: Customer): void {
  const { enrolment } = approvalsOf(customer);
  Object.assign(enrolment, { sent: 0, wrong: 0, frozenUntil: Date.now() + FREEZE });
}

const sendCode = ({ world, customer }: SignedInCall, purpose: string) =>
  world.codes.send(customer, purpose).sessionId;

function describeCode(otpRef: string, { areaCode, phoneNumber }: Customer) {
  const phoneMask = `${areaCode} ${maskNumber(phoneNumber)}`;
  return { otpRef, phoneMask, cooldownSec: COOLDOWN_SECONDS };
}

function regionOf(country: string, language: Language) {
  const regions = new Intl.DisplayNames(language, { type: 'region' });
  const label = { en: 'Region', zh: '地区' }[language];
  return { key: 'region', label, value: regions.of(country) ?? country };
}

const statusOfEnd: Record<ApprovalEnd, string> = {
  APPROVED_FINGERPRINT: 'APPROVED',
  APPROVED_OTP: 'APPROVED',
  USER_DENIED: 'REJECTED',
  VERIFY_FAILED_LIMIT: 'REJECTED',
  TIMEOUT: 'EXPIRED',
  MERCHANT_CANCELLED: 'CANCELLED',
  DECLINED: 'REJECTED',
};

function decisionOf(end: ApprovalEnd | undefined): string | null {
  if (end?.startsWith('APPROVED')) return 'APPROVE';
  return end === 'USER_DENIED' ? 'REJECT' : null;
}

function describe(approval: Approval, call: SignedInCall) {
  const { customer, device, language, now } = call;
  const { id, cardLast4, amount, currency, merchant, country, createdAt, expiresAt } = approval;
  const end = endOf(approval, now.getTime());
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
        title: texts.cardLocked[language],
        statusText: texts.declined[language],
      }),
    },
    biometricEnrolled: approvalsOf(customer).credentials.has(device.id),
    phoneMask: `${customer.areaCode} ${maskNumber(customer.phoneNumber)}`,
    redirectAppUrl: approval.returnAddress,
    allowedVerifyTypes: ['BIOMETRIC', 'OTP'],
  };
}
