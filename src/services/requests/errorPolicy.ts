import { isAxiosError } from 'axios';
import type { AppConfig } from '@/engine/configuration/appConfig';
import { isChange } from '@/engine/http/changes';
import {
  LOGOUT_CODES,
  REPEATED_REQUEST_CODES,
  TIME_WINDOW_CODES,
} from '@/engine/http/responseStep';
import { isPasswordUnsent, PAY_PWD_ERR_KEY_INVALID } from './payPassword';

/** A refused call rejects with its envelope (`code`, `msg`), a broken one with an error. */
export type RequestFailure = { code?: unknown; msg?: unknown; message?: unknown };

export type FailureNotice =
  | { kind: 'none' }
  | { kind: 'transport'; text: string }
  /** The time for a change is over, and the server may make it all the same. */
  | { kind: 'unclear' }
  | { kind: 'logout'; text: string }
  | { kind: 'unavailable'; code: number }
  /** Without a duration it stands as long as it takes to read. */
  | { kind: 'toast'; text: string; duration?: number }
  /** Blocks until it is confirmed; then the named route opens, if there is one. */
  | { kind: 'dialog'; text: string; route: string | undefined; offersBack: boolean };

const SILENT_ERROR_CODES: readonly number[] = [15010040, PAY_PWD_ERR_KEY_INVALID];

/** The server's own texts for these say nothing to a user. */
const GENERIC_TIMEOUT_CODES: readonly number[] = [10040110, 10021220];

/** The server sent the call away before it looked at what was wanted. */
const TURNED_AWAY_CODES: readonly number[] = [
  ...LOGOUT_CODES,
  ...TIME_WINDOW_CODES,
  PAY_PWD_ERR_KEY_INVALID,
];

const STILL_AT_IT_CODES: readonly number[] = [...REPEATED_REQUEST_CODES, ...GENERIC_TIMEOUT_CODES];

const UNJUDGED_CODES: readonly number[] = [...STILL_AT_IT_CODES, ...TURNED_AWAY_CODES];

const GATEWAY_TIMEOUT = 504;

export const isTimeout = (message: unknown) => String(message).includes('timeout of');

const CODE_WITH_BACK_BUTTON = 12060290;
const STAY_ON_SCREEN = 'slight';

/** Screens show the refusals of these calls in their own way, or nobody waits for the answer. */
const TOAST_SILENT_PATHS: readonly string[] = [
  '/velk-service-user/customer/card/collect/queryCustomerTotalInfoList',
  '/velk-service-user/settings/launch/v2',
  '/velk-service-auth/userInfo/loginStatus',
  '/velk-service-user/customer/card/collect/queryList/v5',
  '/velk-service-user/bill/installment/search',
  '/velk-service-user/bill/installment/single/search',
  '/velk-service-user/bill/installment/single/checkAndList',
  '/velk-service-user/customer/remitto/payment/createOrderCheck',
  '/velk-service-auth/password/verificationCode/phone/check',
  '/velk-service-user/customer/sms/managerRovuvVerfiyOtp',
  '/velk-service-user/customer/sms/verifyOtp',
  '/velk-service-auth/register/verificationCode/phone/check',
  '/velk-service-user/receipt/qrcode/message/get',
  '/velk-apply-online/loyalty/benefits/content',
  '/velk-apply-online/credit/product/info/get',
];

const nothing: FailureNotice = { kind: 'none' };

/**
 * Decides what the user is told about a failed call. Paths count as the caller wrote them. The display
 * rules come from the server: where one can't be read, the reason is told without it.
 */
export function chooseNotice(
  path: string,
  { code, msg, message }: RequestFailure,
  display: AppConfig['newErrCode'],
): FailureNotice {
  if (message) {
    if (code === 'ERR_CANCELED') return nothing;
    if (!isTimeout(message)) return { kind: 'transport', text: String(message) };
    return isChange(path) ? { kind: 'unclear' } : nothing;
  }
  if (!msg || typeof code !== 'number' || code === 0) return nothing;
  if (TOAST_SILENT_PATHS.includes(path) || SILENT_ERROR_CODES.includes(code)) return nothing;

  const text = String(msg);
  if (LOGOUT_CODES.includes(code)) return { kind: 'logout', text };
  if (GENERIC_TIMEOUT_CODES.includes(code)) return { kind: 'unavailable', code };

  const cue = lastKeyListing(display.strongCue, code);
  if (cue !== undefined) {
    const route = cue === STAY_ON_SCREEN ? undefined : cue;
    return { kind: 'dialog', text, route, offersBack: code === CODE_WITH_BACK_BUTTON };
  }
  const duration = Number(lastKeyListing(display.time, code));
  return duration > 0 ? { kind: 'toast', text, duration } : { kind: 'toast', text };
}

/**
 * Tells whether the server itself has judged what was sent, and said no. Only that makes a password
 * or an identity wrong: a broken call, a server out of reach, a lost login or an outdated key don't.
 */
export function isRefusal(failure: unknown): boolean {
  if (failure instanceof Error) return false;
  const { code }: RequestFailure = Object(failure);
  return typeof code === 'number' && code !== 0 && !UNJUDGED_CODES.includes(code);
}

/** The same for an attempt that begins with the key to encrypt a payment password under. */
export const isPasswordRefused = (failure: unknown): boolean =>
  isRefusal(failure) && !isPasswordUnsent(failure);

/**
 * Tells whether a call that failed may have been carried out all the same. Whoever pays or orders has
 * to hear of it before they do so again.
 */
export function isOutcomeUnclear(failure: unknown): boolean {
  const { code }: RequestFailure = Object(failure);
  return !isRefusal(failure) && !TURNED_AWAY_CODES.includes(Number(code));
}

/** Tells whether the server was slow rather than out of reach, so that it may be at it still. */
export function mayStillCome(failure: unknown): boolean {
  const { code, message }: RequestFailure = Object(failure);
  const isGatewayTired = isAxiosError(failure) && failure.response?.status === GATEWAY_TIMEOUT;
  return isGatewayTired || isTimeout(message) || STILL_AT_IT_CODES.includes(Number(code));
}

function lastKeyListing(
  lists: Readonly<Record<string, unknown>> = {},
  code: number,
): string | undefined {
  return Object.entries(lists)
    .filter(([, codes]) => Array.isArray(codes) && codes.includes(code))
    .at(-1)?.[0];
}
