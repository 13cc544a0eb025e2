import {
  AxiosError,
  AxiosHeaders,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';
import { ENV } from '@/engine/environment/env';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { plainStore } from '@/platform/plainStore';
import { quietConsole } from '@/testing/quietConsole';
import { clearDictCache, loadDict } from './dictionaryFile';

const RECORD_KEY = 'dict:zelvor_case_approve';
const LEGACY_KEY = 'ETag_zelvor_case_approve.json';
const OLD = { GENDER: [{ key: 'F' }] };
const NEW = { GENDER: [], ID_TYPE: [{ key: 'I' }] };

type Answer = Pick<AxiosResponse, 'status' | 'data' | 'headers'>;

const server = jest.fn<Promise<Answer>, [InternalAxiosRequestConfig]>();

velkHttpClient.defaults.adapter = async (config) => {
  const response = { ...(await server(config)), statusText: '', config };
  if (config.validateStatus?.(response.status)) return response;
  throw new AxiosError(`status ${response.status}`, 'ERR_BAD_REQUEST', config, null, response);
};

function answer(status: number, body: unknown = '', etag?: string): Answer {
  const data = typeof body === 'string' ? body : JSON.stringify(body);
  return { status, data, headers: new AxiosHeaders(etag ? { ETag: etag } : {}) };
}

function store(etag: string, data: unknown = OLD): Promise<void> {
  return plainStore.setItem(RECORD_KEY, JSON.stringify({ etag, data }));
}

async function storedRecord(): Promise<unknown> {
  return JSON.parse((await plainStore.getItem(RECORD_KEY)) ?? 'null');
}

function sentTags(): unknown[] {
  return server.mock.calls.map(([config]) => config.headers['If-None-Match']);
}

beforeEach(async () => {
  quietConsole();
  server.mockReset();
  await clearDictCache();
});

test('keeps a new file with its tag and removes what earlier versions left', async () => {
  await store('old');
  await plainStore.setItem(LEGACY_KEY, 'x');
  server.mockResolvedValue(answer(200, NEW, 'new'));

  expect(await Promise.all([loadDict(), loadDict()])).toEqual([NEW, NEW]);
  expect(sentTags()).toEqual(['old']);
  expect(server.mock.calls[0]?.[0]).toMatchObject({
    url: `${ENV.staticUrl}/zelvor_case_approve.json`,
    baseURL: '',
  });
  expect(await storedRecord()).toEqual({ etag: 'new', data: NEW });
  expect(await plainStore.getItem(LEGACY_KEY)).toBeNull();
});

test('takes the copy on the device for an unchanged file', async () => {
  await store('old');
  server.mockResolvedValue(answer(304));
  expect(await loadDict()).toEqual(OLD);
});

test('asks for the whole file when it is called unchanged without a copy', async () => {
  await store('', NEW);
  server.mockResolvedValueOnce(answer(304)).mockResolvedValue(answer(200, NEW));
  expect(await loadDict()).toEqual(NEW);
  expect(sentTags()).toEqual([undefined, undefined]);

  server.mockResolvedValue(answer(304));
  await expect(loadDict()).rejects.toThrow('dict returned 304 without any cached data');
});

test('gives codes and labels as texts, from the server and from the device', async () => {
  const data = { GENDER: [{ key: 1, value: 1, desc_en: 'One', desc_zh: null, card_type: ['A'] }] };
  const read = { GENDER: [{ key: '1', value: '1', desc_en: 'One', card_type: ['A'] }] };
  server.mockResolvedValueOnce(answer(200, data, 'new')).mockResolvedValue(answer(304));
  expect([await loadDict(), await loadDict()]).toEqual([read, read]);
});

test('applies a file that cannot be kept', async () => {
  jest.spyOn(plainStore, 'setItem').mockRejectedValueOnce(new Error('full'));
  server.mockResolvedValue(answer(200, NEW, 'new'));
  expect(await loadDict()).toEqual(NEW);
});

test.each<[string, () => Promise<Answer>, string, object | undefined]>([
  ['no answer', () => Promise.reject(new Error('offline')), 'offline', undefined],
  ['a missing file', async () => answer(404), 'status 404', undefined],
  ['no JSON', async () => answer(200, '<html>'), 'dict payload is not valid JSON', undefined],
  [
    'a list',
    async () => answer(200, []),
    'schema validation',
    { reason: 'is array, expected object' },
  ],
  ['nothing', async () => answer(200, {}), 'schema validation', { reason: 'empty object' }],
  [
    'a number among the records',
    async () => answer(200, { A: [], B: [1] }),
    'schema validation',
    { reason: 'key "B" 形态不合法', totalKeys: 2, sampleKeys: ['A', 'B'], badKeySample: '[1]' },
  ],
])('falls back to the copy on %s, and fails without one', async (_, respond, message, report) => {
  server.mockImplementation(respond);

  await expect(loadDict()).rejects.toThrow(message);
  if (report) expect(console.info).toHaveBeenCalledWith('[dict] schema 校验失败', report);

  await store('old');
  expect(await loadDict()).toEqual(OLD);
  expect(await storedRecord()).toEqual({ etag: 'old', data: OLD });
});
