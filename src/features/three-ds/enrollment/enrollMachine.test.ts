/*
 * Plays chains of named events through respond, beginning with an idle enrolment for each chain,
 * and compares the outcome with a short description. That description holds the step, the
 * reference and error count of its code, the kind of the last report, and the orders of the last
 * event alone. Times come with the events, so the cases on either side of the resend time need no
 * timers.
 */
import type { Translate } from '@/i18n/translate';
import type { ThreeDSFailure } from '../callResults';
import { type EnrollEvent, type EnrollOrder, idleEnrollment, respond } from './enrollMachine';

const refused = (code?: number, data?: unknown): ThreeDSFailure => ({
  ok: false,
  kind: 'business',
  code,
  data,
});
const LOGIN_LOST: ThreeDSFailure = { ok: false, kind: 'auth' };
const NO_NETWORK: ThreeDSFailure = { ok: false, kind: 'network' };
/**
 * Has to equal THREEDS_ENROLL_CODE.OTP_INVALID, or the refusal would be reported as 'again' and
 * not counted.
 */
const WRONG = 16060640;
const FROZEN = 16060641;

const start = (userId: string, now: number): EnrollEvent => ({
  name: 'started',
  source: 'home_popup',
  userId,
  now,
});
/**
 * Sent at 0 with a cooldown of 60 seconds, a code may be reopened until 60,000: 'start in time' at
 * 59,999 still gets it, 'start too late' at 60,000 doesn't.
 */
const sent = (otpRef: string, now: number): EnrollEvent => ({
  name: 'codeSent',
  sent: { otpRef, phoneMask: null, cooldownSec: 60 },
  now,
});
const unsent = (failure: ThreeDSFailure): EnrollEvent => ({
  name: 'codeNotSent',
  failure,
  t: ((key: string) => key) as Translate,
});
const refusal = (failure: ThreeDSFailure): EnrollEvent => ({ name: 'codeRefused', failure });

/** What can happen, by the names that the cases use. */
const events = {
  start: start('grace', 0),
  'start in time': start('grace', 59_999),
  'start too late': start('grace', 60_000),
  'start by another': start('arun', 1000),
  sent: sent('first', 0),
  'sent again': sent('second', 60_000),
  resend: { name: 'resendPressed' },
  code: { name: 'codeEntered', code: '123456' },
  close: { name: 'closed', userId: 'grace' },
  enrolled: { name: 'enrolled', token: 'T' },
  saved: { name: 'saved', isSaved: true },
  'not saved': { name: 'saved', isSaved: false },
  wrong: refusal(refused(WRONG)),
  'wrong, 1 left': refusal(refused(WRONG, { remainingAttempts: 1 })),
  'not judged': refusal(NO_NETWORK),
  'code frozen': refusal(refused(FROZEN)),
  'code without login': refusal(LOGIN_LOST),
  'send fails': unsent(NO_NETWORK),
  'send too often': unsent(refused(16060642)),
  'send frozen': unsent(refused(FROZEN)),
  'sends used up': unsent(refused(16060643)),
  'no phone': unsent(refused(16060600)),
  'send without login': unsent(LOGIN_LOST),
} satisfies Record<string, EnrollEvent>;

/** Plays the events, and tells the step, what the layer shows, and the orders of the last event. */
function play(names: string) {
  let enrollment = idleEnrollment;
  let orders: EnrollOrder[] = [];
  for (const name of names.split(' > ')) {
    const event: EnrollEvent = events[name as keyof typeof events];
    // The default empties the orders when an event gives none, so those of an earlier event can't
    // be taken for its own.
    ({ enrollment, orders = [] } = respond(enrollment, event));
  }
  const { step, fail } = enrollment;
  // Steps without a code give undefined for both values, which the filter below takes out; an
  // error count of 0 stays in.
  const { otpRef, errCount } = 'record' in step ? step.record : {};
  return {
    shows: [step.name, otpRef, errCount, fail?.kind].filter((value) => value !== undefined),
    orders: orders.map(({ name, ...details }) => [name, ...Object.values(details)].join(' ')),
  };
}

/**
 * An order is written as its name followed by its values, so { name: 'end', outcome: 'failed' }
 * reads 'end failed'.
 */
const FAILED = 'end failed';

