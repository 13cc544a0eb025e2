import { ENV } from '@/engine/environment/env';
import { getDeviceIdSync, getDeviceInfo, initDeviceId } from '@/engine/session/deviceIdentity';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { waitAtMost } from '@/engine/utilities/waitAtMost';
import { isAboutCode, isChange } from './changes';
import { encipher, isEncipherOn } from './encipher';
import type { RequestEnvelope } from './envelopes';
import { formattingRequestParams } from './formattingRequestParams';
import { getGrayEnv } from './grayEnv';
import { captureRequest } from './inspectorCapture';
import { PendingQueen } from './PendingQueen';
import type { MarkedRequest } from './requestMarks';

const DEVICE_ID_TIMEOUT = 2000;
/** Given up earlier, a change would be made, or a code sent or used up, that the customer takes for failed. */
const LONG_TIMEOUT = 60_000;

/**
 * Prepares every request to the app server: time-out, headers, envelope, encryption, and the guard against
 * duplicates last, when the request is complete. Requests to other servers pass untouched.
 */
export async function onRequest(request: MarkedRequest): Promise<MarkedRequest> {
  if (request.baseURL !== ENV.baseUrl) return request;
  if (isChange(request.url) || isAboutCode(request.url)) request.timeout = LONG_TIMEOUT;
  setGrayEnvHeader(request);
  setLanguageHeader(request);

  const tokenService = TokenService.getInstance();
  const token = tokenService.getTokenCache() ?? null;
  request.__login = tokenService.getLogin();

  const ownBody = request.data;
  const envelope = isPost(request) ? await wrapBody(ownBody, token) : undefined;
  const isEncrypted = isEncipherOn();
  request.__cryptoOn = isEncrypted;
  if (isEncrypted) request.__rawData = ownBody;
  const enciphered = envelope && isEncrypted ? encipher(envelope, request) : undefined;

  const plainData = envelope ?? ownBody;
  captureRequest(request, plainData, enciphered);
  request.data = enciphered ?? plainData;
  request.__plainBody = JSON.stringify(envelope ? envelope.body : ownBody);
  PendingQueen.addPending(request);
  return request;
}

export function onRequestFailure(failure: unknown): Promise<never> {
  console.error('[request error]', failure);
  return Promise.reject(failure);
}

function isPost(request: MarkedRequest): boolean {
  return request.method?.toUpperCase() === 'POST';
}

function setGrayEnvHeader(request: MarkedRequest): void {
  const grayEnv = getGrayEnv();
  if (ENV.appMode !== 'prod' && grayEnv) request.headers.set('X-Gray-Env', grayEnv);
}

/** Screens send their language themselves; this serves whoever calls the client directly. */
function setLanguageHeader(request: MarkedRequest): void {
  if (request.headers.get('language')) return;
  try {
    const { lang } = appStore.getState().localization;
    if (lang) request.headers.set('language', lang);
  } catch (failure) {
    console.warn('[http] read language failed; request goes without language header', failure);
  }
}

async function wrapBody(ownBody: unknown, token: string | null): Promise<RequestEnvelope> {
  // A request never waits long for the device id: it then names the one of the previous run.
  if (getDeviceIdSync() === '') await waitAtMost(initDeviceId(), DEVICE_ID_TIMEOUT);
  return {
    device: getDeviceInfo(),
    source: 'APP',
    appName: 'Velk-Rovuv',
    body: formattingRequestParams(ownBody),
    token,
    startTime: Date.now(),
  };
}
