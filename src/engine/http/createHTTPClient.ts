/*
 * Makes axios clients whose requests and answers pass through the shared request and response
 * steps.
 */
import axios, { type AxiosInstance, type CreateAxiosDefaults } from 'axios';
import { ENV } from '@/engine/environment/env';
import { onRequest, onRequestFailure } from './requestStep';
import { onResponse, onResponseError } from './responseStep';

/** 304 is an answer too: it tells the caller that its copy of a file is still the newest. */
function isAnswered(status: number): boolean {
  return (status >= 200 && status < 300) || status === 304;
}

export function setupInterceptorsTo(client: AxiosInstance): AxiosInstance {
  client.interceptors.request.use(onRequest, onRequestFailure);
  // The response step also gets the client that the answer came through.
  client.interceptors.response.use((answer) => onResponse(answer, client), onResponseError);
  return client;
}

export function createHTTPClient(overrides: CreateAxiosDefaults = {}): AxiosInstance {
  // The server address is read once, here. Overrides come last and replace whole fields: a caller
  // that passes `headers` loses all of those below unless it repeats them.
  const client = axios.create({
    baseURL: ENV.baseUrl,
    timeout: 10000,
    validateStatus: isAnswered,
    headers: {
      'Content-Type': 'application/json',
      'X-uid': 1,
      prdPlatformNo: 'QORDLEX',
      'APP-Name': 'VELK_CARD',
      'App-Version': '1.0',
      'Cache-Control': 'no-cache',
      version: ENV.version,
    },
    ...overrides,
  });
  return setupInterceptorsTo(client);
}
