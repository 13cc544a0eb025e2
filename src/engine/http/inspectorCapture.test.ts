/*
 * Sends calls through a client with a fake adapter and looks at the newest inspector record, which
 * shows what the request and response steps captured on the way. Records gather in one store that
 * the tests share, so each reads the last one right after its own call has ended. The two tables
 * at the end check the address and the one-line text of a request without a client.
 */
import type { AxiosAdapter } from 'axios';
import { ENV } from '@/engine/environment/env';
import { getRecords } from '@/engine/inspector/inspectorStore';
import { quietConsole } from '@/testing/quietConsole';
import { createHTTPClient } from './createHTTPClient';
import { formatReqDataForLog, inspectorUrl } from './requestLog';

// Jest lifts this above the imports, so modules that read ENV through this path get the copy.
jest.mock('@/engine/environment/env', () => {
  const { ENV: built } = jest.requireActual('@/engine/environment/env');
  return { ENV: { ...built, appMode: 'sit' } };
});

/**
 * The code is a text other than zero: the response step makes it the number 10010010 and rejects
 * the call with the envelope.
 */
const answering: AxiosAdapter = async (request) => ({
  data: { code: '10010010', msg: 'No' },
  status: 200,
  statusText: '',
  headers: { 'content-length': '77' },
  config: request,
});

const neverAnswering: AxiosAdapter = () => new Promise(() => {});

beforeEach(() => {
  quietConsole();
});

it('shows a call in clear and as it travelled, with its answer', async () => {
  const client = createHTTPClient({ adapter: answering });
  await client.post('/service/list?a=1', { page: 1 }).catch(() => {});
  expect(getRecords().at(-1)).toMatchObject({
    kind: 'http',
    method: 'POST',
    url: `${ENV.baseUrl}/service/list?a=1`,
    requestData: { source: 'APP', body: { page: 1 } },
    wireRequestData: { body: expect.any(String), encipher: { mode: '21' } },
    status: 200,
    responseData: { code: 10010010 },
    sizeBytes: 77,
    failed: true,
    pending: false,
  });
});

it('shows an answer that nobody can decrypt as a failure', async () => {
  const data = { code: 0, data: 'sealed', encipher: { key: 'unknown' } };
  const client = createHTTPClient({
    adapter: async (request) => ({ ...(await answering(request)), data }),
  });
  // Decryption throws before captureAnswer is reached, so the record keeps the sealed envelope as
  // wire data and the reason as response data.
  await expect(client.post('/service/list')).rejects.toThrow();
  expect(getRecords().at(-1)).toMatchObject({
    status: 200,
    responseData: { message: expect.any(String) },
    wireResponseData: data,
    failed: true,
    pending: false,
  });
});

it('shows the answer of the server that a tester has left meanwhile', async () => {
  const client = createHTTPClient({
    adapter: async (request) => {
      // Changed while the request is under way, so its baseURL no longer matches: the answer is
      // returned unjudged and the call resolves, yet the record counts as failed for its code.
      jest.replaceProperty(ENV, 'baseUrl', 'https://other.example.com');
      return answering(request);
    },
  });
  await client.post('/service/list');
  jest.restoreAllMocks();
  expect(getRecords().at(-1)).toMatchObject({ status: 200, failed: true, pending: false });
});

it('tells a cancelled duplicate from a failure', async () => {
  const client = createHTTPClient({ adapter: neverAnswering });
  client.get('/service/list');
  // The adapter never answers, so this await can end only because the second call is cancelled.
  await client.get('/service/list').catch(() => {});
  expect(getRecords().at(-1)).toMatchObject({
    failed: false,
    pending: false,
    responseData: { canceled: 'duplicate request' },
  });
});

it('shows why there was no answer, also from other servers', async () => {
  const client = createHTTPClient({
    adapter: async (request) => {
      const { AxiosError } = jest.requireActual<typeof import('axios')>('axios');
      throw new AxiosError('Network Error', 'ERR_NETWORK', request);
    },
  });
  // With an empty baseURL the request step passes it untouched, so there is no record until the
  // failure adds a whole one.
  await client.get('https://example.com/a', { baseURL: '' }).catch(() => {});
  expect(getRecords().at(-1)).toMatchObject({
    url: 'https://example.com/a',
    responseData: { message: 'Network Error', code: 'ERR_NETWORK' },
    failed: true,
    pending: false,
  });
});

it.each([
  [{ baseURL: 'https://a', url: '/b', params: { c: 'd e', f: 1 } }, 'https://a/b?c=d+e&f=1'],
  [{ url: '/b', params: {} }, '/b'],
  [{ baseURL: 'https://a' }, 'https://a'],
])('writes the address of %j', (request, address) => {
  expect(inspectorUrl(request)).toBe(address);
});

it.each([
  [{ data: '{ "a": 1 }' }, '{"a":1}'],
  [{ data: '{ a' }, '{ a'],
  [{ data: { a: 1 }, params: { b: 1 } }, '{"a":1}'],
  [{ params: { b: 1 } }, 'params: {"b":1}'],
  [{ data: '' }, '-'],
])('describes %j in one line', (request, line) => {
  expect(formatReqDataForLog(request)).toBe(line);
});
