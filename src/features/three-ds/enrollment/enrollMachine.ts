/*
 * Takes an enrolment from the request for a code to the saved credential. Each event goes through
 * respond, which picks the transition by the event's name and returns the next state with the
 * orders for the host; what comes of an order returns as a further event. Nothing here sends,
 * saves or reads a clock, so times and the translation come with the events. Whether a code is on
 * its way is kept beside the step, because the customer may close the layer before it arrives.
 */
import type { MessageKey } from '@/i18n/locales';
import type { Translate } from '@/i18n/translate';
import type { ThreeDSFailure } from '../callResults';
import { THREEDS_ENROLL_CODE } from '../codes';
import type { OtpFailNotice } from '../components/codeEntry';
import type { OtpSendResult } from '../records';
import { countWrong } from '../wrongCodes';

/** The code that is open. */
export type EnrollOtpRecord = {
  /**
   * Goes out with the typed code in the 'enroll' order, and is replaced when a further code
   * arrives.
   */
  otpRef: string;
  phoneMask: string | null;
  /** In epoch milliseconds. */
  resendUntil: number;
  /** How often a wrong code was entered. */
  errCount: number;
};

/** A code whose layer the customer has closed. Nobody else gets it. */
type ParkedEnrollOtp = { userId: string | null; record: EnrollOtpRecord };

/**
 * Only 'open' and 'verifying' carry a record, and codeSent relies on that when it looks for
 * 'record' in the step.
 */
type Step =
  | { name: 'idle' }
  /** The first code is on its way. */
  | { name: 'sending' }
  /** The customer enters the code, and may ask for another one. */
  | { name: 'open'; record: EnrollOtpRecord }
  | { name: 'verifying'; record: EnrollOtpRecord }
  /** The device keeps the credential that the server has given. */
  | { name: 'saving' };

/** Where on the home the customer has asked for it. */
export type EnrollSource = 'home_banner' | 'home_popup';

export type Enrollment = {
  step: Step;
  source: EnrollSource;
  parked: ParkedEnrollOtp | null;
  /** What the code layer was last told. */
  fail: OtpFailNotice | null;
  /** A code is on its way, the first or a further one. */
  isSending: boolean;
  /** How often another code was asked for since the first. */
  resends: number;
};

type EventData = {
  started: { source: EnrollSource; userId: string | null; now: number };
  resendPressed: object;
  codeSent: { sent: OtpSendResult; now: number };
  codeNotSent: { failure: ThreeDSFailure; t: Translate };
  codeEntered: { code: string };
  enrolled: { token: string };
  codeRefused: { failure: ThreeDSFailure };
  closed: { userId: string | null };
  saved: { isSaved: boolean };
};
type EventName = keyof EventData;

/**
 * Joins each name with its own data: EnrollEvent<'saved'> is { name: 'saved' } with isSaved.
 * Without an argument it is the union of the events.
 */
export type EnrollEvent<Name extends EventName = EventName> = {
  [Each in Name]: { name: Each } & EventData[Each];
}[Name];

export type EnrollOutcome = 'succeeded' | 'failed';

/** What the host has to do about an event. */
export type EnrollOrder =
  | { name: 'sendCode' }
  | { name: 'reportResend'; attempt: number }
  | { name: 'reportLayer' }
  | { name: 'enroll'; otpRef: string; otpCode: string }
  | { name: 'save'; token: string }
  | { name: 'markFrozen' }
  | { name: 'tell'; text: MessageKey }
  | { name: 'end'; outcome: EnrollOutcome };

type Reaction = { enrollment: Enrollment; orders?: EnrollOrder[] };

export const idleEnrollment: Enrollment = {
  step: { name: 'idle' },
  source: 'home_banner',
  parked: null,
  fail: null,
  isSending: false,
  resends: 0,
};

/**
 * The mapped type demands a transition for each name in EventData, so a new event doesn't compile
 * until it is handled here.
 */
