/*
 * Checks the pure rules behind the sheet as tables: how a payment is approved, which stage it is
 * in, when the server is asked again and what a failure says. No screen, store or clock is needed,
 * since even the present time is an argument.
 */
import type { SubmitOutcome } from '../../controller/controllerTypes';
import { resolveVerifyMethod, sendFailureText, submitFailureText } from './approvalRules';
import { readDeadline } from './deadline';
import { stageOf } from './sheetStage';

/**
 * With this alone the fingerprint is chosen; the other rows change one condition at a time.
 */
const credential = { hasFingerprint: true, bioSuppressed: false };

test.each([
  [credential, 'fingerprint'],
  [{ ...credential, allowedVerifyTypes: ['BIOMETRIC'] as const }, 'fingerprint'],
  [{ ...credential, allowedVerifyTypes: ['OTP'] as const }, 'otp'],
  [{ ...credential, bioSuppressed: true }, 'otp'],
  [
    { hasFingerprint: false, bioSuppressed: false, allowedVerifyTypes: ['BIOMETRIC'] as const },
    'otp',
  ],
])('%j is approved by %s', (device, method) => {
  expect(resolveVerifyMethod(device)).toBe(method);
});

// An error counts as a failed load only before the payment is there; a pending one stays open.
// Likewise a confirmation under way outranks the deadline.
test.each([
  ['idle', 'confirm', null, false, 'loadFailed'],
  ['loading', 'confirm', null, true, 'loading'],
  ['loading', 'confirm', 'network', true, 'loadFailed'],
  ['pending', 'confirm', 'Refused', false, 'open'],
  ['pending', 'confirm', null, true, 'over'],
  ['pending', 'bio', null, false, 'reading'],
  ['verifying', 'bio', null, false, 'verifying'],
  ['verifying', 'confirm', null, true, 'verifying'],
  ['approved', 'bio', null, true, 'settled'],
] as const)('%s, %s, error %s, time up %s: %s', (status, view, error, isTimeUp, stage) => {
  expect(stageOf({ status, view, error }, isTimeUp)).toBe(stage);
});

// The present is 2000 throughout. In the second row 1500 ms less the 1000 since the anchor leaves
// 500, and the count falls from 5 to 0.
test.each([
  [null, 2, { isOver: true, checkInMs: null, checks: 2 }],
  [{ seconds: 1.5, anchorAt: 1000 }, 5, { isOver: false, checkInMs: 500, checks: 0 }],
  [{ seconds: 0, anchorAt: 2000 }, 4, { isOver: true, checkInMs: 3000, checks: 5 }],
  [{ seconds: 0, anchorAt: 2000 }, 5, { isOver: true, checkInMs: null, checks: 5 }],
])('with %j left after %d checks: %j', (anchor, checks, deadline) => {
  expect(readDeadline(anchor, 2000, checks)).toEqual(deadline);
});

const outcome = (flags: Partial<SubmitOutcome>): SubmitOutcome => ({
  ok: false,
  retry: false,
  ...flags,
});

// The same outcome can read differently: a plain failure is told after sending a code, but not
// after an answer.
test.each<[Partial<SubmitOutcome>, string | undefined, string | undefined]>([
  [{ ok: true }, undefined, undefined],
  [{ silent: true }, undefined, undefined],
  [{}, 'threeds_otp_send_failed', undefined],
  [{ retry: true }, 'threeds_otp_send_failed', 'networl_timeout'],
  [{ locked: true, closed: true }, 'threeds_processing_wait', 'threeds_processing_wait'],
  [{ rateLimited: true }, 'threeds_enroll_send_limit', undefined],
  [{ closed: true, retry: true }, 'networl_timeout', 'networl_timeout'],
  [{ closed: true }, undefined, undefined],
  [{ retry: true, otpWrong: true }, 'threeds_otp_send_failed', undefined],
  [{ retry: true, bioWrong: true }, 'threeds_otp_send_failed', undefined],
])('%j is told as %s after a code, as %s after an answer', (flags, sending, answering) => {
  expect(sendFailureText(outcome(flags))).toBe(sending);
  expect(submitFailureText(outcome(flags))).toBe(answering);
});