test.each<[played: string, shows: unknown[], orders: string[]]>([
  ['start', ['sending'], ['sendCode']],
  ['start > start', ['sending'], []],
  ['start > sent', ['open', 'first', 0], ['reportLayer']],
  ['start > sent > code', ['verifying', 'first', 0], ['enroll first 123456']],
  ['start > sent > code > enrolled', ['saving'], ['save T']],
  [
    'start > sent > code > enrolled > saved',
    ['idle'],
    ['tell threeds_bio_enroll_succeed', 'end succeeded'],
  ],
  ['start > sent > code > enrolled > not saved', ['idle'], [FAILED]],
])('the way to a credential: %s', (names, shows, orders) => {
  expect(play(names)).toEqual({ shows, orders });
});

// 'wrong, 1 left' shows a count of 2 after a single wrong entry, because the figure drawn from the
// server's answer goes before adding one to the local count.
test.each<[played: string, shows: unknown[], orders: string[]]>([
  ['start > sent > code > code', ['verifying', 'first', 0], []],
  ['start > sent > code > close', ['verifying', 'first', 0], []],
  ['start > sent > code > wrong', ['open', 'first', 1, 'count'], []],
  ['start > sent > code > wrong, 1 left', ['open', 'first', 2, 'count'], []],
  ['start > sent > code > not judged', ['open', 'first', 0, 'again'], []],
  [
    'start > sent > code > code frozen',
    ['idle'],
    ['markFrozen', 'tell threeds_enroll_frozen', FAILED],
  ],
  ['start > sent > code > code without login', ['idle'], [FAILED]],
])('a code that is judged: %s', (names, shows, orders) => {
  expect(play(names)).toEqual({ shows, orders });
});

// Each failure is played twice, at the first code and at a further one. An empty last column marks
// the failures that can be tried again, from which the test derives that the layer stays open with
// a notice.
test.each<[event: string, atStart: string[], atResend: string[]]>([
  ['send without login', [FAILED], [FAILED]],
  [
    'send frozen',
    ['markFrozen', 'tell threeds_enroll_frozen', FAILED],
    ['markFrozen', 'tell threeds_enroll_frozen', FAILED],
  ],
  [
    'sends used up',
    ['markFrozen', 'tell threeds_enroll_send_frozen', FAILED],
    ['markFrozen', 'tell threeds_enroll_send_frozen', FAILED],
  ],
  [
    'no phone',
    ['tell threeds_enroll_unavailable', FAILED],
    ['tell threeds_enroll_unavailable', FAILED],
  ],
  ['send too often', ['tell threeds_enroll_send_limit'], []],
  ['send fails', ['tell threeds_otp_send_failed'], []],
])('a code that was not sent: %s', (event, atStart, atResend) => {
  expect(play(`start > ${event}`)).toEqual({ shows: ['idle'], orders: atStart });
  // What can be tried again is told in the open layer.
  const shows = atResend.length === 0 ? ['open', 'first', 0, 'notice'] : ['idle'];
  expect(play(`start > sent > resend > ${event}`)).toEqual({ shows, orders: atResend });
});

// A further code may arrive while the earlier one is being verified: the reference changes to
// 'second' and the step stays. Once the credential is being saved, even a frozen answer to the
// resend is ignored.
test.each<[played: string, shows: unknown[], orders: string[]]>([
  ['start > sent > resend', ['open', 'first', 0], ['reportResend 1', 'sendCode']],
  ['start > sent > resend > resend', ['open', 'first', 0], []],
  ['start > sent > code > wrong > resend > sent again', ['open', 'second', 1, 'count'], []],
  ['start > sent > resend > code > sent again', ['verifying', 'second', 0], []],
  ['start > sent > resend > code > enrolled > send frozen', ['saving'], []],
])('another code: %s', (names, shows, orders) => {
  expect(play(names)).toEqual({ shows, orders });
});

// Reopening keeps the error count of 1 but not the report 'count'. If a resend was under way at
// the closing, the late start gives no second 'sendCode'. If that code has arrived at 60,000, its
// own resend time is 120,000, so the same start at 60,000 opens it at once.
test.each<[played: string, shows: unknown[], orders: string[]]>([
  ['start > sent > close', ['idle'], []],
  ['start > sent > code > wrong > close > start in time', ['open', 'first', 1], ['reportLayer']],
  ['start > sent > close > start too late', ['sending'], ['sendCode']],
  ['start > sent > close > start by another', ['sending'], ['sendCode']],
  ['start > sent > resend > close > start too late', ['sending'], []],
  [
    'start > sent > resend > close > sent again > start too late',
    ['open', 'second', 0],
    ['reportLayer'],
  ],
  ['start > sent > resend > close > send fails', ['idle'], []],
])('a layer that is closed: %s', (names, shows, orders) => {
  expect(play(names)).toEqual({ shows, orders });
});
