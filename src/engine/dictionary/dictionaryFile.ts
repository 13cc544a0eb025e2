import { ENV } from '@/engine/environment/env';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { messageOf } from '@/engine/utilities/messageOf';
import { singleFlight } from '@/engine/utilities/singleFlight';
import { dictCache } from './dictionaryCache';
import type { DictionaryData } from './dictionaryEntries';
import { describePayload, isValidDict, sampleOf, withEntryTexts } from './dictionaryShape';

type UpdatedDictionary = { type: 'updated'; etag: string; data: DictionaryData };
type FetchResult = { type: 'notModified' } | UpdatedDictionary;

const DICTIONARY_ADDRESS = `${ENV.staticUrl}/zelvor_case_approve.json`;

/**
 * The server's dictionary file, or the copy on the device while the server has no newer one or can't
 * be reached. Rejects when there is neither.
 */
export const loadDict = singleFlight(async () => withEntryTexts(await runLoad()));

export function clearDictCache(): Promise<void> {
  return dictCache.clear();
}

async function runLoad(): Promise<DictionaryData> {
  dictCache.purgeLegacy();
  const cached = await dictCache.read();
  try {
    const result = await fetchDict(cached?.etag);
    if (result.type === 'updated') {
      return await keep(result, { source: 'remote', etag: result.etag });
    }
    if (!cached) return await refetchFull();
    logLoaded(cached.data, { source: 'cache(304)' });
    return cached.data;
  } catch (failure) {
    if (!cached) {
      console.error('[dict] 远端失败且无缓存 → 上层降级到 bundle', failure);
      throw failure;
    }
    console.info('[dict] 远端失败 → 降级用缓存(用户无感)', { error: messageOf(failure) });
    return cached.data;
  }
}

/** For a server that calls the file unchanged though this device has none. */
async function refetchFull(): Promise<DictionaryData> {
  const result = await fetchDict();
  if (result.type !== 'updated') throw new Error('dict returned 304 without any cached data');
  return keep(result, { source: 'remote(refetch)' });
}

async function keep(
  { etag, data }: UpdatedDictionary,
  origin: { source: string; etag?: string },
): Promise<DictionaryData> {
  try {
    await dictCache.write(etag, data);
  } catch (failure) {
    console.info('[dict] cache write failed (data still applied)', { error: messageOf(failure) });
  }
  logLoaded(data, origin);
  return data;
}

function logLoaded(data: DictionaryData, origin: { source: string; etag?: string }): void {
  console.info('[dict] loaded', { ...origin, keys: Object.keys(data).length });
}

/** Asks for the file once; with an entity tag the server may answer that it hasn't changed. */
export async function fetchDict(etag?: string): Promise<FetchResult> {
  const answer = await velkHttpClient.get(DICTIONARY_ADDRESS, {
    // Without the app server's base address the client leaves request and answer as they are.
    baseURL: '',
    headers: etag ? { 'If-None-Match': etag } : {},
    validateStatus: (status) => status === 200 || status === 304,
  });
  if (answer.status === 304) return { type: 'notModified' };

  const data = parseBody(answer.data);
  if (!isValidDict(data)) {
    console.info('[dict] schema 校验失败', describePayload(data));
    throw new Error('dict payload failed schema validation');
  }
  return { type: 'updated', etag: answer.headers.etag ?? answer.headers.ETag ?? '', data };
}

function parseBody(body: unknown): unknown {
  if (typeof body !== 'string') return body;
  try {
    return JSON.parse(body);
  } catch (failure) {
    console.info('[dict] JSON.parse 失败', { sample: sampleOf(body), error: messageOf(failure) });
    throw new Error('dict payload is not valid JSON');
  }
}
