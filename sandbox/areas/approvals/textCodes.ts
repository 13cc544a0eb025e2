/*
 * Sends and checks the codes for single payments and for enrolment alike. The callers keep the
 * SentCode that comes back and pass it in again, so each keeps its own waiting time.
 */
import { maskNumber } from '../../wire/maskNumber';
import type { SignedInCall } from '../Area';
import type { SentCode } from './records';
import { refusals } from './refusals';

const COOLDOWN_SECONDS = 60;

/** Refuses another code when the last one has only just gone out. */
export function refuseTooSoon(last: Partial<SentCode> | undefined, { now }: SignedInCall): void {
  // With nothing sent yet, the time counts as 0, so a first code goes out at once. After 59,999 ms
  // another is refused, after 60,000 it passes.
  const { sentAt = 0 } = last ?? {};
  if (now.getTime() - sentAt < COOLDOWN_SECONDS * 1000) throw refusals.codeTooSoon();
}

export function sendCode({ world, customer, now }: SignedInCall, purpose: string): SentCode {
  return { otpRef: world.codes.send(customer, purpose).sessionId, sentAt: now.getTime() };
}

export function describeCode({ otpRef }: SentCode, { customer }: SignedInCall) {
  const phoneMask = `${customer.areaCode} ${maskNumber(customer.phoneNumber)}`;
  return { otpRef, phoneMask, cooldownSec: COOLDOWN_SECONDS };
}

/** Only the code of the latest text message counts. */
export function isRightCode({ world, fields }: SignedInCall, latest: string | undefined): boolean {
  const otpRef = fields.text('otpRef');
  return otpRef === latest && world.codes.isRight(otpRef, fields.text('otpCode'));
}
