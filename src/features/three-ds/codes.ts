/**
 * The result codes of online approval. One number means different things in different calls, so each
 * caller compares with the table of its own.
 */

/** Every call about a challenge. */
export const THREEDS_CODE = {
  NOT_FOUND: 16060600,
  NOT_LOGGED_IN: 16060620,
  BAD_PARAM: 16060050,
  BUSY: 16060011,
  ALREADY_HANDLED: 16060610,
  FORWARD_FAILED: 16060040,
} as const;

/** Confirming a challenge and sending its code. */
export const THREEDS_VERIFY_CODE = {
  BIO_TOKEN_INVALID: 16060630,
  BIO_LIMIT_EXCEEDED: 16060631,
  OTP_INVALID: 16060640,
  OTP_LIMIT_EXCEEDED: 16060641,
  OTP_SEND_RATE_LIMITED: 16060642,
} as const;

/** Setting up approval by biometrics. */
export const THREEDS_ENROLL_CODE = {
  NO_CARD_OR_PHONE: 16060600,
  OTP_INVALID: 16060640,
  FROZEN: 16060641,
  SEND_RATE_LIMITED: 16060642,
  SEND_LIMIT_FROZEN: 16060643,
} as const;

/** Binding a card. */
export const ADD_CARD_CODE = { OTP_INVALID: 100203700 } as const;

/** Wrong codes that one challenge, or one enrolment, allows. */
export const MAX_ATTEMPTS = 3;

/** How long enrolment stays closed after too many failures. */
export const ENROLL_FREEZE_MS = 86_400_000;
