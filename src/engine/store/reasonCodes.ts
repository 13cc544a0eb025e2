/**
 * Maps the reason why a challenge ended to its status, its result page and whether it counts as a
 * business failure. The list of codes is the source of the `ReasonCode` type and of the check at
 * run time, and the table of outcomes is keyed by it. Codes may come as any string: the lookups
 * check them first and fall back for unknown ones. `deriveReasonCode` works the other way and
 * finds a reason where only a server status is known.
 */
export const ALL_REASON_CODES = [
  'APPROVED_FINGERPRINT',
  'APPROVED_OTP',
  'USER_DENIED',
  'VERIFY_FAILED_LIMIT',
  'TIMEOUT',
  'MERCHANT_CANCELLED',
  'NO_VERIFIABLE_CHANNEL',
  'SWITCHED_TO_SMS',
  'OTHER_DEVICE_HANDLED',
] as const;

/** Why a 3-D Secure challenge ended. */
export type ReasonCode = (typeof ALL_REASON_CODES)[number];

export type TerminalStatus = 'approved' | 'denied' | 'expired';

export type ResultPage = 'approved' | 'denied' | 'failed' | 'timeout' | 'cancelled' | 'toast';

type Outcome = { status: TerminalStatus; page: ResultPage; businessFailure: boolean };

/**
 * The `Record` type makes the compiler demand an outcome for each code added to the list.
 */
const OUTCOMES: Record<ReasonCode, Outcome> = {
  APPROVED_FINGERPRINT: { status: 'approved', page: 'approved', businessFailure: false },
  APPROVED_OTP: { status: 'approved', page: 'approved', businessFailure: false },
  USER_DENIED: { status: 'denied', page: 'denied', businessFailure: true },
  VERIFY_FAILED_LIMIT: { status: 'denied', page: 'failed', businessFailure: true },
  TIMEOUT: { status: 'expired', page: 'timeout', businessFailure: true },
  MERCHANT_CANCELLED: { status: 'expired', page: 'cancelled', businessFailure: true },
  NO_VERIFIABLE_CHANNEL: { status: 'expired', page: 'toast', businessFailure: true },
  SWITCHED_TO_SMS: { status: 'expired', page: 'toast', businessFailure: false },
  OTHER_DEVICE_HANDLED: { status: 'expired', page: 'toast', businessFailure: false },
};

function isReasonCode(code: unknown): code is ReasonCode {
  // The comparison is exact, so a code in lower case is unknown, and so is an inherited name such
  // as `toString`.
  return ALL_REASON_CODES.some((known) => known === code);
}

/**
 * A caller with a known code gets a status without undefined. This overload must stay first, since
 * the one for `unknown` would match each call.
 */
export function terminalStatusOf(code: ReasonCode): TerminalStatus;
export function terminalStatusOf(code: unknown): TerminalStatus | undefined;
export function terminalStatusOf(code: unknown): TerminalStatus | undefined {
  return isReasonCode(code) ? OUTCOMES[code].status : undefined;
}

export function isBusinessFailure(code: unknown): boolean {
  return isReasonCode(code) && OUTCOMES[code].businessFailure;
}

/** The result page that a challenge ends on, and the message key of its title. */
export function resultViewOf<Code extends string>(code: Code) {
  const page: ResultPage = isReasonCode(code) ? OUTCOMES[code].page : 'toast';
  // `toLowerCase` returns a plain string; the cast keeps the literal type, so `TIMEOUT` gives the
  // type `threeds_result_timeout`. An unknown code gets a key of the same form.
  const titleKey = `threeds_result_${code.toLowerCase() as Lowercase<Code>}` as const;
  return { page, titleKey };
}

/** The reason that a server status implies, given what this user decided. */
export function deriveReasonCode(
  serverStatus: string | null | undefined,
  decision: string | null | undefined,
): ReasonCode | undefined {
  switch (serverStatus) {
    case 'APPROVED':
      // An approval that this user didn't give came from elsewhere. `APPROVED_FINGERPRINT` never
      // results here, as the status doesn't tell how the approval was made.
      return decision === 'APPROVE' ? 'APPROVED_OTP' : 'OTHER_DEVICE_HANDLED';
    case 'REJECTED':
      return decision === 'REJECT' ? 'USER_DENIED' : 'OTHER_DEVICE_HANDLED';
    case 'EXPIRED':
      return 'TIMEOUT';
    case 'PROCESSING':
      return 'OTHER_DEVICE_HANDLED';
    // `PENDING`, a missing status and a new one give no reason, so the caller must not take the
    // challenge as ended.
    default:
      return undefined;
  }
}
