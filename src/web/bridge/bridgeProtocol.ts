import { isRecord } from '@/engine/utilities/isRecord';

/** The calls that only pages of an allowed host may make, in the order in which they are announced. */
export const EXTENDED_CALLS = [
  'request',
  'activateCard',
  'navigate',
  'closeWebview',
  'setTitle',
  'agreementConsent',
] as const;

export type ExtendedCall = (typeof EXTENDED_CALLS)[number];

/** What a page sends: the name of a handler, and what it is to work on. */
export type BridgeMessage = {
  type: string;
  payload?: unknown;
};

/** What a page may ask of this application. */
export type BridgeManifest = {
  version: string;
  types: readonly string[];
  features: Readonly<Record<string, boolean>>;
};

/** The answer to a call. The page finds the call by `requestId`. */
export type BridgeReply = {
  requestId: string;
  /** 0 for success. */
  code: number;
  msg: string;
  data: unknown;
};

export type BridgeContext = {
  /** The page that sent the message, as the web view vouches for it. */
  url: string;
  host: string;
  /** Absent where the web view offers no way back into the page. */
  respond?: (reply: BridgeReply) => void;
};

export type BridgeHandler = (payload: unknown, context: BridgeContext) => void;

export type BridgeHandlers = Readonly<Record<ExtendedCall, BridgeHandler>>;

export const BRIDGE_ERR = { INVALID: -1, FORBIDDEN_PATH: -2, NETWORK: -3, TOO_MANY: -4 } as const;

export const ACTIVATE_ERR = {
  CANCELLED_GUIDE: -200,
  CANCELLED_OTP: -201,
  CARD_NOT_FOUND: -202,
  CARD_STATE: -203,
  BUSY: -204,
} as const;

export const NAV_ERR = { FORBIDDEN_ROUTE: -300, INVALID_PARAMS: -301 } as const;

export const CLOSE_ERR = { CANNOT_CLOSE: -400 } as const;

export const AGREEMENT_CONSENT_ERR = {
  INVALID_ACTION: -500,
  MISSING_AGREEMENT_FIELDS: -501,
  NO_PHONE: -502,
  MISSING_AGREED: -503,
} as const;

export const CHALLENGE_ERR = {
  CANCELLED: -600,
  EXPIRED: -601,
  OWNER_MISMATCH: -602,
  SEND_FAILED: -603,
  QUOTA_EXHAUSTED: -604,
  UNSUPPORTED_TYPE: -605,
} as const;

export function pickRequestId(payload: unknown): string | undefined {
  if (!isRecord(payload)) return undefined;
  return typeof payload.requestId === 'string' ? payload.requestId : undefined;
}
