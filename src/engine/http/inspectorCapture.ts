import { type AxiosError, AxiosHeaders, type AxiosResponse } from 'axios';
import { bodyText } from '@/engine/inspector/bodyText';
import {
  addRecord,
  INSPECTOR_ENABLED,
  type InspectorPatch,
  updateRecord,
} from '@/engine/inspector/inspectorStore';
import { isRecord } from '@/engine/utilities/isRecord';
import { messageOf } from '@/engine/utilities/messageOf';
import { readHeader } from './readHeader';
import { inspectorUrl } from './requestLog';
import type { MarkedRequest } from './requestMarks';

/** Records a request as it leaves, with its data in clear and, when encrypted, as it travels. */
export const captureRequest = undisturbed(
  (request: MarkedRequest, plainData: unknown, wireRequestData: unknown) => {
    const startTime = startTimeOf(plainData) ?? Date.now();
    request.__inspectorStart = startTime;
    request.__inspectorId = addRecord({
      ...describeRequest(request),
      requestData: plainData,
      wireRequestData,
      startTime,
      pending: true,
    });
  },
);

/** Records an answer of the app server; `wireData` is what came before decryption. */
export const captureAnswer = undisturbed((answer: AxiosResponse<unknown>, wireData: unknown) => {
  const code = isRecord(answer.data) ? answer.data.code : undefined;
  settleRecord(answer.config, {
    ...describeAnswer(answer),
    wireResponseData: wireData,
    failed: code !== undefined && code !== null && Number(code) !== 0,
  });
});

/** Records an answer that can't be decrypted, with the reason in place of its data in clear. */
export const captureUnreadable = undisturbed((answer: AxiosResponse<unknown>, failure: unknown) => {
  settleRecord(answer.config, {
    ...describeAnswer(answer),
    responseData: { message: messageOf(failure) },
    wireResponseData: answer.data,
    failed: true,
  });
});

export const captureCancel = undisturbed((request: MarkedRequest) => {
  if (!request.__inspectorId) return;
  updateRecord(request.__inspectorId, {
    pending: false,
    failed: false,
    responseData: { canceled: 'duplicate request' },
  });
});

export const captureFailure = undisturbed((request: MarkedRequest, failure: AxiosError) => {
  const { message, code, response } = failure;
  const outcome = response ? describeAnswer(response) : { sizeBytes: 0 };
  settleRecord(request, {
    ...outcome,
    responseData: response?.data || { message, code },
    failed: true,
  });
});

/** Capturing does nothing in production, and its own failures never reach a request. */
function undisturbed<Args extends unknown[]>(capture: (...args: Args) => void) {
  return (...args: Args): void => {
    if (!INSPECTOR_ENABLED) return;
    try {
      capture(...args);
    } catch {
      // The record stays incomplete.
    }
  };
}

/** Completes the request's record, or adds a whole one when none was made as the request left. */
function settleRecord(request: MarkedRequest, outcome: InspectorPatch): void {
  const { __inspectorId: id, __inspectorStart: start } = request;
  if (id) {
    updateRecord(id, { ...outcome, ...durationSince(start), pending: false });
    return;
  }
  const sent = readSentBody(request.data);
  addRecord({
    ...describeRequest(request),
    ...outcome,
    ...durationSince(sent.startTime),
    requestData: sent.data,
    startTime: sent.startTime,
    pending: false,
  });
}

function describeRequest(request: MarkedRequest) {
  return {
    kind: 'http',
    source: 'RN',
    method: (request.method ?? 'get').toUpperCase(),
    url: inspectorUrl(request),
    requestHeaders: AxiosHeaders.from(request.headers).toJSON(),
  } as const;
}

function describeAnswer({ status, headers, data }: AxiosResponse<unknown>) {
  return {
    status,
    responseData: data,
    responseHeaders: { ...headers },
    sizeBytes: Number(readHeader(headers, 'content-length')) || bodyText(data).length,
  };
}

function durationSince(start: number | undefined): { durationMs?: number } {
  return start === undefined ? {} : { durationMs: Date.now() - start };
}

function startTimeOf(data: unknown): number | undefined {
  return isRecord(data) && typeof data.startTime === 'number' ? data.startTime : undefined;
}

function readSentBody(body: unknown): { data: unknown; startTime?: number } {
  if (typeof body !== 'string') return { data: body, startTime: startTimeOf(body) };
  try {
    const data: unknown = JSON.parse(body);
    return { data, startTime: startTimeOf(data) };
  } catch {
    return { data: body };
  }
}
