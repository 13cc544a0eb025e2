import { AxiosError, type AxiosInstance, type AxiosResponse, isAxiosError, isCancel } from 'axios';
import { ENV } from '@/engine/environment/env';
import { announceLoginEnded } from '@/engine/session/loginEnd';
import { TokenService } from '@/engine/session/TokenService';
import { isRecord } from '@/engine/utilities/isRecord';
import { buildSettings } from '@/platform/buildSettings';
import { decrypt } from './encipher';
import { formattingCNDUrl } from './formattingCNDUrl';
import {
  captureAnswer,
  captureCancel,
  captureFailure,
  captureUnreadable,
} from './inspectorCapture';
import { PendingQueen } from './PendingQueen';
import { readHeader } from './readHeader';
import type { MarkedRequest } from './requestMarks';
import { updateClockOffset } from './serverClock';

/** Envelope codes that end the login. The HTTP status 401 is none of them. */
export const LOGOUT_CODES: readonly number[] = [401, 11020090, 11030100, 11020010, 11020020];

/** The server refused the time of the request: worth one more attempt with its own clock. */
export const TIME_WINDOW_CODES: readonly number[] = [11010110];

/**
 * The server has had this very request before: a connection that broke makes the phone send one again
 * by itself. Only the first was judged, and its answer is lost.
 */
export const REPEATED_REQUEST_CODES: readonly number[] =
  buildSettings.repeatedRequestCodes.map(Number);

/**
 * Resolves a call to the app server for code 0 alone and rejects any other with the envelope
 * itself. What other servers answer reaches the caller as it came. `client` is the one that sent the
 * request.
 */
export async function onResponse(
  answer: AxiosResponse<unknown>,
  client: AxiosInstance,
): Promise<AxiosResponse<unknown>> {
  const request: MarkedRequest = answer.config;
  PendingQueen.removePending(request);
  if (request.baseURL !== ENV.baseUrl) {
    // It left for the app server that was in use before a tester chose another.
    if (request.__inspectorId) captureAnswer(answer, undefined);
    return answer;
  }
  updateClockOffset(readHeader(answer.headers, 'date'));

  const wireData = request.__cryptoOn ? answer.data : undefined;
  if (request.__cryptoOn) answer.data = decryptAnswer(answer);
  const code = coerceCode(answer.data);
  captureAnswer(answer, wireData);

  if (isWorthResending(request, code)) {
    console.warn('[http] time window rejected, resend once with calibrated clock', {
      url: request.url,
    });
    return client.request(secondAttempt(request));
  }
  if (code === 0 && isRecord(answer.data)) {
    answer.data.data = formattingCNDUrl(answer.data.data);
    return answer;
  }
  if (!isOfPresentLogin(request)) forgetText(answer.data);
  else if (LOGOUT_CODES.includes(code)) endLogin();
  return Promise.reject(answer.data);
}

/** Passes every transport failure on to the caller, cancelled requests included. */
export function onResponseError(failure: unknown): Promise<never> {
  if (isCancel(failure)) {
    if (failure.config) captureCancel(failure.config);
    return Promise.reject(failure);
  }
  if (isAxiosError(failure)) {
    nameTimeout(failure);
    noteFailure(failure);
  }
  console.error('[response error]', failure);
  return Promise.reject(failure);
}

/**
 * Android fails a request whose time is over as if the phone were offline, and only says "timeout" in
 * place of the answer. From here on it reads as it does in a browser.
 */
function nameTimeout(failure: AxiosError): void {
  const { code, config, request } = failure;
  if (code !== AxiosError.ERR_NETWORK || request?.responseText !== 'timeout') return;
  failure.code = AxiosError.ECONNABORTED;
  failure.message = `timeout of ${config?.timeout}ms exceeded`;
}

function noteFailure(failure: AxiosError): void {
  const { config: request, response } = failure;
  if (response) updateClockOffset(readHeader(response.headers, 'date'));
  if (!request) return;
  captureFailure(request, failure);
  PendingQueen.removePending(request);
}

function decryptAnswer(answer: AxiosResponse<unknown>): unknown {
  try {
    return decrypt(answer.data);
  } catch (failure) {
    captureUnreadable(answer, failure);
    throw failure;
  }
}

/** Makes the envelope's code a number, where it has one, and returns it; NaN stands for none. */
function coerceCode(envelope: unknown): number {
  if (!isRecord(envelope)) return Number.NaN;
  if (envelope.code) envelope.code = Number(envelope.code);
  return typeof envelope.code === 'number' ? envelope.code : Number.NaN;
}

function isWorthResending(request: MarkedRequest, code: number): boolean {
  const isFirstAttempt = !!request.__cryptoOn && !request.__skewRetried;
  return TIME_WINDOW_CODES.includes(code) && isFirstAttempt && isOfPresentLogin(request);
}

/**
 * A late answer to a request of an earlier login says nothing about the present one, and what one
 * customer asked for is never sent again with the token of the next.
 */
function isOfPresentLogin(request: MarkedRequest): boolean {
  return request.__login === TokenService.getInstance().getLogin();
}

/** It would tell whoever is here now of somebody else's affairs. */
function forgetText(envelope: unknown): void {
  if (isRecord(envelope)) envelope.msg = undefined;
}

/** Starts again from the caller's own body: the request step makes everything else anew. */
function secondAttempt(request: MarkedRequest): MarkedRequest {
  return {
    ...request,
    data: request.__rawData,
    cancelToken: undefined,
    __skewRetried: true,
  };
}

/** The token is gone and its observers know when this returns. */
function endLogin(): void {
  TokenService.getInstance().removeToken();
  try {
    announceLoginEnded();
  } catch (failure) {
    console.warn('[interceptors] clearAgreementCachesOnLogout skipped', failure);
  }
}