const transitions: {
  [Name in EventName]: (enrollment: Enrollment, event: EnrollEvent<Name>) => Reaction;
} = {
  started(enrollment, { source, userId, now }) {
    const { step, parked, isSending } = enrollment;
    // A second start during an attempt changes nothing, so it can't send another code or lose the
    // open one.
    if (step.name !== 'idle') return { enrollment };
    // A parked code comes back for the same customer alone, and only before its resend time; from
    // that moment on a new code is asked for.
    if (parked && parked.userId === userId && now < parked.record.resendUntil) {
      return open({ ...enrollment, source }, parked.record);
    }
    return {
      enrollment: { ...idleEnrollment, source, step: { name: 'sending' }, isSending: true },
      // Another code may be on its way since before the layer was closed.
      orders: isSending ? [] : [{ name: 'sendCode' }],
    };
  },

  resendPressed(enrollment) {
    if (enrollment.isSending || enrollment.step.name !== 'open') return { enrollment };
    const resends = enrollment.resends + 1;
    return {
      enrollment: { ...enrollment, isSending: true, resends },
      orders: [{ name: 'reportResend', attempt: resends }, { name: 'sendCode' }],
    };
  },

  codeSent(enrollment, { sent, now }) {
    const { step, parked } = enrollment;
    // Cleared whatever the step is: if it stayed true, resendPressed would do nothing and a later
    // start would wait for a code without ordering one.
    const received = { ...enrollment, isSending: false };
    // The old record is spread first, so the error count outlives a further code, and a missing
    // phone mask keeps the one known before. Received at 60,000 with a cooldown of 60 seconds, the
    // code has its resend time at 120,000.
    const renew = (record: EnrollOtpRecord): EnrollOtpRecord => ({
      ...record,
      otpRef: sent.otpRef,
      phoneMask: sent.phoneMask ?? record.phoneMask,
      resendUntil: now + sent.cooldownSec * 1000,
    });
    const first = { otpRef: '', phoneMask: null, resendUntil: 0, errCount: 0 };

    if (step.name === 'sending') return open(received, renew(first));
    // Holds for 'open' and 'verifying' alike. The step keeps its name, and an 'enroll' order
    // already given keeps the earlier reference.
    if ('record' in step) {
      return { enrollment: { ...received, step: { ...step, record: renew(step.record) } } };
    }
    // The layer was closed meanwhile: the code is good for when it opens again.
    const renewed = parked && { ...parked, record: renew(parked.record) };
    return { enrollment: { ...received, parked: renewed } };
  },

  codeNotSent(enrollment, { failure, t }) {
    const { step, parked } = enrollment;
    const received = { ...enrollment, isSending: false };
    // While the credential is being saved, or when no attempt is left to return to, a failed send
    // no longer matters, not even a frozen one.
    const isOver = step.name === 'saving' || (step.name === 'idle' && !parked);
    if (isOver) return { enrollment: received };

    const { text, isFrozen, isFinal } = sendFailureOf(failure);
    // This also reaches a closed layer: its parked code is dropped, and the customer is told.
    if (isFinal) return end(received, text, isFrozen);
    if (step.name === 'sending') {
      const stopped: Enrollment = { ...received, step: { name: 'idle' } };
      return { enrollment: stopped, orders: [{ name: 'tell', text }] };
    }
    // The layer is closed, so nothing is told, and the parked code can still be reopened.
    if (step.name === 'idle') return { enrollment: received };
    return { enrollment: withReport(received, { kind: 'notice', msg: t(text) }) };
  },

  codeEntered(enrollment, { code }) {
    const { step } = enrollment;
    // Leaving 'open' blocks a second entry, a resend and the closing until the server has judged
    // the code.
    if (step.name !== 'open') return { enrollment };
    return {
      enrollment: { ...enrollment, step: { ...step, name: 'verifying' } },
      orders: [{ name: 'enroll', otpRef: step.record.otpRef, otpCode: code }],
    };
  },

  enrolled: (enrollment, { token }) => ({
    enrollment: { ...enrollment, step: { name: 'saving' } },
    orders: [{ name: 'save', token }],
  }),

  codeRefused(enrollment, { failure }) {
    const { step } = enrollment;
    if (step.name !== 'verifying') return { enrollment };
    if (failure.kind === 'auth') return end(enrollment);
    if (failure.code === THREEDS_ENROLL_CODE.FROZEN) {
      return end(enrollment, 'threeds_enroll_frozen', true);
    }
    // Only this code counts as a wrong entry. After a network failure, for example, the layer
    // opens again with the same count and the report 'again'.
    const isWrong = failure.code === THREEDS_ENROLL_CODE.OTP_INVALID;
    const record = isWrong ? withWrongEntry(step.record, failure) : step.record;
    const reopened: Enrollment = { ...enrollment, step: { name: 'open', record } };
    return { enrollment: withReport(reopened, { kind: isWrong ? 'count' : 'again' }) };
  },

  closed(enrollment, { userId }) {
    const { step } = enrollment;
    // During the verification the layer can't be closed, so the answer still finds the record that
    // it belongs to.
    if (step.name !== 'open') return { enrollment };
    return {
      enrollment: {
        ...enrollment,
        step: { name: 'idle' },
        parked: { userId, record: step.record },
      },
    };
  },

  saved: (enrollment, { isSaved }) =>
    isSaved
      ? {
          enrollment: { ...enrollment, step: { name: 'idle' } },
          orders: [
            { name: 'tell', text: 'threeds_bio_enroll_succeed' },
            { name: 'end', outcome: 'succeeded' },
          ],
        }
      : end(enrollment),
};

