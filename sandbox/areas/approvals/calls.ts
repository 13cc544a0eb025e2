/*
 * Answers the calls by which customers see, approve or refuse their payments in web shops.
 * Confirming and sending a code both start with findOpenApproval, so a payment that has ended
 * can't be decided again; declineIfLocked then looks at the card before a code or token counts.
 * However it was confirmed, the payment is made in approve. An approval by code opens the way to
 * biometrics: the device fetches a credential and sends it in place of a code the next time.
 */
import type { Area, SignedInCall } from '../Area';
import { paysOnline } from '../card-servicing/records';
import { payMerchant } from '../cards/payments';
import { findCardById } from '../cards/records';
import { pageOf } from '../pageOf';
import { describeApproval } from './describeApproval';
import { enrolmentCalls } from './enrolmentCalls';
import {
  type Approval,
  type ApprovalEnd,
  approvalsOf,
  endOf,
  giveCredential,
  isApproved,
} from './records';
import { ATTEMPTS, refusals } from './refusals';
import { describeCode, isRightCode, refuseTooSoon, sendCode } from './textCodes';

/** Approving the payments of web shops, by a code or by the biometrics of a device. */
export const approvals: Area = {
  signedIn: {
    ...enrolmentCalls,
    '/velk-transaction/transaction/3ds/challenge/detail': (call) =>
      describeApproval(findApproval(call), call),

    '/velk-transaction/transaction/3ds/challenge/list': (call) => {
      const { customer, fields, now } = call;
      const onlyPending = fields.optionalText('status') === 'PENDING';
      // Asking endOf may write TIMEOUT into an approval, so expired ones drop out of the pending
      // list even if nobody has opened them. The total counts what is left here, before the page
      // is cut.
      const all = approvalsOf(customer).all.filter(
        (approval) => !onlyPending || !endOf(approval, now),
      );
      const current = fields.optionalNumber('current') ?? 1;
      const { items } = pageOf(all, current, fields.optionalNumber('size') ?? 10);
      return {
        records: items.map((approval) => describeApproval(approval, call)),
        total: all.length,
      };
    },

    '/velk-transaction/transaction/3ds/challenge/confirm': (call) => {
      const approval = findOpenApproval(call);
      // Refusing comes before the look at the card, so the customer can turn down a payment even
      // when the card is locked, and the end reads USER_DENIED.
      if (!call.fields.flag('approved')) {
        approval.end = 'USER_DENIED';
        return;
      }
      declineIfLocked(approval, call);
      if (call.fields.text('verifyType') === 'BIOMETRIC') checkToken(approval, call);
      else checkCode(approval, call);
    },

    '/velk-transaction/transaction/3ds/challenge/otp/send': (call) => {
      const approval = findOpenApproval(call);
      declineIfLocked(approval, call);
      refuseTooSoon(approval.code, call);
      // The new code replaces the old one, whose otpRef then no longer matches in checkCode. The
      // count wrongCodes stays, so asking for another code brings no further attempts.
      approval.code = sendCode(call, 'approve a payment');
      return describeCode(approval.code, call);
    },

    '/velk-transaction/transaction/3ds/challenge/biometric/sign': (call) => {
      // A device gets its credential here only on the strength of a payment that has already been
      // approved; the other way is the enrolment by code.
      if (!isApproved(findApproval(call))) throw refusals.notFound();
      return giveCredential(call.customer, call.device.id);
    },

    '/velk-transaction/transaction/3ds/challenge/biometric/unsign': ({ customer, device }) => {
      approvalsOf(customer).credentials.delete(device.id);
    },
  },
};

/** Nobody learns of another customer's payments. */
function findApproval({ customer, fields }: SignedInCall): Approval {
  const id = fields.text('challengeId');
  const approval = approvalsOf(customer).all.find((candidate) => candidate.id === id);
  if (!approval) throw refusals.notFound();
  return approval;
}

function findOpenApproval(call: SignedInCall): Approval {
  const approval = findApproval(call);
  if (endOf(approval, call.now)) throw refusals.alreadyHandled();
  return approval;
}

/** A card may have been locked or replaced while the shop waited for its holder. */
function declineIfLocked(approval: Approval, { customer, now }: SignedInCall): void {
  const card = findCardById(customer, approval.cardId);
  // The approval keeps the last four digits from when the shop asked. If the card under the same
  // id has another number by now, they differ and the payment is declined.
  if (card.number.endsWith(approval.cardLast4) && paysOnline(customer, card, now)) return;
  approval.end = 'DECLINED';
  throw refusals.alreadyHandled();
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
  // The token has to be the one kept for this very device. Otherwise the device loses its
  // credential, but the payment stays open and can still be approved by code.
  if (credential && credential === fields.text('token')) {
    approve(call, approval, 'APPROVED_FINGERPRINT');
    return;
  }
  credentials.delete(device.id);
  throw refusals.tokenInvalid();
}

function checkCode(approval: Approval, call: SignedInCall): void {
  if (isRightCode(call, approval.code?.otpRef)) {
    approve(call, approval, 'APPROVED_OTP');
    // From now on the guide decision in enrolmentCalls.ts tells a device without a credential to
    // offer biometrics.
    approvalsOf(call.customer).isInvited = true;
    return;
  }
  // With three attempts, the first and second wrong codes leave the payment open with 2 and 1
  // remaining; the third ends it.
  approval.wrongCodes += 1;
  if (approval.wrongCodes < ATTEMPTS) throw refusals.wrongCode(approval.wrongCodes);
  approval.end = 'VERIFY_FAILED_LIMIT';
  throw refusals.tooManyWrongCodes();
}
