/*
 * Turns a request into text for people to read: one function joins address and query, the other
 * puts the body or else the params on one line, and neither changes the request.
 */
import type { InternalAxiosRequestConfig } from 'axios';
import { isRecord } from '@/engine/utilities/isRecord';

type Address = Pick<InternalAxiosRequestConfig, 'baseURL' | 'url' | 'params'>;

/** The full address of a request, as logs and the inspector show it. */
export function inspectorUrl({ baseURL = '', url = '', params }: Address): string {
  const address = baseURL + url;
  const query = formEncode(params);
  return query ? `${address}?${query}` : address;
}

function formEncode(params: unknown): string {
  if (!isRecord(params)) return '';
  try {
    // Undefined members are dropped, while null stays and is written as the text "null".
    const present = Object.entries(params).filter(([, value]) => value !== undefined);
    return new URLSearchParams(present.map(([name, value]) => [name, String(value)])).toString();
  } catch {
    return '';
  }
}

/** What a request carries, in one line. */
export function formatReqDataForLog({
  data,
  params,
}: {
  data?: unknown;
  params?: unknown;
}): string {
  // An empty text counts as no body, so the params are shown instead, or a dash without them.
  if (data) return typeof data === 'string' ? compactJson(data) : JSON.stringify(data);
  return params ? `params: ${JSON.stringify(params)}` : '-';
}

function compactJson(text: string): string {
  try {
    return JSON.stringify(JSON.parse(text));
  } catch {
    return text;
  }
}