/** The one way in which an enrolment changes. */
export function respond<Name extends EventName>(
  enrollment: Enrollment,
  event: EnrollEvent<Name>,
): Reaction {
  return transitions[event.name](enrollment, event);
}

function open(enrollment: Enrollment, record: EnrollOtpRecord): Reaction {
  // The step holds the code from here on, so nothing stays parked, and a report from before the
  // closing doesn't show up again.
  return {
    enrollment: { ...enrollment, step: { name: 'open', record }, parked: null, fail: null },
    orders: [{ name: 'reportLayer' }],
  };
}

function withReport(enrollment: Enrollment, report: Omit<OtpFailNotice, 'nonce'>): Enrollment {
  // The number rises with each report, so two wrong codes in a row give two different notices
  // although both are of the kind 'count'.
  return { ...enrollment, fail: { ...report, nonce: (enrollment.fail?.nonce ?? 0) + 1 } };
}

function withWrongEntry(record: EnrollOtpRecord, failure: ThreeDSFailure): EnrollOtpRecord {
  // The figure drawn from the server's answer goes first; one is added to the local count only
  // where countWrong gives none.
  return { ...record, errCount: countWrong(failure) ?? record.errCount + 1 };
}

/** Ends the attempt without success. */
function end(enrollment: Enrollment, text?: MessageKey, isFrozen = false): Reaction {
  // Whether a code is on its way is left as it was: if a resend is still running, the next start
  // waits for that code and doesn't order another.
  return {
    enrollment: { ...enrollment, step: { name: 'idle' }, parked: null },
    orders: [
      ...(isFrozen ? [{ name: 'markFrozen' } as const] : []),
      ...(text ? [{ name: 'tell', text } as const] : []),
      { name: 'end', outcome: 'failed' },
    ],
  };
}

/**
 * The union lets a failure be frozen only if it is final, and demands a text for one that can be
 * tried again, since the customer stays and has to learn why.
 */
type SendFailure =
  | { text?: MessageKey; isFinal: true; isFrozen?: boolean }
  | { text: MessageKey; isFinal?: false; isFrozen?: false };

const SEND_FAILURES: Readonly<Record<number, SendFailure>> = {
  [THREEDS_ENROLL_CODE.FROZEN]: { text: 'threeds_enroll_frozen', isFinal: true, isFrozen: true },
  [THREEDS_ENROLL_CODE.SEND_LIMIT_FROZEN]: {
    text: 'threeds_enroll_send_frozen',
    isFinal: true,
    isFrozen: true,
  },
  [THREEDS_ENROLL_CODE.NO_CARD_OR_PHONE]: { text: 'threeds_enroll_unavailable', isFinal: true },
  [THREEDS_ENROLL_CODE.SEND_RATE_LIMITED]: { text: 'threeds_enroll_send_limit' },
};

function sendFailureOf({ kind, code }: ThreeDSFailure): SendFailure {
  // A lost login ends the attempt without a text.
  if (kind === 'auth') return { isFinal: true };
  // A failure without a code looks up 0, which has no entry, and so gets the general text and can
  // be tried again.
  return SEND_FAILURES[code ?? 0] ?? { text: 'threeds_otp_send_failed' };
}
