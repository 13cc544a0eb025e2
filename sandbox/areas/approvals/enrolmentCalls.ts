/*
 * Lets a device earn a credential by one code from a text message, after which checkToken in
 * calls.ts accepts it in place of codes. The counts of codes sent and of wrong entries belong to
 * the customer, not to the device, so changing devices doesn't reset them. When either runs out,
 * enrolment freezes for 24 hours.
 */
import type { Area, SignedInCall } from '../Area';
import { cardsOf } from '../cards/records';
import { approvalsOf, giveCredential } from './records';
import { ATTEMPTS, refusals } from './refusals';
import { describeCode, isRightCode, refuseTooSoon, sendCode } from './textCodes';

const MOST_CODES = 5;
const FREEZE = 24 * 60 * 60_000;

/** How a device gets to approve payments by its biometrics. */
export const enrolmentCalls: Area['signedIn'] = {
  '/velk-transaction/transaction/3ds/biometric/guide/decision': ({ customer, device }) => {
    const { isInvited, credentials } = approvalsOf(customer);
    return { shouldDisplay: isInvited && !credentials.has(device.id) };
  },
  '/velk-transaction/transaction/3ds/biometric/guide/exposure': ({ customer, fields }) => {
    fields.text('requestId');
    approvalsOf(customer).isInvited = false;
  },
  '/velk-transaction/transaction/3ds/biometric/enroll/otp/send': (call) => {
    const { customer } = call;
    const { enrolment } = approvalsOf(customer);
    if (cardsOf(customer).length === 0) throw refusals.noCard();
    refuseFrozen(call);
    refuseTooSoon(enrolment, call);
    // The count rises after each sending, so the fifth code still goes out and the sixth request
    // brings the freeze.
    if (enrolment.sent >= MOST_CODES) {
      freeze(call);
      throw refusals.codesUsedUp();
    }
    const code = sendCode(call, 'approve payments by biometrics');
    // The new otpRef takes the place of the old one, so earlier codes stop counting. Wrong entries
    // are kept and still add up across codes.
    Object.assign(enrolment, { ...code, sent: enrolment.sent + 1 });
    return describeCode(code, call);
  },
  '/velk-transaction/transaction/3ds/biometric/enroll': (call) => {
    const { customer, device } = call;
    const { enrolment } = approvalsOf(customer);
    refuseFrozen(call);
    if (isRightCode(call, enrolment.otpRef)) {
      // Without its otpRef the used code can't enrol a second device. The time of sending stays,
      // so the wait before the next code still holds.
      Object.assign(enrolment, { otpRef: undefined, sent: 0, wrong: 0 });
      return giveCredential(customer, device.id);
    }
    enrolment.wrong += 1;
    if (enrolment.wrong < ATTEMPTS) throw refusals.wrongCode(enrolment.wrong);
    freeze(call);
    throw refusals.tooManyWrongCodes();
  },
};

function refuseFrozen({ customer, now }: SignedInCall): void {
  const { frozenUntil } = approvalsOf(customer).enrolment;
  if (frozenUntil > now.getTime()) throw refusals.tooManyWrongCodes();
}

function freeze({ customer, now }: SignedInCall): void {
  const { enrolment } = approvalsOf(customer);
  // Both counts start afresh, which gives the customer the full number of codes and attempts after
  // the freeze.
  Object.assign(enrolment, { sent: 0, wrong: 0, frozenUntil: now.getTime() + FREEZE });
}
